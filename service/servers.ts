import type { AddressInfo } from 'node:net';
import type { FastifyInstance } from 'fastify';
import type { Role } from './roles';

export type Doors = Record<Role, FastifyInstance>;

export const listen = ({ server }: FastifyInstance, port: number) =>
  new Promise<number>((resolve, reject) => {
    server.once('error', reject);
    server.listen(port, () => {
      server.off('error', reject);
      resolve((server.address() as AddressInfo).port);
    });
  });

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
