/*
 * Shows the photo of a parked vehicle in an overlay, and takes a new one for the servers. The
 * camera only notes the picture; the upload begins when the camera closes, with a size check
 * before anything is sent.
 */
import { Image, StyleSheet, View } from 'react-native';
import { CL, MC } from '../../base/services';
import { showToast } from '../../host';
import { didWork } from '../../net';
import { getLabel } from '../../store';
import { MAX_FILE_SIZE, MEGABYTE } from '../../store/constants';
import { Camera, CameraModes, photoFile } from '../../ui/camera';
import { OverlayPage } from '../../ui/overlay';
import { AlertsBL } from '../triggers/customAlert';
import type { SafeParkingRow } from '../triggers/rows';

const PREVIEW = 'IMAGE_PREVIEW';

/**
 * Opening and closing have to use the same key, or the back button would not reach this overlay.
 */
export const showPhoto = (uri: string): void =>
  MC.open({
    key: PREVIEW,
    style: { padding: 0 },
    content: (
      <OverlayPage title={getLabel('VIEW_PHOTO')} onBackPress={() => MC.close(PREVIEW)}>
        <View style={styles.frame}>
          <Image
            accessibilityLabel={getLabel('VIEW_PHOTO')}
            source={{ uri }}
            resizeMode="contain"
            style={styles.photo}
          />
        </View>
      </OverlayPage>
    ),
  });

async function upload({ idx, vids }: SafeParkingRow, uri: string): Promise<void> {
  const file = await photoFile(uri, 'parking.jpg');
  // A file of exactly `MAX_FILE_SIZE` still passes; the message gives the limit in megabytes.
  if (file.size > MAX_FILE_SIZE) {
    showToast(getLabel('LARGE_FILE_ERR', MAX_FILE_SIZE / MEGABYTE));
    return;
  }
  didWork(await AlertsBL.updateSafeParking({ idx, vehIdArr: vids }, [file]));
}

/** Has the user take a photo of where the vehicle stands; it is seen once the servers have it. */
export function takePhoto(parking: SafeParkingRow): void {
  CL.logCustom(CL.analyticsEvents.button_click.sp_upload_img);
  let latest: string | undefined;
  const camera = new Camera({
    mode: CameraModes.PICTURE,
    // Each picture replaces the one before, so only the last is uploaded.
    onCapture: ({ uri }) => {
      latest = uri;
    },
    onCameraClose: () => {
      // Closing the camera without a picture sends nothing.
      if (!latest) return;
      // Nobody awaits the upload, so its errors have to be caught here.
      upload(parking, latest).catch((error) => {
        CL.logException('A photo of a parked vehicle', error);
        showToast(getLabel('SOMETHING_WRONG'), true);
      });
    },
  });
  camera.handleCamera();
}

const styles = StyleSheet.create({
  frame: { flex: 1, padding: 16 },
  photo: { flex: 1 },
});
