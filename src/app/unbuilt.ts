/** Stands in a body whose module is being written; none is left when a feature lands. */
export function unbuilt(name: string): never {
  throw new Error(`${name} is not built yet`);
}
