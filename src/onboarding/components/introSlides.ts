import type {ComponentType} from 'react';
import type {PictureProps} from '@/common/pictures/drawing';
import {introSlide1, introSlide2, introSlide3, introSlideEmployee2} from './introPictures';

export interface IntroSlide {
  key: string;
  title: string;
  text: string;
  image: ComponentType<PictureProps>;
}

export const managerSlides: readonly IntroSlide[] = [
  {
    key: 'live',
    title: 'Live Staff Updates!',
    text: 'See who is at work, and where, from anywhere: attendance and location come in as they happen.',
    image: introSlide1,
  },
  {
    key: 'timesheets',
    title: 'Timesheets on the go!',
    text: 'Clocked hours and overtime add themselves up. That saves time and money.',
    image: introSlide2,
  },
  {
    key: 'clock',
    title: 'And finally, CICO!  😎',
    text: 'Clock in, clock out and take breaks with your phone.',
    image: introSlide3,
  },
];

export const employeeSlides: readonly IntroSlide[] = [
  {
    key: 'clock',
    title: 'Clock-in & Clock-out with One-tap',
    text: 'Record when you work on the Daily page.',
    image: introSlide3,
  },
  {
    key: 'breaks',
    title: 'Log Breaks',
    text: 'Let your manager know when you take a break.',
    image: introSlideEmployee2,
  },
  {
    key: 'timesheet',
    title: 'View your Timesheet',
    text: 'You find all your work records on the Timesheet page.',
    image: introSlide2,
  },
];
