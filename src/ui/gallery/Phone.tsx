/*
 * Tries out the cameras, the contact picker and the file chooser, and reports what each of them
 * hands back. All callbacks end in the one `result` text, so a later outcome replaces an earlier
 * one. The cameras are objects that live as long as the section, while the contact picker is
 * opened through `MC` and closed by its key.
 */
import { useState } from 'react';
import { MC } from '../../base/services';
import { Camera, CameraModes, type ScannedCode } from '../camera';
import { ContactPicker } from '../contacts';
import { Button, Text } from '../kit';
import { showUploaderSheet } from '../uploader';

const CONTACTS = 'contactModal';

/** What uses the phone's own devices and its phone book. */
export function Phone() {
  const [result, setResult] = useState('Nothing yet');
  // The initializer runs once, so that each button keeps the same camera through all drawings.
  const [cameras] = useState(() => {
    const barCodeCB = ({ type, data }: ScannedCode) => setResult(`${type}: ${data}`);
    return {
      scanner: new Camera({ barCodeCB }),
      qrScanner: new Camera({ qrFlag: true, barCodeCB }),
      photo: new Camera({
        mode: CameraModes.PICTURE,
        onCapture: ({ width, height }) => setResult(`Taken: ${width} × ${height}`),
        // Reads the text through the updater, since this closure dates from the first drawing.
        // "Taken: 30 × 40" becomes "Kept: 30 × 40"; a text without "Taken" stays as it is.
        onCameraClose: () => setResult((taken) => taken.replace('Taken', 'Kept')),
      }),
    };
  });
  const chooseContacts = () =>
    MC.open({
      key: CONTACTS,
      content: (
        <ContactPicker
          limit={2}
          onContactsSelect={(contacts) =>
            setResult(contacts.map(({ fullName, number }) => `${fullName} ${number}`).join(', '))
          }
          onError={setResult}
          onPickerClose={() => MC.close(CONTACTS)}
        />
      ),
    });
  const chooseFile = () =>
    showUploaderSheet(
      'Hand in a page',
      { camera: true, gallery: true, document: true },
      ({ name, size }, preview) =>
        setResult(`${name}: ${size} bytes, ${preview ? 'with' : 'without'} a picture`),
    );
  return (
    <>
      <Text accessibilityRole="summary">{result}</Text>
      <Button title="Scan a code" onPress={cameras.scanner.handleScanner} />
      <Button title="Scan a QR code" onPress={cameras.qrScanner.handleScanner} />
      <Button title="Take a photo" onPress={cameras.photo.handleCamera} />
      <Button title="Choose contacts" onPress={chooseContacts} />
      <Button title="Choose a file" onPress={chooseFile} />
    </>
  );
}
