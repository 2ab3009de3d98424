import { useState } from 'react';
import { type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native';
import { type ThemePalette, useTheme } from '../theme';
import { Icon } from './Icon';
import { Text } from './Text';
import { Touchable } from './Touchable';

interface AccordionSection {
  title: string;
  description: string;
  icon?: string;
}

interface AccordionProps {
  sections: readonly AccordionSection[];
  /** Called after each toggle with the sections that are open now. */
  handlePress?: (open: readonly AccordionSection[]) => void;
  style?: StyleProp<ViewStyle>;
  iconStyle?: StyleProp<TextStyle>;
}

/** Sections that open and close under their titles. */
export function Accordion({ sections, handlePress, style, iconStyle }: AccordionProps) {
  const { theme, styles } = useTheme(makeStyles);
  // By their places: the caller may make the sections anew at each drawing.
  const [open, setOpen] = useState<readonly number[]>([]);
  const toggle = (place: number) => {
    const next = open.includes(place) ? open.filter((other) => other !== place) : [...open, place];
    setOpen(next);
    handlePress?.(sections.filter((_, i) => next.includes(i)));
  };
  return (
    <View style={[styles.list, style]}>
      {sections.map((section, place) => {
        const isOpen = open.includes(place);
        return (
          // biome-ignore lint/suspicious/noArrayIndexKey: a section is its place, and two may have one title
          <View key={place}>
            <Touchable aria-expanded={isOpen} onPress={() => toggle(place)} style={styles.header}>
              {section.icon ? (
                <Icon
                  name={section.icon}
                  size={20}
                  color={theme.TextPrimary}
                  style={[styles.icon, iconStyle]}
                />
              ) : (
                <Icon name="tick" size={10} color="#5FA04F" style={styles.icon} />
              )}
              <Text style={styles.title}>{section.title}</Text>
              <Icon
                name={isOpen ? 'chevron-up' : 'chevron-down'}
                size={8}
                color={theme.TextSecondary}
              />
            </Touchable>
            {isOpen && <Text style={styles.description}>{section.description}</Text>}
          </View>
        );
      })}
    </View>
  );
}

const makeStyles = (theme: ThemePalette) =>
  StyleSheet.create({
    list: { width: '100%' },
    header: {
      flexDirection: 'row',
      alignItems: 'center',
      gap: 12,
      minHeight: 48,
      paddingHorizontal: 12,
      borderBottomWidth: StyleSheet.hairlineWidth,
      borderBottomColor: theme.BorderSenary,
    },
    icon: { width: 20 },
    title: { flex: 1, fontWeight: 'bold' },
    description: {
      paddingLeft: 44,
      paddingRight: 12,
      paddingVertical: 12,
      lineHeight: 20,
      color: theme.TextSecondary,
    },
  });
