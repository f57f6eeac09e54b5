// A test that prints an error or a warning fails with it. One that expects such output mocks the console.
import {format} from 'node:util';

const printed: Error[] = [];
console.error = console.warn = (...parts: unknown[]) => void printed.push(new Error(format(...parts)));

const failOnOutput = () => {
  const [first] = printed.splice(0);
  if (first) throw first;
};
afterEach(failOnOutput);
// what is printed while the last test is cleared away
afterAll(failOnOutput);
