import { useState } from 'react';
import { type LayoutChangeEvent, StyleSheet, Text, View } from 'react-native';
import { useObservable } from '#/lib/useObservable';
import { useSafeAreaInsets } from '#/platform/safeArea';
import type { ScreenInstance } from '../core/ScreenInstance';
import { host } from '../index';
import { getBarHeights } from '../metrics';
import type { TopBarButton, TopBarOptions } from '../types';
import { BackButton } from './BackButton';
import { BarComponent } from './BarComponent';
import { ImageBarButton } from './ImageBarButton';

const WHITE = '#FFFFFF';
const MAX_FONT_SCALE = 1.1;

function BarButton({ button, screen }: { button: TopBarButton; screen: ScreenInstance }) {
  if ('component' in button) {
    return <BarComponent component={button.component} testID={button.testID} />;
  }
  return <ImageBarButton button={button} onPress={() => host.pressButton(screen, button.id)} />;
}

function Title({ title, subtitle }: Pick<TopBarOptions, 'title' | 'subtitle'>) {
  if (title?.component) return <BarComponent component={title.component} />;
  return (
    <>
      {!!title?.text && (
        <Text
          role="heading"
          numberOfLines={1}
          maxFontSizeMultiplier={MAX_FONT_SCALE}
          style={{
            color: title.color ?? WHITE,
            fontFamily: title.fontFamily,
            fontSize: title.fontSize ?? 16,
          }}
        >
          {title.text}
        </Text>
      )}
      {!!subtitle?.text && (
        <Text
          numberOfLines={1}
          maxFontSizeMultiplier={MAX_FONT_SCALE}
          style={{
            color: subtitle.color ?? title?.color ?? WHITE,
            fontFamily: subtitle.fontFamily ?? title?.fontFamily,
            fontSize: subtitle.fontSize ?? 12,
            opacity: 0.7,
          }}
        >
          {subtitle.text}
        </Text>
      )}
    </>
  );
}

/**
 * One screen's top bar; it animates with the screen and passes through touches between its
 * children.
 */
export function TopBar({ screen, canGoBack }: { screen: ScreenInstance; canGoBack: boolean }) {
  const topBar = useObservable(screen.options, options => options.topBar) ?? {};
  const insets = useSafeAreaInsets();
  const [widths, setWidths] = useState({ left: 0, right: 0 });
  const { leftButtons = [], rightButtons = [], backButton } = topBar;
  const hasBackButton = canGoBack && !leftButtons.length && backButton?.visible !== false;

  const measure =
    (side: keyof typeof widths) =>
    ({ nativeEvent }: LayoutChangeEvent) =>
      setWidths(known => ({ ...known, [side]: nativeEvent.layout.width }));

  return (
    <View
      pointerEvents="box-none"
      style={[
        styles.bar,
        {
          backgroundColor: topBar.background?.color,
          height: (topBar.height ?? getBarHeights().topBarHeight) + insets.top,
          paddingTop: insets.top,
        },
      ]}
      testID={topBar.testID}
    >
      <View
        pointerEvents="box-none"
        // Centred in the bar regardless of the buttons' widths.
        style={[
          styles.title,
          { top: insets.top, paddingHorizontal: Math.max(widths.left, widths.right) },
        ]}
      >
        <Title title={topBar.title} subtitle={topBar.subtitle} />
      </View>
      <View onLayout={measure('left')} pointerEvents="box-none" style={styles.side}>
        {hasBackButton && (
          <BackButton options={backButton} onPress={() => host.pressBackButton(screen)} />
        )}
        {leftButtons.map(button => (
          <BarButton key={button.id} button={button} screen={screen} />
        ))}
      </View>
      <View
        onLayout={measure('right')}
        pointerEvents="box-none"
        // The first button is closest to the edge.
        style={[styles.side, styles.rightSide]}
      >
        {rightButtons.map(button => (
          <BarButton key={button.id} button={button} screen={screen} />
        ))}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  bar: {
    position: 'absolute',
    top: 0,
    start: 0,
    end: 0,
    zIndex: 1,
    flexDirection: 'row',
    justifyContent: 'space-between',
  },
  title: {
    position: 'absolute',
    bottom: 0,
    start: 0,
    end: 0,
    alignItems: 'center',
    justifyContent: 'center',
  },
  side: { flexDirection: 'row', alignItems: 'center' },
  rightSide: { flexDirection: 'row-reverse' },
});
