/** "closed" doesn't mean that the user shared; "copied" is the fallback without a share sheet. */
export type ShareOutcome = 'closed' | 'copied';

export interface ShareModule {
  /** Opens the share sheet for a link; settles when the sheet closes. */
  shareLink(link: string): Promise<ShareOutcome>;
}
