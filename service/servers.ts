import type { AddressInfo } from 'node:net';
import type { FastifyInstance } from 'fastify';
import type { Role } from './roles';

export type Doors = Record<Role, FastifyInstance>;

/** Connections begin at higher ports, and would take one whose server is away for a while. */
const [LOWEST, COUNT] = [12_000, 18_000];
let next = Math.floor(Math.random() * COUNT);

const listenAt = ({ server }: FastifyInstance, port: number) =>
  new Promise<number>((resolve, reject) => {
    server.once('error', reject);
    server.listen(port, () => {
      server.off('error', reject);
      resolve((server.address() as AddressInfo).port);
    });
  });

/** Lets a server listen at a port, or, without one, at any that is free. */
export async function listen(door: FastifyInstance, port: number): Promise<number> {
  if (port) return listenAt(door, port);
  const some = LOWEST + (next++ % COUNT);
  return listenAt(door, some).catch((error) => {
    if (error.code !== 'EADDRINUSE') throw error;
    return listen(door, 0);
  });
}

/** The doors to the network: they can be shut and opened again on the same ports. */
export class Servers {
  constructor(
    private readonly doors: Doors,
    readonly ports: Record<Role, number>,
  ) {}

  async open() {
    for (const [role, door] of Object.entries(this.doors) as [Role, FastifyInstance][]) {
      if (!door.server.listening) this.ports[role] = await listen(door, this.ports[role]);
    }
  }

  /** Cuts every connection and refuses new ones. */
  async shut() {
    this.cut();
    await Promise.all(
      Object.values(this.doors).map(({ server }) => {
        const closed = new Promise((resolve) => server.close(resolve));
        server.closeAllConnections();
        return closed;
      }),
    );
  }

  /** Cuts the sockets, as a lost network does; clients may connect again at once. */
  cut() {
    for (const { websocketServer } of Object.values(this.doors)) {
      for (const socket of websocketServer.clients) socket.terminate();
    }
  }

  /** Forgets the sockets without closing them, as mobile networks do: nothing comes through. */
  forget() {
    for (const { websocketServer } of Object.values(this.doors)) {
      for (const socket of websocketServer.clients) {
        socket.pause();
        socket.send = () => {};
      }
    }
  }

  async stop() {
    await this.shut();
    await Promise.all(Object.values(this.doors).map((door) => door.close()));
  }
}
