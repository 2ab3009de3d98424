/*
 * Offers a button that opens the dealer chat, with a badge for the messages the user has not read.
 * The count comes from the conversation of the selected vehicle; pressing the button logs the
 * event and hands the dealer's name to openDealerChat as the title.
 */
import { StyleSheet, View } from 'react-native';
import { CL } from '../../base/services';
import { getLabel } from '../../store';
import { useTables } from '../../ui/hooks';
import { Icon, Text, Touchable } from '../../ui/kit';
import { type ThemePalette, Typography, useTheme } from '../../ui/theme';
import { selectedConversation } from './conversations';
import { openDealerChat } from './DealerChat';

/** How many messages of the selected vehicle's dealer the user has not read. */
function NotificationBadge() {
  // The count below is read directly from the store, so the badge depends on this subscription to
  // be drawn again when one of the tables changes.
  useTables('User', 'Bikes', 'DealerCustConversations');
  const { styles } = useTheme(makeStyles);
  // Without a conversation the count is 0, and then no badge is drawn.
  const count = selectedConversation()?.unreadCountUser ?? 0;
  return (
    count > 0 && (
      <View style={styles.badge}>
        <Text style={styles.count}>{count}</Text>
      </View>
    )
  );
}

/** Opens the chat from the head of a page. */
export function ChatButton({ dealerName }: { dealerName?: string }) {
  const { theme, styles } = useTheme(makeStyles);
  return (
    <Touchable
      onPress={() => {
        CL.logCustom(CL.analyticsEvents.button_click.opendealerChat_WebViewHeader);
        openDealerChat(dealerName);
      }}
      style={styles.button}
    >
      <Icon name="message" size={12} color={theme.Primary} />
      <Text style={styles.label}>{getLabel('CHAT_WTH_DLR')}</Text>
      <NotificationBadge />
    </Touchable>
  );
}

/**
 * The badge is positioned absolutely, 6 beyond the top right corner, so the icon and label don't
 * move when it comes or goes.
 */
const makeStyles = (theme: ThemePalette) =>
  StyleSheet.create({
    button: {
      flexDirection: 'row',
      alignItems: 'center',
      gap: 6,
      minHeight: 36,
      paddingHorizontal: 12,
      borderRadius: 18,
      backgroundColor: theme.Background,
    },
    label: { ...Typography.s, color: theme.Primary },
    badge: {
      position: 'absolute',
      top: -6,
      right: -6,
      minWidth: 18,
      paddingHorizontal: 5,
      paddingVertical: 2,
      alignItems: 'center',
      borderRadius: 9,
      backgroundColor: theme.ErrorPrimary,
    },
    count: { ...Typography.xs, color: theme.ConstantWhite },
  });
