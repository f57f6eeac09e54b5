import {getFirstName, getFullName, getLastName, type User} from './users';

/** 0 takes only what stands at the very beginning, 1 takes anything. */
const THRESHOLD = 0.1;
/** So many letters into a name, a match counts as none. */
const REACH = 200;

/** How badly a text fits a name, in its best place there: by its mistakes, and by how late it begins. */
const misfit = (text: string, name: string) => {
  const letters = Array.from(text.toLowerCase());
  const {length} = letters;
  // the mistakes of each beginning of the text, when it ends at the present letter of the name
  let mistakes = [...letters.keys(), length];
  let best = Infinity;
  Array.from(name.toLowerCase()).forEach((letter, end) => {
    const next = [0];
    letters.forEach((wanted, index) => {
      const [before = 0, here = 0] = mistakes.slice(index, index + 2);
      next.push(Math.min(before + Number(wanted !== letter), here + 1, (next[index] ?? 0) + 1));
    });
    mistakes = next;
    best = Math.min(best, (next[length] ?? 0) / length + Math.max(0, end + 1 - length) / REACH);
  });
  return best;
};

/** Those whose name is like the text, the likest first. The first name counts most. */
export const findUsers = <Person extends User>(users: readonly Person[], text: string): readonly Person[] => {
  const query = text.trim();
  if (!query) return users;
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
