import { useEffect } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import { CL, MC } from '../../base/services';
import { getLabel, Realm } from '../../store';
import { HW_TYPE_NAMES, modelOf } from '../../store/trackers';
import { price } from '../../texts/units';
import { showDialog } from '../../ui/dialogs';
import { Button, GradientText, Icon, Text, VelmarButton } from '../../ui/kit';
import { type ThemePalette, Typography, useTheme } from '../../ui/theme';
import { vehicleNeeds } from '../../vehicles';
import { openWarrantyRenewal } from '../web/openers';
import { isWarrantyOffer, type WarrantyOffer as Offer, textsFor } from './rules';
import { type OnClosed, useOffer } from './useOffer';

const KEY = 'WARRANTY_OFFER';
const close = () => MC.close(KEY);

/** Offers a longer warranty for a tracker, at a price that does not last. */
function WarrantyOffer({ record, onClosed }: { record: Offer; onClosed: OnClosed }) {
  const { theme, themeName, styles } = useTheme(makeStyles);
  const take = useOffer(KEY, onClosed);
  const { did, offer, remaining } = record;
  const device = Realm.objectForPrimaryKey('Device', did);
  const isGone = !device;
  useEffect(() => {
    if (isGone) close();
  }, [isGone]);
  const hardware = HW_TYPE_NAMES[modelOf(device ?? {})] ?? '';
  const { title, description, deadline, before } = textsFor(record, hardware);
  const picture = offer.img?.[themeName];

  /** The names by which analytics has always known these steps. */
  const leave = (action: 'know_more' | 'continue' | 'later', open?: () => void) => () => {
    const { warranty_offer_popup } = CL.analyticsEvents.button_click;
    CL.logCustom(warranty_offer_popup, { action, remaining_days: remaining });
    if (open) {
      take();
      open();
    }
    close();
  };
  const path = 'Home_Explore_More';
  return (
    <View style={styles.body}>
      <View style={styles.close}>
        <Icon
          name="cancel"
          size={14}
          color={theme.TextSecondary}
          accessibilityLabel={getLabel('CLOSE_VIEW')}
          onPress={leave('later')}
        />
      </View>
      {picture && offer.imgPrefix && (
        <Image
          source={{ uri: `${offer.imgPrefix}/${picture}` }}
          resizeMode="contain"
          style={styles.picture}
        />
      )}
      <GradientText
        accessibilityRole="header"
        colors={[theme.VelmarLabel1, theme.VelmarLabel2]}
        style={styles.title}
      >
        {title}
      </GradientText>
      {description && <Text style={styles.text}>{description}</Text>}
      {deadline && <Text style={styles.note}>{deadline}</Text>}
      <VelmarButton
        onPress={leave('know_more', () => openWarrantyRenewal({ path }))}
        containerStyle={styles.wide}
      >
        <Text style={styles.buy}>
          {getLabel('BUY_NOW_AT_RS', price(offer.amt))}
          {before && ' '}
          {before && <Text style={styles.before}>{before}</Text>}
        </Text>
      </VelmarButton>
      <Button
        title={getLabel('KNOW_MORE')}
        onPress={leave('continue', () => openWarrantyRenewal({ device: did, path }))}
        containerStyle={styles.wide}
        titleStyle={{ color: theme.TextPrimary }}
        style={styles.secondary}
      />
    </View>
  );
}

/** False: the offer could not be shown, and counts as not made. */
export function showWarrantyPopup(record: unknown, onClosed: OnClosed): boolean {
  if (!isWarrantyOffer(record) || vehicleNeeds.get('isInEmergency')?.()) return false;
  CL.logCustom(CL.analyticsEvents.button_click.warranty_offer_popup_show);
  showDialog({
    noButtons: true,
    style: { marginHorizontal: 0 },
    body: { renderable: <WarrantyOffer record={record} onClosed={onClosed} /> },
    butConfig: { mkey: KEY },
  });
  return true;
}

const makeStyles = (theme: ThemePalette) =>
  StyleSheet.create({
    body: { alignItems: 'center', gap: 12 },
    close: { alignSelf: 'flex-end' },
    picture: { width: 190, height: 190 },
    title: { ...Typography.bold, fontSize: 18, lineHeight: 24, textAlign: 'center' },
    text: { ...Typography.m, lineHeight: 20, textAlign: 'center' },
    note: { ...Typography.s, textAlign: 'center', color: theme.TextSecondary },
    wide: { width: '100%', maxWidth: 300 },
    buy: { ...Typography.l, ...Typography.bold, textAlign: 'center', color: theme.TextInverted },
    before: { textDecorationLine: 'line-through' },
    secondary: { height: 44, backgroundColor: theme.Transparent, borderColor: theme.BorderPrimary },
  });
