import { type Device, FRAME_MS, SCREEN } from './Device.ts';
import { type Callback, withAllMethods } from './Engine.ts';
import { Keyboard } from './Keyboard.ts';

type Props = Record<string, unknown>;

export interface View {
  tag: number;
  name: string;
  props: Props;
  /** React's instance handle of this view. */
  handle: unknown;
  children: View[];
}

export const ROOT_TAG = 1;

/** The time that a server's picture takes to load: long enough that a capture has to wait for it. */
const LOAD_MS = 2000;

/** Results of `compareDocumentPosition`. */
const [DISCONNECTED, CONTAINED_BY] = [1, 16];

const isText = (view?: View) => /Text/.test(view?.name ?? '');
const isModal = (view: View) => view.name.endsWith('ModalHostView');
const textOf = (view: View): string =>
  view.name === 'RCTRawText' ? String(view.props.text) : view.children.map(textOf).join('');

/**
 * There is no layout: a view has the size in its props, or the screen's if it stretches, or the size of a
 * row.
 */
function frameOf({ props = {} }: Partial<View>) {
  const stretches = props.flex || props.flexGrow || props.top === 0;
  const height = Number(props.height) || (stretches ? SCREEN.height : 80);
  return { x: 0, y: 0, width: Number(props.width) || SCREEN.width, height };
}

const box = (view: View) => Object.values(frameOf(view));

const measuring = {
  measure: (view: View, done: Callback) => done(...box(view), 0, 0),
  measureInWindow: (view: View, done: Callback) => done(...box(view)),
  measureLayout: (view: View, _from: View, _fail: Callback, done: Callback) => done(...box(view)),
  getBoundingClientRect: box,
};

const isPicture = ({ name }: View) => name.endsWith('ExpoImage');

const layoutProps =
  /^(position|inset|top|right|bottom|left|start|end|(min|max)?(width|height)|margin|padding|flex|align|justify|(row|column)?gap$|aspectRatio|direction)/i;

/** React Native creates no native view for a <View> that only affects the layout. */
const hasNativeView = ({ name, props, children }: View): boolean =>
  name !== 'RCTView' ||
  Object.keys(props).some((prop) => props[prop] != null && !layoutProps.test(prop)) ||
  children.some(hasNativeView);

const hasHeight = ({ props, children }: View): boolean =>
  Number(props.height) > 0 || children.some(hasHeight);

const copy = (view: View, props?: Props, children = view.children): View => ({
  ...view,
  props: { ...view.props, ...props },
  children,
});

/** The native views, as a simple tree. */
export class Views {
  readonly #device: Device;
  #roots: View[] = [];
  #mounted = new Map<number, { view: View; parent?: View }>();
  /** The times at which pictures finish fading in, by the tags of their views. */
  #fades = new Map<number, number>();
  #dispatch?: Callback;
  #rootHandle: unknown;
  readonly keyboard: Keyboard;
  /** The modals whose windows have received the system's focus. */
  #windowsInFront = new Set<number>();

  constructor(device: Device) {
    this.#device = device;
    this.keyboard = new Keyboard(device, this);
    const nativeFabricUIManager = withAllMethods({
      ...measuring,
      createNode: (tag: number, name: string, _root: number, props: Props, handle: unknown) =>
        copy({ tag, name, props, handle, children: [] }),
      cloneNode: (view: View) => copy(view),
      cloneNodeWithNewProps: (view: View, props: Props) => copy(view, props),
      cloneNodeWithNewChildren: (view: View) => copy(view, {}, []),
      cloneNodeWithNewChildrenAndProps: (view: View, props: Props) => copy(view, props, []),
      appendChild: (parent: View, child: View) => parent.children.push(child),
      createChildSet: () => [],
      appendChildToSet: (set: View[], child: View) => set.push(child),
      completeRoot: (_root: number, set: View[]) => this.#commit(set),
      dispatchCommand: (view: View, command: string) => {
        if (command === 'focus') this.#focus(view);
        if (command === 'blur') this.keyboard.blur(view);
      },
      registerEventHandler: (dispatch: Callback) => (this.#dispatch = dispatch),
      findShadowNodeByTag_DEPRECATED: (tag: number) => this.#mounted.get(tag)?.view,
      unstable_getCurrentEventPriority: () => 0,
      unstable_DefaultEventPriority: 0,
      unstable_DiscreteEventPriority: 1,
      unstable_ContinuousEventPriority: 2,
      unstable_IdleEventPriority: 3,
    });
    device.engine.define({ nativeFabricUIManager });
    device.sizeOfCopy = (tag) => this.#sizeOfCopy(this.#mounted.get(tag)!.view);
  }

  /** React Native's NativeDOM module, which implements the methods of a view's ref. */
  readonly domModule = {
    ...measuring,
    linkRootNode: (_root: number, handle: unknown) => {
      this.#rootHandle = handle;
      return { tag: ROOT_TAG };
    },
    isConnected: ({ tag }: View) => this.#mounted.has(tag),
    getParentNode: ({ tag }: View) =>
      tag === ROOT_TAG ? null : (this.#mounted.get(tag)?.parent?.handle ?? this.#rootHandle),
    compareDocumentPosition: (view: View, other: View) =>
      this.#around(other).some(({ tag }) => tag === view.tag) ? CONTAINED_BY : DISCONNECTED,
    getChildNodes: ({ tag }: View) => this.#mounted.get(tag)?.view.children.map(({ handle }) => handle) ?? [],
    getOffset: () => [null, 0, 0],
    getTagName: ({ name }: View) => `RN:${name}`,
  };

  readonly keyboardModule = {
    setFocusTo: () => this.keyboard.field && this.#focus(this.keyboard.field),
    viewPositionInWindow: async () => ({ x: 0, y: 0, ...SCREEN }),
  };

  /**
   * The visible views, by test id, label, placeholder and text. If two have the same name, the front one
   * counts.
   */
  byName(views = this.#roots, found = new Map<string, View>()): Map<string, View> {
    for (const view of views) {
      const { display, activityState, testID, accessibilityLabel, placeholder } = view.props;
      if (display === 'none' || activityState === 0) continue;
      for (const name of [testID, accessibilityLabel, placeholder, isText(view) && textOf(view)])
        if (name) found.set(String(name), view);
      if (isText(view)) continue;
      this.byName(view.name === 'RNSScreenStack' ? view.children.slice(-1) : view.children, found);
    }
    return found;
  }

  /**
   * The screen that defines the look of iOS's status bar: the last of the outermost stack that isn't a modal.
   */
  screenUnderStatusBar(): View | undefined {
    const stack = [...this.#mounted.values()].find(({ view }) => view.name === 'RNSScreenStack')?.view;
    return stack?.children.findLast(({ name }) => name === 'RNSScreen');
  }

  named(name: string): View[] {
    return [...this.#mounted.values()].map(({ view }) => view).filter((view) => view.name === name);
  }

  #focus(field: View): void {
    const modal = this.#around(field).find(isModal);
    this.keyboard.focus(field, !modal || this.#windowsInFront.has(modal.tag));
  }

  /**
   * The gesture detectors that receive touches of this view: the one directly inside it, and those around it.
   */
  detectorsAt(view: View): View[] {
    return [...view.children, ...this.#around(view)].filter(
      ({ name }) => name === 'RNGestureHandlerDetector',
    );
  }

  send(view: View, type: string, event: object): void {
    this.#device.guard(() =>
      this.#dispatch?.(view.handle, type, { target: view.tag, timestamp: performance.now(), ...event }),
    );
  }

  #around(view: View): View[] {
    const parent = this.#mounted.get(view.tag)?.parent;
    return parent ? [parent, ...this.#around(parent)] : [];
  }

  #commit(roots: View[]): void {
    const before = this.#mounted;
    this.#roots = roots;
    this.#mounted = new Map();
    const mount = (view: View, parent?: View) => {
      this.#mounted.set(view.tag, { view, parent });
      const old = before.get(view.tag)?.view;
      if (old !== view) this.#check(view, parent);
      if (!old) this.#device.later(() => this.#layOut(view));
      if (isPicture(view) && old?.props.source !== view.props.source)
        this.#device.later(() => this.#loadPicture(view));
      for (const child of view.children) mount(child, view);
    };
    for (const root of roots) mount(root);
    this.keyboard.hideUnless((tag) => this.#mounted.has(tag));
  }

  /** Reports mistakes that work in browsers, but not on phones. */
  #check(view: View, parent?: View): void {
    const { disk, report } = this.#device;
    for (const { uri } of isPicture(view) ? (view.props.source as { uri: string }[]) : [])
      if (uri.startsWith('file:') && !disk.holds(uri)) report(`No such picture: ${uri}`);
    // Such a view shows nothing, so its only purpose is to be touched. That needs a native view.
    if (view.props.position === 'absolute' && hasHeight(view) && !hasNativeView(view))
      report('A touch area without a native view: it needs collapsable={false}');
    if (view.name === 'RCTRawText' && !isText(parent)) report(`Text outside <Text>: "${textOf(view)}"`);
    if (parent?.name === 'RNSScreenStack' && view.props.fullScreenSwipeEnabled !== 'false')
      report('A new iPhone leaves this screen at any swipe to the right');
    for (const [name, value] of Object.entries(view.props))
      if (Number.isNaN(value)) report(`NaN as the ${name} of a ${view.name}`);
  }

  #layOut(view: View): void {
    if (!this.#mounted.has(view.tag)) return;
    const frame = frameOf(view);
    if (view.props.onLayout) this.send(view, 'topLayout', { layout: frame });
    if (view.props.autoFocus) this.#focus(view);
    if (isModal(view)) {
      this.send(view, 'topShow', {});
      this.#device.later(() => this.#windowsInFront.add(view.tag), 3 * FRAME_MS);
    }
    if (view.name === 'RNCSafeAreaProvider')
      this.send(view, 'topInsetsChange', { frame, insets: { top: 47, right: 0, bottom: 34, left: 0 } });
  }

  /** Loads every picture. Like both systems, it sends "display" when the picture begins to fade in. */
  #loadPicture(view: View): void {
    const [source] = view.props.source as { uri: string }[];
    if (!source || !this.#mounted.has(view.tag)) return;
    this.send(view, 'topLoadStart', {});
    const arrive = () => {
      const { duration = 0 } = Object(view.props.transition);
      this.#fades.set(view.tag, performance.now() + duration);
      this.send(view, 'topDisplay', {});
      this.send(view, 'topLoad', { cacheType: 'none', source: { width: 100, height: 100 } });
    };
    this.#device.later(arrive, source.uri.startsWith('http') ? LOAD_MS : 0);
  }

  #sizeOfCopy(view: View) {
    const { system, report } = this.#device;
    const inside = (at: View): View[] => [at, ...at.children.flatMap(inside)];
    for (const { tag, name, props } of inside(view)) {
      if (this.#fades.get(tag)! > performance.now())
        report('A capture shows a picture that is still fading in');
      if (system === 'android' && (props.filter || props.mixBlendMode))
        report(`Android can't capture a view with a filter or a blend mode: ${name}`);
    }
    const { width, height } = frameOf(view);
    return { width: Math.round(width * SCREEN.scale), height: Math.round(height * SCREEN.scale) };
  }
}
