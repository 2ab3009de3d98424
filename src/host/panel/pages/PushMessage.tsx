/*
 * Sends a chosen example message to the host's event handling after its payload has been edited.
 * Choosing a message loads its example, and sending parses the text if needed, hands it over and
 * shows a fault if it is not accepted.
 */
import { useState } from 'react';
import { Text } from 'react-native';
import { takeHostEvent } from '../../events';
import { Button, Choice, Field, Line, useColors } from '../controls';
import { MESSAGES } from '../messages';

/** A message that reaches the phone from outside, with what it holds to be changed before it goes. */
export function PushMessage() {
  const colors = useColors();
  const [name, setName] = useState('Notification');
  // The lookup cannot miss, as `name` starts with a key of `MESSAGES` and the choices are made
  // from its keys.
  const message = MESSAGES[name]!;
  const [payload, setPayload] = useState(message.payload ?? '');
  const [fault, setFault] = useState('');
  // Payload and fault belong to the message before, so both are replaced along with the name.
  const choose = (next: string) => {
    setName(next);
    setPayload(MESSAGES[next]!.payload ?? '');
    setFault('');
  };
  const send = () => {
    setFault('');
    try {
      // Text goes out untouched, even where it looks like JSON. An empty payload is parsed as
      // `null`, so a message without content can be sent too.
      const content = message.isText ? payload : JSON.parse(payload || 'null');
      if (!takeHostEvent(message.event, content))
        setFault('This message has to hold something else.');
    } catch (error) {
      // Malformed JSON ends here, and its error text is shown to the person.
      setFault(String(error));
    }
  };
  return (
    <>
      <Choice
        name="Message to the phone"
        options={Object.fromEntries(Object.keys(MESSAGES).map((key) => [key, key]))}
        value={name}
        onChoose={choose}
      />
      <Line name="What it holds">
        {message.payload !== undefined && (
          <Field aria-label="Content" multiline value={payload} onChangeText={setPayload} />
        )}
        <Button text="Send message" onPress={send} />
        {fault !== '' && (
          <Text role="alert" style={{ color: colors.text }}>
            {fault}
          </Text>
        )}
      </Line>
    </>
  );
}
