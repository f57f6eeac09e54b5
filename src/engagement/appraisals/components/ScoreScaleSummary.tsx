import {useTranslation} from 'react-i18next';
import {Typography} from '@/common/Typography';
import type {ScorePoint} from '@/model/appraisal';

/** Lists the numbers of the rating scale with their meaning. */
export const ScoreScaleSummary = ({scoreScales}: {scoreScales: readonly ScorePoint[]}) => {
  const {t} = useTranslation();
  const lines = scoreScales.map(({scoreNumber, scoreName}) => `${scoreNumber} - ${t(scoreName)}`);
  return <Typography.BodyM>{[t('Rating Scale:'), ...lines].join('\n')}</Typography.BodyM>;
};
