import {useTranslation} from 'react-i18next';
import {sltCicoActionType} from '@/store/cico/cicoSelectors';
import {sltOrgAndCicoSectionProperties} from '@/store/cico/cicoTracking';
import {useTypedSelector} from '../hooks/useTypedSelector';
import {ContactSupport} from './ContactSupport';

interface ClockSupportProps {
  /**
   * The message to the support team. It can have the placeholders `cicoActionType`, `firstTimeclockMethod` and
   * `secondTimeclockMethod`.
   */
  message: string;
}

/** Contacts the support team from a screen that waits for a proof. The message says which clock action is stuck. */
export const ClockSupport = ({message}: ClockSupportProps) => {
  const {t} = useTranslation();
  const cicoActionType = useTypedSelector(sltCicoActionType);
  const {sectionFirstTimeclockMethod: firstTimeclockMethod, sectionSecondTimeclockMethod: secondTimeclockMethod} =
    useTypedSelector(sltOrgAndCicoSectionProperties);
  return (
    <ContactSupport prefilledMessage={t(message, {cicoActionType, firstTimeclockMethod, secondTimeclockMethod})} />
  );
};
