import { writeFileSync } from 'node:fs';
import { buildFont, MARK } from './font';

// Run this after a change to a recipe, look at the pictures of sheet.ts, and commit the fonts.
const FILES = {
  'assets/fonts/fontello.ttf': buildFont(),
  'assets/fonts/mark.ttf': buildFont(MARK),
};
for (const [file, font] of Object.entries(FILES)) {
  writeFileSync(file, font);
  console.log(`${file}: ${Math.round(font.length / 1024)} KB`);
}
