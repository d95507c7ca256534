declare module '*.bin' {
  const file: string;
  export default file;
}
