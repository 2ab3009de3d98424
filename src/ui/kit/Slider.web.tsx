import type { CSSProperties } from 'react';
import { StyleSheet } from 'react-native';
import type { SliderProps } from './Slider';

const TRACK = 'height: 4px; border-radius: 2px;';
const THUMB = 'width: 16px; height: 16px; border: 0; border-radius: 8px; background: var(--color);';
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
        style={{ ...(StyleSheet.flatten(style) as CSSProperties), ...colors }}
      />
    </>
  );
}
