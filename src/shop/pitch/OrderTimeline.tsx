import { Image, ScrollView, StyleSheet, useWindowDimensions, View } from 'react-native';
import { getLabel } from '../../store';
import { tsToDate } from '../../texts/dateTime';
import { Icon, Text } from '../../ui/kit';
import { Conventions, type ThemePalette, Typography, useTheme } from '../../ui/theme';
import { HelpContact } from './HelpContact';
import { isPending, type Order, type Stage, stagesOf } from './rules';

function StageRow({ stage }: { stage: Stage }) {
  const { theme, styles } = useTheme(makeStyles);
  const { stage: name, ts } = stage;
  const isToCome = isPending(stage);
  return (
    <View style={styles.stage}>
      <View style={styles.glyph}>
        <Icon
          name={isToCome ? 'refresh' : 'deliveredcheck'}
          size={isToCome ? 25 : 30}
          color={theme.Primary}
        />
      </View>
      <View style={styles.texts}>
        <Text style={[styles.name, isToCome && styles.pending]}>{name}</Text>
        {!!ts && <Text style={styles.date}>{tsToDate(ts * 1000)}</Text>}
      </View>
    </View>
  );
}

interface OrderTimelineProps {
  orderDetail: Order;
  productImages: readonly string[];
}

/** How far the order of a tracker has come. */
export function OrderTimeline({ orderDetail, productImages }: OrderTimelineProps) {
  const { theme, styles } = useTheme(makeStyles);
  const { width } = useWindowDimensions();
  return (
    <ScrollView contentContainerStyle={styles.page}>
      <Text accessibilityRole="header" style={styles.title}>
        {getLabel('ORDER_TIMELINE')}
      </Text>
      {productImages.length > 0 && (
        <Image
          source={{ uri: productImages[0] }}
          resizeMode="cover"
          style={[styles.picture, { width: 0.8 * width, height: 0.5 * width }]}
        />
      )}
      <View style={styles.stages}>
        {stagesOf(orderDetail).map((each, place) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: a stage is its place on the way
          <View key={place}>
            {place > 0 && (
              <View style={styles.glyph}>
                <Icon name="dottedline" size={60} color={theme.Primary} />
              </View>
            )}
            <StageRow stage={each} />
          </View>
        ))}
      </View>
      <HelpContact vid={orderDetail.vehId} />
    </ScrollView>
  );
}

const makeStyles = (theme: ThemePalette) =>
  StyleSheet.create({
    page: { gap: 24, paddingVertical: 16 },
    title: { ...Typography.xl, ...Typography.bold, textAlign: 'center', color: theme.Primary },
    picture: {
      alignSelf: 'center',
      borderWidth: 1,
      borderRadius: Conventions.borderRadius,
      borderColor: theme.Primary,
    },
    stages: { paddingHorizontal: 16 },
    stage: { flexDirection: 'row', alignItems: 'center', gap: 12 },
    glyph: { width: 40, alignItems: 'center' },
    texts: { flex: 1, gap: 2 },
    name: { ...Typography.l, ...Typography.bold },
    pending: { fontWeight: 'normal', color: theme.TextSecondary },
    date: { ...Typography.s, color: theme.TextSecondary },
  });
