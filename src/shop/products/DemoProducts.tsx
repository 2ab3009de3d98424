import { ScrollView, StyleSheet } from 'react-native';
import { getLabel } from '../../store';
import { Fetched, Text } from '../../ui/kit';
import { Typography } from '../../ui/theme';
import { ProductCard } from './ProductCard';
import { useCatalogue } from './useResource';

/** The trackers that can be bought, a card for each. */
export function DemoProducts() {
  const { products, asked } = useCatalogue();
  return (
    <ScrollView contentContainerStyle={styles.page}>
      {products.map((product) => (
        <ProductCard key={product.idx} product={product} />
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
