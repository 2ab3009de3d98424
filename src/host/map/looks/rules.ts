import { type Shift, shifted } from './color';

type Styler = Shift & { color?: string; visibility?: 'on' | 'off' | 'simplified' };

/** A rule in the Google Maps styling format. */
export interface Rule {
  featureType?: string;
  elementType?: string;
  stylers: readonly Styler[];
}

/** "road" speaks for "road.highway", too, and an absent path for everything. */
const covers = (general: string | undefined, path: string) =>
  !general || general === 'all' || path === general || path.startsWith(`${general}.`);

/** What is drawn of a feature: its colour, or nothing when it is hidden. */
export type Paint = (feature: string, element: string) => string | undefined;

/**
 * Applies rules to a look of one's own, which gives the colours that no rule names. A later rule
 * changes only what it names: one that colours a hidden thing leaves it hidden.
 */
export function paintOf(
  rules: readonly Rule[],
  own: (feature: string, element: string) => string,
): Paint {
  return (feature, element) => {
    const { color, visibility, ...shift }: Styler = Object.assign(
      {},
      ...rules
        .filter((rule) => covers(rule.featureType, feature) && covers(rule.elementType, element))
        .flatMap(({ stylers }) => stylers),
    );
    if (visibility === 'off') return undefined;
    return shifted(color ?? own(feature, element), shift);
  };
}
