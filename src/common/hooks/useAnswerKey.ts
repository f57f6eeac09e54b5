import {useEffect, useEffectEvent, useId} from 'react';
import {waitForAnswers, type AnswerKey} from '@/store/navigation/answers';

/** Returns the key with which another screen answers this one: `take` gets each answer. */
export const useAnswerKey = <Answer>(take: (answer: Answer) => void) => {
  const key = useId() as AnswerKey<Answer>;
  const onAnswer = useEffectEvent(take);
  useEffect(() => waitForAnswers(key, answer => onAnswer(answer)), [key]);
  return key;
};
