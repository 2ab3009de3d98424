/*
 * Ties each kind number of a geofence to its icon and label, with one kind as the fallback.
 */
import type { LabelKey } from '../../store';
import type { GlyphName } from '../../store/constants';

interface FenceKind {
  gfTyp: number;
  glyph: GlyphName;
  label: LabelKey;
}

/**
 * The same object ends the list below, so the fallback is also a kind to choose.
 */
const OTHER: FenceKind = { gfTyp: 5, glyph: 'geo-fence-loc', label: 'OTHERS_LABEL' };

/** What a geofence can stand for. */
export const FENCE_KINDS: readonly FenceKind[] = [
  { gfTyp: 1, glyph: 'home-ic', label: 'ADDRESS_HOME' },
  { gfTyp: 2, glyph: 'building', label: 'OFC_TEXT' },
  { gfTyp: 3, glyph: 'person-outline', label: 'FAMILY_TEXT' },
  { gfTyp: 4, glyph: 'parking', label: 'PARKING_TEXT' },
  OTHER,
];

/**
 * A missing or unknown number gives OTHER: 9 becomes kind 5.
 */
export const kindOf = (gfTyp: number | undefined): FenceKind =>
  FENCE_KINDS.find((kind) => kind.gfTyp === gfTyp) ?? OTHER;
