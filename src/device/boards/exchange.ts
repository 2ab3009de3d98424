import type { BluetoothConnection } from '../bluetooth/BluetoothConnection';
import { BOARD_ERRORS } from './errors';

/** How long a board may take for an answer, in ms. */
const PATIENCE = 5000;

interface Question {
  /** As the board wants it. */
  text: string;
  /** What a line has to hold to be taken. */
  key: string;
  wait?: number;
  /** Says of such a line whether it is the last one; without this the first one is. */
  isLast?(line: string): boolean;
}

/** Sends a command and resolves with the line that answers it. A link that ends is no answer. */
export function exchange(
  connection: BluetoothConnection,
  { text, key, wait = PATIENCE, isLast = () => true }: Question,
): Promise<string> {
  return new Promise((resolve, reject) => {
    const end = () => {
      clearTimeout(timer);
      remove();
    };
    const fail = (error: unknown) => {
      end();
      reject(error);
    };
    const timer = setTimeout(() => fail(BOARD_ERRORS.silent), wait);
    const remove = connection.addCb(key, (error, line = '') => {
      if (error) fail(error);
      else if (line === connection.EVENTS.close) fail(line);
      else if (isLast(line)) {
        end();
        resolve(line);
      }
    });
    connection.send(text);
  });
}
