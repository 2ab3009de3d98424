/*
 * Checks the records built from the table of markers: names, defaults, pictures and that callers
 * get their own copies.
 */
import { expect, test } from 'vitest';
import { GF_MARKERS, getMarkerConfig, MARKER_ICON_NAMES } from './mapMarkers';

test('markers carry their place on the map, and a picture only when they have one', () => {
  const markers = getMarkerConfig();
  expect(Object.keys(markers)).toEqual(Object.values(MARKER_ICON_NAMES));
  // The picture keeps its own name while `iconName` is that of the ordinary start marker.
  expect(markers.snapshotBegin).toEqual({
    x: 0.5,
    y: 1,
    key: 'am',
    flat: false,
    iconName: 'rbegin',
    uri: expect.stringContaining('snapshotBegin'),
  });
  expect(markers.truckIconOff).toEqual({
    x: 0.5,
    y: 0.62,
    key: '',
    flat: true,
    iconName: 'truckIconOff',
  });
  expect(GF_MARKERS[5]).toMatchObject({ iconName: 'gfOther', uri: GF_MARKERS[3]?.uri });
});

test('a caller may change its markers without harm to others', () => {
  const mine = getMarkerConfig();
  // Each call builds new records, so this change stays in `mine`.
  mine.rend.key = 'changed';
  expect(getMarkerConfig().rend.key).toBe('bm');
});
