import { type ReactNode, useEffect, useState } from 'react';
import { Animated, Easing, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { getLabel, getLang, Realm } from '../../store';
import { REALM_KEY_VALUE_KEYS } from '../../store/constants';
import { currentUser } from '../../store/selected';
import { getHomeGreeting } from '../../texts/greeting';
import { Text } from '../../ui/kit';
import { Typography } from '../../ui/theme';
import { Vehicles } from '../Vehicles';
import { closedHeight } from './measures';

/** How long the greeting stays, and how long it takes to leave, in ms. */
const STAY = 3300;
const LEAVE = 800;

interface GreetingProps {
  onReady: () => void;
  children: ReactNode;
}

/**
 * Greets the user; then the greeting slides away, and the vehicle takes its place. The greetings are
 * written in English only.
 */
function Greeting({ onReady, children }: GreetingProps) {
  const { top } = useSafeAreaInsets();
  const height = closedHeight(top);
  const user = currentUser();
  const [{ greeting, message }] = useState(() => getHomeGreeting(user, Vehicles.instance.selVeh));
  const [offset] = useState(() => new Animated.Value(0));
  // biome-ignore lint/correctness/useExhaustiveDependencies: it greets once
  useEffect(() => {
    Realm.setKeyValue(REALM_KEY_VALUE_KEYS.LAST_GREETING, { ...greeting, ts: Date.now() });
    const slide = Animated.timing(offset, {
      toValue: -height,
      delay: STAY,
      duration: LEAVE,
      easing: Easing.in(Easing.ease),
      useNativeDriver: true,
    });
    slide.start(({ finished }) => finished && onReady());
    return () => slide.stop();
  }, []);
  return (
    <Animated.View style={[styles.still, { transform: [{ translateY: offset }] }]}>
      <View style={[styles.band, { top, height: height - top }]}>
        <Text accessibilityLiveRegion="polite" style={styles.message}>
          {getLang(true) === 'en' ? message : `${getLabel('HELLO_TEXT')} ${user?.fn ?? ''}`}
        </Text>
      </View>
      <View style={[styles.row, { top: height + top + 10 }]}>{children}</View>
    </Animated.View>
  );
}

interface GreetingMessageProps extends GreetingProps {
  /** The user has been greeted since the application started. */
  greetingShown: boolean;
  isExpanded: boolean;
}

/** The place of the selected vehicle, which a greeting may take first. */
export function GreetingMessage({ greetingShown, isExpanded, ...greeting }: GreetingMessageProps) {
  const { top } = useSafeAreaInsets();
  if (!greetingShown) return <Greeting {...greeting} />;
  return (
    <View style={[styles.row, { top: top + 10 }, !isExpanded && styles.still]}>
      {greeting.children}
    </View>
  );
}

const styles = StyleSheet.create({
  still: { pointerEvents: 'none' },
  row: { position: 'absolute', left: 0, right: 0 },
  band: { justifyContent: 'center', paddingHorizontal: 28 },
  message: { ...Typography.bold, fontSize: 18, lineHeight: 24 },
});
