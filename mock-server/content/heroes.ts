import type { HeroRecord } from '#/content/types';
import { getSampleImageUrl } from '../images/getSampleImageUrl';
import { type Phrase, type PhraseKey, translate } from '../labels/translate';
import type { CatalogView } from './CatalogView';
import { getShowSubject } from './presentShow';

interface HeroPlan {
  heroId: number;
  title: string;
  description: string;
  tags: PhraseKey[];
  subject: string;
  titleImage?: string;
  button: PhraseKey;
  target: { id: number | string; type: string; title: string };
  preview?: { entityId: number; entityType: 'VOD' | 'LIVE' };
}

function makeHero({ caller }: CatalogView, plan: HeroPlan): HeroRecord {
  const { language } = caller;
  return {
    heroId: plan.heroId,
    enabled: true,
    title: plan.title,
    description: plan.description,
    tagline: plan.tags.map(tag => translate(language, tag)).join(','),
    titleImage: plan.titleImage && getSampleImageUrl(caller, 'title', plan.titleImage),
    alignmentHorizontal: 'LEFT',
    alignmentVertical: 'BOTTOM',
    textAlignment: 'LEFT',
    heroComponentsDisplay: {
      showTitle: 'ENABLED',
      showDescription: 'ENABLED',
      showPrimaryCta: 'ENABLED',
    },
    primaryButton: {
      ctaText: translate(language, plan.button),
      link: { type: 'ContentLink', event: plan.target },
    },
    background: {
      imageUrl: getSampleImageUrl(caller, 'hero', plan.subject),
      portraitImageUrl: getSampleImageUrl(caller, 'tallHero', plan.subject),
      gradientBottom: true,
      gradientTop: true,
      gradientLeft: false,
      gradientRight: false,
      animatedBackground: plan.preview,
    },
  };
}

/** The home page's heroes: what is live, what is next, and on-demand picks. */
export function getHomeHeroes(catalog: CatalogView): HeroRecord[] {
  const { backend, caller, catalogue } = catalog;
  const shows = backend.events.getShows();
  // The first hero invites everyone to watch, so it skips a geoblocked tour stop.
  const open = shows.filter(show => show.access === 'OPEN' && backend.events.isLive(show));
  const live = open.find(({ kind }) => kind === 'TOUR') ?? open[0];
  const numbered = shows.find(({ kind }) => kind === 'NUMBERED');
  const [series] = catalogue.series;
  const knockouts = catalogue.playlists.find(({ title }) => title.key === 'knockouts');
  const localise = (phrase: Phrase) => translate(caller.language, phrase);
  const plans: HeroPlan[] = [];

  for (const show of [live, numbered]) {
    if (!show) continue;
    const { description = '', id, title = '' } = catalog.show(show).present();
    const isLive = backend.events.isLive(show);
    plans.push({
      heroId: plans.length + 1,
      title,
      description,
      tags: [isLive ? 'tagLive' : 'tagTitleFight'],
      subject: getShowSubject(show),
      button: isLive ? 'watchLive' : 'details',
      target: { id, type: 'LIVE', title },
      preview: isLive ? { entityId: show.id, entityType: 'LIVE' } : undefined,
    });
  }
  if (series) {
    plans.push({
      heroId: 3,
      title: series.title,
      description: localise(series.description),
      tags: ['tagSeries', 'genreDocumentary'],
      subject: `series_${series.subject}_${series.title}`,
      titleImage: series.title,
      button: 'watch',
      target: { id: series.id, type: 'VOD_SERIES', title: series.title },
    });
  }
  if (knockouts) {
    const title = localise(knockouts.title);
    plans.push({
      heroId: 4,
      title,
      description: localise(knockouts.description),
      tags: ['tagCollection'],
      subject: knockouts.subject,
      button: 'viewAll',
      target: { id: knockouts.id, type: 'PLAYLIST', title },
    });
  }
  return plans.map(plan => makeHero(catalog, plan));
}
