/** The code of the language that the device is set to. */
export const deviceLanguage = (): string =>
  Intl.DateTimeFormat().resolvedOptions().locale.split('-')[0]!;
