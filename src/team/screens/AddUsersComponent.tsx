import {useTranslation} from 'react-i18next';
import {useHeader} from '@/common/header/useHeader';
import {useCloseForm} from '@/common/hooks/navigation';
import {useTypedSelector} from '@/common/hooks/useTypedSelector';
import {AddStaff} from '@/common/staff/AddStaff';
import {sltCurrentSectionName} from '@/store/sections/sectionSelectors';

/** Adds new staff to the current section. */
export const AddUsersComponent = () => {
  const {t} = useTranslation();
  const section = useTypedSelector(sltCurrentSectionName);
  useHeader({title: `${t('Add Staff To')} ${section}`});
  return <AddStaff fromProfile handleNext={useCloseForm()} />;
};
