type Values = Record<string, unknown>;

export const EUserStatus = {
  LOGGED_IN: 'LOGGED_IN',
  NOT_LOGGED_IN: 'NOT_LOGGED_IN',
} as const;

/** The web analytics data layer that describes the page and its user. */
export interface DigitalData {
  page?: {
    pageInfo?: Values;
    category?: Values;
    attributes?: Values;
    content?: Values;
    internalSearch?: Values;
  };
  internalCampaign?: { impressionid?: string };
  user?: Values;
  socialInteraction?: Values;
  error?: { name?: string };
}

interface PageLoad extends Values {
  userStatus: boolean;
  profileID?: string;
}

/** Fills in the given object in place and keeps it up to date. */
export class DigitalDataConstructor {
  readonly #data: DigitalData;
  readonly #page: NonNullable<DigitalData['page']>;

  constructor(data: DigitalData) {
    this.#page = {
      ...data.page,
      pageInfo: { ...data.page?.pageInfo },
      category: { ...data.page?.category },
      attributes: { ...data.page?.attributes },
    };
    this.#data = Object.assign(data, {
      page: this.#page,
      internalCampaign: { ...data.internalCampaign },
      user: { ...data.user },
      socialInteraction: { ...data.socialInteraction },
      error: { ...data.error },
    });
  }

  setPageInfo(values: Values): void {
    this.#page.pageInfo = { ...this.#page.pageInfo, ...values };
  }

  setPageCategory(values: Values): void {
    this.#page.category = { ...this.#page.category, ...values };
  }

  setPageAttributes(values: Values): void {
    this.#page.attributes = { ...this.#page.attributes, ...values };
  }

  setPageContent(values: Values): void {
    this.#page.content = { ...this.#page.content, ...values };
  }

  resetPageContent(): void {
    delete this.#page.content;
  }

  setPageInternalSearch(values: Values): void {
    this.#page.internalSearch = { ...this.#page.internalSearch, ...values };
  }

  resetPageInternalSearch(): void {
    delete this.#page.internalSearch;
  }

  setPageLoadAttributes(load: PageLoad): void {
    const { pageType, channel, brand, lob, platform, siteSection1, siteSection2 } = load;
    this.setPageInfo({ pageType });
    this.setPageCategory({ channel, brand, lob, platform, siteSection1, siteSection2 });
    this.setPageAttributes({ country: load.country, language: load.language });
    this.setUserProfile(load.userStatus, load.profileID);
  }

  setUserProfile(isLoggedIn: boolean, profileID = ''): void {
    const userStatus = isLoggedIn ? EUserStatus.LOGGED_IN : EUserStatus.NOT_LOGGED_IN;
    this.#data.user = {
      profile: { attributes: { userStatus }, profileInfo: { profileID } },
    };
  }

  /** Reasons accumulate until they are reset. */
  setErrorReason(reason: string): void {
    const earlier = this.#data.error?.name;
    this.#data.error = { name: earlier ? `${earlier}, ${reason}` : reason };
  }

  resetErrorReason(): void {
    delete this.#data.error?.name;
  }

  setInternalCampaign(impressionid: string): void {
    this.#data.internalCampaign = { impressionid };
  }
}
