/** Returned when a listener is added. */
export interface Subscription {
  remove(): void;
}
