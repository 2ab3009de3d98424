// The parts that we use of packages that bring no types.

declare module 'pathkit-wasm/bin/pathkit.js' {
  type Choice = { readonly choice: unique symbol };

  /** Every change is made in place and returns the path itself. */
  export interface Path {
    copy(): Path;
    op(other: Path, how: Choice): Path;
    simplify(): Path;
    stroke(how: { width: number; cap: Choice; join: Choice; miter_limit: number }): Path;
    transform(...matrix: number[]): Path;
    computeTightBounds(): { fLeft: number; fTop: number; fRight: number; fBottom: number };
    /** Rows of a verb (0 move, 1 line, 2 quadratic, 3 conic, 4 cubic, 5 close) and its numbers. */
    toCmds(): number[][];
  }

  export default function PathKitInit(options: { wasmBinary: Uint8Array }): Promise<{
    NewPath(): Path;
    FromSVGString(d: string): Path;
    PathOp: Record<'UNION' | 'DIFFERENCE', Choice>;
    StrokeCap: Record<'ROUND', Choice>;
    StrokeJoin: Record<'ROUND', Choice>;
  }>;
}

declare module 'svg2ttf' {
  export default function svg2ttf(
    svgFont: string,
    options: { copyright: string; description: string; url: string; ts: number },
  ): { buffer: Uint8Array };
}
