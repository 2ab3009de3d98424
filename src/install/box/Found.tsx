/*
 * Shows the picture of the product, a table of its name, plan and activation code, and a request
 * to compare the code with the box. It keeps no state and asks nothing of the server; the wording
 * comes from the rules and the labels.
 */
import { StyleSheet, View } from 'react-native';
import { getLabel } from '../../store';
import { trackerOf } from '../../store/trackers';
import { Text } from '../../ui/kit';
import { ProductPicture } from '../../ui/pictures';
import { type ThemePalette, Typography, useTheme } from '../../ui/theme';
import { type BoxCode, type Product, pictureOf, planLength, productName } from './rules';

/** What the box holds, for the user to compare. */
export function Found({ product, code }: { product: Product; code: BoxCode }) {
  const { styles } = useTheme(makeStyles);
  // A tracker whose `sellsSim` is set has its plan captioned as an app subscription, any other as
  // a data plan. The code stands in lower case, as `readBoxCode` and the typing dialog both make
  // it.
  const rows = [
    [getLabel('PRODUCT'), productName(product)],
    [getLabel(trackerOf(product).sellsSim ? 'APP_SUBS' : 'SUBS_PLAN'), planLength(product)],
    [getLabel('ACT_CODE'), code.uuid],
  ] as const;
  return (
    <>
      <View style={styles.card}>
        <ProductPicture product={pictureOf(product)} />
      </View>
      <View style={styles.table}>
        {rows.map(([caption, value]) => (
          <View key={caption} style={styles.row}>
            <Text style={[styles.caption, styles.first]}>{caption}</Text>
            <Text style={styles.caption}>:</Text>
            <Text style={styles.value}>{value}</Text>
          </View>
        ))}
      </View>
      <Text style={styles.note}>{getLabel('CHK_ACT_CODE')}</Text>
    </>
  );
}

/**
 * The fixed 32% of `first` brings the colons under one another; `value` takes what is left of the
 * row.
 */
const makeStyles = (theme: ThemePalette) =>
  StyleSheet.create({
    card: {
      alignSelf: 'center',
      padding: 16,
      borderRadius: 16,
      backgroundColor: theme.CardTertiary,
    },
    table: { gap: 12 },
    row: { flexDirection: 'row', gap: 8 },
    caption: { ...Typography.m, color: theme.TextSecondary },
    first: { width: '32%' },
    value: { ...Typography.m, ...Typography.bold, flex: 1, color: theme.TextPrimary },
    note: { ...Typography.m, color: theme.TextSecondary },
  });
