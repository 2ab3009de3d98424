import devanagariRegular from '@fontsource/noto-sans-devanagari/files/noto-sans-devanagari-devanagari-400-normal.woff2';
import devanagariSemiBold from '@fontsource/noto-sans-devanagari/files/noto-sans-devanagari-devanagari-600-normal.woff2';
import devanagariBold from '@fontsource/noto-sans-devanagari/files/noto-sans-devanagari-devanagari-700-normal.woff2';
import kannadaRegular from '@fontsource/noto-sans-kannada/files/noto-sans-kannada-kannada-400-normal.woff2';
import kannadaSemiBold from '@fontsource/noto-sans-kannada/files/noto-sans-kannada-kannada-600-normal.woff2';
import kannadaBold from '@fontsource/noto-sans-kannada/files/noto-sans-kannada-kannada-700-normal.woff2';
import tamilRegular from '@fontsource/noto-sans-tamil/files/noto-sans-tamil-tamil-400-normal.woff2';
import tamilSemiBold from '@fontsource/noto-sans-tamil/files/noto-sans-tamil-tamil-600-normal.woff2';
import tamilBold from '@fontsource/noto-sans-tamil/files/noto-sans-tamil-tamil-700-normal.woff2';

const scripts = [
  { range: 'U+0900-097F', files: [devanagariRegular, devanagariSemiBold, devanagariBold] },
  { range: 'U+0B80-0BFF', files: [tamilRegular, tamilSemiBold, tamilBold] },
  { range: 'U+0C80-0CFF', files: [kannadaRegular, kannadaSemiBold, kannadaBold] },
];

const names = [
  ['regular', 'italic'],
  ['semiBold', 'semiBoldItalic'],
  ['bold', 'boldItalic'],
];

/**
 * A phone has letters for every language; the computer behind a browser may not. Under the names of
 * our text fonts, the browser fetches one of these files once a text needs letters of its range.
 */
export const indicRules = scripts.flatMap(({ range, files }) =>
  names.flatMap((same, weight) =>
    same.flatMap((name) =>
      ['NunitoSans', 'Exo2'].map(
        (family) =>
          `@font-face{font-family:"${family}-${name}";src:url(${files[weight]});unicode-range:${range},U+200C-200D;font-display:swap}`,
      ),
    ),
  ),
);
