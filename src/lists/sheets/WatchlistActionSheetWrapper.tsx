import { type ReactNode, useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';
import type { ErrorContext } from '#/base/logging/ERROR_LABELS';
import { dispatch } from '#/base/store';
import { SizeAnimation } from '#/components/animations/SizeAnimation';
import { getErrorLabel } from '#/labels/getErrorLabel';
import { getLabel } from '#/labels/getLabel';
import { toReadable } from '#/lib/colors/toReadable';
import { useAnnouncement } from '#/platform/announcement';
import { useSafeAreaInsets } from '#/platform/safeArea';
import { QORText } from '#/text/QORText';
import { useRealm } from '#/theme/RealmContext';
import { Style } from '#/theme/Style';
import { useSurfaceColor } from '#/theme/useSurfaceColor';
import { WatchlistActions } from '../watchlist/actions';
import { WatchlistSelectors } from '../watchlist/selectors';

interface WatchlistActionSheetWrapperProps {
  errorContext?: ErrorContext;
  children: ReactNode;
}

const ERROR_HEIGHT = 40;

/**
 * Wraps every watchlist sheet: shows its error, and clears it so that the next sheet doesn't
 * inherit it.
 */
export function WatchlistActionSheetWrapper({
  errorContext = 'watchlist',
  children,
}: WatchlistActionSheetWrapperProps) {
  const { error } = useSelector(WatchlistSelectors.getState);
  const theme = useRealm()?.theme;
  const surface = useSurfaceColor();
  const { bottom } = useSafeAreaInsets();
  const message = error ? getLabel(getErrorLabel(error, errorContext)) : '';
  useAnnouncement(message, 'assertive');

  useEffect(() => {
    dispatch(WatchlistActions.clearError());
    return () => {
      dispatch(WatchlistActions.clearError());
    };
  }, []);

  return (
    <View
      style={[
        styles.frame,
        { backgroundColor: surface, paddingBottom: Math.max(bottom, Style.GUTTER_SMALL) },
      ]}
    >
      {children}
      <SizeAnimation skipInitialAnimation visible={!!error} y={ERROR_HEIGHT}>
        <QORText
          aria-live="assertive"
          numberOfLines={2}
          style={[
            styles.error,
            {
              color: toReadable(Style.ERROR_COLOR, surface),
              fontFamily: theme?.fonts.secondaryName,
            },
          ]}
        >
          {message}
        </QORText>
      </SizeAnimation>
    </View>
  );
}

const styles = StyleSheet.create({
  frame: {
    flexShrink: 1,
    paddingHorizontal: Style.ACTION_SHEET_PADDING,
    paddingTop: Style.GUTTER,
  },
  error: { fontSize: Style.FONT_SIZE_SMALL, textAlign: 'center' },
});
