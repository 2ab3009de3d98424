/*
 * Draws a form field for a city that is pressed rather than typed in: a caption, a box with the
 * name or a prompt, and an error line on demand. It holds no state, so after a press the caller
 * has to pass new cityDetails before another name appears.
 */
import { StyleSheet, View } from 'react-native';
import { getLabel } from '../../store/labels';
import { Conventions, type ThemePalette, Typography, useTheme } from '../theme';
import { borderColor } from './fieldState';
import { Text } from './Text';
import { Touchable } from './Touchable';

interface SelectCityBtnProps {
  /**
   * Null or undefined means that no city is chosen. An object without nm gets the filled border
   * but still shows the prompt, since the border looks at the object and the text at the name.
   */
  cityDetails?: { nm?: string } | null;
  isError?: boolean;
  /** Opens the caller's city chooser. */
  onPress: () => void;
}

/** The city of a form. */
export function SelectCityBtn({ cityDetails, isError = false, onPress }: SelectCityBtnProps) {
  const { theme, styles } = useTheme(makeStyles);
  // There is no text cursor here, so the border rule shared with the typed fields is asked with
  // isFocused fixed at false.
  const border = borderColor(theme, { isFocused: false, isError, isFilled: !!cityDetails });
  const name = cityDetails?.nm;
  return (
    <View>
      <Text style={[styles.caption, isError && styles.error]}>{getLabel('CITY_LABEL')}</Text>
      <Touchable
        accessibilityRole="combobox"
        aria-expanded={false}
        accessibilityLabel={getLabel('CITY_LABEL')}
        accessibilityValue={{ text: name }}
        onPress={onPress}
        style={[styles.box, { borderColor: border }]}
      >
        <Text style={{ color: name ? theme.TextPrimary : theme.InputPlaceholder }}>
          {name || getLabel('ENTER_CITY')}
        </Text>
      </Touchable>
      {isError && <Text style={[styles.message, styles.error]}>{getLabel('CITY_ERROR')}</Text>}
    </View>
  );
}

/**
 * The error style stands last in its lists, so its colour replaces that of the caption and gives
 * the message its own.
 */
const makeStyles = (theme: ThemePalette) =>
  StyleSheet.create({
    caption: { ...Typography.m, marginBottom: 6, color: theme.InputTitle },
    box: {
      minHeight: 48,
      justifyContent: 'center',
      paddingHorizontal: Conventions.placeholderPaddingLeft,
      borderWidth: 1,
      borderRadius: Conventions.borderRadius,
      backgroundColor: theme.Background,
    },
    message: { ...Typography.s, marginTop: 4 },
    error: { color: theme.Error },
  });
