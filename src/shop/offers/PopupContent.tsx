import { Image, StyleSheet, View } from 'react-native';
import { EVENT_TYPES } from '../../base/bus';
import { CL, EE, MC } from '../../base/services';
import { showDialog } from '../../ui/dialogs';
import { Button, Text, VelmarButton } from '../../ui/kit';
import { type ThemePalette, Typography, useTheme } from '../../ui/theme';
import { getThemedPalette } from '../../ui/theme/appearance';
import { getOfferPopupRemainingDays } from '../../users';
import { vehicleNeeds } from '../../vehicles';
import { isPopup, type Popup, validityOf } from './rules';
import { type OnClosed, useOffer } from './useOffer';

const KEY = 'POPUP_OFFER';
/** The type of a link that only closes its popup. */
const NOWHERE = 1;

interface PopupContentProps {
  data: Popup;
  /** Where the pictures are. */
  prefix: string;
  onClosed: OnClosed;
}

/** What there may be to see beside the buttons. */
function partsOf(data: Popup, isDarkTheme: boolean) {
  const days = getOfferPopupRemainingDays(data);
  const picture = isDarkTheme ? data.dark_img : data.light_img;
  return { picture, days, validity: validityOf(data, days) };
}

/** An offer that the servers describe: a picture, how long it holds, and what can be done. */
function PopupContent({ data, prefix, onClosed }: PopupContentProps) {
  const { theme, isDarkTheme, styles } = useTheme(makeStyles);
  const take = useOffer(KEY, onClosed);
  const { nm, buttons = [] } = data;
  const { picture, days, validity } = partsOf(data, isDarkTheme);

  const log = (...parts: readonly (string | number | undefined)[]) => {
    const { app_offer_popup } = CL.analyticsEvents.button_click;
    CL.logCustom([app_offer_popup, nm, ...parts].filter((part) => part !== undefined).join('_'));
  };
  const follow = (
    { typ = NOWHERE, path, props, nm: name }: (typeof buttons)[number],
    place: number,
  ) => {
    log('ctu', place, days);
    if (Number(typ) !== NOWHERE) take();
    EE.emitEvent(EVENT_TYPES.CUSTOM_NOTIF, {
      ...{ type: typ, path, props, nm: name },
      redirectingFrm: 'Popup_',
    });
    MC.close(KEY);
  };
  const skip = (place: number) => {
    log('skip', place);
    MC.close(KEY);
  };
  return (
    <View style={styles.body}>
      {picture && (
        <Image
          source={{ uri: `${prefix}/${picture}` }}
          resizeMode="contain"
          style={styles.picture}
        />
      )}
      {validity !== '' && <Text style={styles.validity}>{validity}</Text>}
      {buttons.map((button, place) =>
        button.positive ? (
          <VelmarButton
            // biome-ignore lint/suspicious/noArrayIndexKey: a button is its place in the popup
            key={place}
            onPress={() => follow(button, place)}
            containerStyle={styles.wide}
          >
            {button.label}
          </VelmarButton>
        ) : (
          <Button
            // biome-ignore lint/suspicious/noArrayIndexKey: a button is its place in the popup
            key={place}
            title={button.label}
            onPress={() => skip(place)}
            containerStyle={styles.wide}
            titleStyle={{ color: theme.TextPrimary }}
            style={styles.secondary}
          />
        ),
      )}
    </View>
  );
}

/** False: the popup could not be shown, and counts as not seen. */
export function showOfferPopup(data: unknown, prefix: string, onClosed: OnClosed): boolean {
  if (!isPopup(data) || vehicleNeeds.get('isInEmergency')?.()) return false;
  const { picture, validity } = partsOf(data, getThemedPalette().isDarkTheme);
  if (!picture && !validity && !data.buttons?.length) return false;
  const { offer_popup } = CL.analyticsEvents.button_click;
  if (data.nm) CL.logCustom(`${offer_popup}_${data.nm}`);
  showDialog({
    noButtons: true,
    style: { marginHorizontal: 0 },
    body: { renderable: <PopupContent data={data} prefix={prefix} onClosed={onClosed} /> },
    butConfig: { mkey: KEY },
  });
  return true;
}

const makeStyles = (theme: ThemePalette) =>
  StyleSheet.create({
    body: { alignItems: 'center', gap: 16 },
    picture: { alignSelf: 'stretch', height: 190 },
    validity: { ...Typography.m, textAlign: 'center' },
    wide: { width: '100%', maxWidth: 300 },
    secondary: { height: 44, backgroundColor: theme.Transparent, borderColor: theme.BorderPrimary },
  });
