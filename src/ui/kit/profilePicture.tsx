import {
  Image,
  type StyleProp,
  StyleSheet,
  type TextStyle,
  View,
  type ViewStyle,
} from 'react-native';
import { GetUrl } from '../../host/address';
import { AppConfig } from '../../host/config';
import { getLabel } from '../../store/labels';
import type { ThemePalette } from '../theme';
import { Text } from './Text';
import { Touchable } from './Touchable';

/** The user's picture in a circle; nothing without a picture or a size. */
export function getRoundProfileImage(path: string | null | undefined, size: number) {
  if (!path || !size) return null;
  return (
    <View style={{ borderRadius: size / 2, overflow: 'hidden' }}>
      <Image
        accessibilityLabel={getLabel('PROFILE_PICTURE')}
        source={{ uri: GetUrl(AppConfig.imageHost, path) }}
        style={{ width: size, height: size }}
      />
    </View>
  );
}

/** A disc with the user's initial, where there is no picture. */
export const getDPAlternate = (
  theme: ThemePalette,
  text: string,
  size: number,
  fontSize: number,
) => (
  <View
    style={[
      styles.disc,
      { width: size, height: size, borderRadius: size, backgroundColor: theme.Primary },
    ]}
  >
    <Text style={{ fontSize, color: theme.Background }}>{text}</Text>
  </View>
);

/** A small invitation to a better tracker; it takes taps only when something answers them. */
export function getBrindorLabel(
  theme: ThemePalette,
  options: { containerStyle?: StyleProp<ViewStyle>; textStyle?: StyleProp<TextStyle> } = {},
  onPress?: () => void,
) {
  const pill = (
    <View style={[styles.pill, { backgroundColor: theme.Primary }, options.containerStyle]}>
      <Text style={[{ fontSize: 8, color: theme.TextInverted }, options.textStyle]}>
        {getLabel('GO_MAX_LABEL')}
      </Text>
    </View>
  );
  return onPress ? (
    <Touchable onPress={onPress} hitSlop={16}>
      {pill}
    </Touchable>
  ) : (
    pill
  );
}

const styles = StyleSheet.create({
  disc: { alignItems: 'center', justifyContent: 'center', overflow: 'hidden' },
  pill: {
    alignSelf: 'flex-start',
    paddingHorizontal: 4,
    paddingVertical: 2,
    borderRadius: 3,
    overflow: 'hidden',
  },
});
