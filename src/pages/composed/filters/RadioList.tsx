import { type ReactNode, useContext } from 'react';
import { View } from 'react-native';
import { ComponentsContext } from '#/uikit/context/ComponentsContext';
import type { ElementText } from '#/uikit/elements/useElementText';
import { FilterSection } from './FilterSection';
import { OptionScroll } from './OptionScroll';
import { FilterRadioOption } from './optionRows';

interface RadioListProps<Option> {
  title?: ReactNode;
  options: Option[];
  onSelect: (option: Option) => void;
}

/** One choice among options, which closes the sheet. The first is selected by default. */
export function RadioList<Option extends ElementText & { isActive?: boolean }>({
  title,
  options,
  onSelect,
}: RadioListProps<Option>) {
  const { closePanels } = useContext(ComponentsContext);
  const hasActive = options.some(({ isActive }) => isActive);
  const select = (option: Option) => {
    onSelect(option);
    closePanels?.();
  };
  return (
    <FilterSection title={title}>
      <OptionScroll>
        <View role="radiogroup">
          {options.map((option, index) => (
            <FilterRadioOption
              isActive={hasActive ? Boolean(option.isActive) : index === 0}
              item={option}
              // biome-ignore lint/suspicious/noArrayIndexKey: options have no ids and never move.
              key={index}
              onPress={select}
            />
          ))}
        </View>
      </OptionScroll>
    </FilterSection>
  );
}
