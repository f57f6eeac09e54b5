declare module '*.css';

/** In the browser, its address. */
declare module '*.ttf' {
  const address: string;
  export default address;
}
