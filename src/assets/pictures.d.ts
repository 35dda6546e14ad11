/** The bundler gives a picture as the number under which it keeps it. */
declare module '*.gif' {
  const picture: number
  export default picture
}
