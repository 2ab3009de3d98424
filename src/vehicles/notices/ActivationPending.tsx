/*
 * Shows a page that asks the owner to activate a tracker and gives two ways to reach support, a
 * phone call and a WhatsApp chat. `ActivationPending` lays out the page and hands each `Way` its
 * action. The chat looks up the selected vehicle's tracker only when it is tapped, so it goes by
 * the selection at that moment.
 */
import { ScrollView, StyleSheet, useWindowDimensions, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { settings } from '../../base/settings';
import { openChat, openDialer } from '../../platform';
import { getLabel, Realm } from '../../store';
import type { GlyphName } from '../../store/constants';
import { selectedVehicle } from '../../store/selected';
import { Button, Icon, Text } from '../../ui/kit';
import { BackButton } from '../../ui/navigation';
import { ActivationPending as Picture } from '../../ui/pictures';
import { type ThemePalette, Typography, useTheme } from '../../ui/theme';
import { reachUsDetails } from '../../users';
import { getNimboWhatsappSupportMessage } from '../tracker/simSupport';

/** The support team knows which tracker it is about; without one the user says it. */
function chat(): void {
  // Nothing may be selected; the query then gets null in place of undefined.
  const device = Realm.objects('Device')
    .filtered('vid == $0', selectedVehicle()?.idx ?? null)
    .at(0);
  // Without a tracker `device` is undefined and so is the message: the chat is opened all the
  // same, only with no text passed along.
  const message = device && getNimboWhatsappSupportMessage(device.imei);
  openChat(reachUsDetails().whatsappNumber, message);
}

interface WayProps {
  icon: GlyphName;
  text: string;
  onPress: () => void;
}

/**
 * One button of the pair. Its width is a share of the window, not of the card around it: in a
 * window 400 wide each takes 160. A text that does not fit is cut, as it has one line only.
 */
function Way({ icon, text, onPress }: WayProps) {
  const { theme, styles } = useTheme(makeStyles);
  const { width } = useWindowDimensions();
  return (
    <Button onPress={onPress} style={styles.way} containerStyle={{ width: width * 0.4 }}>
      <Icon name={icon} size={16} color={theme.Primary} />
      <Text numberOfLines={1} style={styles.wayText}>
        {text}
      </Text>
    </Button>
  );
}

/** Tells the owner of a tracker with its own SIM card that it still has to be activated. */
export function ActivationPending() {
  const { themeName, styles } = useTheme(makeStyles);
  const { width } = useWindowDimensions();
  // The insets keep the back button clear of the status bar and the last line clear of the
  // system's bar below: with a top inset of 40 the button stands at 50.
  const { top, bottom } = useSafeAreaInsets();
  return (
    <ScrollView contentContainerStyle={[styles.page, { paddingBottom: bottom + 24 }]}>
      <View style={[styles.back, { top: top + 10 }]}>
        <BackButton />
      </View>
      <View style={styles.notice}>
        <Picture width={width * 0.65} theme={themeName} />
        <Text accessibilityRole="header" style={styles.title}>
          {getLabel('DEVICE_NOT_ACTIVATED')}
        </Text>
        <Text style={styles.text}>{getLabel('ACTIVATE_USE_FEATURE')}</Text>
        <View style={styles.card}>
          <Text style={styles.text}>{getLabel('CONTACT_EXPERTS_SUPPORT')}</Text>
          <View style={styles.ways}>
            <Way
              icon="dialer"
              text={settings.nimboSupport}
              onPress={() => openDialer(settings.nimboSupport)}
            />
            <Way icon="whatsapp" text={getLabel('WHATSAPP')} onPress={chat} />
          </View>
        </View>
      </View>
      <Text style={styles.text}>{getLabel('TARVO_NIMBO_WAITING')}</Text>
    </ScrollView>
  );
}

/**
 * `page` and `notice` both grow, so on a tall screen the notice is centred and the last line sits
 * at the bottom, while on a small one the page scrolls. `back` is taken out of the column and
 * raised, so that it needs no room of its own and lies above the notice.
 */
const makeStyles = (theme: ThemePalette) =>
  StyleSheet.create({
    page: { flexGrow: 1, gap: 24, paddingHorizontal: 16 },
    back: { position: 'absolute', left: 0, zIndex: 1 },
    notice: { flexGrow: 1, alignItems: 'center', justifyContent: 'center', gap: 12 },
    title: { ...Typography.bold, fontSize: 18, textAlign: 'center', color: theme.Primary },
    text: { ...Typography.m, lineHeight: 20, textAlign: 'center', color: theme.TextSecondary },
    card: {
      alignSelf: 'stretch',
      gap: 16,
      marginTop: 12,
      padding: 16,
      borderWidth: 1,
      borderRadius: 12,
      borderColor: theme.BorderPrimary,
    },
    ways: { flexDirection: 'row', justifyContent: 'space-between', gap: 8 },
    way: {
      flexDirection: 'row',
      alignItems: 'center',
      gap: 6,
      paddingHorizontal: 4,
      borderRadius: 24,
      backgroundColor: theme.Transparent,
      borderColor: theme.Primary,
    },
    wayText: { ...Typography.s, ...Typography.bold, flexShrink: 1, color: theme.Primary },
  });
