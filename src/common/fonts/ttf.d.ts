declare module '*.ttf' {
  /** An address in a browser, the number of a bundled file on a phone. */
  const source: string | number;
  export default source;
}
