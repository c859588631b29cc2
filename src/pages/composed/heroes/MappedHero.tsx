import type { ReactNode } from 'react';
import { ArtStyle } from '#/uikit/elements/vocabulary';
import { ComposedGridHero } from './ComposedGridHero';
import { ComposedHero } from './ComposedHero';
import type { BuiltImage } from './types';

interface MappedHeroProps {
  artStyle?: string;
  header?: ReactNode;
  content?: ReactNode;
  actions?: ReactNode;
  image?: BuiltImage;
  isFlatListHeader?: boolean;
  testID?: string;
}

export function MappedHero({
  actions,
  artStyle,
  content,
  header,
  image,
  isFlatListHeader,
  testID,
}: MappedHeroProps) {
  return artStyle === ArtStyle.LOGO_WITH_DESCRIPTION ? (
    <ComposedGridHero
      heading={header}
      image={image}
      isFlatListHeader={isFlatListHeader}
      testID={testID}
    >
      {content}
    </ComposedGridHero>
  ) : (
    <ComposedHero actions={actions} heading={header} image={image}>
      {content}
    </ComposedHero>
  );
}
