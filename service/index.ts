import type { AddressInfo } from 'node:net';
import { TRACKERS_PORT } from '../src/host/bluetooth/port';
import type { HostRole } from '../src/host/serverHosts';
import { Control } from './control';
import { openControlPage } from './controlPage';
import { openDoor, type Sockets } from './door';
import type { Action } from './kit/action';
import { FEATURES } from './operations';
import { CONTROL_PORT, PORTS, type Role, roleOf } from './roles';
import { type Doors, listen, Servers } from './servers';
import { hostSocket } from './sockets/host';
import { mainSocket } from './sockets/main';
import { sharingSocket } from './sockets/sharing';
import { openTunnel } from './sockets/tunnel';
import { bluetooth } from './trackers/bluetooth';
import { World } from './world';

export { accountTable } from './accounts';
export { scriptPublicKey } from './scripts';

interface ServiceOptions {
  /** 0 takes free ports instead of those that a debug build expects. */
  ports?: 0;
  /** Milliseconds, in place of the machine's clock. */
  clock?: () => number;
  quiet?: boolean;
}

export type Service = Awaited<ReturnType<typeof startService>>;

/** Starts all the servers that the application talks to. */
export async function startService({ ports, clock = Date.now, quiet }: ServiceOptions = {}) {
  const world = new World(clock, quiet ? () => {} : console.log);
  const operations = FEATURES.flatMap((feature) => feature.operations ?? []);
  const actions: Record<string, Action> = Object.assign({}, ...FEATURES.map((f) => f.actions));

  const open = (role: Role, ...sockets: Sockets[]) =>
    openDoor(
      world,
      operations.filter(({ path }) => roleOf(path) === role),
      sockets,
    );
  const main = await open('main', sharingSocket(world), hostSocket(world, '/wssNotif'));
  const crm = await open('crm');
  const doors: Doors = {
    main,
    crm,
    socket: await open('socket', mainSocket(world, actions, openTunnel(main, crm))),
    site: await open('site'),
    endpoint: await open('endpoint', hostSocket(world, '/wss')),
    seller: await open('seller'),
    files: await open('files'),
  };

  const wanted = Object.keys(PORTS).map((role) => [role, ports ?? PORTS[role as Role]]);
  const servers = new Servers(doors, Object.fromEntries(wanted));
  await servers.open();
  const control = new Control(world, servers);
  const controlPage = await openControlPage(control, ports ?? CONTROL_PORT);
  // Trackers are in reach of a phone also when the servers are not.
  const trackers = await openDoor(world, [], [bluetooth(world)]);
  const trackersPort = await listen(trackers, ports ?? TRACKERS_PORT);
  const at = (role: Role) => `localhost:${servers.ports[role]}`;
  world.filesPort = servers.ports.files;

  return {
    /** Where the servers are, under the application's own names for them. */
    hosts: {
      glHost: at('main'),
      qemHost: at('crm'),
      wsHost: at('socket'),
      siteUrl: at('site'),
      communityHost: at('site'),
      appEPHost: at('endpoint'),
      sellerHost: at('seller'),
      resHost: at('files'),
      uploadHost: at('files'),
      imageHost: at('files'),
      trackers: `localhost:${trackersPort}`,
    } satisfies Record<HostRole | 'trackers', string>,
    /** Where each server listens, which a debug build on a phone looks for at `PORTS`. */
    ports: servers.ports,
    control,
    controlPage: `http://localhost:${(controlPage.server.address() as AddressInfo).port}`,
    async stop() {
      world.stop();
      await Promise.all([servers.stop(), trackers.close(), controlPage.close()]);
    },
  };
}
