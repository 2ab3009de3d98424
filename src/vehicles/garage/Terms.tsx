/*
 * Shows when the data plan and the warranty of a tracker end, with a button to renew each. The end
 * dates are read from the store during drawing, and the row turns them into a line of text with
 * planLine. A press is logged first and then handed to a renewal page that is looked up at that
 * moment.
 */
import { StyleSheet, View } from 'react-native';
import { CL } from '../../base/services';
import { getLabel } from '../../store';
import { dataPlanOf, warrantyOf } from '../../store/selected';
import { useTables } from '../../ui/hooks';
import { Button, Text } from '../../ui/kit';
import { type ThemePalette, Typography, useTheme } from '../../ui/theme';
import { vehicleNeeds } from '../needs';
import { planLine } from '../plans/badges';

interface TermProps {
  title: string;
  /** In epoch ms. */
  end?: number;
  /**
   * The text on the button, while the title names what it is for.
   */
  action: string;
  onPress: () => void;
}

function Term({ title, end, action, onPress }: TermProps) {
  const { theme, styles } = useTheme(makeStyles);
  // There may be no line to show; then the title stands alone, and the button remains.
  const line = planLine(end);
  // The group carries the title, so that a screen reader can tell to which of the two terms a
  // button belongs.
  return (
    <View role="group" aria-label={title} style={styles.term}>
      <View style={styles.texts}>
        <Text style={[Typography.m, Typography.bold]}>{title}</Text>
        {line && (
          <Text style={[Typography.s, { color: theme[line.color ?? 'TextSecondary'] }]}>
            {line.text}
          </Text>
        )}
      </View>
      <Button
        title={action}
        onPress={onPress}
        style={styles.button}
        titleStyle={{ color: theme.Primary }}
      />
    </View>
  );
}

/** How long the data plan and the warranty of a tracker still run; each can be renewed. */
export function Terms({ did, log }: { did: number; log: (event: string) => void }) {
  const { styles } = useTheme(makeStyles);
  // Both tables are watched because the dates below are read by plain functions, which would not
  // notice a renewal.
  useTables('DevSubscriptions', 'DevWarranties');
  const { garage_subscription, garage_warranty } = CL.analyticsEvents.button_click;
  // Calling this while drawing only makes the handler; the log and the lookup wait for the press.
  // If no such page is registered by then, the press is logged and nothing opens.
  const renew = (page: 'openSubscriptionRenewal' | 'openWarrantyRenewal', event: string) => () => {
    log(event);
    vehicleNeeds.get(page)?.({ device: did, path: 'Garage_Vehicle' });
  };
  // A tracker without a plan or warranty on record has an undefined end, which the row accepts.
  return (
    <>
      <Term
        title={getLabel('DATA_PLAN')}
        end={dataPlanOf(did)?.sed}
        action={getLabel('RECHARGE_NOW')}
        onPress={renew('openSubscriptionRenewal', garage_subscription)}
      />
      <View style={styles.rule} />
      <Term
        title={getLabel('WARRANTY')}
        end={warrantyOf(did)?.sed}
        action={getLabel('RENEW_NOW')}
        onPress={renew('openWarrantyRenewal', garage_warranty)}
      />
    </>
  );
}

const makeStyles = (theme: ThemePalette) =>
  StyleSheet.create({
    term: { flexDirection: 'row', alignItems: 'center', gap: 12, minHeight: 72, padding: 16 },
    texts: { flex: 1, gap: 4 },
    button: {
      minWidth: 104,
      paddingHorizontal: 12,
      backgroundColor: theme.Transparent,
      borderColor: theme.Primary,
    },
    rule: {
      alignSelf: 'center',
      width: '80%',
      height: 0.75,
      backgroundColor: theme.BorderSeptenary,
    },
  });
