import type { ModalController, ModalRecord } from '../../app/services';
import { onBackKey } from './backKey';

export interface OpenModal extends ModalRecord {
  /** Its clean-up has run and it fades out. */
  isClosing: boolean;
}

/**
 * The open overlays, oldest first. It does not draw: whoever does says which overlays are on the
 * screen and when a fade-out has ended, and is told of every change.
 */
export class ModalStack implements ModalController {
  modals: readonly OpenModal[] = [];
  private drawn = new Set<string>();
  private withdrawBackKey = new Map<string, () => void>();

  constructor(private readonly onChange: () => void) {}

  open = (record: ModalRecord): void => {
    this.drop(record.key);
    this.withdrawBackKey.set(record.key, onBackKey(this.onBackPress));
    this.show([...this.modals, { ...record, isClosing: false }]);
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

  private onBackPress = (): boolean => {
    const top = this.modals.findLast((modal) => !modal.isClosing);
    if (!top || top.onRequestClose?.()?.backPressNoDismiss) return false;
    this.close(top.key);
    return true;
  };

  private drop(key: string): void {
    this.withdraw(key);
    this.modals = this.modals.filter((modal) => modal.key !== key);
  }

  private withdraw(key: string): void {
    this.withdrawBackKey.get(key)?.();
    this.withdrawBackKey.delete(key);
  }

  private show(modals: readonly OpenModal[]): void {
    this.modals = modals;
    this.onChange();
  }
}
