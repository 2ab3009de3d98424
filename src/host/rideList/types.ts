/** What the user has pressed on the row of a day, which is named by its first second. */
export interface ListTap {
  action: 'rideTap' | 'topRightIcon' | 'viewRides' | 'updateFuel';
  sdt: number;
}

export interface ListData {
  vid: number;
  isDarkTheme: boolean;
  /** The colours of the theme by their roles. */
  themeMap: Readonly<Record<string, string>>;
  /** What the way has cost in fuel. */
  showFuelStats?: boolean;
}

export type ListTheme = Readonly<Record<string, string>> & { readonly isDarkTheme?: boolean };

/** The phone's own lists; each operation but the first takes the handle of its list first. */
export interface RVModule {
  /** Texts of a list type as JSON; absent when the type has none. */
  setLangRes(listType: number, texts?: string): void;
  configure(handle: number, listType: number, data: Partial<ListData>): void;
  /** Shows at the next `refresh`. */
  applyTheme(handle: number, theme: object): void;
  /** Only days with a ride that has one of the labels; all days when there are none. */
  applyFilters(handle: number, listType: number, filters: { tags?: readonly string[] }): void;
  refresh(handle: number): void;
  /** Shows on the row of a day whether a video is being made of it. */
  refreshOne(handle: number, isCapturing: boolean, row: { sdt: number; task: string }): void;
  scrollToTop(handle: number): void;
}
