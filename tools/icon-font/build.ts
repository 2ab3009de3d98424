import { writeFileSync } from 'node:fs';
import { buildFont } from './font';

// Run this after a change to a recipe, look at the pictures of sheet.ts, and commit the font.
const FILE = 'assets/fonts/fontello.ttf';
const font = buildFont();
writeFileSync(FILE, font);
console.log(`${FILE}: ${Math.round(font.length / 1024)} KB`);
