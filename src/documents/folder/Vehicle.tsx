import { memo, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { CL } from '../../base/services';
import { getLabel, Realm } from '../../store';
import { selectedVehicle } from '../../store/selected';
import { useRows, useTables } from '../../ui/hooks';
import { useNavigation } from '../../ui/navigation';
import { BillBottomBG, BillTopBG } from '../../ui/pictures';
import { getLogName, newBillTitle } from '../form/layouts';
import { handleNewFile } from '../form/open';
import { billCards } from './cards';
import { Shelf } from './Shelf';
import { VehicleDocuments } from './VehicleDocuments';
import { VehicleImage } from './VehicleImage';
import { VehicleSelect } from './VehicleSelect';

/** Drawn only for another vehicle and for other bills, as it fetches their pictures each time. */
const VehicleBills = memo(function VehicleBills({ vid }: { vid: number }) {
  const navigation = useNavigation();
  const bills = useRows('Bills');
  const log = (type: number, what: string) => {
    const { document_folder } = CL.analyticsEvents.button_click;
    CL.logCustom(`${document_folder}_card_${getLogName({ type })}_tap_${what}`);
  };
  return (
    <Shelf
      title={getLabel('BILLS')}
      description={getLabel('BILLS_DESC')}
      cards={billCards(bills, vid)}
      handleCard={({ type, count }) => {
        log(type, count ? 'view_all' : 'add');
        if (count) navigation.navigate('BillGallery', { vid, type });
        else handleNewFile(type, { vid, title: newBillTitle(type) }, navigation);
      }}
      BackgroundTop={BillTopBG}
      BackgroundBottom={BillBottomBG}
    />
  );
});

/** The papers of one vehicle at a time; which one is the page's own affair. */
export function Vehicle() {
  const [chosen, choose] = useState(() => selectedVehicle()?.idx);
  useTables('Bikes');
  // The servers may take the chosen one away.
  const row = Realm.objectForPrimaryKey('Bikes', chosen) ?? selectedVehicle();
  if (!row) return null;
  const vehicle = row.toJSON();
  return (
    <View style={styles.whole}>
      <View style={styles.row}>
        <VehicleImage selected={vehicle} />
        <VehicleSelect selected={vehicle} setSelected={choose} />
      </View>
      <VehicleDocuments vid={vehicle.idx} />
      <VehicleBills vid={vehicle.idx} />
    </View>
  );
}

const styles = StyleSheet.create({
  whole: { gap: 16 },
  row: { flexDirection: 'row', gap: 12, height: 48, marginHorizontal: 16 },
});
