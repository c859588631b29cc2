/** What listening to any facility gives back. */
export interface Subscription {
  remove(): void;
}
