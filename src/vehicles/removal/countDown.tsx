/*
 * Makes the user wait before a tracker can be taken off, by redrawing an open dialog every second.
 * `countDown` shows the confirming button disabled until the time is up, then turns the dialog
 * into a work dialog that runs `unmap`. It must be called while the dialog with `KEY` is open, as
 * every drawing is an update of that one.
 */
import { StyleSheet, View } from 'react-native';
import { getLabel } from '../../store';
import { closeDialog, showDialog, showWorkDialog } from '../../ui/dialogs';
import { Text } from '../../ui/kit';
import { Typography } from '../../ui/theme';

export const KEY = 'unmapDevModal';

/** So many seconds the user has to think it over. */
const SECONDS = 10;

const Body = ({ text, timer }: { text: string; timer: string }) => (
  <View style={styles.body}>
    <Text style={styles.text}>{text}</Text>
    <Text accessibilityRole="timer" style={styles.timer}>
      {timer}
    </Text>
  </View>
);

/**
 * Counts down in the open dialog before a tracker can be taken off. The answer takes the dialog away,
 * wherever it stands.
 */
export function countDown(text: string, unmap: () => Promise<boolean>): () => void {
  let left = SECONDS;
  const yes = getLabel('UNMAP_BUTTON');
  // `timer` is declared further down, which works because `stop` is first called after it has been
  // set.
  const stop = () => clearInterval(timer);
  const draw = () =>
    showDialog(
      {
        dismissable: false,
        onBackPress: stop,
        body: { renderable: <Body text={text} timer={String(left)} /> },
        butConfig: {
          mkey: KEY,
          buttons: [
            { title: getLabel('CANCEL_BUTTON'), onPress: stop },
            { title: yes, disable: true },
          ],
        },
      },
      true,
    );
  // The first drawing shows 10 and ticks one to ten show 9 down to 0. The eleventh makes `left` -1
  // and frees the button, so 0 also stays for a full second.
  const timer = setInterval(() => {
    left -= 1;
    if (left >= 0) return draw();
    stop();
    const body = () => <Body text={text} timer={getLabel('CHOOSE_APT_OPT')} />;
    showWorkDialog({ mkey: KEY, body, yes, work: unmap }, true);
  }, 1000);
  // Drawn at once, as the interval first fires after a second.
  draw();
  // Also fits after the countdown has ended: clearing a finished interval does nothing, and the
  // work dialog has the same key.
  return () => {
    stop();
    closeDialog(KEY);
  };
}

const styles = StyleSheet.create({
  body: { alignItems: 'center', gap: 16 },
  text: { ...Typography.l, lineHeight: 24, textAlign: 'center' },
  timer: { ...Typography.xl, ...Typography.bold, textAlign: 'center' },
});
