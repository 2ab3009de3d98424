/*
 * Shows a file inside the page, in an overlay that `MC` opens under one fixed key. A PDF goes into
 * an iframe, and every other type is drawn as an image. Both read from one address, which is made
 * before the overlay opens and given back by the overlay's cleanup.
 */
import { Image, StyleSheet, View } from 'react-native';
import { MC } from '../../base/services';
import { addressOf, giveBack, type LocalFile } from '../../platform';
import { OverlayPage } from '../overlay';

const VIEWER = 'fileViewer';

/** Shows a file over the page, as browsers block windows that open long after the press. */
export async function showFile(file: LocalFile, title: string): Promise<void> {
  const address = addressOf(file);
  MC.open({
    key: VIEWER,
    style: { padding: 0 },
    // Handed over instead of called here: the iframe or image still loads from the address after
    // this function has returned.
    cleanup: () => giveBack(address),
    content: (
      <OverlayPage title={title} onBackPress={() => MC.close(VIEWER)}>
        {file.type === 'application/pdf' ? (
          <iframe title={title} src={address} style={{ flex: 1, border: 0 }} />
        ) : (
          <View style={styles.frame}>
            <Image
              accessibilityLabel={title}
              source={{ uri: address }}
              resizeMode="contain"
              style={styles.picture}
            />
          </View>
        )}
      </OverlayPage>
    ),
  });
}

/** Nobody else was given anything. */
export const forgetShownFiles = (): void => {};

const styles = StyleSheet.create({
  frame: { flex: 1, padding: 16 },
  picture: { flex: 1 },
});
