import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, { useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';
import { eventBus } from '#/base/eventBus';
import { ThemeActions } from '#/base/state/theme/actions';
import { dispatch, store } from '#/base/store';
import { TestIDs } from '#/base/TestIDs';
import { Button } from '#/components/Button';
import { getLabel } from '#/labels/getLabel';
import { LABELS } from '#/labels/LABELS';
import { ThemeSetupEvent, ThemeSetupManager } from '#/realm/theme/ThemeSetupManager';
import { PartitionsSelectors } from '#/session/partitions/selectors';
import { QORText } from '#/text/QORText';
import { ButtonType } from '#/theme/ButtonType';
import { Images } from '#/theme/images/Images';
import { useRealm } from '#/theme/RealmContext';
import { Style } from '#/theme/Style';
import { SplashPanel } from './SplashPanel';

/** The code that users quote to support. */
const ERROR_CODE = 'TS-001';
const STEP = { duration: 200 };
const NO_ERROR = { error: false, errorCount: 0 };

function ProgressBar() {
  const percent = useSharedValue(0);
  useEffect(() => {
    const subscription = eventBus.on<{ progress: number }>(
      ThemeSetupEvent.PROGRESS,
      ({ progress }) => percent.set(withTiming(progress, STEP)),
    );
    return () => subscription.remove();
  }, [percent]);
  const width = useAnimatedStyle(() => ({ width: `${percent.get()}%` }));
  return (
    <View style={styles.track}>
      <Animated.View style={[styles.bar, width]} />
    </View>
  );
}

/**
 * Shows download progress for the theme's images and fonts, and offers to retry or continue on
 * failure.
 */
export function ThemeSetup() {
  const [{ error, errorCount }, setErrorState] = useState(ThemeSetupManager.errorState);
  const fontFamily = useRealm()?.theme.fonts.secondaryName;
  const isFirstError = errorCount === 1;

  useEffect(() => {
    const subscription = eventBus.on(ThemeSetupEvent.FAILURE, () =>
      setErrorState(ThemeSetupManager.errorState),
    );
    return () => {
      subscription.remove();
      ThemeSetupManager.clearErrorState();
    };
  }, []);

  /** Retries once; after that the app starts without the new theme. */
  function handleFailedState() {
    if (!isFirstError) {
      dispatch(ThemeActions.setupFailure());
      return;
    }
    setErrorState(NO_ERROR);
    // Never rejects: the result is reported through events.
    ThemeSetupManager.setup(Images, PartitionsSelectors.getPartitionKey(store.getState()));
  }

  const textStyle = [styles.text, { fontFamily }];
  if (!error) {
    return (
      <SplashPanel>
        <ProgressBar />
        <QORText style={textStyle}>{getLabel(LABELS.themeSetupText)}</QORText>
      </SplashPanel>
    );
  }
  return (
    <SplashPanel>
      <Button
        onPress={handleFailedState}
        testID={isFirstError ? TestIDs.RETRY_BUTTON : TestIDs.CONTINUE_BUTTON}
        text={getLabel(isFirstError ? LABELS.retryButton : LABELS.ok)}
        type={ButtonType.PRIMARY}
      />
      <QORText style={textStyle}>
        {getLabel(isFirstError ? LABELS.themeSetupError1 : LABELS.themeSetupError2)}
      </QORText>
      {!isFirstError && <QORText style={textStyle}>{ERROR_CODE}</QORText>}
    </SplashPanel>
  );
}

const styles = StyleSheet.create({
  track: {
    height: Style.GUTTER_X_SMALL,
    marginBottom: Style.FONT_SIZE,
    overflow: 'hidden',
    borderRadius: 5,
    backgroundColor: 'rgba(255, 255, 255, 0.4)',
  },
  bar: { height: '100%', borderRadius: 5, backgroundColor: Style.WHITE_COLOR },
  text: { color: Style.WHITE_COLOR, fontSize: Style.FONT_SIZE, textAlign: 'center' },
});
