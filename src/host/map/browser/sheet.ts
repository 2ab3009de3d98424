/** The few rules that the library and our own markers need; its own sheet is large. */
const RULES = `
/* The frame has its place already. */
.maplibregl-map { overflow: hidden; font: 12px/16px NunitoSans-regular, sans-serif; -webkit-tap-highlight-color: transparent; }
.maplibregl-canvas { position: absolute; left: 0; top: 0; }
.maplibregl-canvas-container.maplibregl-interactive { cursor: grab; user-select: none; }
.maplibregl-canvas-container.maplibregl-interactive:active { cursor: grabbing; }
.maplibregl-canvas-container, .maplibregl-canvas { touch-action: none; }
.maplibregl-ctrl-top-left { position: absolute; top: calc(4px + var(--covered-above, 0px)); left: 0; right: 0; z-index: 2; display: flex; justify-content: center; pointer-events: none; }
.maplibregl-ctrl-attrib { pointer-events: auto; max-width: 60%; padding: 0 6px; border-radius: 8px; background: #ffffffd9; color: #2b333b; font-size: 9px; line-height: 14px; text-align: center; }
.map-dark .maplibregl-ctrl-attrib { background: #0d151dd9; color: #dfe6ec; }
.maplibregl-ctrl-attrib a { color: inherit; text-decoration: none; }
.maplibregl-attrib-empty { display: none; }
.maplibregl-ctrl-attrib-button { display: none; }
.maplibregl-marker, .maplibregl-popup { position: absolute; top: 0; left: 0; will-change: transform; }
.maplibregl-popup { z-index: 3; pointer-events: none; }
.maplibregl-popup-content { pointer-events: auto; }

.map-marker { width: 0; height: 0; }
.map-marker-picture { position: absolute; left: 0; top: 0; width: max-content; cursor: pointer; outline: none; }
.map-marker-picture::before { content: ''; position: absolute; inset: -5px; }
.map-marker-picture img { display: block; position: relative; }
.map-marker-picture:focus-visible { outline: 2px solid #1677d2; outline-offset: 3px; border-radius: 8px; }
.map-marker-circle { position: absolute; aspect-ratio: 1; border-radius: 50%; box-sizing: border-box; pointer-events: none; }
.map-marker[data-name]:not([data-name=""])::after { content: attr(data-name); position: absolute; top: 3px; transform: translateX(-50%); padding: 1px 7px; border-radius: 9px; background: #00a8e2; color: #fff; font: 10px/15px NunitoSans-bold, sans-serif; letter-spacing: .04em; white-space: nowrap; }
.map-marker-photo .map-marker-picture { padding: 3px; border-radius: 50%; background: var(--frame, #1677d2); box-shadow: 0 2px 6px #0006; margin-top: -7px; }
.map-marker-photo .map-marker-picture img { width: 44px; height: 44px; border-radius: 50%; object-fit: cover; background: #fff; }
.map-marker-photo .map-marker-picture::after { content: ''; position: absolute; left: 50%; top: 100%; margin: -3px 0 0 -7px; border: 7px solid transparent; border-top: 10px solid var(--frame, #1677d2); border-bottom: 0; }

.map-info-content { display: flex; flex-direction: column; gap: 1px; position: relative; padding: 8px 14px; border: 0; border-radius: 12px; background: var(--ground); box-shadow: 0 3px 12px #0000004d; font: 12px/16px NunitoSans-regular, sans-serif; text-align: left; cursor: pointer; }
.map-info-content span:first-child { font: 14px/19px NunitoSans-bold, sans-serif; }
.map-info-content::after { content: ''; position: absolute; left: 50%; top: 100%; margin-left: -7px; border: 7px solid transparent; border-top-color: var(--ground); border-bottom: 0; }
.map-info-leads { padding-right: 32px; }
.map-info-leads::before { content: ''; position: absolute; right: 15px; top: 50%; width: 7px; height: 7px; margin-top: -4px; border: solid #8a96a3; border-width: 2px 2px 0 0; transform: rotate(45deg); }

.map-compass { position: absolute; z-index: 2; width: 44px; height: 44px; padding: 0; border: 0; border-radius: 50%; background: #fff; box-shadow: 0 1px 5px #0000004d; cursor: pointer; }
.map-dark .map-compass { background: #27313b; }
.map-compass[hidden] { display: none; }
.map-compass svg { display: block; margin: auto; }
`;

let isLaid = false;

export function laySheet(): void {
  if (isLaid) return;
  isLaid = true;
  const sheet = document.createElement('style');
  sheet.textContent = RULES;
  document.head.append(sheet);
}
