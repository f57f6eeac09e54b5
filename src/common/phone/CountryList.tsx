import {useState} from 'react';
import {useTranslation} from 'react-i18next';
import {FlatList, StyleSheet, View} from 'react-native';
import {TextInput} from '../forms/TextInput';
import {Text} from '../Text';
import {theme} from '../theme';
import {Touchable} from '../Touchable';
import {countries, countryOf, type Country} from './countries';

const matches = (search: string) => {
  const text = search.trim().toLowerCase();
  return ({name, dialCode}: Country) => name.toLowerCase().includes(text) || dialCode.includes(text);
};

const ROW = 44;
/** The list opens with Singapore, where most of our users are, in the middle. */
const FIRST_SHOWN = countries.indexOf(countryOf('sg')) - 3;

/** A list of countries, with a field to search by name or calling code. */
export const CountryList = ({onSelect}: {onSelect: (country: Country) => void}) => {
  const {t} = useTranslation();
  const [search, setSearch] = useState('');
  return (
    <View style={styles.list}>
      <TextInput value={search} onChangeText={setSearch} placeholder={t('Search')} style={styles.search} />
      <FlatList
        data={countries.filter(matches(search))}
        keyExtractor={({iso2}) => iso2}
        keyboardShouldPersistTaps="handled"
        initialScrollIndex={search ? undefined : FIRST_SHOWN}
        getItemLayout={(_list, index) => ({length: ROW, offset: ROW * index, index})}
        renderItem={({item}) => (
          <Touchable onPress={() => onSelect(item)} style={styles.row}>
            <Text style={styles.flag}>{item.flag}</Text>
            <Text style={styles.name}>{item.name}</Text>
            <Text style={styles.dialCode}>{item.dialCode}</Text>
          </Touchable>
        )}
      />
    </View>
  );
};

const styles = StyleSheet.create({
  list: {height: 360, flexShrink: 1},
  search: {paddingHorizontal: theme.spacing.small, borderRadius: 22, backgroundColor: theme.color.gray5},
  row: {flexDirection: 'row', alignItems: 'center', height: ROW, gap: theme.spacing.mini},
  flag: {fontSize: 22},
  name: {flex: 1},
  dialCode: {color: theme.color.gray1},
});
