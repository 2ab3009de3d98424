import type { Ref } from 'react';

export interface Picture {
  /** A file of the phone, or in a browser the picture itself. */
  uri: string;
  width: number;
  height: number;
}

/** A code that was read: its text, and its kind as callers know it. */
export interface ScannedCode {
  data: string;
  /** "QR_CODE", "CODE_128" ... */
  type: string;
}

export interface CameraHandle {
  /** Rejects when no picture could be taken. */
  takePicture(): Promise<Picture>;
  pause(): void;
  resume(): void;
}

export interface CameraSettings {
  /** The one that looks away from the user by default. */
  facing?: 'back' | 'front';
  enableTorch?: boolean;
}

export interface LensProps extends CameraSettings {
  /** Without it no codes are read. A code that stays in view comes again and again. */
  onCode?: (code: ScannedCode) => void;
  /** Nothing is to be seen. */
  onFailure: (reason: 'absent' | 'refused' | 'busy') => void;
  ref?: Ref<CameraHandle>;
}

/** How good a picture is, from 0 to 1. */
export const QUALITY = 0.5;
