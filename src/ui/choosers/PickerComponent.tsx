/*
 * Draws a field that opens a full-screen list through the modal service and shows the text of the
 * chosen row. The choice and its text are separate pieces of state, adjusted while drawing when
 * the caller's placeholder or selected item changes. Pressing the field opens the chooser;
 * choosing reports the row, stores it and closes the modal. The chooser is handed over as an
 * element, so an effect has to send a new one when the rows change while the list is open.
 */
import { type Ref, useEffect, useImperativeHandle, useRef, useState } from 'react';
import { Keyboard, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { MC } from '../../base/services';
import { borderColor } from '../kit/fieldState';
import { Icon } from '../kit/Icon';
import { OutlinedChoice } from '../kit/OutlinedChoice';
import { Spinner } from '../kit/Spinner';
import { Text } from '../kit/Text';
import { Touchable } from '../kit/Touchable';
import { Conventions, type ThemePalette, Typography, useTheme } from '../theme';
import { Chooser, type ChooserRow, fieldOf, type RowFields } from './Chooser';

/**
 * Opening, updating and closing must use the same key. All pickers share it, so they address one
 * and the same modal.
 */
const CHOOSER_KEY = 'PickerComponent';

interface PickerHandle {
  /** Forgets the choice and shows the placeholder again. */
  clearSelection(): void;
}

export interface PickerProps<Row extends ChooserRow> extends RowFields {
  rowData: readonly Row[];
  /** Shows the `infoLabel` column. */
  info?: boolean;
  /** The field of the chosen row that is shown; by default its label. */
  displayKey?: string;
  title?: string;
  placeholder?: string;
  /** The caption above the field. */
  labelText?: string;
  errorText?: string;
  /** The chosen row, or its `idx`. */
  selectedItem?: Row | number | null;
  onValueChange: (row: Row) => void;
  error?: boolean;
  showNoError?: boolean;
  /** The rows are still on their way: a spinner, and no chooser. */
  showLoader?: boolean;
  /** The outlined look with a floating title. */
  floating?: boolean;
  /** Marks the outlined field. */
  required?: boolean;
  style?: StyleProp<ViewStyle>;
  contStyles?: StyleProp<ViewStyle>;
  iconSize?: number;
  iconColor?: string;
  onModalOpen?: () => void;
  onModalClose?: () => void;
  ref?: Ref<PickerHandle>;
}

/**
 * A number is looked up by `idx` and gives undefined as long as no row has it. A row is returned
 * as it is, without a check that it is still in the list, and null becomes undefined.
 */
const findRow = <Row extends ChooserRow>(
  rows: readonly Row[],
  item: Row | number | null | undefined,
): Row | undefined =>
  typeof item === 'number'
    ? rows.find((row) => (row as { idx?: number }).idx === item)
    : (item ?? undefined);

/** A field that opens a list over the whole screen to choose one row from. */
export function PickerComponent<Row extends ChooserRow>(props: PickerProps<Row>) {
  const { rowData, selectedItem, placeholder = '', displayKey = props.itemLabel } = props;
  const { theme, styles } = useTheme(makeStyles);
  const [selected, select] = useState(selectedItem);
  const [text, setText] = useState(placeholder);
  // The rows may come later than the choice among them.
  const row = findRow(rowData, selected);

  // What the caller changes between two drawings, the field takes over.
  const [seen, setSeen] = useState({ placeholder, selectedItem });
  // State set while drawing makes React draw again at once. `seen` has to be updated in the same
  // branch, or the condition would stay true and the drawing would never settle. Rows are compared
  // by identity, not by content.
  if (seen.placeholder !== placeholder || seen.selectedItem !== selectedItem) {
    setSeen({ placeholder, selectedItem });
    if (seen.placeholder !== placeholder) setText(placeholder);
    // A caller that only confirms the user's choice leaves its text alone.
    if (seen.selectedItem !== selectedItem && selectedItem !== selected) {
      select(selectedItem);
      // Only a number is looked up for its `nm`. With null this is false, and the placeholder is
      // shown instead.
      const name =
        typeof selectedItem === 'number' && fieldOf(findRow(rowData, selectedItem), 'nm');
      setText(name || placeholder);
    }
  }

  // Without a dependency list the handle is rebuilt on each drawing, so clearing puts back the
  // current placeholder. It doesn't call `onValueChange`.
  useImperativeHandle(props.ref, () => ({
    clearSelection: () => {
      select(null);
      setText(placeholder);
    },
  }));

  const close = () => {
    props.onModalClose?.();
    MC.close(CHOOSER_KEY);
  };
  // React batches these updates with a state change the caller makes in `onValueChange`. When the
  // caller passes the same row back, it equals `selected`, and the text set here stays.
  const choose = (chosen: Row) => {
    props.onValueChange(chosen);
    select(chosen);
    setText(fieldOf(chosen, displayKey));
    close();
  };
  const chooser = (
    <Chooser
      title={props.title}
      rows={rowData}
      itemLabel={props.itemLabel}
      extraItemLabel={props.extraItemLabel}
      infoLabel={props.info ? props.infoLabel : undefined}
      onChoose={choose}
      onBack={close}
    />
  );
  // Written on each drawing, so that the effect sends a chooser with the newest rows and handlers
  // instead of those from the moment the list was opened.
  const latest = useRef(chooser);
  latest.current = chooser;
  // A ref, because nothing that is drawn depends on it. It is set just before the modal opens and
  // reset by the modal's cleanup, which keeps the effect from updating a list that isn't there.
  const isOpen = useRef(false);
  // biome-ignore lint/correctness/useExhaustiveDependencies: rows may come while they are chosen from
  useEffect(() => {
    if (isOpen.current) MC.update({ key: CHOOSER_KEY, content: latest.current });
  }, [rowData]);
  // The keyboard goes away even while the rows are loading, but then neither `onModalOpen` is
  // called nor a list opened.
  const open = () => {
    Keyboard.dismiss();
    if (props.showLoader) return;
    props.onModalOpen?.();
    isOpen.current = true;
    MC.open({
      key: CHOOSER_KEY,
      style: { padding: 0 },
      onRequestClose: () => props.onModalClose?.(),
      cleanup: () => {
        isOpen.current = false;
      },
      content: chooser,
    });
  };

  // The outlined look has no spinner, yet `open` still refuses to show the list while `showLoader`
  // is set.
  if (props.floating) {
    return (
      <OutlinedChoice
        title={props.title}
        required={props.required}
        text={text}
        icon="chevron-down"
        iconSize={8}
        onPress={open}
        containerStyle={props.style}
      />
    );
  }
  const border = borderColor(theme, {
    isFocused: false,
    isError: props.error,
    isFilled: !!selected,
  });
  // The extra field is read from `row`, so for a choice given as a number it appears once the rows
  // contain that `idx`. Without an error the last line holds a space, which keeps its height and
  // stops the layout from jumping.
  return (
    <View style={props.style}>
      {props.labelText ? <Text style={styles.caption}>{props.labelText}</Text> : null}
      <Touchable
        accessibilityRole="combobox"
        aria-expanded={false}
        accessibilityLabel={props.labelText ?? props.title}
        accessibilityValue={{ text }}
        activeOpacity={0.6}
        onPress={open}
        style={[styles.field, { borderColor: border }, props.contStyles]}
      >
        {row && props.extraItemLabel ? <Text>{fieldOf(row, props.extraItemLabel)}</Text> : null}
        <Text
          numberOfLines={1}
          style={[styles.text, { color: selected ? theme.TextPrimary : theme.InputPlaceholder }]}
        >
          {text}
        </Text>
        {props.showLoader ? (
          <Spinner size="small" color={theme.TextPrimary} />
        ) : (
          <Icon
            name="dropdown"
            size={props.iconSize ?? 25}
            color={props.iconColor ?? theme.InputPlaceholder}
          />
        )}
      </Touchable>
      {!props.showNoError && (
        <Text accessibilityLiveRegion="polite" style={styles.error}>
          {props.error ? props.errorText : ' '}
        </Text>
      )}
    </View>
  );
}

const makeStyles = (theme: ThemePalette) =>
  StyleSheet.create({
    caption: { ...Typography.m, marginBottom: 6, color: theme.TextSecondary },
    field: {
      flexDirection: 'row',
      alignItems: 'center',
      gap: 8,
      minHeight: 48,
      paddingHorizontal: Conventions.placeholderPaddingLeft,
      borderWidth: 1,
      borderRadius: Conventions.borderRadius,
    },
    text: { flex: 1 },
    error: { ...Typography.s, marginTop: 4, color: theme.Error },
  });
