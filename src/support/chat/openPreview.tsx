/*
 * Shows a picked picture on a page of its own, where a caption can be written before it is sent.
 * openPreview refuses a file that is too large, makes an address for the others and opens the page
 * through MC. Preview keeps the caption and hands it to send, which already knows the file.
 */
import { useState } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import { CL, MC } from '../../base/services';
import { showToast } from '../../host';
import { addressOf, giveBack, type LocalFile } from '../../platform';
import { getLabel } from '../../store';
import { MAX_FILE_SIZE } from '../../store/constants';
import { OverlayPage } from '../../ui/overlay';
import { Field } from './Field';
import { SendButton } from './SendButton';

const PREVIEW = 'Preview';
const MEGABYTE = 1024 * 1024;

interface PreviewProps {
  uri: string;
  /** Resolves with whether the picture is on its way. */
  send: (caption: string) => Promise<boolean>;
}

function Preview({ uri, send }: PreviewProps) {
  const [caption, setCaption] = useState('');
  return (
    <OverlayPage title={getLabel('SENT_PICTURE')} onBackPress={() => MC.close(PREVIEW)}>
      <Image
        accessibilityLabel={getLabel('SENT_PICTURE')}
        source={{ uri }}
        resizeMode="contain"
        style={styles.picture}
      />
      <View style={styles.bar}>
        <Field
          value={caption}
          placeholder={getLabel('TYPE_HERE')}
          onChangeText={(text) => {
            CL.logCustom(CL.analyticsEvents.button_click.onTextChange_onImgRcvd_DealerChat);
            setCaption(text);
          }}
        />
        <SendButton
          onPress={async () => {
            CL.logCustom(CL.analyticsEvents.button_click.onPressOfSendDocumentIcon_DealerChat);
            // On false the page stays open with its caption, so the user can press again.
            if (await send(caption)) MC.close(PREVIEW);
          }}
        />
      </View>
    </OverlayPage>
  );
}

/** Shows a picture before it goes, with room for a few words. */
export function openPreview(
  file: LocalFile,
  send: (file: LocalFile, caption: string) => Promise<boolean>,
): void {
  // A file of exactly MAX_FILE_SIZE still passes. The check stands before addressOf, so a refused
  // file leaves no address to give back.
  if (file.size > MAX_FILE_SIZE) {
    showToast(getLabel('LARGE_FILE_ERR', Math.floor(MAX_FILE_SIZE / MEGABYTE)), true);
    return;
  }
  // Made once out here and not in Preview, which renders anew with each typed letter; cleanup then
  // gives back the same address that the picture used.
  const uri = addressOf(file);
  MC.open({
    key: PREVIEW,
    style: { padding: 0 },
    content: <Preview uri={uri} send={(caption) => send(file, caption)} />,
    cleanup: () => giveBack(uri),
  });
}

const styles = StyleSheet.create({
  picture: { flex: 1, margin: 16 },
  bar: { flexDirection: 'row', alignItems: 'flex-end', gap: 8, padding: 8 },
});
