import type { TextStyle } from 'react-native';
import { Style } from '#/theme/Style';
import type { Person } from '../types';
import { FightText } from './FightText';

interface FighterNameProps extends Person {
  /** Of the last name; the first name is smaller. */
  size?: number;
  align?: TextStyle['textAlign'];
}

const FIRST_NAME_SCALE = 0.75;

/** The first name above the last name. */
export function FighterName({
  firstName,
  lastName,
  size = Style.FONT_SIZE,
  align,
}: FighterNameProps) {
  const line = {
    adjustsFontSizeToFit: true,
    minimumFontScale: 0.7,
    align,
    numberOfLines: 1,
    variant: 'title',
  } as const;
  return (
    <>
      {!!firstName && (
        <FightText {...line} color={Style.GREY_COLOR} size={Math.round(size * FIRST_NAME_SCALE)}>
          {firstName}
        </FightText>
      )}
      {!!lastName && (
        <FightText {...line} size={size}>
          {lastName}
        </FightText>
      )}
    </>
  );
}
