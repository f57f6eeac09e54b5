import type {User} from '@/model/user';
import {getFirstName, getFullName, getLastName} from './users';

/** The worst misfit that still counts as a match: 0 takes only the exact text at the very beginning, 1 takes anything. */
const THRESHOLD = 0.1;
/** A match that begins this many letters into the name counts as none. */
const REACH = 200;

/** Returns how badly a text fits the best place in a name: more for each mistake, and more the later the place begins. */
const misfit = (letters: readonly string[], name: string) => {
  const {length} = letters;
  // for each number of letters from the text's beginning: their mistakes if they end at the present letter of the name
  const mistakes = [...letters.keys(), length];
  let best = Infinity;
  let end = 0;
  for (const letter of name.toLowerCase()) {
    end += 1;
    let before = 0;
    letters.forEach((wanted, index) => {
      const here = mistakes[index + 1] ?? 0;
      mistakes[index + 1] = Math.min(before + Number(wanted !== letter), here + 1, (mistakes[index] ?? 0) + 1);
      before = here;
    });
    best = Math.min(best, (mistakes[length] ?? 0) / length + Math.max(0, end - length) / REACH);
  }
  return best;
};

/** Returns the people whose names are like the text, the best match first. The first name counts most. */
export const findUsers = <Person extends User>(users: readonly Person[], text: string): readonly Person[] => {
  const query = Array.from(text.trim().toLowerCase());
  if (!query.length) return users;
  const rankOf = (user: Person) => {
    const lastName = getLastName(user);
    const names = [lastName, getFullName(user), `${lastName} ${getFirstName(user)}`];
    const ranks = [
      [misfit(query, getFirstName(user)), 0.8] as const,
      ...names.map(name => [misfit(query, name), 0.2] as const),
    ];
    return Math.min(
      ...ranks.filter(([score]) => score <= THRESHOLD).map(([score, weight]) => (score + 0.001) / weight),
    );
  };
  return users
    .map(user => ({user, rank: rankOf(user)}))
    .filter(({rank}) => rank < Infinity)
    .sort((a, b) => a.rank - b.rank)
    .map(({user}) => user);
};
