import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { getLabel } from '../../../store/labels';
import { Text } from '../../../ui/kit';
import { type ThemePalette, Typography, useTheme } from '../../../ui/theme';
import { InputGroup } from '../../signin';

interface Props {
  /** The address or number that the code has gone to. */
  to: string;
  message: string;
  onChange: (code: string) => void;
}

/** Where the code is typed that proves the new address or number. */
export function CodeEntry({ to, message, onChange }: Props) {
  const { styles } = useTheme(makeStyles);
  const [code, setCode] = useState('');
  const enter = (entered: string) => {
    setCode(entered);
    onChange(entered);
  };
  return (
    <View style={styles.entry}>
      <Text style={styles.text}>{getLabel('OTP_SENT_ON_NUM', to)}</Text>
      <InputGroup value={code} setValue={enter} showError={message !== ''} style={styles.code} />
      <Text accessibilityLiveRegion="polite" style={styles.message}>
        {message}
      </Text>
    </View>
  );
}

const makeStyles = (theme: ThemePalette) =>
  StyleSheet.create({
    entry: { gap: 12 },
    text: { ...Typography.m, lineHeight: 20 },
    // A dialog on a small phone is narrower than a page.
    code: { width: 236, letterSpacing: 24 },
    message: { minHeight: 20, textAlign: 'center', color: theme.Error },
  });
