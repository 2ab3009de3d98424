import { useEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { MC } from '../../base/services';
import { getLabel, type LabelKey, Realm } from '../../store';
import { type GlyphName, REALM_KEY_VALUE_KEYS } from '../../store/constants';
import { selectedVehicle } from '../../store/selected';
import { type StepPage, stepsOf } from '../../store/trackers';
import { DynamicLabel, Icon, Text } from '../../ui/kit';
import { useGoBack, useNavigation } from '../../ui/navigation';
import { type ThemePalette, Typography, useTheme } from '../../ui/theme';
import { selectedFitting, storedStep } from '../steps/fitting';
import { useSwitchVehicle } from '../steps/menu';
import { pageAt } from '../steps/path';
import { StepScreen } from '../steps/StepScreen';
import { useLead } from '../steps/useStep';
import { InstGuidelines } from './InstGuidelines';

interface Step {
  icon: GlyphName;
  title: LabelKey;
  description: LabelKey;
  /** Stands out in the description. */
  value?: LabelKey;
}

const STEPS: Partial<Record<StepPage, Step>> = {
  ConnectWires: {
    icon: 'connect-wires',
    title: 'CONNECT_DEV_WIRES',
    description: 'CONN_WIRES_DESC',
    value: 'VEH_BAT',
  },
  MountDevice: {
    icon: 'device-tarvo',
    title: 'MOUNT_DEV',
    description: 'MOUNT_DEV_DESC',
    value: 'LOCK_TIE',
  },
  UploadImage: {
    icon: 'camera-outline',
    title: 'UP_THE_IMG',
    description: 'UPLOAD_IMG_STEP_DESC',
    value: 'UP_THE_IMG',
  },
  BluetoothConnection: {
    icon: 'bt',
    title: 'BT_CONNECTION',
    description: 'BT_CONN_DESC',
    value: 'GO_NEAR',
  },
  EngineCalib: {
    icon: 'engine',
    title: 'ENGINE_ON_OFF',
    description: 'ENGINE_ON_OFF_DESC',
    value: 'TURN_ON_OFF',
  },
  AngleCalib: { icon: 'acci-alert', title: 'SETUP_ACCI_ALERT', description: 'ACCI_ALERT_DESC' },
};

const GUIDE = 'INSTRUCTION_STEPS';

function StepRow({ icon, title, description, value, isLast }: Step & { isLast: boolean }) {
  const { theme, styles } = useTheme(makeStyles);
  return (
    <View style={styles.step}>
      <View style={styles.sign}>
        <View style={styles.disc}>
          <Icon name={icon} size={16} color={theme.TextPrimary} />
        </View>
        {!isLast && <View style={styles.way} />}
      </View>
      <View style={styles.texts}>
        <Text style={styles.title}>{getLabel(title as 'MOUNT_DEV')}</Text>
        {value ? (
          <DynamicLabel
            name={description}
            dynamicArr={[getLabel(value as 'VEH_BAT')]}
            textStyle={styles.text}
            dynamicContentProps={{ style: [styles.text, Typography.bold] }}
          />
        ) : (
          <Text style={styles.text}>{getLabel(description as 'ACCI_ALERT_DESC')}</Text>
        )}
      </View>
    </View>
  );
}

/** What lies ahead of somebody who fits a tracker alone; after the first visit it only leads on. */
export function DeviceInstallation() {
  const { styles } = useTheme(makeStyles);
  const { goBack } = useNavigation();
  const wayBack = useGoBack();
  const lead = useLead('DeviceInstallation');
  const switchVehicle = useSwitchVehicle();
  const vid = selectedVehicle()?.idx ?? 0;
  const steps = stepsOf(selectedFitting());
  const next = () => pageAt(storedStep(), selectedFitting());
  const [isKnown] = useState(
    () => !!Realm.getValueFromKeyValue(REALM_KEY_VALUE_KEYS.SHOWN_GUIDE_SCRN(vid)) && !!next(),
  );
  const start = () => {
    const page = next();
    if (page) lead(page);
  };

  const begin = useRef(() => {
    if (isKnown) return start();
    Realm.setKeyValue(REALM_KEY_VALUE_KEYS.SHOWN_GUIDE_SCRN(vid), true);
    const close = () => MC.close(GUIDE);
    const leave = () => {
      close();
      goBack();
    };
    MC.open({
      key: GUIDE,
      style: { padding: 0 },
      content: (
        <InstGuidelines
          steps={steps.length}
          onClose={close}
          onLeave={leave}
          onSwitch={() => switchVehicle(close)}
        />
      ),
      onRequestClose: goBack,
    });
  });
  useEffect(() => {
    begin.current();
    return () => MC.close(GUIDE);
  }, []);

  if (isKnown) return null;
  return (
    <StepScreen
      speech="SIX_STEPS"
      isQuiet
      button={{ title: getLabel('START'), onPress: start }}
      onBack={wayBack}
    >
      <Text accessibilityRole="header" style={styles.heading}>
        {getLabel('IAI_EASY_STEPS', steps.length)}
      </Text>
      <View>
        {steps.map((page) => {
          const step = STEPS[page];
          return step && <StepRow key={page} {...step} isLast={page === steps.at(-1)} />;
        })}
      </View>
    </StepScreen>
  );
}

const makeStyles = (theme: ThemePalette) =>
  StyleSheet.create({
    heading: { ...Typography.xl, ...Typography.bold, color: theme.TextPrimary },
    step: { flexDirection: 'row', gap: 16 },
    sign: { alignItems: 'center' },
    disc: {
      width: 32,
      height: 32,
      borderRadius: 16,
      alignItems: 'center',
      justifyContent: 'center',
      backgroundColor: theme.IconBackground,
    },
    way: {
      flex: 1,
      borderLeftWidth: 1,
      borderStyle: 'dashed',
      borderColor: theme.IconBackground,
    },
    texts: { flex: 1, gap: 4, paddingTop: 6, paddingBottom: 28 },
    title: { ...Typography.l, color: theme.TextSupreme },
    text: { ...Typography.s, color: theme.TextSecondary },
  });
