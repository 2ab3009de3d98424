/** A picture may have one and a half megabytes. */
export const LARGEST_PICTURE = 1.5 * 1024 * 1024;

/** The size of a file from its text in base64, which holds three bytes in four letters. */
export const sizeOfBase64 = (text: string): number =>
  text.length * 0.75 - (/=*$/.exec(text)?.[0].length ?? 0);

export const fileNameOf = (path: string): string => path.slice(path.lastIndexOf('/') + 1);
