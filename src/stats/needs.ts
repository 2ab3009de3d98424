import type { ComponentType } from 'react';
import { Outlet } from '../base/Outlet';
import type { Values } from '../store';

/** What the statistics want of rooms above them. */
export const statsNeeds = new Outlet<{
  /** Has the user choose labels of rides, from those that were chosen before. */
  openRideLabelFilterModal(
    options: { preLabels?: readonly string[] },
    onApply: (labels: string[]) => void,
  ): void;
  /** Sells the activation of the SIM card in a vehicle's tracker, in place of a page's content. */
  NimboRecharge: ComponentType<{ vehicle?: Values<'Bikes'> }>;
}>();
