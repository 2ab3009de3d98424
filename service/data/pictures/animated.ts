/*
 * Turns still PNG files into one animated PNG. `partsOf` takes each file apart, and `animated`
 * keeps the first header and the pixel data, putting a control chunk before each frame. Palettes
 * and other chunks are dropped, so the frames must do without them and share size and pixel
 * format.
 */
import { chunk, SIGNATURE } from '../../tiles/png';

/** The parts of a PNG file with their types. */
function* partsOf(file: Buffer): Generator<[type: string, data: Buffer]> {
  for (let at = SIGNATURE.length; at < file.length; ) {
    const end = at + 8 + file.readUInt32BE(at);
    yield [file.toString('latin1', at + 4, at + 8), file.subarray(at + 8, end)];
    // Skips the four bytes of checksum after the data.
    at = end + 4;
  }
}

const numbers = (...values: number[]): Buffer => {
  const bytes = Buffer.alloc(4 * values.length);
  for (const [i, value] of values.entries()) bytes.writeUInt32BE(value, 4 * i);
  return bytes;
};

/** Joins PNG files of one size to a moving picture, which shows the first where nothing moves. */
export function animated(frames: readonly Buffer[], delays: readonly number[]): Buffer {
  const parts = frames.map((frame) => [...partsOf(frame)]);
  const [, header] = parts[0]![0]!;
  const size = [header.readUInt32BE(0), header.readUInt32BE(4)];
  // Control and later pixel chunks share one sequence. Two frames with one data chunk each get 0
  // for the first control, then 1 and 2; the first frame's `IDAT` carries no number.
  let order = 0;
  const drawn = parts.flatMap((frame, i) => {
    // Milliseconds as a fraction over 1000, in two bytes each: 1500 becomes 5 and 220, as 5 × 256
    // + 220. The largest delay is 65535.
    const delay = Buffer.from([delays[i]! >> 8, delays[i]! & 255, 1000 >> 8, 1000 & 255, 0, 0]);
    const control = chunk('fcTL', Buffer.concat([numbers(order++, ...size, 0, 0), delay]));
    const pixels = frame
      .filter(([type]) => type === 'IDAT')
      .map(([, data]) =>
        i ? chunk('fdAT', Buffer.concat([numbers(order++), data])) : chunk('IDAT', data),
      );
    return [control, ...pixels];
  });
  return Buffer.concat([
    SIGNATURE,
    chunk('IHDR', header),
    chunk('acTL', numbers(frames.length, 0)),
    ...drawn,
    chunk('IEND', Buffer.alloc(0)),
  ]);
}
