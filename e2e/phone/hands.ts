// Uses the app as a person does: looks for a text or a label, and touches it.
import {textOf, type createScreen, type View} from './views';

const isText = ({name}: View) => /Text$/.test(name) && name !== 'RCTRawText';

type Screen = ReturnType<typeof createScreen>;
const PATIENCE = 60_000;
/** The app draws what a touch has changed before the next one comes. */
const pause = () => new Promise(resolve => setTimeout(resolve, 50));

export const createHands = ({list, fire}: Screen, faults: readonly string[]) => {
  /** What lies on top comes last. */
  const find = (name: string) => {
    const views = list();
    const place = views.findLastIndex(({view: {props}}) => props.accessibilityLabel === name || props.testID === name);
    if (place < 0) return views.findLast(({view}) => isText(view) && textOf(view) === name);
    // a touch on a view that is no control meets the one within it
    const isControl = views[place]?.view.props.accessible !== false;
    return isControl ? views[place] : views.slice(place).find(({view}) => view.props.accessible);
  };
  const waitFor = async <Found>(look: () => Found | undefined, what: string) => {
    for (const end = Date.now() + PATIENCE; Date.now() < end && !faults.length; await pause()) {
      const found = look();
      if (found) return found;
    }
    const texts = list().flatMap(({view: {props}}) => (typeof props.text === 'string' ? [props.text] : []));
    throw new Error([`${what} did not come. On the screen: ${texts.join(' | ')}`, ...faults].join('\n'));
  };
  /** Waits for a text, a label or a test id. */
  const see = (name: string) => waitFor(() => find(name), `"${name}"`);
  const seeEnabled = async (name: string) => {
    const {view} = await waitFor(() => [find(name)].find(found => found && !found.isDisabled), `"${name}"`);
    return view;
  };

  let time = 0;
  return {
    waitFor,
    see,
    seeNoMore: (name: string) => waitFor(() => !find(name) || undefined, `The end of "${name}"`),
    press: async (name: string) => {
      const view = await seeEnabled(name);
      for (const event of ['topTouchStart', 'topTouchEnd']) {
        time += 100;
        const touch = {
          target: view.tag,
          identifier: 0,
          pageX: 5,
          pageY: 5,
          locationX: 5,
          locationY: 5,
          timestamp: time,
        };
        const touches = event === 'topTouchStart' ? [touch] : [];
        fire(view, event, {...touch, touches, targetTouches: touches, changedTouches: [touch]});
      }
      await pause();
    },
    type: async (name: string, text: string) => {
      const view = await seeEnabled(name);
      fire(view, 'topFocus');
      fire(view, 'topChange', {text, eventCount: 1});
      await pause();
    },
  };
};
