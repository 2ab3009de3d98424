import type { ReactNode } from 'react';
import { View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { ModalHeader } from '../kit/ModalHeader';
import { useTheme } from '../theme';

interface OverlayPageProps {
  title?: ReactNode;
  onBackPress: () => void;
  children: ReactNode;
}

/** An overlay that fills the window as a page does, with its content above the gesture bar. */
export function OverlayPage({ title, onBackPress, children }: OverlayPageProps) {
  const { theme } = useTheme();
  const { bottom } = useSafeAreaInsets();
  return (
    <View style={{ flex: 1, paddingBottom: bottom, backgroundColor: theme.Background }}>
      <ModalHeader title={title} onBackPress={onBackPress} />
      {children}
    </View>
  );
}
