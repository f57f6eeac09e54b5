import {useTranslation} from 'react-i18next';
import {Typography} from '@/common/Typography';
import type {ScorePoint} from '@/model/appraisal';

/** What the numbers of the scale mean. */
export const ScoreScaleSummary = ({scoreScales}: {scoreScales: readonly ScorePoint[]}) => {
  const {t} = useTranslation();
  const lines = scoreScales.map(({scoreNumber, scoreName}) => `${scoreNumber} - ${t(scoreName)}`);
  return <Typography.BodyM>{[t('Rating Scale:'), ...lines].join('\n')}</Typography.BodyM>;
};
