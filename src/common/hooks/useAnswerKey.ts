import {useEffect, useEffectEvent, useId} from 'react';
import {waitForAnswers, type AnswerKey} from '@/store/navigation/answers';

/** Returns a key for the parameters of a screen that picks something. `take` is called with each thing that is picked. */
export const useAnswerKey = <Answer>(take: (answer: Answer) => void) => {
  const key = useId() as AnswerKey<Answer>;
  const onAnswer = useEffectEvent(take);
  useEffect(() => waitForAnswers(key, answer => onAnswer(answer)), [key]);
  return key;
};
