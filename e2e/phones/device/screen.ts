import { setImmediate } from 'node:timers';

import { WINDOW } from './host.ts';

export type View = {
  tag: number;
  name: string;
  props: Record<string, unknown>;
  /** React's handle for the view, needed to send it events. */
  handle: unknown;
  children: View[];
};

type Dispatch = (handle: unknown, type: string, payload: object) => void;

let views: View[] = [];
let isSplashShown = true;
let dispatchToReact: Dispatch;

/** Until then the picture of the start covers everything. */
export const hideSplash = () => void (isSplashShown = false);

/** Every view on the phone with those around it, the nearest first. */
export function* allViews(list = views, parents: View[] = []): Generator<[View, View[]]> {
  for (const view of list) {
    yield [view, parents];
    yield* allViews(view.children, [view, ...parents]);
  }
}

const isHidden = ({ props }: View) =>
  props.display === 'none' ||
  props.visible === false ||
  props.activityState === 0 ||
  props.accessibilityElementsHidden === true ||
  props.importantForAccessibility === 'no-hide-descendants';

/** Those that a shopper can see or a screen reader reach, from back to front. */
export const visibleViews = () =>
  isSplashShown ? [] : [...allViews()].filter(([view, parents]) => ![view, ...parents].some(isHidden));

export const dispatch = (view: View, type: string, payload: object = {}) =>
  dispatchToReact(view.handle, type, { ...payload, target: view.tag });

const AREA = [0, 0, WINDOW.width, WINDOW.height];

/** The events that a phone sends for a new view. There is no layout: every view has the size of the window. */
function* newsOf({ name, props }: View, index: number): Generator<[type: string, payload?: object]> {
  const { width, height } = WINDOW;
  if (props.onLayout) yield ['topLayout', { layout: { x: index * width, y: index * height, width, height } }];
  if (name === 'RNCSafeAreaProvider') {
    const insets = { top: 20, right: 0, bottom: 0, left: 0 };
    yield ['topInsetsChange', { insets, frame: { x: 0, y: 0, width, height } }];
  }
  if (name.includes('Image')) {
    yield ['topLoad', { source: { width, height } }];
    yield ['topLoadEnd'];
  }
  if (name.includes('ModalHostView')) yield ['topShow'];
  if (name === 'RNPDFPdfView') yield ['topChange', { message: 'loadComplete|1' }];
}

const known = new Set<number>();

function tellOfNewViews() {
  const added = [...allViews()].filter(([{ tag }]) => !known.has(tag));
  for (const [view, [parent]] of added) {
    known.add(view.tag);
    for (const news of newsOf(view, parent ? parent.children.indexOf(view) : 0)) dispatch(view, ...news);
  }
}

const copy = (view: View, props: object, children: View[]): View => ({
  ...view,
  props: { ...view.props, ...props },
  children,
});

/** React's renderer draws with these. Views that it has handed over never change, they are replaced. */
export const nativeFabricUIManager = {
  createNode(tag: number, name: string, _root: number, props: object | null, handle: unknown): View {
    const lost = Object.entries(props ?? {}).find(([key, value]) => value === null && key !== 'selection');
    // A browser keeps the value. `createStyle` leaves out what is absent.
    if (lost)
      throw new Error(`An undefined "${lost[0]}" takes back what an earlier style gives this ${name}`);
    return { tag, name, props: { ...props }, handle, children: [] };
  },
  cloneNodeWithNewProps: (view: View, props: object) => copy(view, props, view.children),
  cloneNodeWithNewChildren: (view: View, children: View[] = []) => copy(view, {}, children),
  cloneNodeWithNewChildrenAndProps: (view: View, ...changes: [props: object] | [View[], props: object]) =>
    changes.length === 1 ? copy(view, changes[0], []) : copy(view, changes[1], changes[0]),
  appendChild(parent: View, child: View) {
    parent.children.push(child);
    return parent;
  },
  createChildSet: (): View[] => [],
  appendChildToSet: (set: View[], child: View) => void set.push(child),
  completeRoot(_root: number, set: View[]) {
    views = set;
    setImmediate(tellOfNewViews);
  },
  registerEventHandler: (handler: Dispatch) => void (dispatchToReact = handler),
  configureNextLayoutAnimation: (_animation: object, onEnd: () => void) => void setImmediate(onEnd),
  setIsJSResponder: () => undefined,
  dispatchCommand: () => undefined,
};

type Reply = (...area: number[]) => void;

/** Questions about views that are drawn. */
export const NativeDOMCxx = {
  linkRootNode: () => ({}),
  setNativeProps: () => undefined,
  getParentNode({ tag }: View) {
    const [, [parent] = []] = [...allViews()].find(([view]) => view.tag === tag) ?? [];
    return parent?.handle ?? null;
  },
  measure: (_view: View, reply: Reply) => reply(...AREA, 0, 0),
  measureInWindow: (_view: View, reply: Reply) => reply(...AREA),
};
