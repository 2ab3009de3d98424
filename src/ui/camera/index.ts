export { Camera, CameraModes } from './Camera';
export { CameraPreview } from './CameraPreview';
export { photoFile } from './photoFile';
export type { CameraHandle, ScannedCode } from './types';
