import type { PointerEvent } from 'react';

/** A mouse drags from so many points on; until then it may still press what is below it. */
const SLOP = 6;

/** What the mouse has pressed, and where. */
let pressed: { on: Element; x: number; y: number } | undefined;

function hold({ currentTarget, pointerId }: PointerEvent): void {
  if (pressed?.on === currentTarget) currentTarget.setPointerCapture(pointerId);
}

/**
 * Handlers for a view that can be dragged: as with a finger, all of the mouse's way belongs to the
 * view in which it has begun, also outside of it, and what lies at its end is not pressed.
 */
export const heldMouse: object = {
  onPointerDown({ pointerType, currentTarget, clientX, clientY }: PointerEvent) {
    pressed = pointerType === 'mouse' ? { on: currentTarget, x: clientX, y: clientY } : undefined;
  },
  onPointerMove(event: PointerEvent) {
    if (!pressed) return;
    if (Math.hypot(event.clientX - pressed.x, event.clientY - pressed.y) > SLOP) hold(event);
  },
  onPointerLeave: hold,
  onPointerUp() {
    pressed = undefined;
  },
};
