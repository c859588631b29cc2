import { isAndroid } from '#/base/deviceType';
import { lateImports } from '#/base/lateImports';
import { type ScreenName, Screens } from '#/navigation/Screens';
import type {
  ComponentLayout,
  ScreenOptions,
  TransitionAnimation,
} from '#/platform/navigation/types';
import { DependencyManager } from '#/realm/DependencyManager';
import { SupportedFeatures } from '#/realm/SupportedFeatures';
import { AuthenticationProviderNames as Names } from '#/realm/vocabulary';
import { getProvidersInfo, getTransformedFirebaseProviders } from './providers/getValidProviders';
import type { AuthenticationProvider } from './types';
import { FlowId } from './vocabulary';
import { opensWebSignIn } from './webSignIn';

export interface AuthScreenProps {
  provider?: AuthenticationProvider;
  isRegister?: boolean;
  flowId?: FlowId;
  /** The options inside a Firebase group. */
  providers?: AuthenticationProvider[];
  [prop: string]: unknown;
}

export interface InitialAuthScreen {
  screen: ScreenName;
  passProps: AuthScreenProps;
}

interface Destination {
  screen: ScreenName;
  flowId: FlowId;
}

/** Providers with their own screens; any other starts on the welcome screen. */
const DESTINATIONS: Record<string, { login: Destination; register: Destination }> = {
  [Names.FIREBASE]: {
    login: { screen: Screens.LOGIN, flowId: FlowId.FIREBASE_ID_LOGIN },
    register: { screen: Screens.REGISTER, flowId: FlowId.FIREBASE_ID_REGISTER },
  },
  [Names.ID]: {
    login: { screen: Screens.LOGIN, flowId: FlowId.CORVANE_ID_LOGIN },
    register: { screen: Screens.REGISTER, flowId: FlowId.CORVANE_ID_REGISTER },
  },
  [Names.OPEN_ID]: {
    login: { screen: Screens.LOGIN_OPEN_ID, flowId: FlowId.OPEN_ID_CONNECT_LOGIN },
    register: { screen: Screens.REGISTER_OPEN_ID, flowId: FlowId.OPEN_ID_CONNECT_REGISTER },
  },
  [Names.GENERIC_OAUTH]: {
    login: { screen: Screens.LOGIN_GENERIC_OAUTH, flowId: FlowId.GENERIC_OAUTH_LOGIN },
    register: { screen: Screens.REGISTER_GENERIC_OAUTH, flowId: FlowId.GENERIC_OAUTH_REGISTER },
  },
  [Names.GIGYA]: {
    login: { screen: Screens.LOGIN_GIGYA, flowId: FlowId.GIGYA_LOGIN },
    register: { screen: Screens.REGISTER_GIGYA, flowId: FlowId.GIGYA_REGISTER },
  },
};

/** Undefined for a provider that has no sign-up. */
export function getRegisterDestination(
  provider: AuthenticationProvider | undefined,
): Destination | undefined {
  return provider && DESTINATIONS[provider.name]?.register;
}

/** The first sign-in screen for the realm's identity providers. */
export function getInitialProviderScreen(
  wantsToRegister = false,
  isSignInToWatch = false,
  skipAuthOptionsForRegister = false,
): InitialAuthScreen {
  const { multipleProviders, primaryProvider: provider } = getProvidersInfo();
  const { enableRegistration } = SupportedFeatures.dynamic;
  const isRegister = !isSignInToWatch && enableRegistration && wantsToRegister;
  const destination = provider && DESTINATIONS[provider.name];
  const skipsOptions = skipAuthOptionsForRegister && isRegister && destination !== undefined;
  const passProps: AuthScreenProps = { provider, isRegister };

  if (multipleProviders && !skipsOptions) return { screen: Screens.AUTH_OPTIONS, passProps };
  if (!destination) return { screen: Screens.WELCOME, passProps };

  if (provider.name === Names.FIREBASE && !skipsOptions) {
    const providers = getTransformedFirebaseProviders(provider);
    if (providers.length > 1) {
      return { screen: Screens.AUTH_OPTIONS, passProps: { ...passProps, providers } };
    }
  }
  const { screen, flowId } = isRegister ? destination.register : destination.login;
  return { screen, passProps: { ...passProps, flowId } };
}

/** Like `getInitialProviderScreen`, but the welcome screen comes first if the realm has one. */
export function getInitialAuthScreen(
  ...args: Parameters<typeof getInitialProviderScreen>
): InitialAuthScreen {
  const initial = getInitialProviderScreen(...args);
  const showsWelcome = DependencyManager.getRealmData()?.settings.showWelcomeScreen;
  return showsWelcome ? { ...initial, screen: Screens.WELCOME } : initial;
}

export interface InitialAuthNavigateRequest {
  componentId?: string;
  isRegister?: boolean;
  /** The user wants to watch content that needs an account: prefer sign-in to registration. */
  isSignInToWatch?: boolean;
  showWelcome?: boolean;
  skipAuthOptionsForRegister?: boolean;
}

/** Opens the first sign-in screen, or the web page that replaces it. */
export function navigateToInitialAuthScreen(request: InitialAuthNavigateRequest): void {
  const { componentId, isRegister, isSignInToWatch, skipAuthOptionsForRegister } = request;
  const choose = request.showWelcome ? getInitialAuthScreen : getInitialProviderScreen;
  const { screen, passProps } = choose(isRegister, isSignInToWatch, skipAuthOptionsForRegister);
  if (opensWebSignIn(screen, passProps)) return;
  lateImports.navigate.navigate({
    componentId,
    screen,
    type: 'modal',
    passProps: { ...passProps, isSignInToWatch },
  });
}

export interface AuthFlowNavigateRequest {
  componentId: string;
  screen: string;
  passProps?: AuthScreenProps;
  type?: 'push' | 'modal' | 'replace';
}

/** Navigates between sign-in screens. */
export function navigateInAuthFlow(request: AuthFlowNavigateRequest): void {
  const { componentId, screen, passProps = {}, type = 'push' } = request;
  if (opensWebSignIn(screen, passProps)) return;
  if (type === 'replace') {
    lateImports.NavigationWrapper.setStackRoot(componentId, getReplacingStack(screen, passProps));
    return;
  }
  const options = { animations: lateImports.presets.getShowModalAnimation() };
  lateImports.navigate.navigate({ componentId, screen, passProps, type, options });
}

const CROSS_FADE: TransitionAnimation = {
  waitForRender: true,
  alpha: { from: 0.5, to: 1, duration: 350 },
};
const REPLACING_SCREEN: ScreenOptions = {
  topBar: { backButton: { visible: false } },
  animations: isAndroid ? { setStackRoot: CROSS_FADE } : { push: CROSS_FADE },
};

/** Keeps the options screen in the stack below the screen selected from it. */
function getReplacingStack(screen: string, passProps: AuthScreenProps): ComponentLayout[] {
  const initial = getInitialProviderScreen();
  const hasOptions = initial.screen === Screens.AUTH_OPTIONS && screen !== Screens.AUTH_OPTIONS;
  const target = {
    name: screen,
    passProps: { ...passProps, navigationType: hasOptions ? 'push' : 'modal' },
    options: REPLACING_SCREEN,
  };
  if (!hasOptions) return [target];
  const optionsScreen = {
    name: initial.screen,
    passProps: { ...passProps, ...initial.passProps, navigationType: 'modal' },
    options: REPLACING_SCREEN,
  };
  return [optionsScreen, target];
}
