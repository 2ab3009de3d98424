/** For tests: a platform socket whose server is the test. */
export class FakeSocket {
  static readonly OPEN = 1;
  static readonly opened: FakeSocket[] = [];
  static get last(): FakeSocket {
    return FakeSocket.opened.at(-1)!;
  }

  readyState = 0;
  readonly sent: string[] = [];
  onmessage?: (event: { data: unknown }) => void;
  onclose?: () => void;
  onerror?: () => void;

  constructor(readonly url: string) {
    FakeSocket.opened.push(this);
  }

  send(text: string): void {
    this.sent.push(text);
  }

  close(): void {
    this.readyState = 3;
  }

  /** The connection breaks, and the platform says so. */
  lose(): void {
    this.close();
    this.onclose?.();
  }

  /** The server takes the connection and, unless told otherwise, is ready. */
  accept(isReady = true): this {
    this.readyState = FakeSocket.OPEN;
    if (isReady) this.receive({ a: 'ready' });
    return this;
  }

  receive(frame: string | ArrayBuffer | object): void {
    const isRaw = typeof frame === 'string' || 'byteLength' in frame;
    this.onmessage?.({ data: isRaw ? frame : JSON.stringify(frame) });
  }

  /** What was sent since the last look, pings aside. */
  messages(): unknown[] {
    return this.sent
      .splice(0)
      .filter((text) => text !== 'p')
      .map((text) => JSON.parse(text));
  }
}
