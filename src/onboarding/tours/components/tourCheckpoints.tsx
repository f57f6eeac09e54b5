/*
 * Holds the fixed content of the tour's checkpoints, keyed by their English titles. A caller
 * passes a title to the getter and receives it back together with its texts and picture, in the
 * shape of the modal's props. The handlers are not included, so the caller has to add them.
 */
import type {ComponentType, ReactNode} from 'react';
import type {PictureProps} from '@/common/pictures/drawing';
import {EmptyCheck} from '@/common/pictures/EmptyCheck';
import {EmptySchedule} from '@/common/pictures/EmptySchedule';
import {ShopWithStars} from '@/common/pictures/shops';
import {TourParagraph} from './tourTexts';

/** In English: they are translated when shown. */
export const tourCheckpointTitles = {
  CLOCKED_IN: '🎉 Clocked in 🎉',
  CHECKED_STORE_PAGE: '🎉 Checked Store Page 🎉',
  TUTORIAL_COMPLETED: '🎉 Tutorial Completed 🎉 ',
} as const;
/**
 * The union of the literal titles. It depends on the `as const` above; without that it would widen
 * to `string`, and the record below would no longer have to cover each title.
 */
export type CheckpointTitle = (typeof tourCheckpointTitles)[keyof typeof tourCheckpointTitles];

interface Checkpoint {
  topText: ReactNode;
  imgSrc: ComponentType<PictureProps>;
  bottomText?: ReactNode;
}
const {CLOCKED_IN, CHECKED_STORE_PAGE, TUTORIAL_COMPLETED} = tourCheckpointTitles;
/**
 * A title without an entry here fails type checking. The keys are the exact texts, including the
 * space at the end of the completed title.
 */
const checkpoints: Record<CheckpointTitle, Checkpoint> = {
  [CLOCKED_IN]: {
    topText: (
      <TourParagraph text="Congratulations, you have unlocked the <2>Store page!</2> Let’s learn how to check attendance in real time." />
    ),
    imgSrc: ShopWithStars,
  },
  [CHECKED_STORE_PAGE]: {
    topText: (
      <TourParagraph text="Congratulations, you have unlocked <2>Timesheets!</2> Let’s get your sheets together!" />
    ),
    imgSrc: EmptySchedule,
  },
  [TUTORIAL_COMPLETED]: {
    topText: <TourParagraph text="Congratulations, you have unlocked <2>all features</2>" />,
    imgSrc: EmptyCheck,
    bottomText: (
      <TourParagraph text="If you need further assistance, please reach out to our support team through the app." />
    ),
  },
};

/** Returns what `TourCheckpointModal` shows. */
export const getTourCheckpointProps = (title: CheckpointTitle) => ({title, ...checkpoints[title]});
