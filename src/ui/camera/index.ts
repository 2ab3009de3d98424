export { Camera, CameraModes } from './Camera';
export { type CameraHandle, CameraPreview, type Picture } from './CameraPreview';
export type { ScannedCode } from './codes';
