/*
 * Draws one shared day or ride: a body that opens it, and below that a row of buttons. It holds no
 * state; texts, colours and handlers all come from the caller. The buttons lie outside the
 * pressable body, so that pressing one doesn't also open the share. With an owner the card shows
 * an initial and puts the name before the model.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import type { GlyphName } from '../../../base/glyphs';
import { Button, Icon, Text, TouchableScale } from '../../../ui/kit';
import { type ThemePalette, Typography, useTheme } from '../../../ui/theme';

interface Action {
  /**
   * Also the React key of the button, so no two actions of a card may have the same icon.
   */
  icon: GlyphName;
  title: string;
  /**
   * Needs to be a hex colour of six digits, since the ripple appends 1A to it as alpha: #FF0000
   * becomes #FF00001A, about a tenth opaque. A colour name would not survive that.
   */
  color: string;
  customId?: string;
  onPress: () => void;
}

interface ShareCardProps {
  title: string;
  /** Model and registration, and before them who shares it. */
  vehicle: readonly [model: string | null | undefined, registration: string | null | undefined];
  /**
   * Left out, there is no avatar, as with the user's own shares. An empty name still gets one,
   * with a question mark for the initial.
   */
  owner?: string;
  footer: string;
  onPress: () => void;
  /** The buttons at its lower edge. */
  actions: readonly Action[];
  /**
   * Shown under the vehicle and inside the pressable body, so a press on it opens the share, too.
   */
  children?: ReactNode;
}

/** A day or some rides that are shared: a press opens them. */
export function ShareCard({
  title,
  vehicle: [model, registration],
  owner,
  footer,
  onPress,
  actions,
  children,
}: ShareCardProps) {
  const { styles } = useTheme(makeStyles);
  // Decides whether the owner is written as a possessive. Owner Sam with model X gives "Sam's X";
  // with neither model nor registration it is just "Sam"; without an owner only the model is left.
  const isNamed = !!model || !!registration;
  return (
    <View style={styles.card}>
      <TouchableScale activeScale={0.99} onPress={onPress} style={styles.body}>
        <View style={styles.head}>
          {owner !== undefined && (
            <View style={styles.avatar}>
              <Text style={Typography.l}>{owner.charAt(0).toUpperCase() || '?'}</Text>
            </View>
          )}
          <View style={styles.texts}>
            <Text style={styles.title}>{title}</Text>
            <View style={styles.vehicle}>
              <Text style={[styles.small, styles.model]}>
                {`${owner && isNamed ? `${owner}'s ` : (owner ?? '')}${model ?? ''}`}
              </Text>
              {!!model && !!registration && <View style={styles.rule} />}
              <Text style={styles.small}>{registration}</Text>
            </View>
            {children}
          </View>
        </View>
        <View style={styles.line} />
        <Text style={styles.footer}>{footer}</Text>
      </TouchableScale>
      <View style={styles.actions}>
        {actions.map((action) => (
          <Button
            key={action.icon}
            title={action.title}
            titleStyle={{ color: action.color }}
            rippleColor={`${action.color}1A`}
            customId={action.customId}
            prefix={<Icon name={action.icon} size={16} color={action.color} />}
            containerStyle={styles.action}
            style={styles.button}
            onPress={action.onPress}
          />
        ))}
      </View>
    </View>
  );
}

/**
 * The card clips its content, or the coloured button row would stick out of the rounded corners.
 * The avatar's radius is half its size, which makes it a circle. Only the model may shrink, so a
 * long one gives way to the registration.
 */
const makeStyles = (theme: ThemePalette) =>
  StyleSheet.create({
    card: {
      overflow: 'hidden',
      borderWidth: 1,
      borderRadius: 12,
      borderColor: theme.BorderPrimary,
      backgroundColor: theme.CardTertiary,
    },
    body: { gap: 12, padding: 16 },
    head: { flexDirection: 'row', alignItems: 'center', gap: 12 },
    avatar: {
      width: 44,
      height: 44,
      alignItems: 'center',
      justifyContent: 'center',
      borderRadius: 22,
      backgroundColor: theme.HeaderSecondary,
    },
    texts: { flex: 1, gap: 6 },
    title: { ...Typography.l, ...Typography.bold, color: theme.TextPrimary },
    vehicle: { flexDirection: 'row', alignItems: 'center', gap: 8 },
    rule: { width: 1, height: 14, backgroundColor: theme.BorderPrimary },
    small: { ...Typography.m, color: theme.TextSecondary },
    model: { flexShrink: 1 },
    line: { width: 48, height: 1, backgroundColor: theme.BorderPrimary },
    footer: { ...Typography.s, color: theme.TextSecondary },
    // Side by side where the language has short words for them.
    actions: { flexDirection: 'row', flexWrap: 'wrap', backgroundColor: theme.HeaderSecondary },
    action: { flexGrow: 1 },
    button: {
      flexDirection: 'row',
      alignItems: 'center',
      gap: 8,
      height: 48,
      paddingHorizontal: 8,
      borderWidth: 0,
      backgroundColor: theme.Transparent,
    },
  });
