import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { TestIDs } from '#/base/TestIDs';
import { Icon } from '#/components/images/Icon';
import { Logo } from '#/components/images/Logo';
import { Loader } from '#/components/Loader';
import { useIsLowWindow } from '#/components/useIsLowWindow';
import { useSafeAreaInsets } from '#/platform/safeArea';
import type { FlowId } from '#/session/vocabulary';
import { QORText } from '#/text/QORText';
import { useRealm } from '#/theme/RealmContext';
import { Style } from '#/theme/Style';
import { AuthenticationContentContainer } from './AuthenticationContentContainer';
import { AuthenticationFlowContext } from './AuthenticationFlowContext';
import { AuthenticationFooter, type AuthenticationFooterProps } from './AuthenticationFooter';
import { Landing } from './Landing';

interface HeaderProps {
  headerTitle?: string;
  headerDescription?: string;
  allowTextTransformHeader?: boolean;
  allowTextTransformDescription?: boolean;
  showLogo?: boolean;
  /** The name of an icon above the title. */
  headerIcon?: string;
}

export interface AuthenticationContainerProps extends HeaderProps, AuthenticationFooterProps {
  flowId?: FlowId;
  /** Shows a loader in place of the children. */
  isFetching?: boolean;
  /** Pass false to turn scrolling off, for children that scroll themselves. */
  hasInput?: boolean;
  hasLandingBackground?: boolean;
  /** Starts the content at the top and pins the footer to the bottom. */
  isWelcomeScreen?: boolean;
  testID?: string;
  children?: ReactNode;
}

const ICON_SIZE = 56;
const WELCOME_FOOTER_OFFSET = 50;

function Header({ headerTitle, headerDescription, showLogo, ...props }: HeaderProps) {
  const fonts = useRealm()?.theme.fonts;
  if (!headerTitle && !headerDescription && !showLogo) return null;
  return (
    <AuthenticationContentContainer>
      <View style={styles.header}>
        {showLogo && <Logo large style={styles.logo} />}
        {!!props.headerIcon && (
          <Icon height={ICON_SIZE} icon={props.headerIcon} style={styles.icon} width={ICON_SIZE} />
        )}
        {!!headerTitle && (
          <QORText
            allowTextTransform={props.allowTextTransformHeader}
            role="heading"
            style={[styles.title, { fontFamily: fonts?.primaryName }]}
            testID={TestIDs.AUTH_HEADER_TITLE}
          >
            {headerTitle}
          </QORText>
        )}
        {!!headerDescription && (
          <QORText
            allowTextTransform={props.allowTextTransformDescription}
            style={[styles.description, { fontFamily: fonts?.secondaryName }]}
          >
            {headerDescription}
          </QORText>
        )}
      </View>
    </AuthenticationContentContainer>
  );
}

/** The frame of every sign-in screen: background, header, content and footer. */
export function AuthenticationContainer({ children, ...props }: AuthenticationContainerProps) {
  const { flowId, hasInput = true, isWelcomeScreen = false } = props;
  const { bottom } = useSafeAreaInsets();
  const isLow = useIsLowWindow();
  const isScrollable = hasInput && (!isWelcomeScreen || isLow);
  return (
    <AuthenticationFlowContext value={{ flowId }}>
      <Landing
        hasBackground={props.hasLandingBackground}
        isBackgroundBlurred={!isWelcomeScreen}
        isScrollable={isScrollable}
      >
        <View
          style={[
            styles.content,
            { paddingBottom: bottom + Style.GUTTER_BIG },
            !isScrollable && styles.fixed,
            isWelcomeScreen && styles.welcome,
          ]}
          testID={props.testID}
        >
          <Header {...props} />
          {props.isFetching ? (
            <View style={styles.loader}>
              <Loader />
            </View>
          ) : (
            children
          )}
          <View style={isWelcomeScreen && styles.pinned}>
            <AuthenticationFooter {...props} />
          </View>
        </View>
      </Landing>
    </AuthenticationFlowContext>
  );
}

const styles = StyleSheet.create({
  content: { flexGrow: 1, justifyContent: 'center' },
  fixed: { flex: 1 },
  welcome: { justifyContent: 'flex-start', paddingBottom: WELCOME_FOOTER_OFFSET },
  pinned: { marginTop: 'auto' },
  header: { gap: Style.GUTTER_X_SMALL, marginBottom: Style.GUTTER + Style.GUTTER_XX_SMALL },
  logo: { height: 3 * Style.FONT_SIZE_TITLE, marginBottom: Style.GUTTER_SMALL },
  icon: { alignSelf: 'center' },
  title: { color: Style.WHITE_COLOR, fontSize: 1.2 * Style.FONT_SIZE_TITLE, textAlign: 'center' },
  description: {
    color: Style.WHITE_COLOR,
    fontSize: Style.FONT_SIZE_SMALL,
    lineHeight: 1.5 * Style.FONT_SIZE_SMALL,
    textAlign: 'center',
  },
  loader: { height: 2 * Style.GUTTER_BIGGEST },
});
