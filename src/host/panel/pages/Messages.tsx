/*
 * Plays the messages a phone receives from outside: a one-time code, a push message and a new push
 * token. Code and token are sent as host events on a press, not while typing.
 */
import { useState } from 'react';
import { sendHostEvent } from '../../events';
import { Button, Field, Line } from '../controls';
import { changeSurroundings, surroundings } from '../surroundings';
import { PushMessage } from './PushMessage';

export function Messages() {
  const [code, setCode] = useState('');
  // Read once, when the page is mounted; later changes from elsewhere do not overwrite what is
  // being typed.
  const [token, setToken] = useState(surroundings.get().pushToken ?? '');
  return (
    <>
      <Line name="One-time code from a text message">
        <Field
          aria-label="One-time code"
          inputMode="numeric"
          placeholder="1234"
          value={code}
          onChangeText={setCode}
        />
        <Button text="Send code" onPress={() => sendHostEvent('go', code)} />
      </Line>
      <PushMessage />
      <Line name="Push token">
        <Field aria-label="Push token" placeholder="None" value={token} onChangeText={setToken} />
        <Button
          text="Renew token"
          onPress={() => {
            // Stored before the event goes out, so a listener that looks up the token finds the
            // new one. An empty field removes the entry and sends no event.
            changeSurroundings({ pushToken: token || undefined });
            if (token) sendHostEvent('pushToken', token);
          }}
        />
      </Line>
    </>
  );
}
