import { enumOfKeys, lookUp } from '#/lib/tables';
import { getOptionalLabel } from './format';

const RANKED_WEIGHT_LABELS = {
  MENS_POUND_FOR_POUND: 'poundForPound',
  FLYWEIGHT: 'flyweight',
  BANTAMWEIGHT: 'bantamweight',
  FEATHERWEIGHT: 'featherweight',
  LIGHTWEIGHT: 'lightweight',
  WELTERWEIGHT: 'welterweight',
  MIDDLEWEIGHT: 'middleweight',
  LIGHT_HEAVYWEIGHT: 'lightHeavyweight',
  HEAVYWEIGHT: 'heavyweight',
  WOMENS_POUND_FOR_POUND: 'womensPoundForPound',
  WOMENS_SW: 'womensStrawweight',
  WOMENS_FLW: 'womensFlyweight',
  WOMENS_BW: 'womensBantamweight',
  WOMENS_FTW: 'womensFeatherweight',
} as const;

/** The weight classes that have a ranking, in the order of the filter. */
export const AthleteWeights = enumOfKeys(RANKED_WEIGHT_LABELS);
export type AthleteWeights = keyof typeof AthleteWeights;

export const WEIGHT_LABEL_MAP = { ...RANKED_WEIGHT_LABELS, CATCHWEIGHT: 'catchWeight' } as const;

/** Empty for an unknown class. */
export const getWeightClassName = (category?: string): string =>
  getOptionalLabel(lookUp(WEIGHT_LABEL_MAP, category));
