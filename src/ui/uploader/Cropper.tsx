import { useRef, useState } from 'react';
import { Image, PanResponder, StyleSheet, View } from 'react-native';
import { getLabel } from '../../store';
import { Button, heldMouse, Spinner } from '../kit';
import { OverlayPage } from '../overlay';
import { useTheme } from '../theme';
import { cutOf, dragFrame, type Frame, fitInto, type Grip, type Size } from './frame';

export interface Picture extends Size {
  uri: string;
}

export type Cut = ReturnType<typeof cutOf>;

const CORNERS: readonly Grip[] = [
  { x: -1, y: -1 },
  { x: 1, y: -1 },
  { x: -1, y: 1 },
  { x: 1, y: 1 },
];

/** What a finger takes hold of, around a corner of the frame. */
const HANDLE = 48;

interface HandleProps {
  grip: Grip;
  frame: Frame;
  area: Size;
  onChange: (frame: Frame) => void;
}

/** A corner of the frame, or with no edge in its grip all that the frame holds. */
function Handle({ grip, ...props }: HandleProps) {
  const latest = useRef(props);
  latest.current = props;
  const [panHandlers] = useState(() => {
    let start = props.frame;
    return PanResponder.create({
      onStartShouldSetPanResponder: () => true,
      onPanResponderTerminationRequest: () => false,
      onPanResponderGrant: () => {
        start = latest.current.frame;
      },
      onPanResponderMove: (_, { dx, dy }) =>
        latest.current.onChange(dragFrame(start, grip, dx, dy, latest.current.area)),
    }).panHandlers;
  });
  const { left, right, top, bottom } = props.frame;
  const isCorner = grip.x && grip.y;
  const place = isCorner
    ? {
        left: (grip.x < 0 ? left : right) - HANDLE / 2,
        top: (grip.y < 0 ? top : bottom) - HANDLE / 2,
        width: HANDLE,
        height: HANDLE,
      }
    : { left, top, width: right - left, height: bottom - top };
  return (
    <View {...panHandlers} {...heldMouse} style={[styles.handle, place]}>
      {isCorner ? <View style={styles.dot} /> : null}
    </View>
  );
}

/** The picture with the frame over it; both are as large as the room allows. */
function Framed({
  picture,
  room,
  onCut,
}: {
  picture: Picture;
  room: Size;
  onCut: (cut: Cut) => void;
}) {
  const shown = fitInto(picture, room);
  const [frame, setFrame] = useState<Frame>({
    left: 0,
    top: 0,
    right: shown.width,
    bottom: shown.height,
  });
  const { left, right, top, bottom } = frame;
  const grips = { frame, area: shown, onChange: setFrame };
  return (
    <>
      <View style={shown}>
        <View style={[StyleSheet.absoluteFill, styles.clipped]}>
          <Image source={{ uri: picture.uri }} style={StyleSheet.absoluteFill} />
          <View style={[styles.frame, { left, top, width: right - left, height: bottom - top }]} />
        </View>
        <Handle grip={{ x: 0, y: 0 }} {...grips} />
        {CORNERS.map((grip) => (
          <Handle key={`${grip.x} ${grip.y}`} grip={grip} {...grips} />
        ))}
      </View>
      <Button
        title={getLabel('USE_PICTURE')}
        onPress={() => onCut(cutOf(frame, shown, picture))}
        containerStyle={styles.button}
        style={styles.wide}
      />
    </>
  );
}

interface CropperProps {
  /** Absent while it is still being made ready. */
  picture?: Picture;
  onCut: (cut: Cut) => void;
  onBackPress: () => void;
}

/** Lets the user choose the part of a picture that is kept. */
export function Cropper({ picture, onCut, onBackPress }: CropperProps) {
  const { theme } = useTheme();
  const [room, setRoom] = useState<Size>();
  return (
    <OverlayPage title={getLabel('CUT_PICTURE')} onBackPress={onBackPress}>
      <View
        onLayout={({ nativeEvent: { layout } }) =>
          setRoom({ width: layout.width - HANDLE, height: layout.height - HANDLE - FOOT })
        }
        style={styles.page}
      >
        {picture && room ? (
          <Framed
            // A turned phone has another room for it.
            key={`${room.width} ${room.height}`}
            picture={picture}
            room={room}
            onCut={onCut}
          />
        ) : (
          <Spinner color={theme.Primary} />
        )}
      </View>
    </OverlayPage>
  );
}

/** The place of the button below the picture. */
const FOOT = 80;

const styles = StyleSheet.create({
  page: { flex: 1, alignItems: 'center', justifyContent: 'center', paddingBottom: FOOT },
  clipped: { overflow: 'hidden' },
  // What lies outside is darkened, on light pictures as on dark ones.
  frame: {
    position: 'absolute',
    borderWidth: 1,
    borderColor: 'white',
    boxShadow: '0 0 0 2000px #000000a6',
  },
  handle: { position: 'absolute', alignItems: 'center', justifyContent: 'center' },
  dot: {
    width: 16,
    height: 16,
    borderRadius: 8,
    borderWidth: 1,
    borderColor: '#00000066',
    backgroundColor: 'white',
  },
  button: { position: 'absolute', bottom: 16, left: 16, right: 16 },
  wide: { height: 48 },
});
