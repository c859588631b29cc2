import { useEffect, useRef, useState } from 'react';
import { View } from 'react-native';
import { createKey, withoutReserved } from '../core/ScreenInstance';
import { host } from '../index';
import type { ScreenProps } from '../types';
import { RegisteredComponent } from './ScreenInstanceView';

interface BarComponentProps {
  component: { name: string; accessible?: boolean; passProps?: ScreenProps };
  testID?: string;
}

/** Renders a registered component inside a top bar. It handles its own presses. */
export function BarComponent({ component, testID }: BarComponentProps) {
  const { name } = component;
  const props = withoutReserved(component.passProps ?? {});
  const [componentId] = useState(createKey);
  const latestProps = useRef(props);

  useEffect(() => {
    latestProps.current = props;
  });

  useEffect(
    () =>
      host.reportBarComponent({
        componentId,
        componentName: name,
        passProps: latestProps.current,
        isInTopBar: true,
      }),
    [componentId, name],
  );

  return (
    <View pointerEvents="box-none" testID={testID}>
      <RegisteredComponent component={{ componentId, componentName: name }} props={props} />
    </View>
  );
}
