/**
 * Paints filled shapes into a flat array of red, green and blue bytes, row by row. Lines become
 * rectangles that go through `fill`, and `fill` clips to the canvas before `#blend` mixes a pixel,
 * so coordinates may lie outside. `noise` supplies the grain and depends on nothing but its two
 * numbers.
 */
export type Color = readonly [red: number, green: number, blue: number];
export type Ring = readonly (readonly [x: number, y: number])[];

/** A small canvas for areas and lines in plain colours, each pixel with some grain. */
export class Canvas {
  readonly pixels: Uint8Array;

  constructor(
    readonly size: number,
    ground: Color,
  ) {
    this.pixels = new Uint8Array(size * size * 3);
    for (let i = 0; i < this.pixels.length; i++) this.pixels[i] = ground[i % 3]!;
  }

  /** Colours every pixel whose middle lies inside the rings; `strength` lets the ground through. */
  fill(rings: readonly Ring[], color: Color, grain = 0, strength = 1) {
    const crossings: number[][] = [];
    for (const ring of rings) {
      for (let i = 0, j = ring.length - 1; i < ring.length; j = i++) {
        const [x1, y1] = ring[j]!;
        const [x2, y2] = ring[i]!;
        const [top, bottom] = y1 < y2 ? [y1, y2] : [y2, y1];
        // An edge counts for the rows whose middle it crosses: from 2 to 5 these are 2, 3 and 4. A
        // level edge gets no row, so the division below never meets a zero.
        const last = Math.min(this.size - 1, Math.ceil(bottom - 0.5) - 1);
        for (let y = Math.max(0, Math.ceil(top - 0.5)); y <= last; y++) {
          crossings[y] ??= [];
          crossings[y]!.push(x1 + ((y + 0.5 - y1) * (x2 - x1)) / (y2 - y1));
        }
      }
    }
    crossings.forEach((row, y) => {
      row.sort((a, b) => a - b);
      // Pairs of crossings bound the inside, so a ring within another leaves a hole.
      for (let i = 0; i + 1 < row.length; i += 2) {
        const end = Math.min(this.size, Math.round(row[i + 1]!));
        for (let x = Math.max(0, Math.round(row[i]!)); x < end; x++) {
          this.#blend(x, y, color, grain, strength);
        }
      }
    });
  }

  stroke(line: Ring, width: number, color: Color, grain = 0) {
    const half = width / 2;
    for (let i = 1; i < line.length; i++) {
      const [x1, y1] = line[i - 1]!;
      const [x2, y2] = line[i]!;
      const length = Math.hypot(x2 - x1, y2 - y1) || 1;
      const [dx, dy] = [((x2 - x1) / length) * half, ((y2 - y1) / length) * half];
      // Each piece reaches half a width beyond both its ends, which closes the gaps at bends.
      const side = [
        [x1 - dx - dy, y1 - dy + dx],
        [x2 + dx - dy, y2 + dy + dx],
        [x2 + dx + dy, y2 + dy - dx],
        [x1 - dx + dy, y1 - dy - dx],
      ] as const;
      this.fill([side], color, grain);
    }
  }

  #blend(x: number, y: number, color: Color, grain: number, strength: number) {
    const at = (y * this.size + x) * 3;
    // One shift for all three parts changes the brightness evenly: a grain of 8 gives at most 4
    // either way.
    const light = grain ? (noise(x, y) - 0.5) * grain : 0;
    for (const part of [0, 1, 2] as const) {
      const mixed = this.pixels[at + part]! * (1 - strength) + (color[part] + light) * strength;
      this.pixels[at + part] = Math.max(0, Math.min(255, mixed));
    }
  }
}

/** From 0 to 1, without a pattern, and the same for the same place. */
export function noise(x: number, y: number): number {
  // Fractions are cut off, so 3.2 and 3.9 give the same value.
  let hash = Math.imul(x | 0, 0x27d4eb2d) ^ Math.imul(y | 0, 0x165667b1);
  hash = Math.imul(hash ^ (hash >>> 15), 0x85ebca6b);
  return ((hash ^ (hash >>> 13)) >>> 0) / 2 ** 32;
}
