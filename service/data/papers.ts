import { deflateSync } from 'node:zlib';
import { chunk, SIGNATURE } from '../tiles/png';

const WIDTH = 420;
const HEIGHT = 594;
type Colour = readonly [red: number, green: number, blue: number];

/** A picture of few colours; each row holds the numbers of its pixels' colours. */
function png(palette: readonly Colour[], rows: readonly Buffer[]): Buffer {
  const header = Buffer.alloc(13);
  header.writeUInt32BE(WIDTH, 0);
  header.writeUInt32BE(HEIGHT, 4);
  header.set([8, 3], 8); // eight bits for a pixel, from a palette
  return Buffer.concat([
    SIGNATURE,
    chunk('IHDR', header),
    chunk('PLTE', Buffer.from(palette.flat())),
    chunk('IDAT', deflateSync(Buffer.concat(rows.flatMap((row) => [Buffer.alloc(1), row])))),
    chunk('IEND', Buffer.alloc(0)),
  ]);
}

/** A page as a scan shows it from afar: a coloured head, and grey lines of uneven length. */
function paper(head: Colour) {
  const rows = Array.from({ length: HEIGHT }, (_, y) => {
    const row = Buffer.alloc(WIDTH);
    const line = Math.floor(y / 24);
    if (y < 70) row.fill(1);
    else if (line > 3 && line < 22 && y % 24 < 7) row.fill(2, 40, 380 - ((line * 53) % 120));
    return row;
  });
  return { type: 'image/png', bytes: png([[250, 249, 245], head, [150, 150, 155]], rows) };
}

/** The pages of the demonstration's documents and bills. */
export const PAPERS = {
  'licence.png': paper([38, 92, 150]),
  'registration.png': paper([30, 122, 96]),
  'pollution.png': paper([96, 130, 48]),
  'service.png': paper([176, 84, 40]),
  'helmet.png': paper([122, 60, 130]),
};
