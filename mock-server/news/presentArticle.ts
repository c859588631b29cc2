import type { ContentItem } from '#/content/types';
import type { Caller } from '../http/ServiceEnv';
import { getSampleImageUrl } from '../images/getSampleImageUrl';
import { FEED_NAME } from './articles';
import type { Article } from './types';

/** An article's card; the body is fetched when it is opened. */
export const presentArticle = (article: Article, caller: Caller): ContentItem => ({
  id: article.id,
  type: 'DATA_FEED',
  title: article.title,
  description: article.description,
  thumbnailUrl: getSampleImageUrl(caller, 'hero', article.subject),
  feedName: FEED_NAME,
  pubDate: Math.round(article.publishedAt),
});
