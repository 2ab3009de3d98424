import type { InfoWindow } from '../types';

/** What stands in the window above a marker. */
export function infoContent(
  { title, snippet, titleColor, bgColor, snippetColor, showArrow }: InfoWindow,
  onPress: () => void,
): HTMLElement {
  const button = document.createElement('button');
  button.className = showArrow ? 'map-info-content map-info-leads' : 'map-info-content';
  button.style.setProperty('--ground', bgColor);
  for (const [text, color] of [
    [title, titleColor],
    [snippet, snippetColor],
  ]) {
    if (!text) continue;
    const line = document.createElement('span');
    line.textContent = text;
    line.style.color = color ?? '';
    button.append(line);
  }
  button.addEventListener('click', onPress);
  return button;
}
