import {useEffect, useRef, useState} from 'react';
import {useTypedSelector} from '@/common/hooks/useTypedSelector';
import {notify} from '@/core/notify';
import {storage} from '@/platform/storage';
import {sltCurrUserId} from '@/store/auth/selectors';
import {REVIEW_DRAFT} from '@/store/auth/session';
import type {ReviewAnswers} from '@/store/engagement/appraisals/appraisalForm';

/**
 * The answers of a review that is being written. They are undefined until the phone has looked for saved ones. Each
 * change is saved at once: a review takes long to write, and neither a phone call nor an empty battery may lose it.
 */
export const useReviewDraft = (revieweeId: string) => {
  const uid = useTypedSelector(sltCurrUserId) ?? '';
  const place = `${REVIEW_DRAFT}${uid}-${revieweeId}`;
  const [answers, setAnswers] = useState<ReviewAnswers>();
  const latest = useRef<ReviewAnswers>({});
  const show = (held: ReviewAnswers) => {
    latest.current = held;
    setAnswers(held);
  };
  useEffect(() => {
    storage
      .get(place)
      .then(held => show(held ? JSON.parse(held) : {}))
      .catch(() => show({}));
  }, [place]);
  return {
    answers,
    change: (key: string, answer: string) => {
      show({...latest.current, [key]: answer});
      storage.set(place, JSON.stringify(latest.current)).catch(notify);
    },
    discard: () => void storage.remove(place).catch(notify),
  };
};
