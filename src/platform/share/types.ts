/** "closed" says nothing about whether the user shared; "copied" stands in where there is no sheet. */
export type ShareOutcome = 'closed' | 'copied';

export interface ShareFacility {
  /** Offers a link to the user's other applications; settles when the sheet has closed. */
  shareLink(link: string): Promise<ShareOutcome>;
}
