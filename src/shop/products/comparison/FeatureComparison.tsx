/*
 * Shows the comparison once there are variants, and until then the state of the request for them.
 * The call button stands below in both cases, since a contact is known even without a catalogue.
 */
import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { getLabel } from '../../../store';
import { Button, Fetched, Text } from '../../../ui/kit';
import { Typography } from '../../../ui/theme';
import { useCatalogue } from '../useResource';
import { CallUs } from './CallUs';
import { ComparisonTable } from './ComparisonTable';
import { closeTooltip } from './FeatureTooltip';
import { showPurchasePopup } from './PurchasePopup';

/** Holds the trackers against each other, and leads to a purchase or to a call. */
export function FeatureComparison() {
  // What was asked is kept apart for Fetched; the rest goes to the table as it is.
  const { asked, ...catalogue } = useCatalogue();
  // Returned as the cleanup, closeTooltip runs when this leaves the screen, so a hint that is
  // still open doesn't outlive the table it speaks of.
  useEffect(() => closeTooltip, []);
  return (
    <View style={styles.section}>
      {catalogue.variants.length ? (
        <>
          <Text accessibilityRole="header" style={styles.title}>
            {getLabel('DEMO_FEATURE_HEADER')}
          </Text>
          <ComparisonTable {...catalogue} />
          {catalogue.products.length > 0 && (
            <Button
              title={getLabel('EXPLORE_PRODUCTS')}
              onPress={showPurchasePopup}
              style={styles.button}
            />
          )}
        </>
      ) : (
        <Fetched of={asked}>{() => null}</Fetched>
      )}
      <CallUs contact={catalogue.contact} />
    </View>
  );
}

const styles = StyleSheet.create({
  section: { gap: 16 },
  title: { ...Typography.xl, ...Typography.bold, textAlign: 'center' },
  button: { alignSelf: 'flex-end', height: 44, paddingHorizontal: 20 },
});
