/*
 * Draws one speed alert as a card with its limit, duration, date and vehicles. It changes nothing
 * itself: pressing the card or the bin only calls the caller's handlers.
 */
import { StyleSheet, View } from 'react-native';
import { getLabel, Realm } from '../../store';
import type { GlyphName } from '../../store/constants';
import { stampToDate } from '../../texts/dateTime';
import { getVehicleName } from '../../texts/vehicleNames';
import { Icon, Text, Touchable } from '../../ui/kit';
import { type ThemePalette, Typography, useTheme } from '../../ui/theme';
import type { SpeedAlert } from '../triggers/customAlert';

/**
 * A small icon with its text, used for each detail of the card.
 */
function Fact({ glyph, text }: { glyph: GlyphName; text: string }) {
  const { theme, styles } = useTheme(makeStyles);
  return (
    <View style={styles.fact}>
      <Icon name={glyph} size={14} color={theme.TextSecondary} />
      <Text style={styles.text}>{text}</Text>
    </View>
  );
}

/**
 * A vehicle that is not in the store, or has no `did`, gives an empty array, which `flatMap`
 * drops. Of three ids with one unknown, two names remain, with no stray comma between them.
 */
const namesOf = (vids: readonly number[]): string =>
  vids
    .flatMap((vid) => {
      const vehicle = Realm.objectForPrimaryKey('Bikes', vid);
      return vehicle?.did ? [getVehicleName(vehicle)] : [];
    })
    .join(', ');

interface AlertCardProps {
  alert: SpeedAlert;
  onEdit: () => void;
  onDelete: () => void;
}

/** A speed alert in the list. */
export function AlertCard({ alert, onEdit, onDelete }: AlertCardProps) {
  const { theme, styles } = useTheme(makeStyles);
  // `thrshld` is in ms and shown in seconds, so 30000 reads as 30. `ts` may be absent, and its
  // detail is then left out.
  const { title, spdLmt, thrshld, ts, vehIdArr } = alert;
  return (
    <View role="group" aria-label={title} style={styles.card}>
      <Touchable onPress={onEdit} style={styles.content}>
        <Text style={styles.title}>{title}</Text>
        <View style={styles.facts}>
          <Fact glyph="meter" text={`${spdLmt} ${getLabel('KMPH')}`} />
          <Fact glyph="cstopwatch" text={`${thrshld / 1000} ${getLabel('SEC_TEXT')}`} />
          {ts !== undefined && <Fact glyph="time" text={stampToDate(ts)} />}
        </View>
        <Fact glyph="vehicle" text={namesOf(vehIdArr)} />
      </Touchable>
      <View style={styles.delete}>
        <Icon
          name="delete"
          size={18}
          color={theme.TextSecondary}
          accessibilityLabel={getLabel('DELETE_HEADER')}
          onPress={onDelete}
        />
      </View>
    </View>
  );
}

/**
 * The bin lies over the card, beside the touchable content and not within it. It covers 16 to 34
 * points from the right edge; the title ends at 48, from 16 of padding and 32 of margin, and so
 * never runs beneath it.
 */
const makeStyles = (theme: ThemePalette) =>
  StyleSheet.create({
    card: { borderRadius: 12, backgroundColor: theme.CardTertiary },
    content: { gap: 12, padding: 16 },
    title: { ...Typography.l, ...Typography.bold, marginRight: 32 },
    facts: { flexDirection: 'row', flexWrap: 'wrap', columnGap: 20, rowGap: 8 },
    fact: { flexDirection: 'row', alignItems: 'center', gap: 6 },
    text: { ...Typography.m, flexShrink: 1, color: theme.TextSecondary },
    delete: { position: 'absolute', top: 16, right: 16 },
  });
