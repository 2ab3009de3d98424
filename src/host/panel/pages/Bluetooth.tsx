/*
 * Lets a person set the Bluetooth state that the host pretends to have. The values are read from
 * the surroundings and written back there, so nothing is held here.
 */
import { Choice } from '../controls';
import { type BluetoothState, changeSurroundings, useSurroundings } from '../surroundings';

export function Bluetooth() {
  const { bluetooth = {} } = useSurroundings();
  const { isOff = false, isSharing = false, isVisible = false } = bluetooth;
  // `changeSurroundings` replaces the whole `bluetooth` entry, so the old fields are spread in
  // first. Without them, switching Bluetooth off would also forget that the internet is shared.
  const change = (news: BluetoothState) =>
    changeSurroundings({ bluetooth: { ...bluetooth, ...news } });
  return (
    <>
      <Choice
        name="Bluetooth"
        options={{ On: false, Off: true }}
        value={isOff}
        onChoose={(off) => change({ isOff: off })}
      />
      <Choice
        name="Internet over Bluetooth"
        options={{ 'Not shared': false, Shared: true }}
        value={isSharing}
        onChoose={(sharing) => change({ isSharing: sharing })}
      />
      <Choice
        name="To devices nearby"
        options={{ Hidden: false, Visible: true }}
        value={isVisible}
        onChoose={(visible) => change({ isVisible: visible })}
      />
    </>
  );
}
