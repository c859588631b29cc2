export interface SearchDriver<Query, Result> {
  getFacets(query: Query): Promise<Result>;
}

/** A search facade that is independent of the engine behind it. */
export class Search<Query, Result> {
  readonly #driver: SearchDriver<Query, Result>;

  constructor({ driver }: { driver: SearchDriver<Query, Result> }) {
    this.#driver = driver;
  }

  search = async (query: Query): Promise<Result> => this.#driver.getFacets(query);
}
