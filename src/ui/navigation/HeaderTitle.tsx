import { type ReactNode, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useEvents } from '../../base/bus';
import { platform } from '../../host';
import { Text } from '../kit/Text';
import { type ThemePalette, Typography, useTheme } from '../theme';

/** The title of a header; an element is drawn as it is. */
export function CommonHeader({ children }: { children?: ReactNode }) {
  const { styles } = useTheme(makeStyles);
  return (
    <View style={styles.block}>
      {typeof children === 'string' ? (
        <Text accessibilityRole="header" numberOfLines={1} style={styles.common}>
          {children}
        </Text>
      ) : (
        children
      )}
    </View>
  );
}

/** The events by which a page gives its title. */
export type TitleEvent = 'SHARED_WITH_ME_ON_TITLE' | 'ADD_FUEL_LOG_ON_TITLE';

interface SentTitle {
  title?: string;
  /** Two lines, in place of the one. */
  splitTitle?: { title1: string; title2: string };
}

/** A title that the page below it sends; empty until then. */
export function HeaderTitle({ emitter }: { emitter: TitleEvent }) {
  const { styles } = useTheme(makeStyles);
  const [{ title = '', splitTitle }, show] = useState<SentTitle>({});
  useEvents({ [emitter]: show });
  return (
    <View accessibilityRole="header">
      <Text allowFontScaling={false} style={[styles.line, splitTitle ? styles.first : styles.only]}>
        {splitTitle?.title1 ?? title}
      </Text>
      {splitTitle && (
        <Text allowFontScaling={false} style={styles.line}>
          {splitTitle.title2}
        </Text>
      )}
    </View>
  );
}

const makeStyles = (theme: ThemePalette) =>
  StyleSheet.create({
    block: { paddingVertical: 16 },
    common: { ...Typography.l, ...Typography.bold, bottom: 2, color: theme.TextPrimary },
    line: {
      ...Typography.m,
      color: theme.TextPrimary,
      textAlign: platform.isAndroid ? 'auto' : 'center',
    },
    first: Typography.bold,
    only: { ...Typography.bold, fontSize: platform.isAndroid ? 16 : 17, lineHeight: 20 },
  });
