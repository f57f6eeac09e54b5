/*
 * Shows the start of a tour: a heading, a picture, a description, a button that begins it and, if
 * a skip handler is given, a link that refuses it. Both ways out run their handler first and close
 * the modal afterwards. The title arrives already translated, unlike that of the checkpoint modal.
 */
import {useEffect, type ReactNode} from 'react';
import {useTranslation} from 'react-i18next';
import {StyleSheet} from 'react-native';
import {useDispatch} from 'react-redux';
import {RoundedButton} from '@/common/buttons/RoundedButton';
import {modalStyles} from '@/common/modals/modalStyles';
import {Welcome} from '@/common/pictures/Welcome';
import {Text} from '@/common/Text';
import {TextLink} from '@/common/TextLink';
import {theme} from '@/common/theme';
import {Step, tutorialStepCompleted} from '@/store/onboarding/actions';
import {DisabledBackdropPressModal} from './DisabledBackdropPressModal';
import {tourStyles} from './tourStyles';

interface TourStartModalProps {
  title: string;
  description: ReactNode;
  handleClick: () => void;
  /** Without it the tour can't be refused. */
  handleSkip?: () => void;
  closeModal: () => void;
}

/** Introduces a guided tour. */
export const TourStartModal = ({title, description, handleClick, handleSkip, closeModal}: TourStartModalProps) => {
  const {t} = useTranslation();
  const dispatch = useDispatch();
  // Runs when the modal mounts, not when the user accepts, so a modal that opens again dispatches
  // it again. The `void` drops the result of the dispatch, because an effect may return only a
  // cleanup function or nothing.
  useEffect(() => void dispatch(tutorialStepCompleted({step: Step.DOWNLOADED_APP})), [dispatch]);
  const closeAfter = (work: () => void) => () => {
    work();
    closeModal();
  };
  return (
    <DisabledBackdropPressModal>
      <Text role="heading" style={modalStyles.header}>
        {title}
      </Text>
      <Welcome size={220} />
      {description}
      <RoundedButton text={t("Let's go!")} onPress={closeAfter(handleClick)} style={tourStyles.button} />
      {handleSkip && <TextLink text={t('Skip demo')} textStyle={styles.skip} onPress={closeAfter(handleSkip)} />}
    </DisabledBackdropPressModal>
  );
};

const styles = StyleSheet.create({
  skip: {fontFamily: theme.fontFamily.medium, color: theme.color.gray1},
});
