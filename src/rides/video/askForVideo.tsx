import { useState } from 'react';
import { View } from 'react-native';
import { CL } from '../../base/services';
import { showToast } from '../../host';
import { getLabel } from '../../store';
import { ERROR_CODES } from '../../store/constants';
import { showWorkDialog } from '../../ui/dialogs';
import { PrimaryTextInput, Text } from '../../ui/kit';
import { rideNeeds } from '../needs';
import { getCaptureInstance } from './Capture';
import type { CaptureRequest } from './startMessage';

export const EXPORT_DIALOG = 'startRideExport';
/** Where the phone keeps the videos. */
const FOLDER = '“Tarvo Ride Videos”';

interface NameProps {
  first: string;
  onChange: (name: string) => void;
}

function VideoName({ first, onChange }: NameProps) {
  const [name, setName] = useState(first);
  return (
    <View style={{ gap: 12 }}>
      <Text>{getLabel('CHOOSE_RIDE_NAME')}</Text>
      <PrimaryTextInput
        noLabel
        value={name}
        placeholder={getLabel('EXPORT_RIDE_NAME_PLACEHOLDER')}
        onFocus={() => CL.logCustom(CL.analyticsEvents.button_click.export_vid_name_edit)}
        onChangeText={(text) => {
          setName(text);
          onChange(text);
        }}
      />
      <Text>{getLabel('EXPORTED_RIDE_PATH_TEXT', FOLDER)}</Text>
    </View>
  );
}

/** Asks what the video of a ride is to be called, and has the phone make it. */
export function askForVideo(ride: CaptureRequest): void {
  const events = CL.analyticsEvents.button_click;
  let { name } = ride;

  const start = async () => {
    if (!name.trim()) {
      showToast(getLabel('CHOOSE_RIDE_NICKNAME'), true);
      return false;
    }
    CL.logCustom(events.export_vid_Start);
    try {
      await getCaptureInstance().startCapture({ ...ride, name });
      CL.logCustom(events.export_vid_Start_Success);
      rideNeeds.get('checkForAppReview')?.();
    } catch (refusal) {
      const isRunning = refusal === ERROR_CODES.CAPTURE_RUNNING;
      showToast(getLabel(isRunning ? 'EXPORT_ALREADY_RUNNING' : 'VIDEO_NOT_ALLOWED'), true);
      if (isRunning) CL.logCustom(events.export_vid_AlreadyRunning);
    }
    return true;
  };
  const change = (text: string) => {
    name = text;
  };
  showWorkDialog({
    mkey: EXPORT_DIALOG,
    title: getLabel('EXPORT_RIDE'),
    body: () => <VideoName first={ride.name} onChange={change} />,
    yes: getLabel('EXPORT'),
    work: start,
  });
}
