/*
 * Lays out the actions for a vehicle as a grid of icons with titles. Which tiles there are, and in
 * what order, is decided by `tilesOf` in each render; the events only force such a render. A press
 * logs, opens the tile's target and then reports back, so that the grid can take the dot away.
 * Empty cells fill the last row.
 */
import { useReducer, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useEvents } from '../../../base/bus';
import { CL } from '../../../base/services';
import { useInsurance } from '../../../documents';
import { getLabel, Realm, type Values } from '../../../store';
import { getLang } from '../../../store/labels';
import { Icon, Text, TouchableScale } from '../../../ui/kit';
import { type ThemePalette, Typography, useTheme } from '../../../ui/theme';
import { type Tile, tilesOf } from './tiles';

/**
 * Goes together with the basis of the cells in the styles: changing one alone breaks the rows.
 */
const COLUMNS = 4;

/** Tamil needs most room, and breaks no word in the middle when it is a little smaller. */
const hasWideWords = () => getLang(true) === 'ta';

function Card({ tile, onOpen }: { tile: Tile; onOpen: () => void }) {
  const { theme, styles } = useTheme(makeStyles);
  // Dot and ribbon are visual only, so the accessibility label puts the ribbon before the title
  // and the hint after it, leaving out what is absent.
  const { label, icon, hasDot, ribbon } = tile;
  const title = getLabel(label);
  const open = () => {
    // Not every tile has an event to log.
    if (tile.log) CL.logCustom(tile.log);
    tile.open();
    onOpen();
  };
  return (
    <TouchableScale
      disableBg
      activeScale={0.95}
      friction={5}
      accessibilityRole="button"
      accessibilityLabel={[ribbon && getLabel(ribbon), title, hasDot && getLabel('NEEDS_YOU')]
        .filter(Boolean)
        .join(' ')}
      onPress={open}
      style={styles.cell}
    >
      <View>
        <Icon name={icon} size={28} color={theme.IconTertiary} />
        {hasDot && <View style={styles.dot} />}
        {ribbon && <Text style={styles.ribbon}>{`${getLabel(ribbon)} `}</Text>}
      </View>
      <Text numberOfLines={2} style={[styles.title, hasWideWords() && styles.narrow]}>
        {title}
      </Text>
    </TouchableScale>
  );
}

/** Everything that can be done with the selected vehicle, at a glance. */
export function Explore({ vehicle }: { vehicle: Values<'Bikes'> }) {
  const { styles } = useTheme(makeStyles);
  const { policy, stage } = useInsurance();
  // The count itself is never read; a new number is enough to make React render again.
  const [, redraw] = useReducer((count: number) => count + 1, 0);
  /** Whoever has looked into something needs no dot on it until the page comes anew. */
  const [opened, setOpened] = useState<readonly string[]>([]);
  useEvents({
    PROFILE_INFO_CHANGED: redraw,
    STATIC_DATA_FETCHED: redraw,
    PENDING_ISSUE_RESOLVED: redraw,
    USER_ISSUES_CHANGED: redraw,
  });
  // A policy is passed on only once it is issued; at any other stage the tiles get none.
  const tiles = tilesOf({
    vehicle,
    device: Realm.objectForPrimaryKey('Device', vehicle.did),
    insurance: stage === 'issued' ? policy : undefined,
  });
  // Ten tiles leave 2 in the last row and need 2 blanks. With twelve, the inner part gives 4,
  // which the outer remainder turns into 0 instead of a whole empty row.
  const blanks = (COLUMNS - (tiles.length % COLUMNS)) % COLUMNS;
  return (
    <View>
      <Text accessibilityRole="header" style={styles.heading}>
        {getLabel('EXPLORE')}
      </Text>
      <View style={styles.grid}>
        {tiles.map((tile) => (
          <Card
            key={tile.name}
            tile={{ ...tile, hasDot: tile.hasDot && !opened.includes(tile.name) }}
            onOpen={() => setOpened([...opened, tile.name])}
          />
        ))}
        {Array.from({ length: blanks }, (_, place) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: all are alike
          <View key={place} style={styles.cell} />
        ))}
      </View>
    </View>
  );
}

/**
 * Four cells of 21% fit in a row and a fifth would make 105%, so it wraps; growing then shares out
 * the rest evenly. The blanks have the same style, as otherwise the cells of a short last row
 * would grow wider. The ribbon starts at 20 of the icon's 28 points and so covers only its right
 * end.
 */
const makeStyles = (theme: ThemePalette) =>
  StyleSheet.create({
    heading: { ...Typography.l, ...Typography.bold, paddingHorizontal: 16, marginBottom: 16 },
    grid: { flexDirection: 'row', flexWrap: 'wrap', marginHorizontal: 12 },
    cell: { flexBasis: '21%', flexGrow: 1, alignItems: 'center', marginBottom: 20 },
    dot: {
      position: 'absolute',
      top: -2,
      right: -4,
      width: 6,
      height: 6,
      borderRadius: 3,
      backgroundColor: theme.WarningTertiary,
    },
    ribbon: {
      ...Typography.medium,
      position: 'absolute',
      top: -6,
      left: 20,
      fontSize: 9,
      paddingHorizontal: 4,
      borderRadius: 4,
      overflow: 'hidden',
      color: theme.TextInverted,
      backgroundColor: theme.Primary,
    },
    title: {
      ...Typography.s,
      ...Typography.medium,
      alignSelf: 'stretch',
      paddingHorizontal: 2,
      marginTop: 8,
      textAlign: 'center',
      color: theme.TextSecondary,
    },
    narrow: { fontSize: 10.5 },
  });
