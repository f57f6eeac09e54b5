import {View} from 'react-native';
import {sltOrgById} from '@/store/profile/selectors';
import {useTypedCachedSelector} from '../hooks/useTypedSelector';
import {theme} from '../theme';
import {BaseAvatar} from './BaseAvatar';

/** The picture of one of the user's organisations. */
export const OrgAvatar = ({orgId}: {orgId: string}) => {
  const organisation = useTypedCachedSelector(sltOrgById, {orgId});
  return (
    <View style={{alignItems: 'center'}}>
      <BaseAvatar name={organisation?.name || '...'} src={organisation?.photoURL} size={theme.avatarSizes.regular} />
    </View>
  );
};
