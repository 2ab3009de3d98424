import { createRef } from 'react';
import { Dimensions, Keyboard, StatusBar } from 'react-native';
import { MC } from '../../base/services';
import { platform, showToast } from '../../host';
import { cameraPermission } from '../../platform';
import { getLabel } from '../../store';
import type { CameraHandle, CameraSettings, Picture } from './CameraPreview';
import type { ScannedCode } from './codes';
import { PictureScreen } from './PictureScreen';
import { ScannerScreen } from './ScannerScreen';

export const CameraModes = { SCANNER: 'scanner', PICTURE: 'picture' } as const;

interface CameraConfig {
  /** A scanner by default. */
  mode?: (typeof CameraModes)[keyof typeof CameraModes];
  /** A scanner with a frame for a QR code. */
  qrFlag?: boolean;
  /** Hears the code that was read, once for each opening. */
  barCodeCB?: (code: ScannedCode) => void;
  /** Hears each picture that is taken, also one that the user takes again. */
  onCapture?: (picture: Picture) => void;
  /** The user wants to keep the picture taken last. */
  onCameraClose?: () => void;
  cameraProps?: CameraSettings;
}

/** The keys of the overlays. */
const SCANNER = 'addVehicleKey';
const QR_SCANNER = 'scandealer';
const PHOTO = 'ClickPicture';
type Form = typeof SCANNER | typeof QR_SCANNER | typeof PHOTO;

const dressStatusBar = (style: 'light-content' | 'dark-content') => {
  if (!platform.isAndroid) StatusBar.setBarStyle(style, true);
};

/**
 * A camera over the whole window, for a page that wants a code or a photo:
 *
 *     const camera = new Camera({ qrFlag: true, barCodeCB: ({ data }) => ... });
 *     camera.handleScanner();
 */
export class Camera {
  /** The photo camera is showing. */
  cameraOpen = false;

  private settings: CameraSettings;
  private isCaptured = false;
  /** Tells one opening from the next: what an earlier one still brings is dropped. */
  private opening = 0;
  private readonly preview = createRef<CameraHandle>();

  constructor(private readonly config: CameraConfig) {
    const isPhoto = config.mode === CameraModes.PICTURE;
    this.settings = { ...(isPhoto && { facing: 'back' }), ...config.cameraProps };
  }

  handleScanner(): Promise<void> {
    return this.openWhenAllowed(this.config.qrFlag ? QR_SCANNER : SCANNER);
  }

  handleCamera(): Promise<void> {
    this.isCaptured = false;
    return this.openWhenAllowed(PHOTO);
  }

  closeScanner = () => this.close(SCANNER);
  closeQrScanner = () => this.close(QR_SCANNER);
  closeCamera = () => this.close(PHOTO);

  updateScanner = () => this.toggleTorch(SCANNER);
  updateQrScanner = () => this.toggleTorch(QR_SCANNER);

  clickPicture = async () => {
    const { opening } = this;
    const picture = await this.preview.current?.takePicture().catch(() => undefined);
    if (!picture || opening !== this.opening) return;
    this.preview.current?.pause();
    this.isCaptured = true;
    this.config.onCapture?.(picture);
    this.redraw(PHOTO);
  };

  restartCamera = () => {
    this.isCaptured = false;
    this.preview.current?.resume();
    this.redraw(PHOTO);
  };

  switchCam = () => {
    const facing = this.settings.facing === 'front' ? 'back' : 'front';
    this.settings = { ...this.settings, facing };
    this.redraw(PHOTO);
  };

  private async openWhenAllowed(form: Form): Promise<void> {
    if (platform.isAndroid && !(await cameraPermission())) {
      showToast(getLabel('CAMERA_PERM_DENIED_TOAST'));
      return;
    }
    this.opening += 1;
    const { opening } = this;
    this.cameraOpen = form === PHOTO;
    dressStatusBar('light-content');
    Keyboard.dismiss();
    MC.open({
      key: form,
      content: this.draw(form),
      style: { padding: 0 },
      // However it was closed.
      cleanup: () => {
        if (opening === this.opening) this.rest();
      },
    });
  }

  private rest(): void {
    this.opening += 1;
    this.cameraOpen = false;
    dressStatusBar('dark-content');
  }

  private close(form: Form): void {
    MC.close(form);
  }

  private toggleTorch(form: Form): void {
    this.settings = { ...this.settings, enableTorch: !this.settings.enableTorch };
    this.redraw(form);
  }

  private redraw(form: Form): void {
    MC.update({ key: form, content: this.draw(form) });
  }

  private draw(form: Form) {
    const { width, height } = Dimensions.get('window');
    const { opening, settings, preview } = this;
    if (form === PHOTO) {
      return (
        <PictureScreen
          preview={preview}
          settings={settings}
          isCaptured={this.isCaptured}
          onTake={this.clickPicture}
          onTakeAgain={this.restartCamera}
          onSwitch={this.switchCam}
          onKeep={() => {
            this.config.onCameraClose?.();
            this.closeCamera();
          }}
          onClose={() => {
            this.isCaptured = false;
            this.closeCamera();
          }}
        />
      );
    }
    return (
      <ScannerScreen
        isForQr={form === QR_SCANNER}
        settings={settings}
        size={{ width, height }}
        onTorch={() => this.toggleTorch(form)}
        onClose={() => this.close(form)}
        onCode={(code) => {
          // The overlay fades out with the code still in view.
          if (opening !== this.opening) return;
          this.close(form);
          this.config.barCodeCB?.(code);
        }}
      />
    );
  }
}
