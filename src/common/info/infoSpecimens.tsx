import type {TFunction} from 'i18next';
import {View} from 'react-native';
import {momentutc} from '@/core/dates';
import {noop} from '@/core/values';
import {FlexStack} from '../FlexStack';
import {Opened} from '../kit/Opened';
import {TabsComponent} from '../layout/TabsComponent';
import {AnnouncementInfoModal, HourInfoModal, SendAppLinkInfoModal} from '../modals/infoModals';
import {LoadingIndicator} from '../placeholders/LoadingIndicator';
import {Text} from '../Text';
import {BaseCard} from './BaseCard';
import {BaseListCard} from './BaseListCard';
import {NotificationCounterBadge} from './NotificationCounterBadge';
import {ProgressBar} from './ProgressBar';
import {StopWatch} from './StopWatch';

export const infoSpecimens = {
  InfoModals: () => (
    <>
      <Opened name="AnnouncementInfoModal">{close => <AnnouncementInfoModal closeModal={close} />}</Opened>
      <Opened name="HourInfoModal">{close => <HourInfoModal closeModal={close} />}</Opened>
      <Opened name="SendAppLinkInfoModal">{close => <SendAppLinkInfoModal closeModal={close} />}</Opened>
    </>
  ),
  StopWatch: () => {
    const start = momentutc().subtract(65, 'minutes');
    return (
      <>
        <StopWatch timeStart={start} descriptionText="12:30 - now" />
        <StopWatch timeStart={start} isClickable />
      </>
    );
  },
  Cards: ({t}: {t: TFunction}) => (
    <>
      <BaseCard>
        <Text>{t('Copy shifts to another week')}</Text>
      </BaseCard>
      <BaseCard onPress={noop}>
        <Text>{t('Add Shift')}</Text>
      </BaseCard>
      <BaseListCard title={t('Unscheduled Clock In Requests')}>
        <Text style={{padding: 18}}>{t('Copy shifts to another week')}</Text>
      </BaseListCard>
      <BaseListCard title={t('Leave Requests')} defaultOpen={false} />
    </>
  ),
  LoadingIndicator: () => <LoadingIndicator loadingText="Please wait a minute" />,
  NotificationCounterBadge: () => (
    <FlexStack gap={8}>
      <NotificationCounterBadge count={5} />
      <NotificationCounterBadge count={150} />
      <NotificationCounterBadge count={150} maxCount={0} />
    </FlexStack>
  ),
  ProgressBar: () => (
    <>
      <ProgressBar percentageFilled={100} />
      <ProgressBar percentageFilled={40} completed={false} />
      <ProgressBar percentageFilled={40} greyedOut height={16} />
    </>
  ),
  TabsComponent: ({t}: {t: TFunction}) => (
    <View style={{height: 120}}>
      <TabsComponent
        tabs={[
          {heading: t('Shift Timing'), tabComponent: <Text>{t('Add Shift')}</Text>},
          {heading: t('Offs and Leaves'), tabComponent: <Text>{t('Leave Requests')}</Text>},
          {heading: t('Completed'), tabComponent: null, disabled: true},
        ]}
      />
    </View>
  ),
};
