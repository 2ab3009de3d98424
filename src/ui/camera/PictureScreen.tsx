import type { RefObject } from 'react';
import { StatusBar, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { getLabel } from '../../store';
import { Icon, Text, Touchable } from '../kit';
import { Typography } from '../theme';
import { CameraPreview } from './CameraPreview';
import type { CameraHandle, CameraSettings } from './types';

interface PictureScreenProps {
  preview: RefObject<CameraHandle | null>;
  settings: CameraSettings;
  /** A picture has been taken and stands still. */
  isCaptured: boolean;
  onTake: () => void;
  onTakeAgain: () => void;
  onSwitch: () => void;
  onKeep: () => void;
  onClose: () => void;
}

export function PictureScreen({
  preview,
  settings,
  isCaptured,
  onTake,
  onTakeAgain,
  onSwitch,
  onKeep,
  onClose,
}: PictureScreenProps) {
  const { top, bottom } = useSafeAreaInsets();
  const control = (name: string, label: string, onPress: () => void) => (
    <Icon name={name} size={30} color="white" accessibilityLabel={label} onPress={onPress} />
  );
  return (
    <View style={styles.screen}>
      <StatusBar barStyle="light-content" animated />
      <CameraPreview {...settings} ref={preview} style={StyleSheet.absoluteFill} />
      <View style={[styles.head, { paddingTop: top, height: 56 + top }]}>
        <Icon
          name="arrleft"
          size={18}
          color="white"
          accessibilityLabel={getLabel('BACK_TEXT')}
          onPress={onClose}
        />
        <Text accessibilityRole="header" onPress={onClose} style={styles.title}>
          {getLabel('ATCH_PHOTO')}
        </Text>
      </View>
      <View style={[styles.foot, { paddingBottom: bottom }]}>
        <View style={styles.place}>
          {isCaptured
            ? control('flip', getLabel('TAKE_AGAIN'), onTakeAgain)
            : control('camera-flip', getLabel('SWITCH_CAMERA'), onSwitch)}
        </View>
        <View style={styles.place}>
          {isCaptured ? (
            control('tick-1', getLabel('USE_PICTURE'), onKeep)
          ) : (
            <Touchable
              accessibilityLabel={getLabel('TAKE_PICTURE')}
              onPress={onTake}
              style={styles.shutter}
            >
              <View style={styles.disc} />
            </Touchable>
          )}
        </View>
        <View style={styles.place}>
          {isCaptured && control('cancel', getLabel('DISCARD_PICTURE'), onClose)}
        </View>
      </View>
    </View>
  );
}

const VEIL = '#00000080';

const styles = StyleSheet.create({
  screen: { ...StyleSheet.absoluteFill, backgroundColor: 'black' },
  head: {
    position: 'absolute',
    top: 0,
    left: 0,
    right: 0,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 16,
    paddingHorizontal: 16,
    backgroundColor: VEIL,
  },
  title: { ...Typography.l, ...Typography.bold, flex: 1, color: 'white' },
  foot: {
    position: 'absolute',
    left: 0,
    right: 0,
    bottom: 0,
    minHeight: 150,
    flexDirection: 'row',
    alignItems: 'center',
    backgroundColor: VEIL,
  },
  place: { flex: 1, alignItems: 'center' },
  shutter: {
    width: 70,
    height: 70,
    borderRadius: 35,
    borderWidth: 2,
    borderColor: 'white',
    alignItems: 'center',
    justifyContent: 'center',
  },
  disc: { width: 60, height: 60, borderRadius: 30, backgroundColor: 'white' },
});
