import type { ModalController, ModalRecord } from '../../base/services';
import { holdNotices } from '../../host';
import { onBackKey, pressBackKey } from './backKey';

export interface OpenModal extends ModalRecord {
  /** Its clean-up has run and it fades out. */
  isClosing: boolean;
  /** What replaces an open overlay is drawn in its frame; each other overlay gets one of its own. */
  frame: number;
  /** Something more urgent has the screen. Until that is over it can't be seen, but goes on. */
  isAside: boolean;
}

export const isShown = ({ isClosing, isAside }: OpenModal): boolean => !isClosing && !isAside;

/**
 * The open overlays, oldest first. It does not draw: whoever does says which overlays are on the
 * screen and when a fade-out has ended, and is told of every change.
 */
export class ModalStack implements ModalController {
  modals: readonly OpenModal[] = [];
  private drawn = new Set<string>();
  private withdrawBackKey = new Map<string, () => void>();
  private frames = 0;
  /** The frames that each page had set aside to be seen itself. */
  private readonly setAsides = new Set<readonly number[]>();

  constructor(private readonly onChange: () => void) {}

  open = (record: ModalRecord): void => {
    const { key } = record;
    const replaced = this.modals.find((modal) => modal.key === key && !modal.isClosing);
    // What is opened now may be seen, even if the one before it may not.
    const frame = replaced && !replaced.isAside ? replaced.frame : ++this.frames;
    this.withdraw(key);
    this.withdrawBackKey.set(key, onBackKey(this.onBackPress));
    const others = this.modals.filter((modal) => modal.key !== key);
    this.show([...others, { ...record, frame, isClosing: false, isAside: false }]);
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

  /** A tap beside an overlay closes no more than the user sees. */
  closeShown = (): void => {
    for (const { key } of this.modals.filter(isShown)) this.close(key);
  };

  setAside = (): (() => void) => {
    const frames = this.modals.filter(({ isClosing }) => !isClosing).map(({ frame }) => frame);
    this.setAsides.add(frames);
    this.show(this.modals);
    return () => {
      if (this.setAsides.delete(frames)) this.show(this.modals);
    };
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
    const top = this.modals.findLast(isShown);
    if (!top || top.onRequestClose?.()?.backPressNoDismiss) return false;
    this.close(top.key);
    return true;
  };

  private withdraw(key: string): void {
    this.withdrawBackKey.get(key)?.();
    this.withdrawBackKey.delete(key);
  }

  private show(modals: readonly OpenModal[]): void {
    const urgent = modals.findLast(({ isUrgent, isClosing }) => isUrgent && !isClosing);
    const setAsides = [...this.setAsides];
    const isAside = (modal: OpenModal) =>
      urgent
        ? modal !== urgent
        : setAsides.some((frames) => modal.canWait || frames.includes(modal.frame));
    this.modals = modals.map((modal) => ({ ...modal, isAside: isAside(modal) }));
    holdNotices(!!urgent || setAsides.length > 0);
    this.onChange();
  }
}
