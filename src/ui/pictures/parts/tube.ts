export type Point = readonly [x: number, y: number];

const at = (x: number, y: number) => `${x.toFixed(2)} ${y.toFixed(2)}`;

/**
 * The outline of a limb: a tube through some joints with a radius at each, round at its ends, or
 * cut straight at the last one.
 */
export function tube(joints: readonly Point[], radii: readonly number[], isCut = false): string {
  const balls = joints.slice(0, isCut ? -1 : undefined).map(([x, y], i) => {
    const r = radii[i] ?? 0;
    return `M${at(x - r, y)}a${r} ${r} 0 1 1 ${2 * r} 0a${r} ${r} 0 1 1 ${-2 * r} 0z`;
  });
  const parts = joints.slice(1).map(([bx, by], i) => {
    const [ax, ay] = joints[i]!;
    const [ra = 0, rb = 0] = radii.slice(i);
    const long = Math.hypot(bx - ax, by - ay) || 1;
    const [dx, dy] = [(bx - ax) / long, (by - ay) / long];
    return (
      `M${at(ax + dy * ra, ay - dx * ra)}L${at(bx + dy * rb, by - dx * rb)}` +
      `L${at(bx - dy * rb, by + dx * rb)}L${at(ax - dy * ra, ay + dx * ra)}z`
    );
  });
  return balls.concat(parts).join('');
}
