import { links } from '#/platform/links';
import type { OpenInAppBrowser } from './types';

export const openInAppBrowser: OpenInAppBrowser = url => links.open(url);
