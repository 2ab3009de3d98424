import { faultsOf, keepsPlaces, turnOf } from './map';
import type { Platform } from './modules';

/** One of the phone's views, as React Native describes it. */
export interface View {
  readonly tag: number;
  readonly kind: string;
  readonly props: Readonly<Record<string, unknown>>;
  readonly children: View[];
  /** What React Native wants to get back with each event of the view. */
  readonly owner: unknown;
}

type Dispatch = (owner: unknown, event: string, payload: object) => void;

export const WINDOW = { x: 0, y: 0, width: 390, height: 844 };
const PLACE = [WINDOW.x, WINDOW.y, WINDOW.width, WINDOW.height] as const;

/** After so long a phone's map is ready, in ms. */
const MAP_COMES = 50;

/** A phone that has much to do lays out the window of a marker after so long, and then draws it; in ms. */
const [WINDOW_COMES, DRAWING] = [100, 10];

/** Pages that are covered by others, and whatever is not drawn. */
const isShown = ({ props }: View, place: number, { kind, children }: View) =>
  props.display !== 'none' &&
  props.activityState !== 0 &&
  !props.hidden &&
  !(kind === 'RNSScreenStack' && place < children.length - 1);

const heightOf = ({ props }: View) => Number(props.zIndex ?? 0);

/** Android and iPhones each have a word of their own for what isn't read out. */
const isSilent = ({ accessibilityElementsHidden, importantForAccessibility }: View['props']) =>
  accessibilityElementsHidden || importantForAccessibility === 'no-hide-descendants';

/** What a screen reader comes to: on an iPhone, nothing beside a view that calls itself modal. */
function readOf(views: readonly View[]): readonly View[] {
  const modal = views.findLast(({ props }) => props.accessibilityViewIsModal);
  return modal ? [modal] : views.filter(({ props }) => !isSilent(props));
}

function* below(view: View, isRead = false): Generator<View> {
  yield view;
  const shown = view.children
    .filter((child, place) => isShown(child, place, view))
    .sort((a, b) => heightOf(a) - heightOf(b));
  for (const child of isRead ? readOf(shown) : shown) yield* below(child, isRead);
}

const textOf = ({ props, children }: View): string =>
  isSilent(props) ? '' : String(props.text ?? '') + children.map(textOf).join('');

/** What a screen reader calls a view. */
export const nameOf = (view: View): string => String(view.props.accessibilityLabel ?? textOf(view));

/** Whether it is the window of a marker. */
const isWindow = ({ kind }: View): boolean => kind.endsWith('Callout');

/** Every view fills the window: nothing here depends on where one stands. */
export class Views {
  /** What is on each of the application's pages. */
  private readonly pages = new Map<number, View[]>();
  private readonly closed = new Set<number>();
  private dispatch: Dispatch = () => {};
  private readonly known = new Set<number>();
  /** The names of what has been ordered of each view. */
  readonly orders = new Map<number, string[]>();

  /** The windows of markers that are drawn. */
  private readonly drawn = new Set<number>();
  private readonly ready = new Set<number>();
  /** What covers each map. */
  private readonly paddings = new Map<number, string>();
  /** How each marker is turned. */
  private readonly turns = new Map<number, number | undefined>();
  /** What lies on each map, in its order. */
  private readonly onMaps = new Map<number, number[]>();

  constructor(
    private readonly platform: Platform,
    private readonly report: (fault: string) => void,
  ) {}

  send = (view: View, event: string, payload: object = {}): void => {
    if (event === 'topMapReady') this.ready.add(view.tag);
    this.dispatch(view.owner, event, { target: view.tag, ...payload });
  };

  /** All that can be seen, from the lowest to the topmost. */
  shown = (): View[] => [...this.pages.values()].flat().flatMap((root) => [...below(root)]);

  /** What of it a screen reader comes to. */
  read = (): View[] => [...this.pages.values()].flat().flatMap((root) => [...below(root, true)]);

  /** What the scripts still draw there is not seen. */
  close(page: number): void {
    this.pages.delete(page);
    this.closed.add(page);
  }

  private lookAtMap({ tag, children, props }: View): void {
    const padding = JSON.stringify(props.mapPadding);
    const isCoveredAnew = this.paddings.has(tag) && this.paddings.get(tag) !== padding;
    if (isCoveredAnew && !this.ready.has(tag)) this.report('A map is covered before it is ready');
    this.paddings.set(tag, padding);
    const now = children.map((child) => child.tag);
    if (!keepsPlaces(this.onMaps.get(tag) ?? [], now)) this.report('A map forgets what is on it');
    this.onMaps.set(tag, now);
  }

  private lookAtMarker(marker: View): void {
    const { tag, props } = marker;
    const isTurned = this.turns.has(tag) && this.turns.get(tag) !== turnOf(marker);
    if (isTurned && !props.tracksViewChanges) this.report('A marker turns, and the map looks away');
    this.turns.set(tag, turnOf(marker));
  }

  private bringWindow({ tag, children }: View): void {
    setTimeout(() => {
      for (const child of children) this.greet(child);
      setTimeout(() => this.drawn.add(tag), DRAWING);
    }, WINDOW_COMES);
  }

  private greet(view: View): void {
    if (!isWindow(view)) for (const child of view.children) this.greet(child);
    if (this.platform === 'android' && view.kind === 'RNMapsMapView') this.lookAtMap(view);
    if (view.kind === 'RNMapsMarker') this.lookAtMarker(view);
    if (this.known.has(view.tag)) return;
    this.known.add(view.tag);
    for (const fault of faultsOf(view, this.platform)) this.report(fault);
    if (isWindow(view)) this.bringWindow(view);
    if (view.props.onLayout) this.send(view, 'topLayout', { layout: WINDOW });
    // One that comes anew is ready when its story says so.
    if (view.kind !== 'RNMapsMapView' || view.props.initialCamera) return;
    setTimeout(() => this.send(view, 'topMapReady'), MAP_COMES);
  }

  /** What React Native's renderer works with. */
  readonly manager = {
    createNode: (
      tag: number,
      kind: string,
      _root: number,
      props: object,
      owner: unknown,
    ): View => ({
      tag,
      kind,
      props: { ...props },
      owner,
      children: [],
    }),
    cloneNode: (view: View): View => ({ ...view, children: [...view.children] }),
    cloneNodeWithNewChildren: (view: View): View => ({ ...view, children: [] }),
    cloneNodeWithNewProps: (view: View, props: object): View => ({
      ...view,
      children: [...view.children],
      props: { ...view.props, ...props },
    }),
    cloneNodeWithNewChildrenAndProps: (view: View, props: object): View => ({
      ...view,
      children: [],
      props: { ...view.props, ...props },
    }),
    createChildSet: (): View[] => [],
    appendChild: (view: View, child: View) => {
      view.children.push(child);
      return view;
    },
    appendChildToSet: (children: View[], child: View) => void children.push(child),
    completeRoot: (page: number, children: View[]) => {
      if (this.closed.has(page)) return;
      this.pages.set(page, children);
      setTimeout(() => {
        if (!this.closed.has(page)) for (const view of children) this.greet(view);
      });
    },
    registerEventHandler: (dispatch: Dispatch) => {
      this.dispatch = dispatch;
    },
    measure: (_view: View, tell: (...place: number[]) => void) => tell(...PLACE, 0, 0),
    measureInWindow: (_view: View, tell: (...place: number[]) => void) => tell(...PLACE),
    measureLayout: (_view: View, _other: View, _fail: unknown, tell: (...p: number[]) => void) =>
      tell(...PLACE),
    getBoundingClientRect: () => PLACE,
    setIsJSResponder() {},
    dispatchCommand: ({ tag }: View, name: string) => {
      const marker = this.shown().find((view) => view.tag === tag);
      const window = marker?.children.find(isWindow);
      if (name === 'showCallout' && !(window && this.drawn.has(window.tag)))
        this.report('A window opens before it is drawn');
      this.orders.set(tag, [...(this.orders.get(tag) ?? []), name]);
    },
    sendAccessibilityEvent() {},
    setNativeProps() {},
    unstable_DefaultEventPriority: 1,
    unstable_DiscreteEventPriority: 2,
    unstable_ContinuousEventPriority: 3,
    unstable_IdleEventPriority: 4,
    unstable_getCurrentEventPriority: () => 1,
  };
}
