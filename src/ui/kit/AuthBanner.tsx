import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { getLabel } from '../../store/labels';
import { LogoSVG } from '../pictures';
import { useTheme } from '../theme';
import { Icon } from './Icon';

interface AuthBannerProps {
  showBack?: boolean;
  onBackPress?: () => void;
}

/** The head of the sign-in screens: the way back, and the logo. */
export function AuthBanner({ showBack = true, onBackPress }: AuthBannerProps) {
  const { theme, themeName } = useTheme();
  const { width } = useWindowDimensions();
  const { top } = useSafeAreaInsets();
  return (
    <View style={[styles.banner, { paddingTop: top }]}>
      <View style={styles.back}>
        {showBack && (
          <Icon
            name="arrleft"
            size={16}
            color={theme.TextPrimary}
            accessibilityLabel={getLabel('BACK_TEXT')}
            onPress={onBackPress}
          />
        )}
      </View>
      <LogoSVG
        themeName={themeName}
        width={width * 0.35}
        height={width * 0.105}
        style={styles.logo}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  banner: { marginBottom: 32 },
  back: { height: 16, marginTop: 15, marginBottom: 16, alignItems: 'flex-start' },
  logo: { alignSelf: 'center' },
});
