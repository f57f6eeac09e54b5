import {useTranslation} from 'react-i18next';
import {StyleSheet, View} from 'react-native';
import {useDispatch} from 'react-redux';
import {AvatarEmpty} from '@/common/avatars/AvatarEmpty';
import {useTypedSelector} from '@/common/hooks/useTypedSelector';
import {Icon} from '@/common/Icon';
import {LeaveHead} from '@/common/leave/LeaveHead';
import {STATUS_BADGE_HEIGHT} from '@/common/styleConstants';
import {Text} from '@/common/Text';
import {theme} from '@/common/theme';
import {Touchable} from '@/common/Touchable';
import type {DateKey} from '@/core/dates';
import {showModalAction, updateModalAction} from '@/store/app/modalActions';
import {ModalTypes} from '@/store/app/modalTypes';
import {sltCurrentSectionId} from '@/store/sections/sectionSelectors';

interface UserPickerFieldProps {
  /** Empty while nobody is chosen. */
  userId: string;
  dateKey: DateKey;
  onChange: (userId: string) => void;
}

/** Chooses a person of the current section who isn't off for the whole day. */
export const UserPickerField = ({userId, dateKey, onChange}: UserPickerFieldProps) => {
  const {t} = useTranslation();
  const dispatch = useDispatch();
  const sectionId = useTypedSelector(sltCurrentSectionId);
  const onUserChange = (ids: readonly string[]) => {
    const [selectedId = null] = ids.slice(-1);
    onChange(selectedId ?? '');
    dispatch(updateModalAction({selectedId}));
  };
  const choose = () =>
    dispatch(
      showModalAction(ModalTypes.USER_LIST_MODAL, {sectionId, dateKey, selectedId: userId || null, onUserChange}),
    );
  return (
    <Touchable accessibilityLabel={t('Choose a user')} onPress={choose} style={styles.row}>
      {userId ? (
        <View style={styles.person}>
          <LeaveHead userId={userId} startDate={dateKey} endDate={dateKey} />
        </View>
      ) : (
        <>
          <View style={styles.nobody}>
            <AvatarEmpty />
          </View>
          <Text style={styles.person}>{t('Choose a user')}</Text>
        </>
      )}
      <Icon name="arrow-right" color={theme.color.navy} />
    </Touchable>
  );
};

const styles = StyleSheet.create({
  row: {flexDirection: 'row', alignItems: 'center', gap: theme.spacing.small},
  // removes the room above the avatar that is kept for a badge
  nobody: {marginTop: -STATUS_BADGE_HEIGHT},
  person: {flex: 1},
});
