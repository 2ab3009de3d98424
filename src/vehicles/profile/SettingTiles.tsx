/*
 * Lists the settings of a vehicle one below the other, each followed by a thin line. Emergency
 * contacts come first, then the tiles that need a tracker; those are looked up in `vehicleNeeds`
 * and left out if they are not there.
 */
import { Fragment } from 'react';
import { StyleSheet, View } from 'react-native';
import type { Values } from '../../store';
import { PRODUCTS } from '../../store/constants';
import { useTheme } from '../../ui/theme';
import { EmergencyContacts } from '../contacts/EmergencyContacts';
import { vehicleNeeds } from '../needs';

interface SettingTilesProps {
  tappedVeh: Values<'Bikes'>;
  device?: Values<'Device'>;
}

/** What can be set for a vehicle; what needs its tracker comes with that. */
export function SettingTiles({ tappedVeh, device }: SettingTilesProps) {
  const { theme } = useTheme();
  const isAppOnly = tappedVeh.prod === PRODUCTS.TarvoAO;
  // An app-only vehicle can do without a tracker; for others nothing appears until its row is
  // there.
  if (!isAppOnly && !device) return null;
  const ofTracker = isAppOnly ? [] : (['BtAndClb', 'EngineCalibration'] as const);
  // Each tile brings its own line, so a tile left out leaves no double line.
  const rule = <View style={[styles.rule, { backgroundColor: theme.BorderSeptenary }]} />;
  const Relay = !isAppOnly && tappedVeh.rly && vehicleNeeds.get('Relay');
  return (
    <>
      <EmergencyContacts tappedVeh={tappedVeh} />
      {rule}
      {ofTracker.map((name) => {
        const Tile = vehicleNeeds.get(name);
        if (!Tile || !device) return null;
        return (
          <Fragment key={name}>
            <Tile tappedVeh={tappedVeh} device={device} />
            {rule}
          </Fragment>
        );
      })}
      {Relay ? (
        <>
          <Relay tappedVeh={tappedVeh} deviceId={device?.idx ?? null} />
          {rule}
        </>
      ) : null}
    </>
  );
}

/**
 * The colour depends on the theme and is added while rendering.
 */
const styles = StyleSheet.create({ rule: { height: 1 } });
