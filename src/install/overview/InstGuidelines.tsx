import { type ReactNode, useEffect, useState } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { getLabel } from '../../store';
import { REALM_KEY_VALUE_KEYS } from '../../store/constants';
import { useKeyValue } from '../../ui/hooks';
import { Icon, Text, Touchable } from '../../ui/kit';
import { type ThemePalette, Typography, useTheme } from '../../ui/theme';
import { CustomHeader } from '../steps/CustomHeader';
import { menuItems } from '../steps/menu';
import { SelectMenu } from '../steps/SelectMenu';
import { useSpeech } from '../steps/useSpeech';

interface InstGuidelinesProps {
  /** How many steps lie ahead. */
  steps: number;
  onClose: () => void;
  onLeave: () => void;
  onSwitch: () => void;
}

/** What is pointed at, in this order. */
type Feature = 'replay' | 'more' | 'steps';

/** The middle of each icon of the header, from the right edge. */
const PLACES = { replay: 82, more: 38 } as const;

interface PointerProps {
  at: keyof typeof PLACES;
  children: ReactNode;
}

/** A dashed line from a text up to an icon of the header. */
function Pointer({ at, children }: PointerProps) {
  const { theme, styles } = useTheme(makeStyles);
  const { width } = useWindowDimensions();
  const right = PLACES[at];
  return (
    <View>
      <Icon
        name="up"
        size={16}
        color={theme.Primary}
        style={[styles.arrow, { marginRight: right - 8 }]}
      />
      <View style={[styles.rise, { marginRight: right }]} />
      <View style={[styles.across, { marginRight: right, width: width / 2 - right }]} />
      <View style={[styles.rise, styles.middle]} />
      {children}
    </View>
  );
}

/** The first visit begins with a spoken tour of what helps on the way. */
export function InstGuidelines({ steps, onClose, onLeave, onSwitch }: InstGuidelinesProps) {
  const { theme, styles } = useTheme(makeStyles);
  const [feature, setFeature] = useState<Feature>('replay');
  const [isMenuOpen, setMenuOpen] = useState(false);
  const [language] = useKeyValue(REALM_KEY_VALUE_KEYS.SELECTED_AUDIO_LANG);
  const { isPlaying, say } = useSpeech();

  const speech =
    feature === 'replay'
      ? 'SPEAKER'
      : feature === 'steps'
        ? 'SIX_STEPS'
        : isMenuOpen
          ? 'SELECT_AUDIO_LANG'
          : 'LANG_CHANGE';
  // biome-ignore lint/correctness/useExhaustiveDependencies: a choice of language alone says nothing
  useEffect(() => {
    // Nobody has chosen a language yet, and most understand one of these.
    const isOpen = !language && speech !== 'SIX_STEPS';
    say(speech, isOpen ? ['English', 'Hindi'] : undefined);
  }, [speech, say]);

  const press = { replay: () => setFeature('more'), more: () => setMenuOpen(true), steps: onClose };
  const text = {
    replay: getLabel('SPEAKER_DESC'),
    more: getLabel('MORE_DESC'),
    steps: getLabel('STEPS_DESC1', steps),
  }[feature];
  const icons = [
    {
      icon: 'replay' as const,
      label: getLabel('LISTEN_AGAIN'),
      isActive: feature === 'replay',
      onPress: press[feature],
    },
    {
      icon: 'more' as const,
      label: getLabel('MORE_OPTIONS'),
      isActive: feature === 'more',
      onPress: press[feature],
    },
  ];
  const box = (
    <View style={styles.box}>
      <Text style={styles.text}>{text}</Text>
    </View>
  );
  return (
    <View style={[StyleSheet.absoluteFill, { backgroundColor: theme.ConstantBlack80 }]}>
      <CustomHeader
        title={getLabel('DEV_INSTALLATION')}
        goBack={onLeave}
        icons={icons}
        isPlaying={isPlaying}
      />
      {feature === 'more' && isMenuOpen ? (
        <SelectMenu
          menuItems={menuItems({ onLanguage: () => setFeature('steps'), onSwitch })}
          selectedItem={language}
        />
      ) : (
        <Touchable
          accessibilityLabel={text}
          activeOpacity={1}
          onPress={press[feature]}
          style={styles.area}
        >
          {feature === 'steps' ? (
            <View style={styles.summary}>
              <Text style={styles.pill}>{getLabel('IAI_EASY_STEPS', steps)}</Text>
              <Icon name="up" size={16} color={theme.Primary} />
              <View style={[styles.rise, styles.middle]} />
              {box}
            </View>
          ) : (
            <Pointer at={feature}>{box}</Pointer>
          )}
        </Touchable>
      )}
    </View>
  );
}

const DASHES = { borderStyle: 'dashed', borderColor: 'transparent' } as const;

const makeStyles = (theme: ThemePalette) =>
  StyleSheet.create({
    area: { flex: 1 },
    arrow: { alignSelf: 'flex-end' },
    rise: {
      ...DASHES,
      alignSelf: 'flex-end',
      height: 40,
      borderLeftWidth: 1,
      borderLeftColor: theme.Primary,
    },
    middle: { alignSelf: 'center' },
    across: {
      ...DASHES,
      alignSelf: 'flex-end',
      borderTopWidth: 1,
      borderTopColor: theme.Primary,
    },
    box: {
      alignSelf: 'center',
      marginHorizontal: 32,
      padding: 16,
      borderRadius: 4,
      backgroundColor: theme.CardTertiary,
    },
    text: { ...Typography.m, textAlign: 'center', color: theme.TextPrimary },
    summary: { alignItems: 'center', paddingTop: 16 },
    pill: {
      ...Typography.l,
      marginBottom: 8,
      paddingVertical: 6,
      paddingHorizontal: 16,
      borderRadius: 15,
      overflow: 'hidden',
      textAlign: 'center',
      color: theme.ConstantBlack,
      backgroundColor: theme.Primary,
    },
  });
