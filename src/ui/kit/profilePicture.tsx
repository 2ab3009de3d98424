import { type ReactNode, useState } from 'react';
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

interface RoundPictureProps {
  address: string;
  size: number;
  alternate?: ReactNode;
}

function RoundPicture({ address, size, alternate }: RoundPictureProps) {
  const [absent, setAbsent] = useState<string>();
  if (alternate && absent === address) return alternate;
  return (
    <View style={{ borderRadius: size / 2, overflow: 'hidden' }}>
      <Image
        accessibilityLabel={getLabel('PROFILE_PICTURE')}
        source={{ uri: address }}
        onError={() => setAbsent(address)}
        style={{ width: size, height: size }}
      />
    </View>
  );
}

/**
 * The user's picture in a circle; nothing without a picture or a size. What is given as the
 * alternate takes the place of a picture that does not come.
 */
export const getRoundProfileImage = (
  path: string | null | undefined,
  size: number,
  alternate?: ReactNode,
) =>
  path && size ? (
    <RoundPicture address={GetUrl(AppConfig.imageHost, path)} size={size} alternate={alternate} />
  ) : null;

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
