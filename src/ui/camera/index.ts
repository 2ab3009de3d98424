export { Camera, CameraModes } from './Camera';
export { CameraPreview } from './CameraPreview';
export type { CameraHandle, Picture, ScannedCode } from './types';
