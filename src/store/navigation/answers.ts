/**
 * A screen that is opened to pick something answers whoever opened it. Route parameters hold plain data only, so this key
 * travels in them in place of a function.
 */
export type AnswerKey<Answer> = string & {readonly answer?: Answer};

const waiting = new Map<string, (answer: never) => void>();

/** `take` gets every answer to `key`, until the function that is returned is called. */
export const waitForAnswers = <Answer>(key: AnswerKey<Answer>, take: (answer: Answer) => void) => {
  waiting.set(key, take);
  return () => void waiting.delete(key);
};

export const giveAnswer = <Answer>(key: AnswerKey<Answer>, answer: Answer) => waiting.get(key)?.(answer as never);
