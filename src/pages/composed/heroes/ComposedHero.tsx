import type { ReactNode } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { isIos } from '#/base/deviceType';
import { Style } from '#/theme/Style';
import { getBuiltElements } from '../builtElements';
import { contentColumn } from '../contentColumn';
import { Background } from './Background';
import { KeyArt } from './KeyArt';
import type { BuiltImage } from './types';

interface ComposedHeroProps {
  actions?: ReactNode;
  heading?: ReactNode;
  image?: BuiltImage;
  children?: ReactNode;
}

/** The top of a content page: key art, title, buttons and description over a blurred backdrop. */
export function ComposedHero({ actions, heading, image, children }: ComposedHeroProps) {
  const { width, height } = useWindowDimensions();
  return (
    <View style={styles.hero}>
      <Background height={Math.min(width, height)} image={image} width={Math.max(width, height)} />
      {image && <KeyArt image={image} />}
      <View style={[contentColumn, styles.texts]}>
        {getBuiltElements(heading)}
        {getBuiltElements(actions)}
        {getBuiltElements(children)}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  hero: { gap: Style.GUTTER, paddingTop: isIos ? Style.GUTTER : 0 },
  texts: { gap: Style.GUTTER },
});
