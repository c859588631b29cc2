import { type ReactNode, useEffect, useState } from 'react';
import { StyleSheet } from 'react-native';
import { LoggerService } from '#/base/logging/LoggerService';
import { navigation } from '#/platform/navigation';
import { SafeAreaView } from '#/platform/safeArea';
import { ScreenWrapper } from '../frame/ScreenWrapper';

interface WebViewScreenProps {
  componentId: string;
  isBottomTab?: boolean;
  children: ReactNode;
}

function useTopBarHeight(): number {
  const [height, setHeight] = useState(0);
  useEffect(() => {
    navigation.getConstants().then(
      ({ topBarHeight }) => setHeight(topBarHeight),
      payload => LoggerService.logError({ message: 'WebViewScreen', payload }),
    );
  }, []);
  return height;
}

/** Keeps a web view below the transparent top bar, which a page can't know about. */
export function WebViewScreen({ children, ...frameProps }: WebViewScreenProps) {
  const topBarHeight = useTopBarHeight();
  return (
    <ScreenWrapper {...frameProps} topbarOverlay={false}>
      <SafeAreaView style={[styles.page, { paddingTop: topBarHeight }]}>{children}</SafeAreaView>
    </ScreenWrapper>
  );
}

const styles = StyleSheet.create({ page: { flex: 1, height: '100%' } });
