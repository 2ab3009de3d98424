import { WebSocket } from 'ws';
import { PORTS, type Role } from '../../service/roles';
import type { Platform } from './modules';

/** A message to the toolkit's scripts, which all who listen get. */
export type Emit = (event: string, payload: unknown) => void;

type Pairs = readonly (readonly [string, string])[];
interface Question {
  method?: string;
  headers?: Pairs | Readonly<Record<string, string>>;
}

type EmitterClass = new () => object;

/** What does not come any more, or not to scripts that have ended. */
const NEVER = new Promise<never>(() => {});

/** The phone's way to the servers, which listen on other ports than those that the build knows. */
export function network(
  platform: Platform,
  ports: Readonly<Record<Role, number>>,
  /** Those of our servers, which all have the same host. */
  cookies: Map<string, string>,
  emit: Emit,
  Shared: EmitterClass,
) {
  const moved = new Map(
    Object.entries(PORTS).map(([role, port]) => [String(port), ports[role as Role]]),
  );
  const wayTo = (address: string) => {
    const url = new URL(address);
    url.port = String(moved.get(url.port) ?? url.port);
    return url;
  };

  let hasEnded = false;

  async function ask(
    address: string,
    { method, headers }: Question,
    body?: BodyInit | null,
    known = cookies,
  ) {
    const cookie = [...known].map((pair) => pair.join('=')).join('; ');
    const pairs = Object.entries(Object.fromEntries(new Headers(headers as HeadersInit)));
    const sent = [...pairs, ['cookie', cookie]] as [string, string][];
    const reply = await fetch(wayTo(address), { method, headers: sent, body }).catch((error) =>
      hasEnded ? NEVER : Promise.reject(error),
    );
    if (hasEnded) return NEVER;
    for (const text of reply.headers.getSetCookie()) {
      const [, name = '', value = ''] = /^(.*?)=([^;]*)/.exec(text) ?? [];
      known.set(name, value);
    }
    return reply;
  }

  interface Sent extends Question {
    url: string;
    data: { string?: string; formData?: { fieldName: string; string?: string }[] };
  }

  let latest = 0;
  async function answer(id: number, { url, data, ...question }: Sent): Promise<void> {
    try {
      const form = data.formData && new FormData();
      for (const { fieldName, string = '' } of data.formData ?? []) form?.append(fieldName, string);
      const reply = await ask(url, question, form ?? data.string);
      const headers = Object.fromEntries(reply.headers);
      emit('didReceiveNetworkResponse', [id, reply.status, headers, url]);
      emit('didReceiveNetworkData', [id, await reply.text()]);
      emit('didCompleteNetworkResponse', [id, null, false]);
    } catch (error) {
      emit('didCompleteNetworkResponse', [id, String(error), false]);
    }
  }

  const sockets = new Map<number, WebSocket>();
  /** What the application takes for closed. */
  const closed = new Set<WebSocket>();
  let tellOpening = () => {};

  let hasBrokenOff = false;
  /** Somebody has just begun to wait for what never comes. */
  let isInVain = false;

  /** The first track breaks off: Android takes what came by then for all, an iPhone waits for ever. */
  async function read(reply: Response): Promise<string> {
    if (hasBrokenOff || !reply.url.includes('/timeline/track')) return reply.text();
    hasBrokenOff = true;
    if (platform === 'android') return reply.text().then((text) => text.slice(0, text.length / 2));
    isInVain = true;
    queueMicrotask(() => {
      isInVain = false;
    });
    return NEVER;
  }

  class NativeResponse extends Shared {
    reply?: Response;
    get _rawHeaders() {
      return [...this.reply!.headers];
    }
    get status() {
      return this.reply!.status;
    }
    get statusText() {
      return this.reply!.statusText;
    }
    get url() {
      return this.reply!.url;
    }
    get redirected() {
      return this.reply!.redirected;
    }
    text = () => read(this.reply!);
    arrayBuffer = () => this.reply!.arrayBuffer();
  }

  class NativeRequest {
    constructor(private readonly response: NativeResponse) {}
    async start(url: string, question: Question, body: Uint8Array | null) {
      this.response.reply = await ask(url, question, body as BodyInit | null);
      return this.response;
    }
    cancel() {}
  }

  /** What scripts hold by a name, as it can be large. */
  const blobs = new Map<string, Buffer>();

  return {
    /** Whoever gives up what never comes does so at once: nobody is to wait here. */
    patience: (time?: number) => (isInVain ? 0 : time),
    /** How a page in a web view asks: an iPhone's has the application's cookies only if they are shared. */
    asPage(hasCookies: boolean) {
      const known = hasCookies || platform === 'android' ? cookies : new Map<string, string>();
      return (address: string, init: RequestInit = {}) =>
        ask(address, init as Question, init.body, known);
    },
    sockets: {
      /** Resolves as soon as the next one begins to open. */
      opening: () =>
        new Promise<void>((resolve) => {
          tellOpening = resolve;
        }),
      /** Ends all, and names those that have stayed open though the application has closed them. */
      close(): string[] {
        const left = [...closed].filter(({ readyState }) => readyState === WebSocket.OPEN);
        hasEnded = true;
        for (const socket of sockets.values()) socket.terminate();
        return left.map(({ url }) => new URL(url).pathname);
      },
    },
    ExpoFetchModule: {
      NativeRequest,
      NativeResponse,
      async unstable_createBlobData(bytes: Uint8Array) {
        const id = crypto.randomUUID();
        blobs.set(id, Buffer.from(bytes));
        return id;
      },
    },
    FileReaderModule: {
      readAsDataURL: async ({ blobId, type }: { blobId: string; type: string }) =>
        `data:${type};base64,${blobs.get(blobId)!.toString('base64')}`,
    },
    Networking: {
      /** Android numbers a request itself and names its parts one by one. */
      sendRequest(...values: unknown[]) {
        if (typeof values[0] === 'object') {
          latest++;
          (values[1] as (id: number) => void)(latest);
          return void answer(latest, values[0] as Sent);
        }
        const [method, url, id, headers, data] = values as [string, string, number, Pairs, object];
        answer(id, { method, url, headers, data });
      },
    },
    WebSocketModule: {
      connect(address: string, _protocols: unknown, _options: unknown, id: number) {
        const socket = new WebSocket(wayTo(address));
        sockets.set(id, socket);
        tellOpening();
        socket.on('open', () => emit('websocketOpen', { id, protocol: '' }));
        socket.on('message', (data) =>
          emit('websocketMessage', { id, type: 'text', data: String(data) }),
        );
        socket.on('error', ({ message }) => emit('websocketFailed', { id, message }));
        socket.on('close', (code, reason) =>
          emit('websocketClosed', { id, code, reason: String(reason) }),
        );
      },
      send: (data: string, id: number) => sockets.get(id)?.send(data),
      /** Android knows a connection only once it is open. */
      close(code: number, reason: string, id: number) {
        const socket = sockets.get(id)!;
        closed.add(socket);
        if (platform === 'ios' || socket.readyState !== WebSocket.CONNECTING)
          socket.close(code, reason);
      },
    },
    CookieManager: {
      getCookies: async () =>
        Object.fromEntries([...cookies].map(([name, value]) => [name, { name, value }])),
      clearAllStores: async () => {
        cookies.clear();
        return true;
      },
      flush: async () => {},
    },
  };
}
