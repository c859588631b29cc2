/** The bundler turns a file into the number under which the phone finds it. */
declare module '*.png' {
  const image: number;
  export default image;
}

declare module '*.ttf' {
  const font: number;
  export default font;
}
