import { type ReactNode, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { getLabel } from '../../store/labels';
import { Icon, Spinner, Text, TextButton } from '../kit';
import { Typography, useTheme } from '../theme';
import { PageView, type PageViewProps } from './PageView';

interface PageFailureProps {
  onRetry: () => void;
  /** Does without the page. */
  onSkip?: () => void;
  children: ReactNode;
}

/** A page that couldn't be reached, and another try. */
export const PageFailure = ({ onRetry, onSkip, children }: PageFailureProps) => {
  const { theme } = useTheme();
  return (
    <View style={styles.failure}>
      {children}
      <TextButton title={getLabel('TRY_AGAIN')} titleColor={theme.Primary} onPress={onRetry} />
      {onSkip && (
        <TextButton title={getLabel('CONTINUE')} titleColor={theme.Primary} onPress={onSkip} />
      )}
    </View>
  );
};

interface PageScreenProps
  extends Omit<PageViewProps, 'onLoad' | 'onFail'>,
    Pick<PageFailureProps, 'onSkip'> {
  /** The way back until the page has come, which then brings its own. */
  onBack?: () => void;
  onStage?: (isLoaded: boolean) => void;
  /** Keeps the page clear of the status bar and the edges. */
  isInset?: boolean;
}

/** A page of the service as a screen of the application. */
export function PageScreen({ onBack, onSkip, onStage, isInset, ...page }: PageScreenProps) {
  const { theme } = useTheme();
  const { top } = useSafeAreaInsets();
  const [stage, setStage] = useState<'loading' | 'loaded' | 'failed'>('loading');
  const enter = (next: typeof stage) => {
    setStage(next);
    onStage?.(next === 'loaded');
  };
  const edges = isInset && stage === 'loaded' && { padding: 16, paddingTop: top + 16 };
  return (
    <View style={[styles.screen, { backgroundColor: theme.Background }, edges]}>
      {stage !== 'loaded' && (
        <View style={[styles.waiting, { paddingTop: top + 16 }]}>
          {onBack && (
            <Icon
              name="arrleft"
              size={18}
              color={theme.TextPrimary}
              accessibilityLabel={getLabel('BACK_TEXT')}
              onPress={onBack}
            />
          )}
          {stage === 'loading' && <Spinner color={theme.Primary} />}
        </View>
      )}
      {stage === 'failed' ? (
        <PageFailure onRetry={() => enter('loading')} onSkip={onSkip}>
          <Text style={styles.text}>{getLabel('UNABLE_TO_CONNECT')}</Text>
        </PageFailure>
      ) : (
        <PageView {...page} onLoad={() => enter('loaded')} onFail={() => enter('failed')} />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1 },
  waiting: { flexDirection: 'row', gap: 16, padding: 16 },
  failure: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: 16, padding: 32 },
  text: { ...Typography.l, textAlign: 'center' },
});
