/** The bundler resolves an imported file to a numeric asset id. */
declare module '*.png' {
  const image: number;
  export default image;
}

declare module '*.ttf' {
  const font: number;
  export default font;
}
