/*
 * Draws one stop of a guided tour: a translated heading, a picture with optional content above and
 * below it, and a single button. The title also decides the button's label, so no separate flag
 * marks the last stop. The surrounding modal ignores requests to close, which leaves the button as
 * the way on.
 */
import type {ComponentType, ReactNode} from 'react';
import {useTranslation} from 'react-i18next';
import {RoundedButton} from '@/common/buttons/RoundedButton';
import {modalStyles} from '@/common/modals/modalStyles';
import type {PictureProps} from '@/common/pictures/drawing';
import {Text} from '@/common/Text';
import {DisabledBackdropPressModal} from './DisabledBackdropPressModal';
import {tourCheckpointTitles, type CheckpointTitle} from './tourCheckpoints';
import {tourStyles} from './tourStyles';

interface TourCheckpointModalProps {
  /** In English: it is translated here. */
  title: CheckpointTitle;
  topText?: ReactNode;
  imgSrc: ComponentType<PictureProps>;
  bottomText?: ReactNode;
  handleClick: () => void;
  closeModal: () => void;
}

/** Praises the user for what they have done so far in a guided tour, and continues it. */
export const TourCheckpointModal = ({
  title,
  topText,
  imgSrc: Picture,
  bottomText,
  handleClick,
  closeModal,
}: TourCheckpointModalProps) => {
  const {t} = useTranslation();
  // Compares the English title, before translation, so the result is the same in each language.
  const isEnd = title === tourCheckpointTitles.TUTORIAL_COMPLETED;
  return (
    <DisabledBackdropPressModal>
      <Text role="heading" style={modalStyles.header}>
        {t(title)}
      </Text>
      {topText}
      <Picture size={160} />
      {bottomText}
      <RoundedButton
        text={isEnd ? t('Close') : t("Let's go")}
        onPress={() => {
          // The tour's work runs first; if it throws, the modal stays open.
          handleClick();
          closeModal();
        }}
        style={tourStyles.button}
      />
    </DisabledBackdropPressModal>
  );
};
