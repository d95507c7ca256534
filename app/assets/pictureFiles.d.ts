// The bundler turns an imported picture file into a handle that picture views accept.
declare module '*.png' {
  const picture: number;
  export default picture;
}

declare module '*.jpg' {
  const picture: number;
  export default picture;
}

declare module '*.ttf' {
  const font: number;
  export default font;
}
