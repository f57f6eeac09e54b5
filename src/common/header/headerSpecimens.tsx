import type {TFunction} from 'i18next';
import {noop} from '@/core/values';
import {SupportIcon} from '../support/SupportIcon';
import {BaseHeader} from './BaseHeader';
import {ButtonBar} from './ButtonBar';
import {HeaderRightButton} from './HeaderRightButton';
import {HeaderWithArrow} from './HeaderWithArrow';

export const headerSpecimens = {
  Headers: ({t}: {t: TFunction}) => {
    const tools = [
      {label: t('Add Shift'), icon: 'plus', onClick: noop},
      {label: t('Cancel'), open: false, onClick: noop},
      {label: t('Confirm'), active: false, onClick: noop},
    ] as const;
    return (
      <>
        <BaseHeader
          backButtonPresent
          title={t('Copy shifts to another week')}
          headerRight={<HeaderRightButton text={t('Save')} onPress={noop} />}
        />
        <BaseHeader
          closeButtonPresent
          sectionTag="ORC"
          title={t('Add Shift')}
          menuItems={[{label: t('Cancel'), onClick: noop}]}
          toolbarItems={tools}
        />
        <HeaderWithArrow backButtonPresent title={t('Add Shift')} headerRight={<SupportIcon />} />
        <ButtonBar primary color="black" toolbarItems={tools} />
      </>
    );
  },
};
