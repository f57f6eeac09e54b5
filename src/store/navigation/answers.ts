/**
 * A screen that picks something has to tell the screen that opened it. Its parameters can't hold a function, since React
 * Navigation wants plain data there. They hold this key, and the function waits here.
 */
export type AnswerKey<Answer> = string & {readonly answer?: Answer};

const waiting = new Map<string, (answer: never) => void>();

/** Calls `take` with every answer to `key`. Returns a function that ends this. */
export const waitForAnswers = <Answer>(key: AnswerKey<Answer>, take: (answer: Answer) => void) => {
  waiting.set(key, take);
  return () => void waiting.delete(key);
};

export const giveAnswer = <Answer>(key: AnswerKey<Answer>, answer: Answer) => waiting.get(key)?.(answer as never);
