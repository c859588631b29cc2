import { getSeasonEpisodeAccessibilityLabel } from '#/components/accessibility/spokenText';
import { isIconButton, StyledButton } from '#/components/StyledButton';
import { AccessTypes } from '#/content/vocabulary';
import { ButtonDownload } from '#/downloads/ButtonDownload';
import { LABELS } from '#/labels/LABELS';
import { SupportedFeatures } from '#/realm/SupportedFeatures';
import { ButtonType } from '#/uikit/buttons/ButtonType';
import { ButtonActionType } from '../../engine/vocabulary';
import { getBuiltElements } from '../builtElements';
import { getPageText } from '../getPageText';
import { BUTTON_ICON_SIZE, IconLabelButton } from './IconLabelButton';
import { FavouritesButton, WatchlistButton } from './toggleButtons';
import type { ComposedButtonProps } from './types';
import { trackClickEvent, useButtonPress } from './useButtonPress';

export const toButtonType = (type: unknown): ButtonType =>
  Object.values(ButtonType).find(known => known === type) ?? ButtonType.PRIMARY;

/** A page's button. The type of its action decides what it shows. */
export function ComposedButton(props: ComposedButtonProps) {
  const { action, label, isSelected, testID } = props;
  const press = useButtonPress(props);
  const type = toButtonType(props.type);
  const text = getPageText(props);
  const common = { onPress: () => void press(), testID, text, type };

  switch (action?.type) {
    case ButtonActionType.SHARE:
      return (
        SupportedFeatures.dynamic.enableSharing && <IconLabelButton {...common} icon="Share" />
      );
    case ButtonActionType.TOGGLE_FILTER:
    case ButtonActionType.TOGGLE_SORT:
      // The page's header has these buttons.
      return null;
    case ButtonActionType.FAVOURITES:
      return <FavouritesButton {...props} type={type} />;
    case ButtonActionType.WATCHLIST:
      return <WatchlistButton {...props} type={type} />;
    case ButtonActionType.PLAY: {
      if (label === LABELS.restart) {
        return <IconLabelButton {...common} icon="Restart" type={ButtonType.SECONDARY} />;
      }
      const caption = label ? text : getPageText({ label: LABELS.play });
      return (
        <IconLabelButton
          {...common}
          accessibilityLabel={getSeasonEpisodeAccessibilityLabel(caption)}
          icon="Play"
          text={caption}
        />
      );
    }
    case ButtonActionType.DOWNLOAD:
      return (
        action.data?.id !== undefined && (
          <ButtonDownload
            buttonType={type}
            containerSize={BUTTON_ICON_SIZE}
            iconSize={BUTTON_ICON_SIZE}
            id={action.data.id}
            onDefaultActionComplete={() => trackClickEvent(props)}
            title={action.data.title}
            trackingContext="COMPOSED"
          />
        )
      );
    case ButtonActionType.TRAILER:
      return <IconLabelButton {...common} icon="Trailer" />;
  }

  if (action?.data?.accessLevel === AccessTypes.GRANTED_ON_SIGN_IN) {
    return <IconLabelButton {...common} icon="SignInLock" />;
  }
  const [icon] = getBuiltElements<{ icon: string }>(props.icon);
  const iconName = isIconButton(type) ? icon?.props.icon : undefined;
  return (
    <StyledButton
      {...common}
      accessibilityLabel={text || iconName}
      icon={icon}
      isSelected={isSelected === true}
    />
  );
}
