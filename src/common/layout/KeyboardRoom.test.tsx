import {HeaderHeightContext} from '@react-navigation/elements';
import {act, fireEvent, render, screen} from '@testing-library/react-native';
import {DeviceEventEmitter, StyleSheet} from 'react-native';
import {Text} from '../Text';
import {KeyboardRoom} from './KeyboardRoom';
import {TabsComponent} from './TabsComponent';

const SCREEN = 800;
const KEYBOARD = 300;
const HEADER = 100;
const TABS = 50;

/** Tells the view around a text how high it is. */
const layOut = (text: string, height: number) =>
  fireEvent(screen.getByText(text), 'layout', {nativeEvent: {layout: {x: 0, y: 0, height}}, persist: () => undefined});

const form = (
  <KeyboardRoom>
    <Text>Form</Text>
  </KeyboardRoom>
);
test.each([
  ['without a header', form, 0],
  ['below a header', <HeaderHeightContext key={0} value={HEADER} children={form} />, HEADER],
  [
    'below a header and tabs',
    <HeaderHeightContext key={0} value={HEADER}>
      <TabsComponent tabs={[{heading: 'Tab', tabComponent: form}]} />
    </HeaderHeightContext>,
    HEADER + TABS,
  ],
])('a form %s gives way by the whole keyboard', async (_case, page, top) => {
  render(page);
  if (screen.queryByText('Tab')) layOut('Tab', TABS);
  layOut('Form', SCREEN - top);
  await act(async () => DeviceEventEmitter.emit('keyboardWillShow', {endCoordinates: {screenY: SCREEN - KEYBOARD}}));
  const paddings: unknown[] = [];
  for (let view: typeof screen.root | null = screen.getByText('Form'); view; view = view.parent) {
    paddings.push(StyleSheet.flatten(view.props.style)?.paddingBottom);
  }
  expect(paddings).toContain(KEYBOARD);
});
