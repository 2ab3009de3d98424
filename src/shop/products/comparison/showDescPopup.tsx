/*
 * Explains a feature in a dialog and supplies the name that the table shows for it. Picture and
 * description are optional, so a dialog may hold little more than a heading.
 */
import { Image, StyleSheet, View } from 'react-native';
import { CL } from '../../../base/services';
import { getLabel } from '../../../store';
import { findLabel } from '../../../store/labels';
import { showDialog } from '../../../ui/dialogs';
import { Text } from '../../../ui/kit';
import { type ThemePalette, Typography, useTheme } from '../../../ui/theme';
import type { Feature } from '../catalogue';

/** The servers name most features by keys of our texts. */
export const featureName = ({ label, nm }: Feature): string => label || findLabel(nm) || nm;

function Description({ feature }: { feature: Feature }) {
  const { styles } = useTheme(makeStyles);
  const { nm, img, description } = feature;
  // The heading prefers our own text for nm and turns to featureName only when there is none. The
  // table does the reverse and prefers the label that was sent, so the two can differ.
  return (
    <View style={styles.body}>
      <Text accessibilityRole="header" style={styles.name}>
        {findLabel(nm) ?? featureName(feature)}
      </Text>
      {img && <Image source={{ uri: img }} style={styles.picture} />}
      {description && <Text style={styles.text}>{description}</Text>}
    </View>
  );
}

const LOGGED = 40;

/** Says what a feature is good for. */
export function showDescPopup(feature: Feature): void {
  // Built from nm and not from the name on screen, so the event is the same in each language.
  const event = CL.analyticsEvents.button_click.featureDesc_HomeDemo + feature.nm;
  // Each slash is replaced by one character, so the text stays within the 40 it was cut to.
  CL.logCustom(event.slice(0, LOGGED).replaceAll('/', '_'));
  showDialog({
    style: { borderRadius: 15 },
    body: { renderable: <Description feature={feature} /> },
    butConfig: { buttons: [{ title: getLabel('CLOSE'), positive: true }] },
  });
}

const makeStyles = (theme: ThemePalette) =>
  StyleSheet.create({
    body: { gap: 16 },
    name: { ...Typography.l, ...Typography.bold, textAlign: 'center' },
    picture: {
      width: '100%',
      height: 100,
      borderWidth: 3,
      borderRadius: 12,
      borderColor: theme.BorderSeptenary,
    },
    text: { ...Typography.m, lineHeight: 20, textAlign: 'center', color: theme.TextSecondary },
  });
