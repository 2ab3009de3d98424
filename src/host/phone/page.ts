/** What only a browser has to be told of the application; a phone knows it. */
export const page = {
  /** Lets a screen reader and the fonts choose their sounds and shapes. */
  setLanguage: (_code: string): void => {},
  /** Is to be seen from the next start's first moment on. */
  setGround: (_color: string): void => {},
  leaveLink: (): void => {},
};
