import { createElement, useEffect, useState } from 'react';
import { ScrollView, StyleSheet, useWindowDimensions } from 'react-native';
import Animated from 'react-native-reanimated';
import { Icon } from '#/components/images/Icon';
import { Touchable } from '#/components/Touchable';
import { getLabel } from '#/labels/getLabel';
import { LABELS } from '#/labels/LABELS';
import { Style } from '#/theme/Style';
import {
  addProgramListener,
  type ProgramListener,
  removeProgramListener,
} from '../engagement/programListeners';
import { useLLTheme } from '../engagement/themeStore';
import type { WidgetSummary } from '../engagement/types';
import { useScreenSides } from '../overlayGeometry';
import { COMPONENT_MAPPING } from './COMPONENT_MAPPING';
import { getPopupStyle } from './getPopupStyle';
import { type EngagementProps, useEngagement } from './useEngagement';

interface PopupProps {
  programId: string;
  /** A `LiveLikePopupPosition` value. */
  position?: string;
}

const appearing = {
  animationName: { from: { opacity: 0 }, to: { opacity: 1 } },
  animationDuration: '200ms',
} as object;

function Popup({ programId, position }: PopupProps) {
  const [widget, setWidget] = useState<WidgetSummary>();
  const window = useWindowDimensions();
  const sides = useScreenSides();
  const theme = useLLTheme();

  useEffect(() => {
    const listener: ProgramListener = ({ message }) => setWidget(message);
    addProgramListener({ programId }, listener);
    return () => removeProgramListener({ programId }, listener);
  }, [programId]);

  const component = widget && COMPONENT_MAPPING.get(widget.kind);
  if (!widget || !component) return null;
  const dismiss = () => setWidget(undefined);
  return (
    <Animated.View
      key={widget.id}
      style={[styles.overlayContainer, appearing, getPopupStyle(position, window, sides)]}
      testID="widgetPopup"
    >
      <Touchable
        aria-label={getLabel(LABELS.close)}
        hitSlop={Style.hitSlop(10)}
        onPress={dismiss}
        style={[styles.closeButton, { [sides.right]: Style.GUTTER_XX_SMALL }]}
        testID="widgetPopupClose"
      >
        <Icon fill={theme.text} icon="Close" />
      </Touchable>
      <ScrollView
        keyboardShouldPersistTaps="handled"
        style={{ backgroundColor: theme.popoverBackground }}
      >
        {createElement(component, {
          programId,
          widgetId: widget.id,
          widgetKind: widget.kind,
          onInteractiveTimeout: dismiss,
        })}
      </ScrollView>
    </Animated.View>
  );
}

/** Pops up each widget that is published while the player is in full screen. */
export function LiveLikeOverlay({ position, ...props }: EngagementProps & { position?: string }) {
  const { profile, program } = useEngagement(props);
  if (!profile || !program?.id) return null;
  return <Popup key={`${program.id}/${profile.id}`} position={position} programId={program.id} />;
}

const styles = StyleSheet.create({
  overlayContainer: {
    position: 'absolute',
    // Above a plugin's overlay page, whose transparent parts would swallow the touches.
    zIndex: 1,
    minHeight: 50,
    overflow: 'hidden',
    borderRadius: Style.BORDER_RADIUS_L,
  },
  closeButton: { position: 'absolute', top: Style.GUTTER_XX_SMALL, zIndex: 1 },
});
