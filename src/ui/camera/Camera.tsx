import { createRef } from 'react';
import { Keyboard } from 'react-native';
import { MC } from '../../base/services';
import { platform, showToast } from '../../host';
import { cameraPermission } from '../../platform';
import { getLabel } from '../../store';
import { PictureScreen } from './PictureScreen';
import { ScannerScreen } from './ScannerScreen';
import type { CameraHandle, CameraSettings, Picture, ScannedCode } from './types';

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
  /** A picture has been taken and stands still. */
  private isCaptured = false;
  private isTaking = false;
  /** Tells one opening from the next: what an earlier one still brings is dropped. */
  private opening = 0;
  private readonly preview = createRef<CameraHandle>();

  constructor(private readonly config: CameraConfig) {
    this.settings = { facing: 'back', ...config.cameraProps };
  }

  handleScanner = () => this.openWhenAllowed(this.config.qrFlag ? QR_SCANNER : SCANNER);
  handleCamera = () => this.openWhenAllowed(PHOTO);

  closeScanner = () => MC.close(SCANNER);
  closeQrScanner = () => MC.close(QR_SCANNER);
  closeCamera = () => MC.close(PHOTO);

  updateScanner = () => this.toggleTorch(SCANNER);
  updateQrScanner = () => this.toggleTorch(QR_SCANNER);

  clickPicture = async () => {
    if (this.isTaking || this.isCaptured) return;
    const { opening } = this;
    this.isTaking = true;
    const picture = await this.preview.current?.takePicture().catch(() => undefined);
    if (opening !== this.opening) return;
    this.isTaking = false;
    if (!picture) return;
    this.preview.current?.pause();
    this.isCaptured = true;
    this.redraw(PHOTO);
    this.config.onCapture?.(picture);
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
    this.begin();
    const { opening } = this;
    this.cameraOpen = form === PHOTO;
    Keyboard.dismiss();
    MC.open({
      key: form,
      content: this.draw(form),
      style: { padding: 0 },
      // However it was closed.
      cleanup: () => {
        if (opening === this.opening) this.begin();
      },
    });
  }

  /** Forgets all about the opening before. */
  private begin(): void {
    this.opening += 1;
    this.cameraOpen = false;
    this.isCaptured = false;
    this.isTaking = false;
  }

  private toggleTorch(form: Form): void {
    this.settings = { ...this.settings, enableTorch: !this.settings.enableTorch };
    this.redraw(form);
  }

  private redraw(form: Form): void {
    MC.update({ key: form, content: this.draw(form) });
  }

  private draw(form: Form) {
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
          onClose={this.closeCamera}
        />
      );
    }
    return (
      <ScannerScreen
        isForQr={form === QR_SCANNER}
        settings={settings}
        onTorch={() => this.toggleTorch(form)}
        onClose={() => MC.close(form)}
        onCode={(code) => {
          // The overlay fades out with the code still in view.
          if (opening !== this.opening) return;
          MC.close(form);
          this.config.barCodeCB?.(code);
        }}
      />
    );
  }
}
