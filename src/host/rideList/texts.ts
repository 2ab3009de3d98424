import { observable } from '../../base/observable';

/** The words and glyphs of the list, in the language of the application. */
export interface ListTexts {
  months: readonly string[];
  days: readonly string[];
  km: string;
  today: string;
  hrs: string;
  min: string;
  sec: string;
  updateFuel: string;
  currency: string;
  litres: string;
  /** Glyphs. */
  topRightIcon: string;
  topLeftIcon: string;
  rideIcon: string;
  pubTransTypes: Readonly<Record<string, string>>;
  /** Names of the buttons that are glyphs. */
  deleteRides: string;
  showRides: string;
}

export const texts = observable<ListTexts | undefined>(undefined);
