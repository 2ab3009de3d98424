/*
 * Lists the bills of one type for a vehicle as cards, each with its first two pages as a small
 * stack of pictures, and lets the user add another. The `vid` and `type` of the route select the
 * rows and also go to the form for a new bill. A card opens its bill by `idx`. Pictures load from
 * the servers' address, and one that fails leaves a plain plate of the same size until it is tried
 * again.
 */
import { Image, ScrollView, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { CL } from '../../base/services';
import { getLabel, type Row } from '../../store';
import { useRows } from '../../ui/hooks';
import { FAB, Icon, Text, Touchable, touchableBackground } from '../../ui/kit';
import { useNavigation, useParams } from '../../ui/navigation';
import { cardRow, type ThemePalette, Typography, useTheme } from '../../ui/theme';
import { getLogName, newBillTitle } from '../form/layouts';
import { handleNewFile } from '../form/open';
import { billAddress } from '../records/pictures';
import { useAbsent } from '../records/useAbsent';
import { dateText } from './fields';

function BillPicture({ name, style }: { name: string; style?: object }) {
  const { styles } = useTheme(makeStyles);
  // Keeps the address that failed, not just the fact, so a different address is tried at once; the
  // same one waits until `useAbsent` forgets it with the next connection.
  const [absent, setAbsent] = useAbsent();
  const uri = billAddress(name);
  const look = [styles.picture, style];
  // Also holds when no address can be made: `uri` and the initial `absent` are then both
  // undefined, so the plate is drawn and no image is asked for.
  if (uri === absent) return <View style={look} />;
  return <Image source={{ uri }} onError={() => setAbsent(uri)} style={look} />;
}

/** The first page of a bill; a second one shows behind it. */
function BillPictures({ files }: { files: readonly string[] }) {
  const { styles } = useTheme(makeStyles);
  // Further pages are ignored. A bill without files leaves the box empty but at its full size, so
  // its texts stay in line with those of other cards.
  const [first, second] = files;
  // The second page comes first because later siblings are drawn on top. The first page is tilted
  // only if there is one behind it; alone it lies straight.
  return (
    <View style={styles.pictures}>
      {second && <BillPicture name={second} style={styles.behind} />}
      {first && <BillPicture name={first} style={second ? styles.before : undefined} />}
    </View>
  );
}

function BillCard({ bill, onPress }: { bill: Row<'Bills'>; onPress: () => void }) {
  const { theme, styles } = useTheme(makeStyles);
  return (
    <Touchable onPress={onPress} ripple={touchableBackground(theme.Secondary)} style={styles.card}>
      <BillPictures files={bill.files} />
      <View style={styles.texts}>
        <Text numberOfLines={2} style={[Typography.m, Typography.bold]}>
          {bill.title}
        </Text>
        <View style={styles.line}>
          <Icon name="document-edit" size={12} color={theme.TextSecondary} />
          <Text style={styles.date}>{getLabel('BILL_DATE', dateText(bill.billDt))}</Text>
        </View>
      </View>
      <Icon name="arrbigright" size={14} color={theme.TextSecondary} />
    </Touchable>
  );
}

/** The bills of one kind for a vehicle. */
export function BillGallery() {
  const { vid, type } = useParams<'BillGallery'>();
  const navigation = useNavigation();
  const { bottom } = useSafeAreaInsets();
  // The arguments fill `$0` and `$1` by position, so their order must match the query: swapped, it
  // would still run, but for the wrong rows.
  const bills = useRows('Bills', 'vid == $0 AND type == $1', vid, type);
  const log = (what: string) =>
    CL.logCustom(`${CL.analyticsEvents.button_click.document_folder}_glry_${what}`);
  // The new bill starts with this vehicle and a title made from its type, the same words that name
  // the button for screen readers.
  const add = () => {
    log(`plus_${getLogName({ type })}_tap_add`);
    handleNewFile(type, { vid, title: newBillTitle(type) }, navigation);
  };
  // The room below the list replaces the 16 of `page.content` on that side: with an inset of 34 it
  // is 154, enough to scroll the last card clear of the floating button.
  return (
    <View style={page.whole}>
      <ScrollView contentContainerStyle={[page.content, { paddingBottom: bottom + 120 }]}>
        {bills.map((bill) => (
          <BillCard
            key={bill.idx}
            bill={bill}
            onPress={() => {
              log(`crd_${getLogName({ type })}_tap_view`);
              navigation.navigate('ViewDocument', { idx: bill.idx });
            }}
          />
        ))}
      </ScrollView>
      <FAB accessibilityLabel={newBillTitle(type)} onClick={add} />
    </View>
  );
}

/**
 * These need no colours, so they are made once for all themes, apart from `makeStyles`.
 */
const page = StyleSheet.create({
  whole: { flex: 1 },
  content: { gap: 12, padding: 16 },
});

const SIDE = 56;

/**
 * The pictures lie on top of each other in a box 8 larger than they are, which leaves room for the
 * tilt: 56 turned by 5.7 degrees spans about 61.3, so with the shift of 1 it reaches 31.7 from the
 * centre, within the 32 there are. Larger angles or shifts need a larger box.
 */
const makeStyles = (theme: ThemePalette) =>
  StyleSheet.create({
    card: cardRow(theme),
    pictures: { width: SIDE + 8, height: SIDE + 8, alignItems: 'center', justifyContent: 'center' },
    picture: {
      position: 'absolute',
      width: SIDE,
      height: SIDE,
      borderRadius: 4,
      backgroundColor: theme.CardSenary,
    },
    behind: { transform: [{ translateX: -2 }, { rotate: '-3.7deg' }] },
    before: { transform: [{ translateX: 1 }, { rotate: '5.7deg' }] },
    texts: { flex: 1, gap: 6 },
    line: { flexDirection: 'row', alignItems: 'center', gap: 6 },
    date: { ...Typography.s, flexShrink: 1, color: theme.TextSecondary },
  });
