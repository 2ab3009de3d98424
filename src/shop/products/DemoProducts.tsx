import { ScrollView, StyleSheet } from 'react-native';
import { getLabel } from '../../store';
import { Text } from '../../ui/kit';
import { Typography } from '../../ui/theme';
import { readCatalogue } from './catalogue';
import { ProductCard } from './ProductCard';
import { useResource } from './useResource';

/** The trackers that can be bought, a card for each. */
export function DemoProducts() {
  const { products } = useResource(readCatalogue);
  return (
    <ScrollView contentContainerStyle={styles.page}>
      {products.length ? (
        products.map((product) => <ProductCard key={product.idx} product={product} />)
      ) : (
        <Text accessibilityLiveRegion="polite" style={styles.nothing}>
          {getLabel('PRODUCTS_COMING')}
        </Text>
      )}
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  page: { gap: 20, padding: 16 },
  nothing: { ...Typography.l, textAlign: 'center', paddingVertical: 64 },
});
