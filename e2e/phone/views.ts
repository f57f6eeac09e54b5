// The phone's screen: React Native's renderer ("Fabric") builds a tree of views here, and hears of the touches.
import type {Engine} from './engine';

export interface View {
  /** The native component, such as "RCTText". */
  name: string;
  tag: number;
  props: Record<string, unknown> & {accessibilityState?: {disabled?: boolean}};
  children: View[];
  /** By this React knows the component when an event reaches the view. */
  instance: unknown;
}
export type ViewListener = (view: View, fire: (event: string, payload: object) => void) => void;
type Handler = (instance: unknown, event: string, payload: object) => void;

const SIZE = {width: 390, height: 844};
/** These views may hold bare text. */
const IS_TEXT = /Text$|TextInput/;

export const createScreen = (engine: Engine, report: (fault: string) => void) => {
  const roots = new Map<number, View[]>();
  /** The tags of the views on the screen. */
  let shown = new Set<number>();
  const listeners = new Map<string, ViewListener>();
  let handle: Handler = () => undefined;

  const fire = (view: View, event: string, payload: object = {}) => {
    if (shown.has(view.tag)) engine.enter(() => handle(view.instance, event, {target: view.tag, ...payload}));
  };

  /** Looks at each view when it appears. */
  const inspect = (view: View, before: Set<number>, parent?: View) => {
    shown.add(view.tag);
    if (!before.has(view.tag)) {
      if (view.name === 'RCTRawText' && !(parent && IS_TEXT.test(parent.name)))
        report(`A text outside a text element: ${JSON.stringify(view.props.text)}`);
      if (view.props.onLayout) engine.later(() => fire(view, 'topLayout', {layout: {x: 0, y: 0, ...SIZE}}));
      const listener = listeners.get(view.name);
      if (listener) engine.later(() => listener(view, (event, payload) => fire(view, event, payload)));
    }
    view.children.forEach(child => inspect(child, before, view));
  };

  const renderer = {
    createNode: (tag: number, name: string, _root: number, props: object, instance: unknown): View => ({
      name,
      tag,
      props: {...props},
      children: [],
      instance,
    }),
    cloneNodeWithNewProps: (view: View, props: object) => ({...view, props: {...view.props, ...props}}),
    cloneNodeWithNewChildren: (view: View, children: View[] = []) => ({...view, children: [...children]}),
    /** The children are left out when there are none. */
    cloneNodeWithNewChildrenAndProps: (view: View, ...given: [object] | [View[], object]) => {
      const [children, props] = given.length === 2 ? given : [[], given[0]];
      return {...view, children: [...children], props: {...view.props, ...props}};
    },
    appendChild: (parent: View, child: View) => {
      parent.children.push(child);
      return parent;
    },
    createChildSet: (): View[] => [],
    appendChildToSet: (set: View[], child: View) => void set.push(child),
    completeRoot: (root: number, views: View[]) => {
      roots.set(root, views);
      const before = shown;
      shown = new Set();
      [...roots.values()].flat().forEach(view => inspect(view, before));
    },
    registerEventHandler: (handler: Handler) => (handle = handler),
    findShadowNodeByTag_DEPRECATED: () => null,
    dispatchCommand: () => undefined,
    setIsJSResponder: () => undefined,
    unstable_DiscreteEventPriority: 2,
    unstable_ContinuousEventPriority: 8,
    unstable_IdleEventPriority: 268435456,
    unstable_getCurrentEventPriority: () => 32,
  };

  /** All views from top to bottom, those of covered screens first. A view within a disabled one is disabled, too. */
  const list = () => {
    const all: {view: View; isDisabled: boolean}[] = [];
    const add = (view: View, isParentDisabled: boolean) => {
      const isDisabled = isParentDisabled || view.props.accessibilityState?.disabled === true;
      all.push({view, isDisabled});
      view.children.forEach(child => add(child, isDisabled));
    };
    [...roots.values()].flat().forEach(view => add(view, false));
    return all;
  };
  return {
    renderer,
    fire,
    list,
    /** Hears of each new view of a native component, and can send it events. */
    onView: (name: string, listener: ViewListener) => void listeners.set(name, listener),
  };
};

export const textOf = ({props, children}: View): string =>
  `${typeof props.text === 'string' ? props.text : ''}${children.map(textOf).join('')}`;
