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

/** The events by which a page gives its title. Those of the tabs also name the page. */
export type TitleEvent = 'SHARED_WITH_ME_ON_TITLE' | 'ADD_FUEL_LOG_ON_TITLE' | 'ON_NAV_P_TAB_BAR';

interface SentTitle {
  title?: string;
  /** Two lines, in place of the one. */
  splitTitle?: { title1: string; title2: string };
}

interface HeaderTitleProps {
  emitter: TitleEvent;
  /** The page that the header belongs to. */
  route: string;
}

/** A title that the page below it sends; empty until then. */
export function HeaderTitle({ emitter, route }: HeaderTitleProps) {
  const { styles } = useTheme(makeStyles);
  const [{ title = '', splitTitle }, show] = useState<SentTitle>({});
  const showOwn = (page: string, sent?: string) => {
    if (page === route && sent !== undefined) show({ title: sent });
  };
  useEvents(
    emitter === 'ON_NAV_P_TAB_BAR'
      ? { ON_NAV_P_TAB_BAR: showOwn, RESET_P_TAB_BAR_HEADER: showOwn }
      : { [emitter]: show },
  );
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
