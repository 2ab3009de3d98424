import { Image, StyleSheet, View } from 'react-native';
import { getYouTubeThumbnail } from '../../platform';
import { getLabel } from '../../store/labels';
import { Icon, Touchable } from '../kit';
import { Palette } from '../theme';

interface ThumbnailProps {
  videoId: string;
  /** Another picture than the one of the host. */
  picture?: string;
  title?: string;
  onPress: () => void;
}

/** A video that waits to be played. */
export const Thumbnail = ({ videoId, picture, title, onPress }: ThumbnailProps) => (
  <Touchable
    accessibilityLabel={title ? `${getLabel('PLAY')}: ${title}` : getLabel('PLAY')}
    activeOpacity={0.8}
    onPress={onPress}
    style={styles.frame}
  >
    <Image
      source={{ uri: picture ?? getYouTubeThumbnail(videoId) }}
      resizeMode="cover"
      style={StyleSheet.absoluteFill}
    />
    <View style={styles.button}>
      <Icon name="play" size={16} color={Palette.PureWhite} />
    </View>
  </Touchable>
);

const styles = StyleSheet.create({
  frame: {
    width: '100%',
    aspectRatio: 16 / 9,
    alignItems: 'center',
    justifyContent: 'center',
    overflow: 'hidden',
    backgroundColor: '#26222c',
  },
  button: {
    alignItems: 'center',
    justifyContent: 'center',
    width: 70,
    height: 40,
    borderRadius: 12,
    backgroundColor: '#000000B3',
  },
});
