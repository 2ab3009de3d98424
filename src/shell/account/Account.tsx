/*
 * Shows the signed-in user, the selected vehicle and a list of links, stacked in one scroll view.
 * The user and the vehicle come from hooks, and either block is left out while its hook has
 * nothing to give, so the links may stand alone. A tap on the user or on a link is logged first
 * and then opens the page. All three components take their styles from the one makeStyles at the
 * end, so a change to a shared style such as texts shows in both the profile and the links.
 */
import { Fragment } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { CL } from '../../base/services';
import { getLabel } from '../../store';
import { useCurrentUser, useSelectedVehicle } from '../../ui/hooks';
import {
  getDPAlternate,
  getRoundProfileImage,
  Icon,
  Text,
  Touchable,
  touchableBackground,
} from '../../ui/kit';
import { openPage, useNavigation } from '../../ui/navigation';
import { type ThemePalette, Typography, useTheme } from '../../ui/theme';
import { GarageVehicle } from '../../vehicles';

/**
 * Width of the profile picture. The image and the initial that replaces it both get this number,
 * so the layout stays the same whichever is shown.
 */
const PICTURE = 88;

/**
 * Titles and descriptions are label keys, turned into text only when a link is drawn. The route is
 * also the React key and the end of the logged event name, so no two entries may share one. Each
 * entry spells out params, even when undefined, because Links takes the same five fields from all
 * of them.
 */
const LINKS = [
  { icon: 'garage', title: 'MY_GARAGE', desc: 'GARAGE_DESC', route: 'Garage', params: undefined },
  {
    icon: 'notisetting',
    title: 'CUSTOM_ALERTS',
    desc: 'ALERTS_DESC',
    route: 'CustomAlerts',
    params: undefined,
  },
  {
    icon: 'setting',
    title: 'SETTINGS_HEADER',
    desc: 'SETTINGS_DESC',
    route: 'Settings',
    params: { from: 'Account' },
  },
  {
    icon: 'whatsapp',
    title: 'HELP_HEADER',
    desc: 'SUPPORT_DESC',
    route: 'Help',
    params: undefined,
  },
  {
    icon: 'adddevice-1',
    title: 'ADD_MORE_VEHICLES',
    desc: 'ADDVEHICLE_DESC',
    route: 'ElectOption',
    params: { from: 'Drawer', addingFreshVeh: true },
  },
] as const;

/** Who is signed in; it leads to the profile. */
function Profile() {
  const { theme, styles } = useTheme(makeStyles);
  const { navigate } = useNavigation();
  const user = useCurrentUser();
  // This must stay below the hooks: React needs the same hooks in the same order on each render,
  // with or without a user.
  if (!user) return null;
  const open = () => {
    CL.logCustom(CL.analyticsEvents.button_click.profileAccount);
    navigate('Profile', { from: 'Drawer' });
  };
  // For an empty name charAt(0) gives an empty string and doesn't throw. The result serves twice:
  // it is handed to getRoundProfileImage, and it is drawn itself when that gives null or
  // undefined.
  const initial = getDPAlternate(theme, user.fn.charAt(0).toUpperCase(), PICTURE, 32);
  // Empty parts of the name are filtered out before the join, so "A", "" and "C" become "A C" with
  // a single space.
  return (
    <Touchable onPress={open} ripple={touchableBackground(theme.Quaternary)} style={styles.profile}>
      {getRoundProfileImage(user.dp, PICTURE, initial) ?? initial}
      <View style={styles.texts}>
        <Text style={styles.handle}>{user.uh}</Text>
        <Text>{[user.fn, user.mn, user.ln].filter(Boolean).join(' ')}</Text>
        <Text style={styles.quiet}>{user.cmob}</Text>
      </View>
      <Icon name="arrbigright" size={16} color={theme.TextSecondary} />
    </Touchable>
  );
}

function Links() {
  const { theme, styles } = useTheme(makeStyles);
  return (
    <View style={styles.links}>
      {LINKS.map(({ icon, title, desc, route, params }, i) => (
        <Fragment key={route}>
          {i > 0 && <View style={styles.separator} />}
          <Touchable
            onPress={() => {
              CL.logCustom(CL.analyticsEvents.button_click.profileLink_ + route);
              openPage(route, params);
            }}
            style={styles.link}
          >
            <Icon name={icon} size={18} color={theme.Primary} style={styles.glyph} />
            <View style={styles.texts}>
              <Text style={styles.title}>{getLabel(title)}</Text>
              <Text style={styles.desc}>{getLabel(desc)}</Text>
            </View>
            <Icon name="arrbigright" size={14} color={theme.TextSecondary} />
          </Touchable>
        </Fragment>
      ))}
    </View>
  );
}

/** The account tab: the user, the selected vehicle, and where to go from here. */
export function Account() {
  const { styles } = useTheme(makeStyles);
  // The vehicle's idx is the key below, so choosing another vehicle mounts a new GarageVehicle and
  // no local state of the former one is carried over.
  const vehicle = useSelectedVehicle();
  const { top } = useSafeAreaInsets();
  return (
    <ScrollView contentContainerStyle={[styles.page, { paddingTop: top }]}>
      <Profile />
      {vehicle && <GarageVehicle key={vehicle.idx} fromProfile vehicle={vehicle} />}
      <Links />
    </ScrollView>
  );
}

/**
 * The profile's margin of -16 cancels the page's padding of 16, so its ripple reaches both screen
 * edges; its own padding of 16 brings the content back in line with the rest.
 */
const makeStyles = (theme: ThemePalette) =>
  StyleSheet.create({
    page: { gap: 16, paddingHorizontal: 16, paddingBottom: 24 },
    profile: {
      flexDirection: 'row',
      alignItems: 'center',
      gap: 16,
      marginHorizontal: -16,
      padding: 16,
    },
    texts: { flex: 1, gap: 2 },
    handle: { fontSize: 18, lineHeight: 22, ...Typography.bold },
    quiet: { color: theme.TextSecondary },
    links: { borderRadius: 15, backgroundColor: theme.CardPrimary },
    link: { flexDirection: 'row', alignItems: 'center', gap: 16, padding: 16 },
    glyph: { width: 24 },
    title: { ...Typography.l, ...Typography.bold },
    desc: { ...Typography.s, color: theme.TextSecondary },
    separator: {
      alignSelf: 'center',
      width: '80%',
      height: 0.75,
      backgroundColor: theme.BorderSeptenary,
    },
  });
