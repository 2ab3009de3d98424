/** Does something once so many frames have been drawn, so that it delays none of them; returns what calls it off. */
export function afterFrames(count: number, action: () => void): () => void {
  let left = count;
  let frame = requestAnimationFrame(function next() {
    left -= 1;
    if (left > 0) frame = requestAnimationFrame(next);
    else action();
  });
  return () => cancelAnimationFrame(frame);
}
