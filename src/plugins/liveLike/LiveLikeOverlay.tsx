import { createElement, type ReactNode, useEffect, useState } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import Animated from 'react-native-reanimated';
import { AboveKeyboard } from '#/components/AboveKeyboard';
import { Icon } from '#/components/images/Icon';
import { Touchable } from '#/components/Touchable';
import { getLabel } from '#/labels/getLabel';
import { LABELS } from '#/labels/LABELS';
import { useIsKeyboardOpen } from '#/platform/keyboard/useIsKeyboardOpen';
import { useCoverCentre } from '#/player/controls/CentreCoverContext';
import { Style } from '#/theme/Style';
import {
  addProgramListener,
  type ProgramListener,
  removeProgramListener,
} from '../engagement/programListeners';
import { useLLTheme } from '../engagement/themeStore';
import type { WidgetSummary } from '../engagement/types';
import { OVERLAY_BOTTOM, OVERLAY_SIDE, OVERLAY_TOP, useScreenSides } from '../overlayGeometry';
import { COMPONENT_MAPPING } from './COMPONENT_MAPPING';
import { getPopupAlignment } from './getPopupAlignment';
import { type EngagementProps, useEngagement } from './useEngagement';

interface PopupProps {
  programId: string;
  /** A `LiveLikePopupPosition` value. */
  position?: string;
}

interface PopupFrameProps extends Pick<PopupProps, 'position'> {
  onClose: () => void;
  children: ReactNode;
}

const appearing = {
  animationName: { from: { opacity: 0 }, to: { opacity: 1 } },
  animationDuration: '200ms',
} as object;

function PopupFrame({ position, onClose, children }: PopupFrameProps) {
  const sides = useScreenSides();
  const theme = useLLTheme();
  const isKeyboardOpen = useIsKeyboardOpen();
  useCoverCentre();
  return (
    <AboveKeyboard
      pointerEvents="box-none"
      style={[
        styles.area,
        !isKeyboardOpen && styles.clearOfControls,
        getPopupAlignment(position, sides),
      ]}
    >
      <Animated.View style={[styles.popup, appearing]} testID="widgetPopup">
        <Touchable
          aria-label={getLabel(LABELS.close)}
          hitSlop={Style.hitSlop(10)}
          onPress={onClose}
          style={[styles.closeButton, { [sides.right]: Style.GUTTER_XX_SMALL }]}
          testID="widgetPopupClose"
        >
          <Icon fill={theme.text} icon="Close" />
        </Touchable>
        <ScrollView
          keyboardShouldPersistTaps="handled"
          style={{ backgroundColor: theme.popoverBackground }}
        >
          {children}
        </ScrollView>
      </Animated.View>
    </AboveKeyboard>
  );
}

function Popup({ programId, position }: PopupProps) {
  const [widget, setWidget] = useState<WidgetSummary>();

  useEffect(() => {
    const listener: ProgramListener = ({ message }) => setWidget(message);
    addProgramListener({ programId }, listener);
    return () => removeProgramListener({ programId }, listener);
  }, [programId]);

  const component = widget && COMPONENT_MAPPING.get(widget.kind);
  if (!widget || !component) return null;
  const dismiss = () => setWidget(undefined);

  return (
    <PopupFrame key={widget.id} onClose={dismiss} position={position}>
      {createElement(component, {
        programId,
        widgetId: widget.id,
        widgetKind: widget.kind,
        onInteractiveTimeout: dismiss,
      })}
    </PopupFrame>
  );
}

/** Pops up each widget that is published while the player is in full screen. */
export function LiveLikeOverlay({ position, ...props }: EngagementProps & { position?: string }) {
  const { profile, program } = useEngagement(props);
  if (!profile || !program?.id) return null;
  return <Popup key={`${program.id}/${profile.id}`} position={position} programId={program.id} />;
}

const styles = StyleSheet.create({
  area: {
    position: 'absolute',
    top: 0,
    bottom: 0,
    start: 0,
    end: 0,
    // Above a plugin's overlay page, whose transparent parts would swallow the touches.
    zIndex: 1,
  },
  // Padding, because the keyboard is measured against the whole area.
  clearOfControls: { paddingTop: OVERLAY_TOP, paddingBottom: OVERLAY_BOTTOM },
  popup: {
    flexShrink: 1,
    width: '40%',
    // For a video beside the side panel, or in an upright browser window.
    minWidth: 260,
    minHeight: 50,
    marginHorizontal: OVERLAY_SIDE,
    overflow: 'hidden',
    borderRadius: Style.BORDER_RADIUS_L,
  },
  closeButton: { position: 'absolute', top: Style.GUTTER_XX_SMALL, zIndex: 1 },
});
