import {createStackNavigator} from '@react-navigation/stack';
import {fireEvent, render, screen} from '@testing-library/react-native';
import {useState} from 'react';
import {openApp} from '@/testing/openApp';
import {press, see} from '@/testing/screen';
import {TextInput} from '../forms/TextInput';
import {HeaderRightButton} from './HeaderRightButton';
import {StackHeader} from './StackHeader';
import {useHeader} from './useHeader';

const Stack = createStackNavigator();
const saved: string[] = [];

const Form = () => {
  const [name, setName] = useState('');
  useHeader({right: <HeaderRightButton text={`Save ${name}`} onPress={() => saved.push(name)} />});
  return <TextInput accessibilityLabel="Name" value={name} onChangeText={setName} />;
};

test('a header button knows what was typed last, and typing does not draw the navigator again', () => {
  const {Providers} = openApp();
  const header = jest.fn(({options}) => <StackHeader look={{}} options={options} />);
  render(
    <Providers>
      <Stack.Navigator screenOptions={{header}}>
        <Stack.Screen name="Form" component={Form} />
      </Stack.Navigator>
    </Providers>,
  );
  header.mockClear();
  ['K', 'Ko'].forEach(text => fireEvent.changeText(screen.getByLabelText('Name'), text));
  see('Save Ko');
  press('Save Ko');
  expect(saved).toEqual(['Ko']);
  expect(header).not.toHaveBeenCalled();
});
