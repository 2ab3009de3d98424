import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { getLabel } from '../../store/labels';
import type { Fetching } from '../hooks';
import { Typography, useTheme } from '../theme';
import { Text } from './Text';
import { TextButton } from './TextButton';

interface FetchedProps<T> {
  of: Fetching<T>;
  /** What is said, below a picture, when a list is empty. */
  none?: string;
  picture?: ReactNode;
  /** A spinner, where one stands in place of words. */
  waiting?: ReactNode;
  /** Laid over the frame around what is said. */
  style?: StyleProp<ViewStyle>;
  children: (data: T) => ReactNode;
}

/** Shows what came from the servers, or how things stand: on its way, failed, or nothing there yet. */
export function Fetched<T>({ of, none, picture, waiting, style, children }: FetchedProps<T>) {
  const { theme } = useTheme();
  const { isAsking, data, failure, again } = of;
  const isKnown = !isAsking && data !== undefined;
  const isEmpty = isKnown && none !== undefined && Array.isArray(data) && !data.length;
  if (isKnown && !isEmpty) return children(data);
  let text = isEmpty ? none : failure;
  if (isAsking) text = `${getLabel('PLEASE_WAIT_MSG')}...`;
  // Nothing was asked for yet.
  if (text === undefined) return null;
  return (
    <View style={[styles.frame, style]}>
      {isEmpty && picture}
      {isAsking && waiting ? (
        waiting
      ) : (
        <Text accessibilityLiveRegion="polite" style={styles.text}>
          {text}
        </Text>
      )}
      {!isAsking && !isEmpty && again && (
        <TextButton title={getLabel('TRY_AGAIN')} titleColor={theme.Primary} onPress={again} />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  frame: { flexGrow: 1, alignItems: 'center', justifyContent: 'center', gap: 16, padding: 24 },
  text: { ...Typography.l, textAlign: 'center' },
});
