import { useState } from 'react';
import { Animated, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Text } from '../kit';
import { Shield } from '../pictures';
import { Typography, useTheme } from '../theme';
import { Header, type HeaderProps } from './Header';

interface HeaderPageProps extends Omit<HeaderProps, 'scrollOffset'> {
  /** Says below the title why the user is safe here. */
  note: string;
  style?: StyleProp<ViewStyle>;
}

/** A page whose large title gets out of the way while it is scrolled. */
export function HeaderPage({ note, style, children, ...header }: HeaderPageProps) {
  const { theme } = useTheme();
  const { bottom } = useSafeAreaInsets();
  const [scrollOffset] = useState(() => new Animated.Value(0));
  return (
    <View style={[styles.page, { backgroundColor: theme.Background }]}>
      <Header {...header} scrollOffset={scrollOffset}>
        <Shield />
        <Text style={styles.note}>{note}</Text>
      </Header>
      <Animated.ScrollView
        scrollEventThrottle={16}
        onScroll={Animated.event([{ nativeEvent: { contentOffset: { y: scrollOffset } } }], {
          useNativeDriver: true,
        })}
        snapToOffsets={[0, 70]}
        snapToEnd={false}
        overScrollMode="never"
        bounces={false}
        style={styles.scroll}
        contentContainerStyle={[styles.content, { paddingBottom: bottom + 24 }, style]}
      >
        {children}
      </Animated.ScrollView>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  note: { ...Typography.s, ...Typography.medium, flexShrink: 1, color: '#389B1F' },
  // It begins below the collapsed header, whose lower part it then covers.
  scroll: { marginTop: -34 },
  content: { paddingTop: 64 },
});
