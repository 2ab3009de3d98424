/*
 * Shows two plans in a table, a row for each attribute, with a buy button for either below it. The
 * route parameters go through comparisonIn, which gives back either a complete pair with one
 * common length or nothing, and in the latter case NothingToBuy takes the place of the table. That
 * one length then governs both the values in the rows and what is handed to the checkout, so what
 * is compared is also what is bought.
 */
import { useMemo } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { CL } from '../../base/services';
import { getLabel } from '../../store';
import { Button, Text } from '../../ui/kit';
import { useNavigation, useParams } from '../../ui/navigation';
import { card, type ThemePalette, Typography, useTheme } from '../../ui/theme';
import { NothingToBuy } from '../NothingToBuy';
import { useFlingLog } from '../useFlingLog';
import { attributeOf, comparisonIn, planDetailsOf } from './rules';
import { Value } from './Value';

/**
 * Taken from what comparisonIn returns, less undefined, so a field added there reaches Plans
 * without a second declaration.
 */
type Comparison = NonNullable<ReturnType<typeof comparisonIn>>;

function Plans({ left, right, length, planData, productImagesUrl }: Comparison) {
  const { theme, styles } = useTheme(makeStyles);
  const { navigate } = useNavigation();
  const nameOf = (planId: string) => planData.plans[planId]?.nm ?? '';
  // Calling buy while rendering only makes the handler; the navigation waits for the press. For
  // plan '10' and length '2' the checkout gets cardId '10' and planId '2', since planDetailsOf
  // puts the length under planId.
  const buy = (planId: string) => () =>
    navigate('Checkout', planDetailsOf(planData, planId, length, productImagesUrl));
  const { buyPlanBtnOnLeft_PlanComparision, buyPlanBtnOnRight_PlanComparision } =
    CL.analyticsEvents.button_click;
  return (
    <>
      <View style={styles.card}>
        <View style={styles.row}>
          <View style={styles.name} />
          <Text style={styles.plan}>{nameOf(left)}</Text>
          <Text style={styles.plan}>{nameOf(right)}</Text>
        </View>
        {Object.entries(planData.attr)
          .filter(([, { nm }]) => nm !== 'Price')
          .map(([key, { nm }]) => {
            // Both values are read for the shared length. A plan without an entry gives undefined,
            // which Value draws as an empty text, so the columns stay in line.
            const [one, other] = [left, right].map((id) => attributeOf(planData, key, id, length));
            // Only the right column is ever highlighted: where its value differs from the left one
            // and is not a plain no. With false on the left and true on the right it stands out;
            // with true and false, or with two equal values, it does not.
            const stands = other !== one && other !== false;
            return (
              <View key={key} style={[styles.row, styles.rule]}>
                <Text style={styles.name}>{nm}</Text>
                <View style={styles.value}>
                  <Value of={one} color={theme.TextPrimary} />
                </View>
                <View style={styles.value}>
                  <Value of={other} color={stands ? theme.Primary : theme.TextPrimary} />
                </View>
              </View>
            );
          })}
      </View>
      <View style={styles.buttons}>
        <Button
          title={getLabel('BUY_PLAN', nameOf(left))}
          customId={buyPlanBtnOnLeft_PlanComparision}
          onPress={buy(left)}
          containerStyle={styles.half}
          titleStyle={{ color: theme.Primary }}
          style={[styles.button, { backgroundColor: theme.Transparent }]}
        />
        <Button
          title={getLabel('BUY_PLAN', nameOf(right))}
          customId={buyPlanBtnOnRight_PlanComparision}
          onPress={buy(right)}
          containerStyle={styles.half}
          style={styles.button}
        />
      </View>
    </>
  );
}

/** Two plans side by side. */
export function PlanComparison() {
  const { styles } = useTheme(makeStyles);
  const params = useParams<'PlanComparison'>();
  // comparisonIn copies and checks the whole plan data, so it runs again only when the parameters
  // change.
  const shown = useMemo(() => comparisonIn(params), [params]);
  const flingLog = useFlingLog(CL.analyticsEvents.button_click.onScrollPlanComparision);
  return (
    <ScrollView {...flingLog} contentContainerStyle={styles.page}>
      {shown ? (
        <>
          <Text accessibilityRole="header" style={styles.heading}>
            {getLabel('FEATURE_COMPARISON')}
          </Text>
          <Plans {...shown} />
        </>
      ) : (
        <NothingToBuy />
      )}
    </ScrollView>
  );
}

/**
 * With flex 2 against 1 and 1 the names take half of a row and each plan a quarter, after the
 * gaps. The heading row and the value rows must keep the same shares, or the plan names no longer
 * stand above their values.
 */
const makeStyles = (theme: ThemePalette) =>
  StyleSheet.create({
    page: { gap: 16, padding: 16 },
    heading: { ...Typography.xl, ...Typography.bold, textTransform: 'capitalize' },
    card: { ...card(theme), gap: 0, paddingVertical: 4 },
    row: { flexDirection: 'row', alignItems: 'center', gap: 8, minHeight: 48, paddingVertical: 8 },
    rule: { borderTopWidth: 1, borderTopColor: theme.BorderSeptenary },
    name: { ...Typography.m, flex: 2 },
    plan: { ...Typography.m, ...Typography.bold, flex: 1, textAlign: 'center' },
    value: { flex: 1, alignItems: 'center' },
    buttons: { flexDirection: 'row', gap: 12 },
    half: { flex: 1 },
    button: { height: 'auto', minHeight: 48, padding: 8 },
  });
