import { createElement, useEffect, useImperativeHandle, useRef, useState } from 'react';
import { type LensProps, QUALITY } from './types';
import { watchCodes } from './watchCodes.web';

/** Browsers would choose a picture too coarse for the fine lines of some codes. */
const SIZE = { width: { ideal: 1920 }, height: { ideal: 1080 } };

const openCamera = async (facing: LensProps['facing']) =>
  navigator.mediaDevices.getUserMedia({
    audio: false,
    video: { ...SIZE, facingMode: facing === 'front' ? 'user' : 'environment' },
  });

/** What the video shows now, or once it shows something. */
async function takePicture(video: HTMLVideoElement) {
  if (video.readyState < video.HAVE_CURRENT_DATA) {
    await new Promise((resolve) => video.addEventListener('loadeddata', resolve, { once: true }));
  }
  const { videoWidth: width, videoHeight: height } = video;
  const canvas = Object.assign(document.createElement('canvas'), { width, height });
  canvas.getContext('2d')?.drawImage(video, 0, 0);
  return { uri: canvas.toDataURL('image/jpeg', QUALITY), width, height };
}

const REASONS: Readonly<Record<string, Parameters<LensProps['onFailure']>[0]>> = {
  NotFoundError: 'absent',
  NotAllowedError: 'refused',
};

/** A camera that looks at the user shows them as a mirror does. */
const isMirror = (camera: MediaStreamTrack) => camera.getSettings().facingMode !== 'environment';

/** What a camera sees. It fills its parent. */
export function Lens({ facing = 'back', enableTorch = false, onCode, onFailure, ref }: LensProps) {
  const video = useRef<HTMLVideoElement>(null);
  const [camera, setCamera] = useState<MediaStreamTrack>();
  const latest = useRef({ onCode, onFailure });
  latest.current = { onCode, onFailure };

  useEffect(() => {
    let isGone = false;
    let opened: MediaStreamTrack | undefined;
    const show = (stream: MediaStream) => {
      [opened] = stream.getVideoTracks();
      if (isGone) opened?.stop();
      else if (video.current && opened) {
        video.current.srcObject = stream;
        // Somebody has pulled its plug.
        opened.onended = () => latest.current.onFailure('busy');
        setCamera(opened);
      }
    };
    openCamera(facing).then(show, (error: Error) => {
      if (!isGone) latest.current.onFailure(REASONS[error.name] ?? 'busy');
    });
    return () => {
      isGone = true;
      opened?.stop();
    };
  }, [facing]);

  useEffect(() => {
    // Cameras without a torch leave this out.
    camera?.applyConstraints({ advanced: [{ torch: enableTorch } as object] }).catch(() => {});
  }, [camera, enableTorch]);

  const wantsCodes = onCode !== undefined;
  useEffect(() => {
    if (!wantsCodes || !video.current) return undefined;
    return watchCodes(video.current, (code) => latest.current.onCode?.(code));
  }, [wantsCodes]);

  useImperativeHandle(ref, () => ({
    takePicture: () => takePicture(video.current!),
    pause: () => video.current?.pause(),
    resume: () => void video.current?.play(),
  }));

  return createElement('video', {
    ref: video,
    autoPlay: true,
    playsInline: true,
    muted: true,
    style: {
      position: 'absolute',
      width: '100%',
      height: '100%',
      objectFit: 'cover',
      transform: camera && isMirror(camera) ? 'scaleX(-1)' : undefined,
    },
  });
}
