import type { FastifyInstance } from 'fastify';
import type { WebSocket } from 'ws';
import { flag, optional, readFields, text } from '../kit/fields';
import type { World } from '../world';
import type { Conversation } from './conversation';
import { newerBoard } from './newerBoard';
import { olderBoard } from './olderBoard';
import type { Tracker } from './Tracker';
import type { NearbyPhone } from './Trackers';

const COMMANDS = '00001101-0000-1000-8000-00805f9b34fb';
const OLDER_UNTIL = 60;

/** Hands the phone an event of its Bluetooth. */
const tell = (socket: WebSocket, event: string, payload: object) =>
  socket.send(JSON.stringify([event, payload]));

/** Reads what a phone sends; nonsense is noted and costs nothing else. */
const listen = (socket: WebSocket, world: World, take: (frame: unknown) => void) =>
  socket.on('message', (message) => {
    try {
      take(JSON.parse(message.toString()));
    } catch (error) {
      world.complain(`A Bluetooth frame failed: ${(error as Error).message}`);
    }
  });

/** A command for the board, or what goes over another channel of it. */
const SENT = { data: optional(text), uuid: optional(text), subscribe: optional(text) };
const PHONE = { name: text, address: text, isVisible: flag, isSharing: flag };

const isNewer = ({ device: { fwv, ofwv } }: Tracker) =>
  Math.max(Number(fwv ?? 0), Number(ofwv ?? 0)) > OLDER_UNTIL;

/**
 * A link between a phone and a tracker. A fault strikes a command by its text: "#conf_save" on the
 * newer board, "RLYS_1" on the older one. One that cuts the link does so in the middle of the answer.
 */
function converse(socket: WebSocket, tracker: Tracker, phone: string, world: World) {
  let isBreaking = false;
  const speak = (data: string) => tell(socket, 'connOnData', { data, uuid: COMMANDS });
  const conversation: Conversation = {
    tracker,
    now: world.now,
    neighbours: () => world.trackers.neighboursOf(tracker),
    bond() {
      for (const one of world.trackers.phones) {
        if (one.address === phone) one.tell('btBondBonded', tracker.address);
      }
    },
    say(line) {
      const half = line.length >> 1;
      speak(line.slice(0, half));
      if (isBreaking) socket.close();
      else speak(`${line.slice(half)}\r\n`);
    },
  };
  const obey = (isNewer(tracker) ? newerBoard : olderBoard)(conversation);

  async function receive(line: string) {
    const name = isNewer(tracker) ? line : line.slice(line.indexOf('_') + 1);
    const fault = await world.faults.strike(name);
    if (fault?.how === 'silence') return;
    if (fault?.how === 'garbage') conversation.say('\u0001%~');
    else if (fault?.how === 'refuse') {
      const word = name.slice(1).split(' ')[0];
      conversation.say(word === 'solved' ? '#solve failed' : `#${word} cmd_status=FAILED`);
    } else {
      isBreaking = fault?.how === 'cut';
      obey(line);
    }
  }

  // Commands wait for each other, however slow the board is.
  let last = Promise.resolve();
  listen(socket, world, (frame) => {
    const { data, uuid, subscribe } = readFields(SENT, frame as Record<string, unknown>);
    if (subscribe) tell(socket, 'connOnSubscription', { uuid: subscribe });
    else if (uuid) tell(socket, 'connOnExtraData', { characteristic: uuid, data: `${data} OK` });
    else {
      for (const line of String(data).split(/[\r\n]+/)) {
        if (line) last = last.then(() => receive(line));
      }
    }
  });
}

/** What phones of a debug build have in place of Bluetooth. */
export const bluetooth = (world: World) => (door: FastifyInstance) => {
  /** Keeps the trackers informed of a phone, and the phone of what is around. */
  door.get('/bluetooth/phone', { websocket: true }, (socket) => {
    const phone: NearbyPhone = {
      name: '',
      address: '',
      isVisible: false,
      isSharing: false,
      tell: (action, data) => tell(socket, 'btMsg', { action, data }),
    };
    world.trackers.phones.add(phone);
    socket.on('close', () => world.trackers.phones.delete(phone));
    listen(socket, world, (frame) => {
      if (frame !== 'discover') {
        Object.assign(phone, readFields(PHONE, frame as Record<string, unknown>));
        return;
      }
      for (const one of world.trackers.all()) phone.tell('btDiscovered', one);
    });
  });

  door.get<{ Params: { address: string }; Querystring: { phone?: string } }>(
    '/bluetooth/trackers/:address',
    { websocket: true },
    (socket, { params, query }) => {
      const digits = params.address.replaceAll(':', '').toUpperCase();
      const tracker = world.trackers.find(({ mac }) => String(mac).toUpperCase() === digits);
      if (!tracker) return socket.close();
      tell(socket, 'connOnOpen', {});
      return converse(socket, tracker, query.phone ?? '', world);
    },
  );
};
