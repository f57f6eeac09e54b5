import {useState} from 'react';
import {useTranslation} from 'react-i18next';
import {StyleSheet} from 'react-native';
import {useDispatch} from 'react-redux';
import {useTypedSelector} from '@/common/hooks/useTypedSelector';
import {Icon} from '@/common/Icon';
import {withModal, type WithModal} from '@/common/modals/withModal';
import {Spinner} from '@/common/placeholders/Spinner';
import {UserListModal} from '@/common/staff/UserListModal';
import {FONT_GREY} from '@/common/styleConstants';
import {Text} from '@/common/Text';
import {theme} from '@/common/theme';
import {Touchable} from '@/common/Touchable';
import {getShiftsUpdating} from '@/store/schedule/shifts/shiftSelectors';
import type {Dispatch} from '@/store/storeAccess';
import {sltSelectedShiftId} from '@/store/storefront/daySelectors';
import {assignInstantly, sltInstantAssignUserList} from '@/store/storefront/instantAssign';

/** Assigns people to the selected shift at once. A choice is kept while the list of people is closed. */
export const InstantAssign = withModal(({showModal, updateProps}: WithModal) => {
  const {t} = useTranslation();
  const dispatch = useDispatch<Dispatch>();
  const userList = useTypedSelector(sltInstantAssignUserList);
  const shiftId = useTypedSelector(sltSelectedShiftId);
  const isUpdating = useTypedSelector(getShiftsUpdating);
  const [chosenIds, setChosenIds] = useState<readonly string[]>([]);
  const [isAssigning, setIsAssigning] = useState(false);

  const assign = async (userIds: readonly string[]) => {
    if (!userIds.length) return;
    setChosenIds([]);
    setIsAssigning(true);
    await dispatch(assignInstantly(shiftId, userIds));
    setIsAssigning(false);
  };
  const userModalProps = (selectedIds: readonly string[]) => ({
    userList,
    includeSearch: true,
    selectedIds,
    onUsersChange: (userIds: readonly string[]) => {
      setChosenIds(userIds);
      updateProps(userModalProps(userIds));
    },
    onButtonPress: (userIds: readonly string[]) => void assign(userIds),
  });

  if (isUpdating || isAssigning) return <Spinner />;
  return (
    <Touchable onPress={() => showModal(UserListModal, userModalProps(chosenIds))} style={styles.button}>
      <Icon name="plus-circle" size={20} color={FONT_GREY} />
      <Text style={styles.text}>{t('Instant Assign')}</Text>
    </Touchable>
  );
});

const {fontFamily, spacing} = theme;
const styles = StyleSheet.create({
  button: {
    flexDirection: 'row',
    alignSelf: 'center',
    alignItems: 'center',
    gap: spacing.tiny,
    minHeight: 44,
    paddingHorizontal: spacing.small,
    marginBottom: spacing.medium,
  },
  text: {fontFamily: fontFamily.semiBold, color: FONT_GREY},
});
