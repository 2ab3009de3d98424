/*
 * Puts the restore question to the user through showQuestion and hands the answer to one of two
 * callbacks, leaving the account, the loader and the restore itself to the caller.
 */
import { getLabel } from '../../store';
import { showQuestion } from '../../ui/dialogs';
import { SimpleList, Text } from '../../ui/kit';
import { Typography } from '../../ui/theme';

interface Answers {
  /**
   * The caller stores the time of this answer and then lets the user go on.
   */
  onLater: () => void;
  /**
   * Starts the restore at once only if an account is chosen; otherwise the account dialog comes
   * first.
   */
  onNow: () => void;
}

/** Asks whether the rides shall come back from a backup, and says what that takes. */
export const askToRestore = ({ onLater, onNow }: Answers): void =>
  showQuestion({
    mkey: 'dataRestoreModalKey',
    title: getLabel('DATA_RESTORE_LABEL'),
    body: () => (
      <>
        <Text style={[Typography.bold, { marginBottom: 8 }]}>
          {getLabel('RESTORE_DIALOG_DESC')}
        </Text>
        <SimpleList
          config={{
            type: 'ul',
            items: [
              { text: getLabel('RESTORE_PREREQUI_PT1') },
              { text: getLabel('RESTORE_PREREQUI_PT2') },
              { text: getLabel('RESTORE_PREREQUI_PT3') },
            ],
          }}
        />
      </>
    ),
    dismissable: false,
    no: getLabel('LATER_BUTT'),
    onNo: onLater,
    yes: getLabel('RESTORE_NOW_LABEL'),
    onYes: onNow,
  });
