import { readdirSync, readFileSync } from 'node:fs';
import { type Context, createContext, runInContext } from 'node:vm';
import type { Service } from '../../service';
import type { Disk } from './disk';
import { Emitter, type Listener } from './Emitter';
import { likeOnPhones } from './engine';
import { gateway } from './gateway';
import { finder, type Modules, type Platform, system } from './modules';
import { network } from './network';
import { sounds } from './sounds';
import { Tasks } from './tasks';
import { nameOf, type View, Views, WINDOW } from './views';
import { loadPage } from './webPages';

export interface Device {
  platform: Platform;
  /** Where the built application is. */
  folder: string;
  service: Service;
  disk: Disk;
  /** What the application has reported, or what nobody has caught. */
  faults: string[];
  /** What a story puts in the place of the phone's modules, by their names. */
  modules?: Modules;
}

/** How long something may take to happen, in ms. */
const PATIENCE = 45_000;

/** So long a new page of the application has the one before beside it, in ms. */
const OLD_PAGE_STAYS = 500;

/** The height of the keyboard, and of the bars above and below a window, in points. */
const [KEYBOARD, BARS] = [300, 48];

/** Of the views of older libraries the phone itself tells what they can have. */
const olderViews = new Proxy(
  {},
  { get: (_, name) => (/^(AIR|RNC)/.test(String(name)) ? { NativeProps: {} } : undefined) },
);

/** The time as the phone has it. */
function clockOf(disk: Disk): typeof Date {
  const now = () => Date.now() + disk.lead;
  return new Proxy(Date, {
    construct: (_, values: [number]) => (values.length ? new Date(...values) : new Date(now())),
    get: (date, name) => (name === 'now' ? now : Reflect.get(date, name)),
  });
}

/** The file with all scripts of a built application. */
export function scriptsIn({ folder, platform }: Pick<Device, 'folder' | 'platform'>): string {
  const place = `${folder}/_expo/static/js/${platform}`;
  return `${place}/${readdirSync(place).find((name) => name.endsWith('.js'))}`;
}

const wordsOf = (what: unknown): string =>
  what && typeof what === 'object' && 'message' in what
    ? `${what.message}\n${(what as Error).stack}`
    : String(what);

const fits = (name: string, wanted: string | RegExp) =>
  typeof wanted === 'string' ? name === wanted : wanted.test(name);

/**
 * A phone that draws nothing, from the moment when it loads the application's scripts until it ends
 * them. These are the same that real phones run; everything around them is played.
 */
export class Phone {
  private readonly views: Views;
  private readonly callable = new Map<string, () => Record<string, Listener>>();
  private readonly expo: Record<string, Emitter & Record<string, unknown>>;
  private readonly tasks: Tasks;
  private readonly asPage: ReturnType<typeof network>['asPage'];
  /** What has been loaded in web views. */
  private readonly pages = new Map<number, Promise<Document>>();
  private readonly context: Context;
  /** The application's page that was opened last. */
  private latest = 0;
  private readonly sockets: { opening(): Promise<void>; close(): string[] };
  /** What keeps timers going. Without any of it, those that are due wait in `late`. */
  private readonly awake = new Set<'page' | 'task'>();
  private readonly late = new Map<number, () => void>();
  private hasEnded = false;
  /** The phone with the scripts that have begun in the place of these. */
  private next?: Phone;

  /** Without a page only what the application does in the background is there. */
  constructor(
    private readonly device: Device,
    isOpened = true,
  ) {
    const { platform, disk, service } = device;
    this.views = new Views(platform, (fault) => this.report(fault));
    const { sockets, patience, asPage, ...ways } = network(
      platform,
      service.ports,
      disk.cookies,
      this.emit,
      Emitter,
    );
    this.sockets = sockets;
    this.asPage = asPage;
    this.keepAwake('page', isOpened);
    const known = {
      ...system(platform, disk, isOpened),
      ...ways,
      ...gateway(platform, disk, this.emit),
      ...sounds(this.report),
      ...device.modules,
    };
    this.expo = finder(known, (name) => new Emitter(name)) as typeof this.expo;
    // Where positions are wanted, the first comes before the scripts are there.
    this.tasks = new Tasks(this.expo.ExpoTaskManager!, platform === 'android' && !!disk.tracker);
    const modules = finder(known);
    this.context = createContext({
      console: {
        log: this.note,
        info: this.note,
        debug: this.note,
        warn: this.note,
        error: this.report,
        assert: (isSo: unknown, ...words: unknown[]) => isSo || this.report(...words),
      },
      // What the phone and the scripts hand each other has to be of the same make.
      ArrayBuffer,
      Uint8Array,
      TextEncoder,
      Date: clockOf(disk),
      performance,
      nativePerformanceNow: () => performance.now(),
      setTimeout: (script: Listener, time?: number, ...values: unknown[]) =>
        this.timer(setTimeout)(script, patience(time), ...values),
      setInterval: this.timer(setInterval),
      clearTimeout: this.clear,
      clearInterval: this.clear,
      requestAnimationFrame: (draw: Listener) =>
        this.timer(setTimeout)(() => draw(performance.now()), 16),
      cancelAnimationFrame: this.clear,
      HermesInternal: { hasPromise: () => true },
      RN$Bridgeless: true,
      RN$useAlwaysAvailableJSErrorHandling: true,
      RN$handleException: this.report,
      RN$registerCallableModule: (name: string, module: () => Record<string, Listener>) =>
        this.callable.set(name, module),
      __nativeComponentRegistry__hasComponent: () => true,
      RN$LegacyInterop_UIManager_getConstants: () => olderViews,
      __turboModuleProxy: (name: string) => modules[name],
      nativeModuleProxy: modules,
      nativeFabricUIManager: this.views.manager,
      expo: {
        modules: this.expo,
        EventEmitter: Emitter,
        NativeModule: Emitter,
        SharedObject: Emitter,
        SharedRef: Emitter,
        getViewConfig: () => ({ validAttributes: {}, directEventTypes: {} }),
        uuidv4: () => crypto.randomUUID(),
        reloadAppAsync: async () => {
          if (platform === 'android' && !this.latest) throw new Error('There is no page');
          this.leave();
          // Android closes no file before it ends the whole application.
          disk.database.end(platform === 'android');
          this.next = new Phone(device);
        },
      },
    });
    likeOnPhones(this.context);
    runInContext('globalThis.global = globalThis', this.context);
    const filename = `${platform}.js`;
    runInContext(readFileSync(scriptsIn(device), 'utf8'), this.context, { filename });
    if (isOpened) this.openPage();
  }

  private openPage(): void {
    // React Native counts pages in tens.
    this.latest += this.latest ? 10 : 1;
    const page = { rootTag: this.latest, initialProps: {}, fabric: true };
    this.call('AppRegistry', 'runApplication', 'main', page);
  }

  /** What the application only mentions is shown when somebody wants to know it. */
  private note = (...words: unknown[]): void => {
    if (process.env.WORDS && !this.hasEnded) console.log(...words.map(wordsOf));
  };

  private report = (...words: unknown[]): true => {
    if (!this.hasEnded) this.device.faults.push(words.map(wordsOf).join(' '));
    return true;
  };

  /** Runs a script as the phone does: not after the end, and what it throws is reported. */
  private guard =
    (script: Listener): Listener =>
    (...values) => {
      try {
        if (!this.hasEnded) script(...values);
      } catch (error) {
        this.report(error);
      }
    };

  private timer =
    (set: typeof setTimeout | typeof setInterval) =>
    (script: Listener, time?: number, ...values: unknown[]): number => {
      const run = () => this.guard(script)(...values);
      const id = +set(() => (this.awake.size ? run() : this.late.set(id, run)), time);
      return id;
    };

  private clear = (id: number): void => {
    clearTimeout(id);
    this.late.delete(id);
  };

  private keepAwake(by: 'page' | 'task', isSo: boolean): void {
    if (isSo) this.awake.add(by);
    else this.awake.delete(by);
    for (const [id, run] of this.late) {
      if (!this.awake.size) return;
      this.late.delete(id);
      run();
    }
  }

  private call(name: string, method: string, ...values: unknown[]): void {
    this.guard(() => {
      const module = this.callable.get(name)?.();
      module?.[method]?.(...values);
    })();
  }

  /** Tells the toolkit's own scripts what has happened. */
  private emit = (event: string, payload: unknown): void => {
    this.call('RCTDeviceEventEmitter', 'emit', event, payload);
    if (event === 'appStateDidChange')
      this.keepAwake('page', (payload as { app_state: string }).app_state === 'active');
  };

  private leave(): void {
    for (const path of this.sockets.close()) this.report(`Was closed, and is open: ${path}`);
    this.hasEnded = true;
  }

  /** Ends the scripts, as a phone does with applications that it has no room for. */
  end(): void {
    if (this.next) throw new Error('The application has begun anew');
    this.leave();
    this.device.disk.database.end();
  }

  /** The same phone, once the application has begun its scripts anew. */
  afterRestart = (): Promise<Phone> => this.until('its scripts begin anew', () => this.next);

  /** Puts another application in front, or this one again; it may not have had a page before. */
  show(isInFront: boolean): void {
    this.emit('appStateDidChange', { app_state: isInFront ? 'active' : 'background' });
    if (isInFront && !this.latest) this.openPage();
  }

  /** Android then opens a new page, and only afterwards closes the one before; an iPhone keeps its page. */
  async changeTextSize(): Promise<void> {
    if (this.device.platform === 'ios') return;
    const before = this.latest;
    this.openPage();
    await new Promise((resolve) => setTimeout(resolve, OLD_PAGE_STAYS));
    this.views.close(before);
    runInContext(`RN$stopSurface(${before})`, this.context);
  }

  /** Comes into another network, and back into the first while the connections open again. */
  async changeNetwork(): Promise<void> {
    const change = (type: string) =>
      this.expo.ExpoNetwork!.emit('onNetworkStateChanged', { type, isConnected: true });
    change('CELLULAR');
    await this.sockets.opening();
    change('WIFI');
  }

  /** Brings up the keyboard, or puts it away. Android then tells a place as if the window had no bars. */
  showKeyboard(isUp: boolean): void {
    const [bottom, height] = [WINDOW.height, isUp ? KEYBOARD : 0];
    const bars = isUp || this.device.platform === 'ios' ? 0 : BARS;
    const place = { screenX: 0, screenY: bottom - height - bars, width: WINDOW.width, height };
    for (const step of ['Will', 'Did'])
      this.emit(`keyboard${step}${isUp ? 'Show' : 'Hide'}`, { duration: 0, endCoordinates: place });
  }

  /** All that is left free below something that is seen. */
  roomBelow = (): number =>
    this.views.shown().reduce((sum, { props }) => sum + Number(props.paddingBottom ?? 0), 0);

  /** Resolves with what is there as soon as it is. */
  async until<T>(what: string, look: () => T | undefined | false): Promise<T> {
    for (const end = Date.now() + PATIENCE; Date.now() < end; ) {
      const seen = look();
      if (seen !== undefined && seen !== false) return seen;
      if (this.next) throw new Error(`The application has begun anew before this: ${what}`);
      await new Promise((resolve) => setTimeout(resolve, 50));
    }
    const texts = this.views.shown().flatMap(({ props }) => props.text ?? []);
    throw new Error(`Not so: ${what}. What is seen: ${texts.join(' | ')}`);
  }

  private find = (name: string | RegExp, isMeant: (view: View) => unknown): Promise<View> =>
    this.until(String(name), () =>
      this.views.read().findLast((view) => isMeant(view) && fits(nameOf(view), name)),
    );

  /** Whether a screen reader comes to something of this name now. */
  has = (name: string): boolean => this.views.read().some((view) => nameOf(view) === name);

  async read(text: string | RegExp): Promise<string> {
    return nameOf(await this.find(text, () => true));
  }

  /** Waits for a picture whose address begins like this. */
  async seePicture(address: string): Promise<void> {
    await this.until(`a picture at ${address}`, () =>
      this.views
        .shown()
        .some(({ props }) => JSON.stringify(props.src ?? props.source ?? '').includes(address)),
    );
  }

  async press(name: string | RegExp): Promise<void> {
    const view = await this.find(name, ({ props }) => props.onClick && !isDisabled(props));
    this.guard(() => this.views.send(view, 'topClick'))();
  }

  /** The page in the topmost web view. */
  async page(): Promise<Document> {
    const view = await this.until('a web page', () => this.viewsOf('RNCWebView').at(-1));
    const { tag, props } = view;
    const ask = this.asPage(!!props.sharedCookiesEnabled);
    const page = this.pages.get(tag) ?? loadPage(view, ask, (...said) => this.tell(view, ...said));
    this.pages.set(tag, page);
    return page;
  }

  /** The views of a kind that can be seen. */
  viewsOf = (kind: string): readonly View[] =>
    this.views.shown().filter((view) => view.kind === kind);

  /** What has been ordered of a view so far. */
  ordersTo = ({ tag }: View): readonly string[] => this.views.orders.get(tag) ?? [];

  /** Lets a view tell of something. */
  tell(view: View, event: string, payload?: object): void {
    this.guard(() => this.views.send(view, event, payload))();
  }

  async fill(name: string, text: string): Promise<void> {
    const field = await this.find(name, ({ kind }) => /TextInput/.test(kind));
    this.guard(() => this.views.send(field, 'topChange', { text, eventCount: 1 }))();
  }

  /** Hands over where the phone has been until now; resolves when the application has done with it. */
  async travel(locations: readonly { timestamp: number }[]): Promise<void> {
    const { platform, disk } = this.device;
    disk.lead = Math.max(disk.lead, locations.at(-1)!.timestamp - Date.now());
    const taskName = await this.until('positions are wanted', () => disk.tracker);
    // Android lets timers rest behind: the task that ought to keep them going ends at once.
    this.keepAwake('task', platform === 'ios');
    // The application may never be done with the first.
    await this.tasks.hand(taskName, { locations: locations.slice(0, 1) });
    const isDone = await this.tasks.hand(taskName, { locations: locations.slice(1) });
    await this.until('the positions are taken', isDone);
    this.keepAwake('task', false);
  }

  /** Brings a push message while the application is in front, which is asked whether it shall be shown. */
  push(title: string, notif: object): void {
    const cargo = { notif: JSON.stringify(notif) };
    const isIphone = this.device.platform === 'ios';
    const request = {
      identifier: crypto.randomUUID(),
      content: { title, body: 'By push message', data: isIphone ? {} : cargo },
      trigger: { type: 'push', payload: isIphone ? cargo : undefined },
    };
    this.expo.ExpoNotificationsHandlerModule!.emit('onHandleNotification', {
      id: request.identifier,
      notification: { date: Date.now(), request },
    });
  }

  /** Presses a notice in the phone's list, which also opens an application that has ended. */
  async pressNotice(id: string): Promise<void> {
    const { disk } = this.device;
    const request = await this.until(`notice ${id}`, () => disk.notices.get(id));
    disk.pressed = { notification: { date: Date.now(), request }, actionIdentifier: 'default' };
    if (this.hasEnded) return;
    this.show(true);
    this.expo.ExpoNotificationsEmitter!.emit('onDidReceiveNotificationResponse', disk.pressed);
  }
}

const isDisabled = ({ accessibilityState }: View['props']) =>
  (accessibilityState as { disabled?: boolean } | undefined)?.disabled;
