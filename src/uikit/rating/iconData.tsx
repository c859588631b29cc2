import type { ComponentType, ReactElement } from 'react';
import { isRecord } from '#/lib/isRecord';
import { isNumber, isString } from '../elements/guards';
import { pickValid } from '../elements/pickProps';
import { artwork } from '../icons/artwork/artwork';
import type { ArtworkProps } from '../icons/IconBase';

/** Names one of the kit's icons; `color` is its fill. */
export interface IconData {
  name: string;
  color: string;
  width?: number;
  height?: number;
}

export const DEFAULT_FILLED_ICON_DATA: IconData = {
  name: 'StarSolid',
  color: '#FFD700',
  height: 24,
  width: 24,
};
export const DEFAULT_UNFILLED_ICON_DATA: IconData = {
  name: 'StarLine',
  color: '#D3D3D3',
  height: 24,
  width: 24,
};

const ICON_GUARDS = {
  width: isNumber,
  height: isNumber,
  opacity: isNumber,
  stroke: isString,
  strokeWidth: isNumber,
  style: isRecord,
  testID: isString,
  viewBox: isString,
};

export const isIconData = (value: unknown): value is IconData =>
  isRecord(value) && isString(value['name']) && isString(value['color']);

/** The named icon; null if the kit has none of that name. */
export function getIcon({ name, color, ...iconProps }: IconData): ReactElement | null {
  if (!Object.hasOwn(artwork, name)) return null;
  const Icon = artwork[name as keyof typeof artwork] as ComponentType<ArtworkProps>;
  return <Icon {...pickValid<ArtworkProps>(iconProps, ICON_GUARDS)} fill={color} />;
}
