/** The code of the language that the device is set to. */
export const deviceLanguage = (): string => navigator.language.split('-')[0]!;
