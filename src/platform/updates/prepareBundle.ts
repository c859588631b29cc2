import { Paths } from 'expo-file-system';
import { Image, Platform } from 'react-native';
import { getRunningBundleId, loadSdk } from './installedBundle';

/** The part of React Native's asset resolution that its typings omit. */
interface AssetResolution {
  addCustomSourceTransformer(
    transform: (resolver: { jsbundleUrl?: string | null; defaultAsset(): unknown }) => unknown,
  ): void;
}

/** Prepares a downloaded bundle to run. Call it before anything that could throw or use an asset. */
export function prepareBundle(): void {
  if (!getRunningBundleId()) return;
  // On iOS, loading the SDK installs the crash handler that rolls a broken bundle back.
  loadSdk();
  // React Native looks for images and fonts beside the bundle, but an update carries only code.
  const builtInUrl = Platform.OS === 'ios' ? Paths.bundle.uri : null;
  (Image.resolveAssetSource as unknown as AssetResolution).addCustomSourceTransformer(resolver => {
    resolver.jsbundleUrl = builtInUrl;
    return resolver.defaultAsset();
  });
}
