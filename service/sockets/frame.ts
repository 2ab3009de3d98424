import type { WebSocket } from 'ws';
import type { World } from '../world';

export interface Frame {
  a?: unknown;
  d?: unknown;
  r?: unknown;
}

function parse(text: string): Frame | undefined {
  try {
    const frame = JSON.parse(text);
    return typeof frame === 'object' && frame && !Array.isArray(frame) ? frame : undefined;
  } catch {
    return undefined;
  }
}

/** Lets a fault spoil what the servers would do now; true when it did. */
export async function isSpoilt(name: string, socket: WebSocket, world: World): Promise<boolean> {
  const fault = await world.faults.strike(name);
  if (fault?.how === 'cut') socket.terminate();
  if (fault?.how === 'garbage') socket.send('{"a":"sData","d":{"bikes":[{"idx":20');
  return !!fault;
}

/**
 * Keeps a connection the way every socket of the servers does: "ready" first, a letter for each
 * ping, and a record for everything else.
 */
export async function converse(
  socket: WebSocket,
  world: World,
  onFrame: (frame: Frame) => Promise<void> | void,
) {
  const receive = async (text: string) => {
    if (text === 'p') {
      if (!(await isSpoilt('ping', socket, world))) socket.send('p');
      return;
    }
    const frame = parse(text);
    if (!frame) return world.complain('A frame is not a record');
    try {
      await onFrame(frame);
    } catch (error) {
      const name = typeof frame.a === 'string' ? `"${frame.a}"` : 'A frame without a name';
      world.complain(`${name} failed: ${(error as Error).message}`);
    }
  };
  socket.on('message', (data) => receive(data.toString()));
  if (!(await isSpoilt('ready', socket, world))) socket.send('{"a":"ready"}');
}
