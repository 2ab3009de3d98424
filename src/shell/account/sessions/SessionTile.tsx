/*
 * Draws one session: the device, its system and last use on the left, its age and the button that
 * ends it on the right. It holds no state and sends nothing itself; the parent decides through
 * onEnd whether the session can be ended. Names and start times come from the rules, and the
 * wording from labels.
 */
import { StyleSheet, View } from 'react-native';
import { getLabel } from '../../../store';
import type { GlyphName } from '../../../store/constants';
import * as dateTime from '../../../texts/dateTime';
import { Button, Icon, Text } from '../../../ui/kit';
import { good, type ThemePalette, Typography, useTheme } from '../../../ui/theme';
import type { Session } from './api';
import { deviceName, startOf } from './rules';

/**
 * Keyed by the platform a session reports. A platform that isn't listed gives undefined, and the
 * tile then has no icon.
 */
const GLYPHS: Readonly<Record<string, GlyphName>> = { ios: 'apple', android: 'android' };

/**
 * Date and time are formatted separately and put into one label, which sets their order.
 */
const lastUse = (ts: number) =>
  getLabel('DATE_TIME', dateTime.stampToDate(ts), dateTime.getHourMinSec(new Date(ts)));

const system = ({ src, osver = '' }: Session) =>
  getLabel(src === 'android' ? 'ANDROID_V' : 'IOS_V', osver);

interface Props {
  session: Session;
  /** Ends the session; the one of this phone can only end with a sign-out. */
  onEnd?: () => void;
  /** It can't be ended just now. */
  isLocked?: boolean;
}

/** One place where the account is signed in. */
export function SessionTile({ session, onEnd, isLocked }: Props) {
  // Kept whole as well as taken apart, because good() needs the context and not just the theme.
  const context = useTheme(makeStyles);
  const { theme, styles } = context;
  const { web, src, os = '', ts, webTkn } = session;
  // So 'ios' gives 'apple', and a session without a platform gets the browser window.
  const glyph = src ? GLYPHS[src] : 'browser-window';
  // A missing onEnd does two things: it shows the line for this device and removes the button.
  // isLocked merely disables the button, so the tile keeps its shape. The two times differ in
  // source: the last use is the session's ts, while the time on the right runs from the sign-in
  // that is read from the id. The notification line is for Android alone.
  return (
    <View style={styles.tile}>
      <View style={styles.left}>
        <View style={styles.line}>
          {glyph && <Icon name={glyph} size={16} color={theme.TextPrimary} />}
          <Text style={styles.device}>{deviceName(session)}</Text>
        </View>
        {!onEnd && (
          <Text style={[styles.here, { color: good(context) }]}>{getLabel('ACT_THIS_DEVICE')}</Text>
        )}
        <Text style={styles.detail}>{`${getLabel('LAST_USED')} - ${lastUse(ts)}`}</Text>
        <Text style={styles.detail}>
          {web ? `${getLabel('WEB_AGENT')}  -  ${os}` : `${getLabel('OS_V')} - ${system(session)}`}
        </Text>
        {src === 'android' && (
          <View style={styles.line}>
            <Icon name="cromenotif" size={12} color={theme.TextSecondary} />
            <Text style={styles.detail}>
              {`${getLabel('CHROME_NOTIF')} - ${getLabel(webTkn ? 'ENABLE' : 'DISABLE')}`}
            </Text>
          </View>
        )}
      </View>
      <View style={styles.right}>
        <Text style={styles.detail}>{dateTime.getTimeElapsed(startOf(session), Date.now())}</Text>
        {onEnd && (
          <Button
            title={getLabel('LOG_OUT')}
            titleStyle={styles.endText}
            disabled={isLocked}
            onPress={onEnd}
            style={styles.end}
          />
        )}
      </View>
    </View>
  );
}

/**
 * The left column takes the spare width, and flexShrink lets long device names wrap there instead
 * of pushing the button out.
 */
const makeStyles = (theme: ThemePalette) =>
  StyleSheet.create({
    tile: { flexDirection: 'row', gap: 12, padding: 16 },
    left: { flex: 1, gap: 6 },
    right: { alignItems: 'flex-end', justifyContent: 'space-between', gap: 12 },
    line: { flexDirection: 'row', alignItems: 'center', gap: 8 },
    device: { ...Typography.m, ...Typography.bold, flexShrink: 1 },
    here: { ...Typography.s, ...Typography.bold },
    detail: { ...Typography.s, flexShrink: 1, color: theme.TextSecondary },
    end: { paddingHorizontal: 12, backgroundColor: theme.Transparent },
    endText: { color: theme.Primary },
  });
