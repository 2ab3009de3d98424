/*
 * Lists the catalogue as cards, all of them for the same vehicle. When there are no products, the
 * state of the request decides what stands there instead.
 */
import { useState } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import { getLabel } from '../../store';
import { Fetched, Text } from '../../ui/kit';
import { useParams } from '../../ui/navigation';
import { Typography } from '../../ui/theme';
import { useOrderPage } from '../checkout/useOrder';
import { vehicleFor } from '../vehicleFor';
import { ProductCard } from './ProductCard';
import { useCatalogue } from './useResource';

/** The trackers that can be bought, a card for each. */
export function DemoProducts() {
  const params = useParams<'Products'>();
  // The function runs on the first render only, so the cards and the order page keep one vehicle
  // for as long as this page is mounted. It is undefined when no vehicle is found.
  const [vid] = useState(() => vehicleFor(params.vid)?.idx);
  useOrderPage(vid);
  const { products, asked } = useCatalogue();
  return (
    <ScrollView contentContainerStyle={styles.page}>
      {products.map((product) => (
        <ProductCard key={product.idx} product={product} vid={vid} />
      ))}
      {!products.length && (
        <Fetched of={asked}>
          {() => <Text style={styles.nothing}>{getLabel('NO_PRODUCTS')}</Text>}
        </Fetched>
      )}
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  page: { flexGrow: 1, gap: 20, padding: 16 },
  nothing: { ...Typography.l, textAlign: 'center', paddingVertical: 64 },
});
