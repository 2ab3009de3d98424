import type { ReactNode } from 'react';
import { ScrollView, type StyleProp, StyleSheet, type TextStyle, View } from 'react-native';
import { Typography } from '../theme';
import { Text } from './Text';

interface ListItem {
  text?: string;
  /** A ready-made element, drawn where there is no text. */
  renderable?: ReactNode;
  style?: StyleProp<TextStyle>;
  /** A list of its own below the item. */
  sub?: ListConfig;
}

interface ListConfig {
  /** Numbered unless it is "ul". */
  type?: 'ol' | 'ul';
  itemStyle?: StyleProp<TextStyle>;
  items?: readonly ListItem[];
}

function Items({ type = 'ol', itemStyle, items = [] }: ListConfig) {
  return items.map((item, position) => {
    if (!item.text && !item.renderable) return null;
    return (
      // biome-ignore lint/suspicious/noArrayIndexKey: an item is its place in the list
      <View key={position}>
        {item.text ? (
          <View style={styles.row}>
            <Text style={styles.marker}>{type === 'ul' ? '•' : `${position + 1}.`}</Text>
            <Text style={[styles.text, itemStyle, item.style]}>{item.text}</Text>
          </View>
        ) : (
          item.renderable
        )}
        {item.sub && (
          <View style={styles.sub}>
            <Items {...item.sub} />
          </View>
        )}
      </View>
    );
  });
}

interface SimpleListProps {
  config: ListConfig;
  scroll?: boolean;
}

/** A short list of instructions or points, numbered or with bullets. */
export function SimpleList({ config, scroll = false }: SimpleListProps) {
  const Container = scroll ? ScrollView : View;
  return (
    <Container>
      <Items {...config} />
    </Container>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row' },
  marker: { ...Typography.m, lineHeight: 20, marginRight: 7 },
  text: { ...Typography.m, lineHeight: 20, flex: 1 },
  sub: { marginLeft: 20 },
});
