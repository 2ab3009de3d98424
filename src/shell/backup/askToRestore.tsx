import { getLabel } from '../../store';
import { showDialog } from '../../ui/dialogs';
import { SimpleList, Text } from '../../ui/kit';
import { Typography } from '../../ui/theme';

interface Answers {
  onLater: () => void;
  onNow: () => void;
}

/** Asks whether the rides shall come back from a backup, and says what that takes. */
export const askToRestore = ({ onLater, onNow }: Answers): void =>
  showDialog({
    title: getLabel('DATA_RESTORE_LABEL'),
    body: {
      renderable: (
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
    },
    dismissable: false,
    butConfig: {
      mkey: 'dataRestoreModalKey',
      buttons: [
        { title: getLabel('LATER_BUTT'), onPress: onLater },
        { title: getLabel('RESTORE_NOW_LABEL'), positive: true, onPress: onNow },
      ],
    },
  });
