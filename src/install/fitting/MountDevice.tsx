/*
 * Shows where the tracker belongs, with pictures for the selected vehicle and a part of the video,
 * and lets the user go on to 'UploadImage' once the confirmation is ticked. The pictures are an
 * extra: they are fetched after the first render, and the page works the same while they are on
 * their way, when the request fails or when none can be shown.
 */
import { useEffect, useState } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import { CL } from '../../base/services';
import { getLabel } from '../../store';
import { selectedVehicle } from '../../store/selected';
import { Text } from '../../ui/kit';
import { useNavigation, useParams } from '../../ui/navigation';
import { Carousel } from '../../ui/pager';
import { Typography } from '../../ui/theme';
import { Devices } from '../../vehicles';
import { Confirmation } from '../steps/Confirmation';
import { StepScreen } from '../steps/StepScreen';
import { usePictureSide } from '../steps/usePictureSide';
import { VideoLink } from './VideoLink';

/**
 * Cut before the empty entries are dropped: of five answers the first three count, and if the
 * second of them has no `img`, two are shown and the fourth doesn't move up.
 */
const MOST_PICTURES = 3;

/**
 * The addresses of pictures that show where the tracker sits in such a vehicle; none in case of doubt.
 * One that can't be shown is left out.
 */
function useMountingPictures() {
  const [pictures, setPictures] = useState<readonly string[]>([]);
  // The vehicle is read once, when the page appears; without one nothing is asked and the list
  // stays empty.
  useEffect(() => {
    let isWaiting = true;
    const vehicle = selectedVehicle()?.toJSON();
    if (vehicle) {
      Devices.instance.getDeviceImages(vehicle).then((answer) => {
        if (!isWaiting || !answer.ok) return;
        setPictures(answer.data.slice(0, MOST_PICTURES).flatMap((picture) => picture?.img || []));
      });
    }
    // An answer that comes after the page has gone is dropped, since the request itself isn't
    // cancelled.
    return () => {
      isWaiting = false;
    };
  }, []);
  // Filters the current list rather than the one from the render, so two pictures that fail at the
  // same moment both go. When the last one goes, the carousel disappears with it.
  const leaveOut = (picture: string) =>
    setPictures((now) => now.filter((address) => address !== picture));
  return { pictures, leaveOut };
}

/** Where the tracker goes, and how it is held there. */
export function MountDevice() {
  const { push } = useNavigation();
  const { jumped = false } = useParams<'MountDevice'>();
  // Whoever has jumped here starts with the tick set, and so with the button enabled.
  const [isMounted, setMounted] = useState(jumped);
  const { pictures, leaveOut } = useMountingPictures();
  useEffect(() => CL.logCustom(CL.analyticsEvents.button_click.reached_MountDevice), []);
  const side = usePictureSide(430);
  return (
    <StepScreen
      speech="DEVICE_MOUNT"
      step="MountDevice"
      jumped={jumped}
      heading={{ icon: 'device-tarvo', text: getLabel('MOUNT_DEV') }}
      button={{ disabled: !isMounted, onPress: () => push('UploadImage') }}
      help="MountDevice"
    >
      {pictures.length > 0 && (
        <Carousel
          width={side}
          numbering={false}
          screens={pictures.map((uri, i) => (
            // With the keyboard, too, one gets from picture to picture.
            <View
              key={uri}
              tabIndex={0}
              accessibilityRole="image"
              accessibilityLabel={`${getLabel('MOUNT_DEV')} ${i + 1}`}
            >
              <Image
                source={{ uri }}
                onError={() => leaveOut(uri)}
                style={[styles.picture, { width: side, height: side }]}
              />
            </View>
          ))}
        />
      )}
      <Text style={Typography.m}>{getLabel('MOUNT_DEV_SHOWN')}</Text>
      <VideoLink from={30} to={138} />
      <Confirmation text={getLabel('DEV_MOUNTED_CONF')} checked={isMounted} onChange={setMounted} />
    </StepScreen>
  );
}

const styles = StyleSheet.create({ picture: { borderRadius: 12 } });
