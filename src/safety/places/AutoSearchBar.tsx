/*
 * Lets the user look for a place by name, with a hidden web page doing the search. Typing posts
 * the text to that page, its messages fill the suggestions, and a chosen one goes to the caller as
 * plain text. `isInUse` follows the focus: it decides whether the list is open and whether the
 * caller may overwrite the text. A page that failed to load is replaced when the bar is next
 * entered.
 */
import { type Ref, useEffect, useImperativeHandle, useRef, useState } from 'react';
import { Keyboard, ScrollView, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { list, text as textShape } from '../../base/shapes';
import { getLabel } from '../../store';
import { Icon, Text, TextInput, Touchable } from '../../ui/kit';
import { dealerPage } from '../../ui/page/dealerPage';
import { hearPage, taking } from '../../ui/page/messages';
import { type PageHandle, PageView } from '../../ui/page/PageView';
import { sessionHeaders } from '../../ui/page/sessionHeaders';
import { type ThemePalette, Typography, useTheme } from '../../ui/theme';

const ASK = 'getSuggestions';
const ANSWER = 'suggestedAddresses';

/** What is typed has to have so many characters before places are looked for. */
const ENOUGH = 3;

export interface SearchBarHandle {
  /** Shows what a place is called, unless the user is typing. */
  setSearchValue(text: string): void;
}

interface AutoSearchBarProps {
  ref?: Ref<SearchBarHandle>;
  handleBack: () => void;
  /** Hears which of the suggested places was chosen. */
  getLocationFromString: (text: string) => void;
}

/** Points below the safe area that it covers. */
export const SEARCH_BAR_END = 64;

/** Searches places by their names, over the top of a map. A hidden page of the service finds them. */
export function AutoSearchBar({ ref, handleBack, getLocationFromString }: AutoSearchBarProps) {
  const { theme, styles } = useTheme(makeStyles);
  const { top } = useSafeAreaInsets();
  const page = useRef<PageHandle>(null);
  // Worked out once, so that rendering again, as each typed letter does, leaves the page's address
  // alone.
  const [address] = useState(() => dealerPage('/search-address'));
  const [typed, setTyped] = useState('');
  // No place may be in here twice, because the text of each serves as the key of its row; the
  // `Set` in the message handler sees to that.
  const [suggestions, setSuggestions] = useState<readonly string[]>([]);
  const [isInUse, setInUse] = useState(false);
  /** The page that can't be reached is asked for again by the next search. */
  const hasFailed = useRef(false);
  const [attempt, setAttempt] = useState(1);
  /** Ends the use, unless the focus has only gone to a suggestion. */
  const leaving = useRef<ReturnType<typeof setTimeout>>(undefined);
  // Runs for the field and for each suggestion, and calls off a `leave` that has not taken effect
  // yet.
  const enter = () => {
    clearTimeout(leaving.current);
    setInUse(true);
    // `attempt` is the key of the `PageView`, so a new number makes React drop the failed page and
    // mount another.
    if (hasFailed.current) setAttempt(attempt + 1);
    hasFailed.current = false;
  };
  const leave = () => {
    // The blur of one element comes before the focus of the next. The timer puts `setInUse(false)`
    // off just long enough for `enter` to cancel it; without it, the list would close as the focus
    // moved to a suggestion.
    leaving.current = setTimeout(setInUse, 0, false);
  };
  useEffect(() => () => clearTimeout(leaving.current), []);
  // `isInUse ||` skips the call while the user is in the bar. The handle is made anew when
  // `isInUse` changes, or it would go by an old value.
  useImperativeHandle(ref, () => ({ setSearchValue: (text) => isInUse || setTyped(text) }), [
    isInUse,
  ]);

  const type = (text: string) => {
    setTyped(text);
    // Goes by `text`, as `typed` changes only with the next render. "Pu" has 2 characters and
    // empties the list; "Pun" has 3 and is sent.
    if (text.length < ENOUGH) {
      setSuggestions([]);
      return;
    }
    const data = { searchedVal: text, coordinates: { lat: 0, long: 0 } };
    // Before the page is mounted there is no handle, and the request is simply dropped.
    page.current?.post(JSON.stringify({ action: ASK, data }));
  };
  const choose = (place: string) => {
    // Sets the text directly and not through `type`, so that choosing a place does not start
    // another search.
    setTyped(place);
    setInUse(false);
    Keyboard.dismiss();
    getLocationFromString(place);
  };
  // Leaving the bar hides the suggestions but keeps them, so they show again when it is next
  // entered.
  const isOpen = isInUse && suggestions.length > 0;
  return (
    <View style={[styles.place, { top: top + 16 }]}>
      <View style={[styles.bar, isOpen && styles.openBar]}>
        <Icon
          name="arrleft"
          size={12}
          color={theme.TextPrimary}
          accessibilityLabel={getLabel('BACK_TEXT')}
          onPress={handleBack}
        />
        <TextInput
          accessibilityLabel={getLabel('SRCH_FOR_LOC')}
          placeholder={getLabel('SRCH_FOR_LOC')}
          placeholderTextColor={theme.TextSecondary}
          value={typed}
          onChangeText={type}
          onFocus={enter}
          onBlur={leave}
          style={styles.field}
        />
        {typed !== '' && (
          <Icon
            name="cancel"
            size={12}
            color={theme.TextPrimary}
            accessibilityLabel={getLabel('CLEAR_TEXT')}
            onPress={() => setTyped('')}
          />
        )}
      </View>
      {isOpen && (
        <ScrollView keyboardShouldPersistTaps="always" style={styles.list}>
          {suggestions.map((place) => (
            <Touchable
              key={place}
              onFocus={enter}
              onBlur={leave}
              onPress={() => choose(place)}
              style={styles.suggestion}
            >
              <Text style={Typography.m}>{place}</Text>
            </Touchable>
          ))}
        </ScrollView>
      )}
      <View aria-hidden style={styles.page}>
        <PageView
          key={attempt}
          ref={page}
          uri={address}
          headers={sessionHeaders()}
          listensAtWindow
          isInert
          onLoad={() => {}}
          onFail={() => {
            // A ref is enough, since nothing on screen changes until `enter` reads it.
            hasFailed.current = true;
          }}
          onMessage={(message) =>
            hearPage(message, {
              [ANSWER]: taking(list(textShape), (places) => {
                // Meanwhile the text may have been deleted.
                if (typed.length >= ENOUGH) setSuggestions([...new Set(places)]);
              }),
            })
          }
        />
      </View>
    </View>
  );
}

/**
 * `openBar` squares the lower corners, so that the bar and the list below it look like one piece.
 */
const makeStyles = (theme: ThemePalette) =>
  StyleSheet.create({
    place: { position: 'absolute', left: 16, right: 16 },
    bar: {
      flexDirection: 'row',
      alignItems: 'center',
      gap: 12,
      height: 48,
      paddingHorizontal: 20,
      borderRadius: 50,
      backgroundColor: theme.BackgroundQuaternary,
      boxShadow: '0 2px 8px #00000040',
    },
    openBar: { borderRadius: 8, borderBottomLeftRadius: 0, borderBottomRightRadius: 0 },
    field: {
      ...Typography.l,
      ...Typography.medium,
      flex: 1,
      minWidth: 0,
      height: 44,
      color: theme.TextPrimary,
    },
    list: {
      maxHeight: 400,
      borderBottomLeftRadius: 8,
      borderBottomRightRadius: 8,
      backgroundColor: theme.BackgroundQuaternary,
      boxShadow: '0 6px 8px #00000040',
    },
    suggestion: { minHeight: 44, justifyContent: 'center', paddingHorizontal: 20 },
    // It is there to answer, not to be seen.
    page: { position: 'absolute', width: 0, height: 0, overflow: 'hidden' },
  });
