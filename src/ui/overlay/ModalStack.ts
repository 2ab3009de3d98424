import type { ModalController, ModalRecord } from '../../base/services';
import { onBackKey, pressBackKey } from './backKey';

export interface OpenModal extends ModalRecord {
  /** Its clean-up has run and it fades out. */
  isClosing: boolean;
  /** What replaces an open overlay is drawn in its frame; each other overlay gets one of its own. */
  frame: number;
}

/**
 * The open overlays, oldest first. It does not draw: whoever does says which overlays are on the
 * screen and when a fade-out has ended, and is told of every change.
 */
export class ModalStack implements ModalController {
  modals: readonly OpenModal[] = [];
  private drawn = new Set<string>();
  private withdrawBackKey = new Map<string, () => void>();
  private frames = 0;

  constructor(private readonly onChange: () => void) {}

  open = (record: ModalRecord): void => {
    const { key } = record;
    const replaced = this.modals.find((modal) => modal.key === key && !modal.isClosing);
    const frame = replaced?.frame ?? ++this.frames;
    this.withdraw(key);
    this.withdrawBackKey.set(key, onBackKey(this.onBackPress));
    const others = this.modals.filter((modal) => modal.key !== key);
    this.show([...others, { ...record, frame, isClosing: false }]);
  };

  update = (record: Partial<ModalRecord> & { key: string }): void => {
    this.show(
      this.modals.map((modal) => (modal.key === record.key ? { ...modal, ...record } : modal)),
    );
  };

  close = (key: string): void => {
    const modal = this.modals.find((open) => open.key === key);
    if (!modal) return;
    if (modal.isClosing) {
      this.removeClosed(key);
      return;
    }
    this.show(this.modals.map((open) => (open === modal ? { ...open, isClosing: true } : open)));
    if (!this.drawn.has(key)) this.removeClosed(key);
    this.withdraw(key);
    modal.cleanup?.();
  };

  closeAll = (): void => {
    for (const { key, isClosing } of this.modals) if (!isClosing) this.close(key);
  };

  /** An overlay has come to the screen, from where it can fade out; the answer takes that back. */
  onDrawn = (key: string): (() => void) => {
    this.drawn.add(key);
    return () => this.drawn.delete(key);
  };

  /** The end of a fade-out; an overlay that was opened again meanwhile stays. */
  removeClosed = (key: string): void => {
    this.show(this.modals.filter((modal) => modal.key !== key || !modal.isClosing));
  };

  /** The Escape key may close what lies over the screens, but it never leaves one. */
  onEscape = (): boolean => pressBackKey(this.onBackPress);

  private onBackPress = (): boolean => {
    const top = this.modals.findLast((modal) => !modal.isClosing);
    if (!top || top.onRequestClose?.()?.backPressNoDismiss) return false;
    this.close(top.key);
    return true;
  };

  private withdraw(key: string): void {
    this.withdrawBackKey.get(key)?.();
    this.withdrawBackKey.delete(key);
  }

  private show(modals: readonly OpenModal[]): void {
    this.modals = modals;
    this.onChange();
  }
}
