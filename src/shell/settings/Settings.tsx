import { useEffect } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { EVENT_TYPES } from '../../base/bus';
import { CL, EE } from '../../base/services';
import { platform, takesFallSensitivity } from '../../host';
import { getLabel } from '../../store';
import { isAppOnly } from '../../store/selected';
import { type Option, Options } from '../../ui/kit';
import { BackButton, useNavigation, useParams } from '../../ui/navigation';
import { useBackKey } from '../../ui/overlay';
import { type ThemePalette, useTheme } from '../../ui/theme';
import { Devices } from '../../vehicles';
import { shellNeeds } from '../needs';
import { showAppLanguageModal } from './language/chooseLanguage';

/** Names the first few of the additional settings. */
function additionalSettings(): string {
  const first = isAppOnly()
    ? ([
        'SETT_RIDE_MODE',
        takesFallSensitivity ? 'FALL_SENSITIVITY_TITLE' : 'APP_THEME',
        'SHOW_REC_VIDEO',
      ] as const)
    : (['SHOW_REC_VIDEO', 'APP_THEME', 'HEATMAP_HEADING'] as const);
  return getLabel('_AND_', `${first.map((name) => getLabel(name)).join(', ')},`, getLabel('MORE'));
}

const SETTINGS = [
  { route: 'ChangeLang', icon: 'language-setts', title: 'LANGUAGE_HEADER', desc: 'LANG_DESC' },
  { route: 'Backup', icon: 'backup-restore', title: 'BKP_AND_RSTR', desc: 'BKP_RESTORE_DESC' },
  { route: 'AddFreeVehSett', icon: 'setting', title: 'ADDITIONAL_SETTINGS', desc: undefined },
  { route: 'AccountSettings', icon: 'acc-setts', title: 'ACC_SETTINGS', desc: 'ACC_SETTINGS_DESC' },
] as const;

const settings = (navigate: ReturnType<typeof useNavigation>['navigate']): Option[] =>
  SETTINGS.filter(({ route }) => route !== 'Backup' || platform.isAndroid).map(
    ({ route, icon, title, desc }) => ({
      icon,
      title: getLabel(title),
      desc: desc ? getLabel(desc) : additionalSettings(),
      onPress() {
        if (route === 'ChangeLang') showAppLanguageModal();
        else navigate(route);
        CL.logCustom(`${CL.analyticsEvents.button_click.settings}_${route}`);
      },
    }),
  );

function others(): Option[] {
  return [
    {
      icon: platform.isAndroid ? 'play-store' : 'app-store',
      title: getLabel(platform.isAndroid ? 'RATE_PLAYSTORE' : 'RATE_APPSTORE'),
      desc: getLabel('SHARE_FEEDBACK_RATE_US'),
      onPress() {
        CL.logCustom(CL.analyticsEvents.button_click.feedback_app_settings);
        shellNeeds.get('showAppReviewPopup')?.();
      },
      staysHere: true,
    },
    {
      icon: 'logout',
      title: getLabel('LOG_OUT'),
      desc: getLabel('LOGOUT_DESC'),
      onPress() {
        CL.logCustom(CL.analyticsEvents.touchable_text.logout);
        EE.emitEvent(EVENT_TYPES.LOGOUT);
      },
      staysHere: true,
    },
  ];
}

/** Whoever came from the notice about an ended data plan sees it again when leaving. */
function useNoticeOnLeaving(): void {
  const { openSubsModal } = useParams<'Settings'>();
  const { setOptions, goBack } = useNavigation();
  // biome-ignore lint/correctness/useExhaustiveDependencies: it is so from the start or never
  useEffect(() => {
    if (!openSubsModal) return;
    const leave = () => {
      if (!Devices.instance.showDevSubscription()) goBack();
    };
    setOptions({ headerLeft: () => <BackButton onPress={leave} /> });
  }, []);
  useBackKey(() => {
    Devices.instance.showDevSubscription();
    return false;
  }, !!openSubsModal);
}

export function Settings() {
  const { styles } = useTheme(makeStyles);
  const { navigate } = useNavigation();
  useNoticeOnLeaving();
  return (
    <ScrollView>
      <Options options={settings(navigate)} iconSize={16} />
      <View style={styles.rule} />
      <Options options={others()} iconSize={16} />
    </ScrollView>
  );
}

const makeStyles = (theme: ThemePalette) =>
  StyleSheet.create({
    rule: { height: 1, marginHorizontal: 16, backgroundColor: theme.BorderSeptenary },
  });
