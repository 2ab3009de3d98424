/*
 * Shows the settings of the pretended phone itself: platform, colours, internet, Bluetooth, backup
 * account, phone book and Back key. Most choices go straight into the surroundings, which are kept
 * and read back on the next draw. The backup fault lives in its own observable, and the platform
 * takes effect only through a restart.
 */
import { useSyncExternalStore } from 'react';
import { driveFault } from '../../backup/drive.web';
import { PEOPLE, readPeople, writePeople } from '../../contacts/people';
import { pressBack } from '../../phone/backPress.web';
import { restart } from '../../restart/restart';
import { Button, Choice, Field, Line } from '../controls';
import { changeSurroundings, useSurroundings } from '../surroundings';
import { Bluetooth } from './Bluetooth';

/** The platform is read when the scripts load, from the address first. */
function changePlatform(platform: string) {
  // The address is changed before the restart because it outranks the kept setting at the start.
  // `replaceState` adds no entry to the history and loads nothing by itself, so `restart` has to
  // follow.
  const address = new URL(window.location.href);
  address.searchParams.set('platform', platform);
  window.history.replaceState(window.history.state, '', address);
  restart();
}

export function Device() {
  // An absent platform counts as Android, since only `ios` is ever kept. The phone book field
  // takes its text from `contacts` just once, as a default value: each keystroke is parsed and
  // stored, yet a half-written line is not reformatted under the cursor.
  const { platform, colorScheme, offline = false, contacts = PEOPLE } = useSurroundings();
  const fault = useSyncExternalStore(driveFault.subscribe, driveFault.get);
  return (
    <>
      <Choice
        name="Counts as"
        options={{ 'Android phone': 'android', iPhone: 'ios' }}
        value={platform ?? 'android'}
        onChoose={changePlatform}
      />
      <Choice
        name="Colours"
        options={{ "Browser's": undefined, Light: 'light', Dark: 'dark' } as const}
        value={colorScheme}
        onChoose={(scheme) => changeSurroundings({ colorScheme: scheme })}
      />
      <Choice
        name="Internet"
        options={{ 'As it is': false, 'Seems gone': true }}
        value={offline}
        onChoose={(gone) => changeSurroundings({ offline: gone })}
      />
      <Bluetooth />
      <Choice
        name="Account for backups"
        options={
          { Works: undefined, 'Lets nobody in': 'refuses', 'Breaks off': 'breaks off' } as const
        }
        value={fault}
        onChoose={driveFault.set}
      />
      <Line name="Phone book: on each line a name, and after commas the numbers">
        <Field
          aria-label="Phone book"
          multiline
          numberOfLines={5}
          defaultValue={writePeople(contacts)}
          onChangeText={(text) => changeSurroundings({ contacts: readPeople(text) })}
        />
      </Line>
      <Line name="Keys">
        <Button text="Back" onPress={pressBack} />
      </Line>
    </>
  );
}
