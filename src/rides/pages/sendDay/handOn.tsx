import * as Clipboard from 'expo-clipboard';
import { Image, StyleSheet, View } from 'react-native';
import type Svg from 'react-native-svg';
import { NativeBL, pngOf, showToast } from '../../../host';
import { getLabel } from '../../../store';
import { showQuestion } from '../../../ui/dialogs';
import { Text } from '../../../ui/kit';
import { Typography } from '../../../ui/theme';
import { CARD } from './ImageSharing';

const PNG = 'data:image/png;base64,';
/** The picture in parts of the drawing: sharp on the phones of others, too. */
const SHARPNESS = 3;

const PIXELS = { width: CARD.width * SHARPNESS, height: CARD.height * SHARPNESS };

/** What goes with the picture of a ride. */
export interface RideWords {
  title: string;
  message: string;
  link: string;
}

/** For phones and browsers that have no dialog to share a picture. */
function offerToCopy(data: string, words: RideWords | undefined): void {
  const copy = async () => {
    try {
      if (words) await Clipboard.setStringAsync(words.message);
      else await Clipboard.setImageAsync(data);
      showToast(getLabel(words ? 'LINK_COPIED' : 'PICTURE_COPIED'));
    } catch (error) {
      console.warn('Nothing is copied', error);
      showToast(getLabel('SOMETHING_WRONG'), true);
    }
  };
  const body = () => (
    <View style={styles.offer}>
      <Image
        accessibilityLabel={getLabel('RIDE_PICTURE')}
        source={{ uri: PNG + data }}
        style={styles.picture}
      />
      {words && (
        <Text selectable style={styles.link}>
          {words.link}
        </Text>
      )}
    </View>
  );
  showQuestion({
    mkey: 'copyRide',
    title: getLabel('SHARE_TEXT'),
    body,
    yes: getLabel(words ? 'COPY_LINK' : 'COPY_PICTURE'),
    onYes: copy,
  });
}

/** Hands the card to an application of the user's choice, with a link when there are words. */
export async function openShareMenu(card: Svg, words?: RideWords): Promise<void> {
  const data = await pngOf(card, PIXELS);
  NativeBL.shareImage(
    PNG + data,
    words ? { message: words.message, title: words.title } : {},
    (isOffered) => isOffered || offerToCopy(data, words),
  );
}

const styles = StyleSheet.create({
  offer: { alignItems: 'center', gap: 12 },
  picture: { width: 180, height: 240, borderRadius: 8 },
  link: { ...Typography.s, textAlign: 'center' },
});
