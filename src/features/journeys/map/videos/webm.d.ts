declare module '*.webm' {
  /** For a `Video`. */
  const source: string | number;
  export default source;
}
