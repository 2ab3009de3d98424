import { CL } from '../../base/services';
import { getLabel, Realm } from '../../store';
import { useTables } from '../../ui/hooks';
import { useNavigation } from '../../ui/navigation';
import { DocumentBottomBG, DocumentTopBG } from '../../ui/pictures';
import { getLogName } from '../form/layouts';
import { handleNewFile } from '../form/open';
import { defaultName } from '../records/record';
import { vehicleCards } from './cards';
import { Shelf, type ShelfCard } from './Shelf';

interface VehicleDocumentsProps {
  vid: number;
  /** In the vehicle's profile, from where the shelf also leads to the folder. */
  profile?: boolean;
}

/** The documents that every vehicle has to have. */
export function VehicleDocuments({ vid, profile = false }: VehicleDocumentsProps) {
  const navigation = useNavigation();
  useTables('Documents');
  const { document_folder, veh_document_folder } = CL.analyticsEvents.button_click;
  const event = profile ? veh_document_folder : document_folder;
  const handle = ({ type, idx }: ShelfCard) => {
    if (profile) CL.logCustom(event);
    CL.logCustom(`${event}_card_${getLogName({ type })}_tap_${idx ? 'view' : 'add'}`);
    if (idx) navigation.navigate('ViewDocument', { idx, document: true });
    else handleNewFile(type, { vid, title: defaultName(type), document: true }, navigation);
  };
  return (
    <Shelf
      title={getLabel('VEHICLE_DOCS')}
      description={getLabel('VEHICLE_DOCS_DESC')}
      cards={vehicleCards(Realm.objects('Documents'), vid)}
      handleCard={handle}
      BackgroundTop={DocumentTopBG}
      BackgroundBottom={DocumentBottomBG}
      profile={profile}
      onPress={profile ? () => navigation.navigate('Documents') : undefined}
    />
  );
}
