/*
 * Puts the cards that personalCards makes of the document rows on a Shelf and turns taps into
 * navigation. A card with a document opens it, one without starts a new file of its type, and the
 * plus button does the same for the custom type. Each tap is logged before the page changes.
 */
import { CL } from '../../base/services';
import { getLabel } from '../../store';
import { DOCUMENT_TYPES } from '../../store/constants';
import { useRows } from '../../ui/hooks';
import { useNavigation } from '../../ui/navigation';
import { DocumentBottomBG, DocumentTopBG } from '../../ui/pictures';
import { getLogName } from '../form/layouts';
import { handleNewFile } from '../form/open';
import { defaultName } from '../records/record';
import { personalCards } from './cards';
import { Shelf } from './Shelf';

/** The user's documents that belong to no vehicle. */
export function Personal() {
  const navigation = useNavigation();
  const documents = useRows('Documents');
  const log = (what: string) =>
    CL.logCustom(`${CL.analyticsEvents.button_click.document_folder}_${what}`);
  // The source only tells the log where the tap came from; what follows is the same for both.
  const add = (type: number, source: 'card' | 'plus') => {
    log(`${source}_tap_add_${getLogName({ type })}`);
    handleNewFile(type, { document: true, title: defaultName(type) }, navigation);
  };
  return (
    <Shelf
      title={getLabel('PERSONAL_DOCS')}
      description={getLabel('PERSONAL_DOCS_DESC')}
      cards={personalCards(documents)}
      handleCard={({ type, idx }) => {
        // Without an idx the card stands for a type that has no document yet.
        if (!idx) return add(type, 'card');
        log(`card_tap_view_${getLogName({ type })}`);
        navigation.navigate('ViewDocument', { idx, document: true });
      }}
      extraLabel={getLabel('OTHER_DOCUMENTS')}
      handleExtra={() => {
        log('card_tap_view_all');
        navigation.navigate('DocumentGallery');
      }}
      handleAdd={() => add(DOCUMENT_TYPES.CUSTOM, 'plus')}
      BackgroundTop={DocumentTopBG}
      BackgroundBottom={DocumentBottomBG}
    />
  );
}
