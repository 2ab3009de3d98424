declare module '*.wasm' {
  /** A number on phones, an address in browsers. */
  const file: number | string;
  export default file;
}
