import { StyleSheet, View } from 'react-native';
import { NativeBL, platform } from '../../../host';
import { getLabel } from '../../../store';
import { showDialog, showQuestion } from '../../../ui/dialogs';
import { SimpleList, Text } from '../../../ui/kit';
import { useTheme } from '../../../ui/theme';

function Details() {
  const { theme } = useTheme();
  const items = [
    { text: getLabel('FF_MOUNT_PHONE_POINT') },
    { text: getLabel('FF_NETWORK_POINT') },
    { text: getLabel('FF_EC_CALL_POINT'), style: { color: theme.Error } },
  ];
  return (
    <View style={styles.details}>
      <Text>{getLabel('AO_FALL_DESC')}</Text>
      <SimpleList config={{ type: 'ul', items }} />
    </View>
  );
}

/** Tells what happens after a fall, and what the phone needs to notice one. */
export const showFallFeatureDetails = (): void =>
  showDialog({
    title: `${getLabel('FALL_DETECT_HEADING')} ( ${getLabel('BETA')} )`,
    body: { renderable: <Details /> },
    butConfig: { mkey: 'fallFeature' },
  });

/** Android watches for falls behind a locked screen only for those whom the user lets do so. */
export function checkAccessibilityService(): void {
  if (!platform.isAndroid) return;
  NativeBL.checkAccessibilityService((isOn) => {
    if (isOn) return;
    showQuestion({
      mkey: 'acs',
      title: getLabel('ACCESSIBILITY_SERVICE'),
      text: getLabel('ACCESSIBILITY_PERM_TEXT'),
      dismissable: false,
      yes: getLabel('GOTO_SETTINGS'),
      onYes: () => NativeBL.openAccessibilitySetting(),
    });
  });
}

const styles = StyleSheet.create({ details: { gap: 12 } });
