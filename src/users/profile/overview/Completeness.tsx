import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useEvents } from '../../../base/bus';
import type { Row } from '../../../store';
import { getLabel } from '../../../store/labels';
import * as dateTime from '../../../texts/dateTime';
import { getColorByPercent } from '../../../texts/numbers';
import { Button, Icon, Text } from '../../../ui/kit';
import { type ThemePalette, Typography, useTheme } from '../../../ui/theme';
import { type ProfileHelper, Users } from '../../account';
import { Card } from './Card';

interface Props {
  profile: ProfileHelper;
  user: Row<'User'>;
}

/** How complete the profile is, and the one thing to add next. */
export function Completeness({ profile, user }: Props) {
  const { theme, styles } = useTheme(makeStyles);
  const [isSent, setSent] = useState(false);
  const [isWaiting, setWaiting] = useState(false);
  const letAgain = () => setWaiting(false);
  useEvents({ PROFILE_INFO_CHANGED: letAgain, EC_CHANGED: letAgain });

  const updated = user.uts ? (
    <Text style={styles.updated}>
      {getLabel('LAST_UPDATED_ON', dateTime.stampToDate(user.uts) ?? '')}
    </Text>
  ) : null;
  const missing = profile.getIncompleteField();
  if (!missing) return updated;

  const sendLink = async () => {
    setWaiting(true);
    const wasSent = await Users.instance.sendVerifEmail(user.eml ?? '', true);
    setSent(wasSent);
    setWaiting(wasSent);
  };
  const isVerification = missing.key === 'emv';
  const percent = Math.trunc(profile.getProfilePercent());
  const color = getColorByPercent(percent);
  return (
    <Card>
      <Text style={[Typography.l, Typography.bold]}>{getLabel('PROFILE_COMP')}</Text>
      <View style={styles.row}>
        <View
          accessibilityRole="progressbar"
          accessibilityLabel={getLabel('PROGRESS')}
          aria-valuemin={0}
          aria-valuemax={100}
          aria-valuenow={percent}
          style={styles.bar}
        >
          <View style={{ width: `${percent}%`, backgroundColor: color }} />
        </View>
        <Icon name="tick-comp" size={24} color={theme.TextSecondary} />
        <Text style={[Typography.l, Typography.bold]}>{`${percent}%`}</Text>
      </View>
      {updated}
      <View style={styles.row}>
        <Icon name={missing.icon} size={25} color={theme.Primary} />
        <Text style={styles.label}>{missing.label}</Text>
      </View>
      <Button
        title={isVerification && isSent ? getLabel('MAIL_SENT_TEXT') : missing.butTitle}
        disabled={isWaiting}
        onPress={isVerification ? sendLink : missing.onPress}
      />
    </Card>
  );
}

const makeStyles = (theme: ThemePalette) =>
  StyleSheet.create({
    updated: { ...Typography.s, textAlign: 'center', color: theme.TextSecondary },
    row: { flexDirection: 'row', alignItems: 'center', gap: 12 },
    bar: {
      flex: 1,
      flexDirection: 'row',
      height: 6,
      borderRadius: 5,
      overflow: 'hidden',
      backgroundColor: theme.BorderPrimary,
    },
    label: { ...Typography.m, lineHeight: 20, flex: 1 },
  });
