/*
 * Shows one plan with a tab for each length in which it is sold, its attributes for the chosen
 * length, a buy button and the costs of renewal. planIn turns the route parameters into a plan
 * with at least one length, or into nothing, which leads to NothingToBuy. The chosen length is the
 * only state: it marks the tab, picks the values in the table and goes to the checkout. The
 * renewals do not depend on it.
 */
import { useMemo, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { CL } from '../../base/services';
import { getLabel } from '../../store';
import { counted } from '../../texts/counted';
import { price } from '../../texts/units';
import { Button, Text, Touchable } from '../../ui/kit';
import { useNavigation, useParams } from '../../ui/navigation';
import { card, type ThemePalette, Typography, useTheme } from '../../ui/theme';
import { NothingToBuy } from '../NothingToBuy';
import { useFlingLog } from '../useFlingLog';
import { attributeOf, dataPlan, type PlanData, planDetailsOf, planIn, priceOf } from './rules';
import { Value } from './Value';

interface TabProps {
  title: string;
  amount: number;
  isSelected: boolean;
  onPress: () => void;
}

/**
 * The pointer below the tab is always laid out and only takes on colour when selected, so choosing
 * another length moves nothing on the page.
 */
function Tab({ title, amount, isSelected, onPress }: TabProps) {
  const { theme, styles } = useTheme(makeStyles);
  const color = isSelected ? theme.TextInverted : theme.TextPrimary;
  return (
    <View style={styles.column}>
      <Touchable
        accessibilityRole="tab"
        aria-selected={isSelected}
        onPress={onPress}
        style={[styles.tab, isSelected && { backgroundColor: theme.Primary }]}
      >
        <Text style={[styles.length, { color }]}>{title}</Text>
        <Text style={[Typography.m, { color }]}>{price(amount, ' ')}</Text>
      </Touchable>
      <View style={[styles.pointer, isSelected && { borderTopColor: theme.Primary }]} />
    </View>
  );
}

/** What it costs to go on with a plan. */
function Renewals({ data }: { data: PlanData }) {
  const { styles } = useTheme(makeStyles);
  // Renewal prices come from renewPlans, apart from the prices of the plan itself, and are keyed
  // by length. Without that record the list is empty. With { 3: 1999 } and 24 months for length 3
  // there is one row, which shows 1999 as its amount.
  return Object.entries(data.renewPlans ?? {}).map(([length, amount]) => {
    // An offer has two optional parts: dataPlan already adds offer_text to the length, and this
    // one follows in the accent colour, with a space of its own in front.
    const highlight = data.renewPlanOffers?.[length]?.offer_highlight;
    return (
      <View key={length} style={styles.renewal}>
        <Text style={styles.name}>
          {dataPlan(data, length)}
          {highlight && <Text style={styles.accent}>{` ${highlight}`}</Text>}
        </Text>
        <Text style={styles.accent}>{price(amount, ' ')}</Text>
      </View>
    );
  });
}

function Plan({
  planId,
  plan,
  planData,
  lengths,
  productImagesUrl,
}: NonNullable<ReturnType<typeof planIn>>) {
  const { theme, styles } = useTheme(makeStyles);
  const { navigate } = useNavigation();
  // planIn returns nothing for a plan without lengths, so there is a first one to start with.
  const [chosen, setLength] = useState(lengths[0]);
  // New parameters for the same plan keep this component and its state, yet may no longer sell the
  // chosen length. If '3' was chosen and lengths is now ['1', '2'], the page falls back to '1',
  // and the tabs, the table and the checkout all follow.
  const length = lengths.includes(chosen) ? chosen : lengths[0];
  const { planSelectTab_PlanDetail, buyCurrentPlanBtn_PlanDetail } =
    CL.analyticsEvents.button_click;
  const select = (each: string) => {
    CL.logCustom(planSelectTab_PlanDetail);
    setLength(each);
  };
  // Each length here has passed lengthsOf, which asks for a price above 0 and a number of months
  // other than 0. The zeros used as fallbacks below therefore serve the types and do not show up
  // as a free plan.
  return (
    <>
      <Text accessibilityRole="header" style={styles.plan}>
        {plan.nm}
      </Text>
      <View accessibilityRole="tablist" style={styles.tabs}>
        {lengths.map((each) => (
          <Tab
            key={each}
            title={counted(planData.subs_enum[each] ?? 0, 'month')}
            amount={priceOf(planData, planId, each) ?? 0}
            isSelected={each === length}
            onPress={() => select(each)}
          />
        ))}
      </View>
      <Text style={styles.heading}>{getLabel('PLAN_FEATURES', plan.nm)}</Text>
      <View style={styles.card}>
        {Object.entries(planData.attr).map(([key, { nm }]) => {
          // Read anew for the chosen length, so a feature that comes only with the longer terms
          // changes as the tabs do.
          const value = attributeOf(planData, key, planId, length);
          // Only the row named Price is written as money. A boolean has to reach Value as it is to
          // become a mark, and undefined to stay an empty text.
          const isAmount = nm === 'Price' && typeof value !== 'boolean' && value !== undefined;
          return (
            <View key={key} style={styles.row}>
              <Text style={styles.name}>{nm}</Text>
              <Value of={isAmount ? price(value, ' ') : value} color={theme.TextPrimary} />
            </View>
          );
        })}
      </View>
      <Button
        title={getLabel('BUY_NOW')}
        customId={buyCurrentPlanBtn_PlanDetail}
        onPress={() =>
          navigate('Checkout', planDetailsOf(planData, planId, length, productImagesUrl))
        }
        style={styles.button}
      />
      <Text style={styles.heading}>{getLabel('RENEWAL_PLAN_OPT')}</Text>
      <View>
        <Renewals data={planData} />
      </View>
    </>
  );
}

/** One plan for a tracker, in all its lengths. */
export function PlanDetail() {
  const params = useParams<'PlanDetail'>();
  // The check copies the plan data through JSON. Keeping its result spares that work when the page
  // renders again with the same parameters.
  const shown = useMemo(() => planIn(params), [params]);
  const flingLog = useFlingLog(CL.analyticsEvents.button_click.planDetailOnScroll);
  // The key gives another plan a fresh Plan, so a length chosen for the one before does not carry
  // over.
  return (
    <ScrollView {...flingLog} contentContainerStyle={{ gap: 16, padding: 16 }}>
      {shown ? <Plan key={shown.planId} {...shown} /> : <NothingToBuy />}
    </ScrollView>
  );
}

/**
 * Columns start at 30% and grow, so up to three tabs share a row and a fourth wraps. The pointer
 * is a triangle made of borders: no width, 8 at the left, right and top and none below give a tip
 * that points down, 16 wide and 8 high, of which a selected tab colours the top border.
 */
const makeStyles = (theme: ThemePalette) =>
  StyleSheet.create({
    plan: {
      ...Typography.xl,
      ...Typography.bold,
      textTransform: 'capitalize',
      color: theme.Primary,
    },
    tabs: { flexDirection: 'row', flexWrap: 'wrap', gap: 8 },
    column: { flexGrow: 1, flexBasis: '30%', alignItems: 'center' },
    tab: {
      alignSelf: 'stretch',
      alignItems: 'center',
      justifyContent: 'center',
      flexGrow: 1,
      gap: 2,
      minHeight: 56,
      padding: 8,
      borderRadius: 8,
      backgroundColor: theme.LabelBackground,
    },
    length: { ...Typography.m, ...Typography.bold, textAlign: 'center' },
    pointer: {
      width: 0,
      borderWidth: 8,
      borderBottomWidth: 0,
      borderColor: theme.Transparent,
    },
    heading: { ...Typography.l, ...Typography.bold },
    card: { ...card(theme), gap: 0, paddingVertical: 4 },
    row: {
      flexDirection: 'row',
      alignItems: 'center',
      justifyContent: 'space-between',
      gap: 16,
      minHeight: 44,
    },
    name: { ...Typography.m, flex: 1 },
    button: { height: 48 },
    renewal: {
      flexDirection: 'row',
      alignItems: 'center',
      gap: 16,
      minHeight: 44,
      paddingVertical: 8,
      borderBottomWidth: 2,
      borderBottomColor: theme.BorderSeptenary,
    },
    accent: { ...Typography.m, ...Typography.bold, color: theme.Primary },
  });
