/*
 * Catches an error thrown while a page is drawn, reports it and shows a short message with one
 * button in the page's place. Stack wraps each screen in its own boundary, so the other screens
 * keep their state.
 */
import { Component, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { CL } from '../../base/services';
import { getLabel } from '../../store/labels';
import { Text } from '../kit/Text';
import { TextButton } from '../kit/TextButton';
import { Typography, useTheme } from '../theme';
import { useGoBack } from './useGoBack';

/**
 * A function component of its own, because the class below cannot call hooks.
 */
function Failed({ onRetry }: { onRetry: () => void }) {
  const { theme } = useTheme();
  const goBack = useGoBack();
  return (
    <View style={styles.page}>
      <Text style={styles.text}>{getLabel('PAGE_FAILED')}</Text>
      <TextButton
        title={getLabel(goBack ? 'BACK_TEXT' : 'TRY_AGAIN')}
        titleColor={theme.Primary}
        onPress={goBack ?? onRetry}
      />
    </View>
  );
}

/** A fault on one page leaves the rest running: a ride that is recorded, a call for help. */
export class PageBoundary extends Component<{ children: ReactNode }, { hasFailed: boolean }> {
  override state = { hasFailed: false };

  /**
   * Runs while React is still rendering, so it only flips the flag; the report waits for
   * componentDidCatch, where side effects are allowed.
   */
  static getDerivedStateFromError = () => ({ hasFailed: true });

  override componentDidCatch(error: unknown): void {
    CL.logException('A page cannot be shown', error);
  }

  override render() {
    if (!this.state.hasFailed) return this.props.children;
    // Clearing the flag mounts the children afresh; if they throw again, this message returns.
    return <Failed onRetry={() => this.setState({ hasFailed: false })} />;
  }
}

const styles = StyleSheet.create({
  page: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: 16, padding: 32 },
  text: { ...Typography.l, textAlign: 'center' },
});
