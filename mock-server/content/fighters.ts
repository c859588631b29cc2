import { clubs } from './clubs';
import { createRandom } from './createRandom';

/** Weight classes with their statistics code, translation key and weight limit. */
export const divisions = [
  { code: 'HEAVYWEIGHT', slug: 'heavyweight', pounds: 265 },
  { code: 'LIGHT_HEAVYWEIGHT', slug: 'lightHeavyweight', pounds: 205 },
  { code: 'MIDDLEWEIGHT', slug: 'middleweight', pounds: 185 },
  { code: 'WELTERWEIGHT', slug: 'welterweight', pounds: 170 },
  { code: 'LIGHTWEIGHT', slug: 'lightweight', pounds: 155 },
  { code: 'FEATHERWEIGHT', slug: 'featherweight', pounds: 145 },
  { code: 'BANTAMWEIGHT', slug: 'bantamweight', pounds: 135 },
  { code: 'WOMENS_BW', slug: 'womensBantamweight', pounds: 135 },
  { code: 'WOMENS_SW', slug: 'womensStrawweight', pounds: 115 },
] as const;
export type Division = (typeof divisions)[number];

/** By division in the order above, the champion first, then the contenders by rank. */
const names = `
Okko Lehtimaa "The Glacier", Desmond Quarrie "Foghorn", Taras Volkovnik "Anvil", Leota Fanuaea "Landslide", Anton Kesselbo "Crane", Hamid Bensafir "The Gate"
Viktor Halgrey "Grey Day", Sione Tuilagamo "Breaker", Lorne Mackeltie "Kelpie", Adebayo Kuforiji "Two Drums", Enzo Marchettane "Il Muro", Gareth Pencoedal "Coalface"
Isaiah Ashgrove "Cinder", Bohdan Kravetsin "Nightshift", Tomas Rehorkan "The Clockmaker", Kwame Oseidar "Long Road", Nico Baumgarde "Timber", Renzo Cattaldine "Riptide"
Dario Castellave "Vesper", Ruslan Temirgal "Steppe Wolf", Caio Valdemarin "Trovoada", Marcus Thornbay "Switch", Hakim Delorouze "Metronome", Viggo Strandelund "Frost"
Silas Morrowby "Nightfall", Teo Vallarin "Matchstick", Emeka Adisolle "Thunderbird", Anders Lindqvar "The Ledger", Pavel Drozdenkov "Static", Kai Manaakire "Southerly"
Mateo Irigozain "Torero", Yusuf Hadramour "Sandglass", Owen Carrickloe "Slate", Shun Hoshikado "Comet", Luca Ferrandoni "Quickstep", Tane Whakaruru "Tui"
Iko Taramasa "The Spark", Noel Quisperal "Condor", Davit Zhorzhadze "Needle", Bram Oosterloo "Floodgate", Rafi Ansaldera "Sirocco", Jun Kitarouji "Paper Lantern"
Ines Carvalhosa "Redtide", Sara Nordheimen "Avalanche", Tessa Blackhale "Magpie", Aroha Ngatiwhai "Greenstone", Camila Ferreyrano "Pampero", Nadia Belkhodran "Mirage"
Mei Tanikura "Firefly", Lucia Monterroza "Chispa", Anya Petrokovna "Icebreaker", Freya Lindmoor "Wren", Zola Mbathenjwa "Baobab", Hanna Kowalczyn "Hornet"
`;

const countries = 'FI GB UA WS NO MA HU TO GB NG IT GB US UA CZ GH DE AR IT KZ BR US FR DK'.split(
  ' ',
);

export interface Fighter {
  id: number;
  /** Used in image URLs and as the tag of the fighter's videos. */
  slug: string;
  firstName: string;
  lastName: string;
  nickname: string;
  division: Division;
  /** 0 for the champion. */
  rank: number;
  country: string;
  club: string;
  age: number;
  /** Centimetres. */
  height: number;
  reach: number;
  wins: number;
  losses: number;
  draws: number;
}

const toSlug = (name: string) => name.toLowerCase().replace(/[^a-z]/g, '');

export function createFighter(
  entry: string,
  division: Division,
  index: number,
  rank: number,
): Fighter {
  const [, firstName = '', lastName = '', nickname = ''] =
    /^(\S+) (\S+) "(.+)"$/.exec(entry.trim()) ?? [];
  const random = createRandom(`fighter ${lastName}`);
  const height = Math.round(150 + division.pounds / 5.6 + random.between(-4, 6));
  return {
    id: 101 + index,
    slug: toSlug(lastName),
    firstName,
    lastName,
    nickname,
    division,
    rank,
    country: countries[index % countries.length] ?? 'GB',
    club: random.pick(clubs).name,
    age: random.between(22, 37),
    height,
    reach: height + random.between(-2, 10),
    wins: random.between(14, 24) - rank,
    losses: random.between(2, 5) + rank,
    draws: random.below(5) === 0 ? 1 : 0,
  };
}

export const fighters: readonly Fighter[] = names
  .trim()
  .split('\n')
  .flatMap((line, place) => {
    const division = divisions[place];
    if (!division) return [];
    const entries = line.split(/, (?=[A-Z])/);
    return entries.map((entry, rank) =>
      createFighter(entry, division, place * entries.length + rank, rank),
    );
  });

/** The id in video tags and bouts. It differs from `id`, so that a mix-up shows. */
export const getExternalId = ({ id }: Pick<Fighter, 'id'>) => String(id + 7000);

export const getFighterName = ({ firstName, lastName }: Fighter) => `${firstName} ${lastName}`;
