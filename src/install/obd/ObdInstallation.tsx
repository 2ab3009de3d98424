import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { CL } from '../../base/services';
import { openDialer } from '../../platform';
import { getLabel } from '../../store';
import { alertDialog } from '../../ui/dialogs';
import { Text, TextButton } from '../../ui/kit';
import { ObdPort } from '../../ui/pictures';
import { type ThemePalette, Typography, useTheme } from '../../ui/theme';
import { reachUsDetails } from '../../users';
import { Confirmation } from '../steps/Confirmation';
import { StepScreen } from '../steps/StepScreen';
import { useSimFirst, useStep } from '../steps/useStep';

const PLACES = ['CHECK_UNDER_DASHBOARD', 'LOOK_NEAR_STEERING', 'MAYBE_NEAR_CONSOLE'] as const;

function Places() {
  const { styles } = useTheme(makeStyles);
  return (
    <View style={styles.places}>
      <Text accessibilityRole="header" style={styles.heading}>
        {getLabel('FIND_OBD')}
      </Text>
      {PLACES.map((place, i) => (
        <Text key={place} style={styles.text}>
          {`${i + 1}. ${getLabel(place)}`}
        </Text>
      ))}
    </View>
  );
}

const showPlaces = () =>
  alertDialog({
    noButtons: true,
    body: { renderable: <Places /> },
    butConfig: { mkey: 'OBD_INFO' },
  });

/** A tracker with a plug only has to find the socket that a car has for it. */
export function ObdInstallation() {
  const { theme, styles } = useTheme(makeStyles);
  const { finish } = useStep('ObdInstallation');
  useSimFirst('ObdInstallation');
  const [isFitted, setFitted] = useState(false);
  const goOn = () => {
    CL.logCustom(CL.analyticsEvents.button_click.complete_obd_installation);
    return finish();
  };
  return (
    <StepScreen
      title={getLabel('INSTALL_OBD')}
      button={{ disabled: !isFitted, onPress: goOn }}
      onBack={null}
    >
      <ObdPort color={theme.TextSupreme} style={styles.picture} />
      <Text style={styles.text}>{getLabel('OBD_DESC')}</Text>
      <View style={styles.note}>
        <Text style={styles.noteText}>{`${getLabel('NOTE_LABEL')}: ${getLabel('OBD_NOTE')}`}</Text>
      </View>
      <TextButton
        title={getLabel('FIND_OBD')}
        titleColor={theme.Primary}
        titleStyle={styles.link}
        onPress={showPlaces}
      />
      <Confirmation
        text={getLabel('DEV_INSTALLED_CHECK')}
        checked={isFitted}
        onChange={setFitted}
      />
      <TextButton
        title={getLabel('CONTACT_FOR_HELP')}
        onPress={() => openDialer(reachUsDetails().helplineNumber)}
      />
    </StepScreen>
  );
}

const makeStyles = (theme: ThemePalette) =>
  StyleSheet.create({
    picture: { alignSelf: 'center', maxWidth: '100%' },
    text: { ...Typography.m, lineHeight: 20, color: theme.TextPrimary },
    note: { padding: 12, borderWidth: 1, borderRadius: 8, borderColor: theme.BorderPrimary },
    noteText: { ...Typography.s, fontStyle: 'italic', color: theme.TextSecondary },
    link: { ...Typography.underline, fontStyle: 'italic' },
    places: { gap: 12 },
    heading: { ...Typography.l, ...Typography.bold, color: theme.TextPrimary },
  });
