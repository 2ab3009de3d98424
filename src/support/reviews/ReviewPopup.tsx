/*
 * Draws one stage of a review at a time on a card. The component holds the stage and the chosen
 * screenshot as one state, takes the stage's contents from CONTENTS and hands one Popup object to
 * its texts, body and presses. They call that object's moveTo to show another stage, or its close
 * to end the popup.
 */
import { useEffect, useRef, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { CL, MC } from '../../base/services';
import { getLabel } from '../../store';
import { Icon, Text } from '../../ui/kit';
import { type ThemePalette, Typography, useTheme } from '../../ui/theme';
import { later } from './actions';
import { Buttons } from './Buttons';
import { type Choice, CONTENTS } from './contents';
import type { Popup, Stage } from './stages';

export const REVIEW_POPUP = 'reviewPopup';

const PICTURE = 64;

interface ReviewPopupProps extends Pick<Popup, 'details' | 'review'> {
  initialStage: Stage;
}

/** Leads through a review of the application or of the tracker, or to feedback, a stage at a time. */
export function FeedbackReminder({ initialStage, details, review }: ReviewPopupProps) {
  const { theme, styles } = useTheme(makeStyles);
  // initialStage counts only at the first render. The openers give a new key per opening, so a new
  // popup starts afresh.
  const [{ stage, screenshot }, show] = useState<Pick<Popup, 'screenshot'> & { stage: Stage }>({
    stage: initialStage,
  });
  const [isBusy, setBusy] = useState(false);
  // The openings share one modal key, so a press that ends after this popup has gone could
  // otherwise close a newer one. As a ref it also tells old closures the present value.
  const isOpen = useRef(true);
  useEffect(() => {
    // React may run the cleanup and then the effect again on the same component, as Strict Mode
    // does in development; without this line close would then do nothing.
    isOpen.current = true;
    return () => {
      isOpen.current = false;
    };
  }, []);

  const popup: Popup = {
    details,
    review,
    screenshot,
    // The screenshot stays unless the change brings another one. The stage comes last, so that a
    // change cannot override it.
    moveTo: (next, change) => show({ screenshot, ...change, stage: next }),
    close: () => {
      if (isOpen.current) MC.close(REVIEW_POPUP);
    },
  };
  const buttonOf = (choice: Choice | undefined) =>
    choice && {
      title: choice.title(popup),
      disable: isBusy,
      // Both buttons look at isBusy, so a press turns off the pair while it lasts. A press that
      // returns no promise is over almost at once.
      async onPress() {
        CL.logCustom(choice.event);
        setBusy(true);
        await choice.press(popup);
        setBusy(false);
      },
    };
  const { picture: Picture, cross, bold, text, small, Body, second, first } = CONTENTS[stage];
  // At the upload stage, for instance, the event ends in "_upload".
  const postpone = () => {
    CL.logCustom(`${CL.analyticsEvents.button_click.feedback_cross}_${cross}`);
    later(7)(popup);
  };
  return (
    <View style={styles.card}>
      <ScrollView
        keyboardShouldPersistTaps="handled"
        style={styles.scroller}
        contentContainerStyle={styles.content}
      >
        {Picture && (
          <View style={styles.picture}>
            <Picture width={PICTURE} height={PICTURE} />
          </View>
        )}
        {bold && <Text style={styles.bold}>{bold(popup)}</Text>}
        {text && <Text style={styles.text}>{text(popup)}</Text>}
        {Body && <Body popup={popup} />}
        {small && <Text style={styles.small}>{small(popup)}</Text>}
        {first && <Buttons second={buttonOf(second)} first={buttonOf(first)} />}
      </ScrollView>
      {cross && (
        <View style={styles.cross}>
          <Icon
            name="cancel"
            size={14}
            color={theme.TextSecondary}
            accessibilityLabel={getLabel('CLOSE_VIEW')}
            onPress={postpone}
          />
        </View>
      )}
    </View>
  );
}

const makeStyles = (theme: ThemePalette) =>
  StyleSheet.create({
    card: {
      flexShrink: 1,
      borderRadius: 15,
      backgroundColor: theme.PopupForeground,
      boxShadow: `0 4px 16px ${theme.ShadowOverlay}`,
    },
    scroller: { flexGrow: 0 },
    content: { gap: 16, padding: 20 },
    picture: { alignItems: 'center' },
    bold: { ...Typography.l, ...Typography.bold, textAlign: 'center' },
    text: { ...Typography.l, textAlign: 'center' },
    small: { ...Typography.m, lineHeight: 20, textAlign: 'center' },
    cross: { position: 'absolute', top: 16, right: 16 },
  });
