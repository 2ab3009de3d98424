import type { CSSProperties, PointerEvent } from 'react';
import { StyleSheet } from 'react-native';
import type { SliderProps } from './Slider';

const THUMB_SIZE = 16;
const TRACK = 'height: 4px; border-radius: 2px;';
const THUMB = `width: ${THUMB_SIZE}px; height: ${THUMB_SIZE}px; border: 0; border-radius: 8px; background: var(--color);`;
const LOOK = `
  .slider { appearance: none; height: 44px; margin: 0; background: none; cursor: pointer }
  .slider::-webkit-slider-runnable-track {
    ${TRACK} background: linear-gradient(to right, var(--color) var(--part), var(--rest) var(--part))
  }
  .slider::-webkit-slider-thumb { appearance: none; ${THUMB} margin-top: -6px }
  .slider::-moz-range-track { ${TRACK} background: var(--rest) }
  .slider::-moz-range-progress { ${TRACK} background: var(--color) }
  .slider::-moz-range-thumb { ${THUMB} }
`;

/**
 * The part of a line that a finger has reached on a slider that is turned to the right, as those of
 * sideways videos are. On all others the browser follows it.
 */
function reached({ currentTarget, pointerType, clientY }: PointerEvent): number | undefined {
  const { top, width, height } = currentTarget.getBoundingClientRect();
  if (pointerType !== 'touch' || height <= width) return undefined;
  const part = (clientY - top - THUMB_SIZE / 2) / (height - THUMB_SIZE);
  return Math.min(1, Math.max(0, part));
}

/** The browser's own control, which knows fingers, mouse and keys. */
export function Slider({ value, max, onChange, color, restColor, style, ...texts }: SliderProps) {
  const part = max > 0 ? Math.min(1, value / max) : 0;
  const colors = { '--color': color, '--rest': restColor, '--part': `${part * 100}%` };
  return (
    <>
      <style href="slider" precedence="default">
        {LOOK}
      </style>
      <input
        type="range"
        className="slider"
        aria-label={texts.accessibilityLabel}
        aria-valuetext={texts.valueText}
        min={0}
        max={max}
        value={value}
        onChange={({ target }) => onChange(Number(target.value))}
        onPointerMove={(event) => {
          const to = reached(event);
          if (to !== undefined) onChange(Math.round(to * max));
        }}
        style={{ ...(StyleSheet.flatten(style) as CSSProperties), ...colors }}
      />
    </>
  );
}
