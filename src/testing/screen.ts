import {fireEvent, screen} from '@testing-library/react-native';

/** Presses the control with this text or label. */
export const press = (name: string | RegExp) =>
  fireEvent.press(screen.queryByText(name) ?? screen.getByLabelText(name));

export const tapBackdrop = () => fireEvent(screen.getByTestId('Backdrop'), 'responderRelease');

export const see = (...texts: readonly (string | RegExp)[]) =>
  texts.forEach(text => expect(screen.getByText(text)).toBeVisible());
export const dontSee = (...texts: readonly (string | RegExp)[]) =>
  expect(texts.filter(text => screen.queryAllByText(text).length)).toEqual([]);
