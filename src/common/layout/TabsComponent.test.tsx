import {fireEvent, render, screen} from '@testing-library/react-native';
import {press} from '@/testing/screen';
import {Text} from '../Text';
import {TabsComponent} from './TabsComponent';

test('tabs change by a press or a swipe; a disabled tab can’t be pressed', () => {
  const places: number[] = [];
  const tabs = ['First', 'Second', 'Third'].map(heading => ({
    heading,
    tabComponent: <Text>{`${heading} page`}</Text>,
    disabled: heading === 'Second',
  }));
  render(<TabsComponent tabs={tabs} onChangeTab={({i}) => places.push(i)} />);
  const pages = screen.getByText('First page').parent!.parent!;
  fireEvent(pages, 'layout', {nativeEvent: {layout: {width: 300}}});
  const scrollTo = (x: number) => fireEvent.scroll(pages, {nativeEvent: {contentOffset: {x}}});
  press('Second');
  press('First');
  [150, 290, 300].forEach(x => scrollTo(x));
  // a browser jumps back when another screen has covered the tabs
  scrollTo(0);
  expect(places).toEqual([2]);
  press('First');
  expect(places).toEqual([2, 0]);
});
