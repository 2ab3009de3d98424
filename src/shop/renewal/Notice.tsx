import { type ReactNode, useEffect } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { EVENT_TYPES } from '../../base/bus';
import { EE, MC } from '../../base/services';
import { getLabel } from '../../store';
import { useCountDown, useRows } from '../../ui/hooks';
import { Icon, TextButton } from '../../ui/kit';
import { useOverlayBackKey } from '../../ui/overlay';
import { type ThemePalette, useTheme } from '../../ui/theme';
import type { DuePlan } from '../../vehicles';

/** Seconds in which somebody can read a notice before there is a way past it. */
const READING = 10;

interface LateLinkProps {
  text: string;
  onPress: () => void;
}

/** A link that opens only when the notice above it could be read. */
export function LateLink({ text, onPress }: LateLinkProps) {
  const { left } = useCountDown(READING);
  const title = left ? `${text} (${left} ${getLabel('SEC_TEXT')})` : text;
  return <TextButton title={title} disabled={left > 0} onPress={onPress} />;
}

/** Takes a notice away once its plan runs again, whoever has paid, or its tracker is gone. */
function useRenewal({ did, sed }: DuePlan, modalKey: string): void {
  const end = useRows('DevSubscriptions', 'did == $0', did).at(0)?.sed ?? null;
  const isOver = end === null || (end > sed && end > Date.now());
  useEffect(() => {
    if (isOver) MC.close(modalKey);
  }, [isOver, modalKey]);
}

interface NoticeProps {
  plan: DuePlan;
  modalKey: string;
  /** Who has no other vehicle gets out only to the settings. */
  hasSettings: boolean;
  children: ReactNode;
  /** Stays in view below what scrolls. */
  foot: ReactNode;
}

/** Fills the window until its plan is dealt with; the back key does not get past it. */
export function Notice({ plan, modalKey, hasSettings, children, foot }: NoticeProps) {
  const { theme, styles } = useTheme(makeStyles);
  const { top, bottom } = useSafeAreaInsets();
  useOverlayBackKey(() => true);
  useRenewal(plan, modalKey);
  const openSettings = () => {
    MC.close(modalKey);
    EE.emitEvent(EVENT_TYPES.NAV_TO_SETTINGS);
  };
  return (
    <View style={[styles.window, { paddingTop: top, paddingBottom: bottom }]}>
      <View style={styles.bar}>
        {hasSettings && (
          <Icon
            name="setting"
            size={22}
            color={theme.TextPrimary}
            accessibilityLabel={getLabel('SETTINGS_HEADER')}
            onPress={openSettings}
          />
        )}
      </View>
      <ScrollView contentContainerStyle={styles.content}>{children}</ScrollView>
      <View style={styles.foot}>{foot}</View>
    </View>
  );
}

const makeStyles = (theme: ThemePalette) =>
  StyleSheet.create({
    window: { flex: 1, backgroundColor: theme.Background },
    bar: { alignItems: 'flex-end', justifyContent: 'center', height: 48, paddingHorizontal: 16 },
    content: {
      flexGrow: 1,
      alignItems: 'center',
      justifyContent: 'center',
      gap: 16,
      paddingHorizontal: 16,
      paddingBottom: 16,
    },
    foot: { gap: 8, paddingHorizontal: 16, paddingVertical: 8 },
  });
