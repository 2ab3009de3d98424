import { Pressable, StyleSheet, View } from 'react-native';
import { MC } from '../../../base/services';
import { Debug } from '../../../log';
import { DEBUG_METHODS, DEBUG_PARAMETERS } from '../../../store/constants';
import { LabelledCheckbox, type Option, Text } from '../../../ui/kit';
import { Palette, Typography } from '../../../ui/theme';

const MODAL = 'debugModeValuesModal';

const DebugValues = () => (
  <View style={styles.layer}>
    <Pressable
      aria-hidden
      tabIndex={-1}
      style={StyleSheet.absoluteFill}
      onPress={() => MC.close(MODAL)}
    />
    <View style={styles.card}>
      <Text accessibilityRole="header" style={styles.title}>
        Toggle debugging values
      </Text>
      {Object.values(DEBUG_PARAMETERS).map((parameter) => (
        <View key={parameter.id} role="group" aria-label={parameter.text} style={styles.box}>
          <Text style={styles.text}>{parameter.text}</Text>
          <View style={styles.methods}>
            {Object.values(DEBUG_METHODS).map((method) => (
              <LabelledCheckbox
                key={method.id}
                textB={method.text}
                styleB={styles.text}
                checkBoxColor={Palette.Yellow}
                checked={Debug.instance.debugMethodPreference[parameter.id]?.[method.id] === true}
                onChange={(isOn) =>
                  Debug.instance.updateDebugParameters(parameter.id, method.id, isOn)
                }
              />
            ))}
          </View>
        </View>
      ))}
    </View>
  </View>
);

/** Lets staff watch what the application reports without showing it. */
const openDebugSettings = (): void =>
  MC.open({ key: MODAL, content: <DebugValues />, style: { padding: 0 } });

/** Only staff have this option, and they all read English. */
export const debugOption = (): Option[] =>
  Debug.instance.isDebugModeApplicable()
    ? [
        {
          icon: 'heart',
          title: 'Toggle debugging values',
          desc: 'Settings for app developers only.',
          onPress: openDebugSettings,
        },
      ]
    : [];

const styles = StyleSheet.create({
  layer: { flex: 1, justifyContent: 'center', padding: 30 },
  card: { gap: 16, padding: 20, borderRadius: 12, backgroundColor: Palette.Onyx },
  title: { ...Typography.l, ...Typography.bold, color: Palette.White },
  box: {
    gap: 8,
    padding: 12,
    borderWidth: 1,
    borderRadius: 8,
    borderColor: Palette.White30,
  },
  methods: { flexDirection: 'row', gap: 24 },
  text: { ...Typography.m, color: Palette.White },
});
