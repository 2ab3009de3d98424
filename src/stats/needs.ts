import { Outlet } from '../base/Outlet';

/** What the statistics want of rooms above them. */
export const statsNeeds = new Outlet<{
  /** Has the user choose labels of rides, from those that were chosen before. */
  openRideLabelFilterModal(
    options: { preLabels?: readonly string[] },
    onApply: (labels: string[]) => void,
  ): void;
}>();
