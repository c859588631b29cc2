import { getLabel } from '#/labels/getLabel';
import { TabBar } from '../components/TabBar';
import { AtoZ } from './AtoZ';
import { type Selection, Tabs } from './useAthleteList';
import { WeightFilter } from './WeightFilter';

interface FilterHeaderProps extends Selection {
  onTabChange: (tab: Tabs) => void;
  onLetterPress: (letter: string) => void;
  onFilterChange: (weightClass: string) => void;
}

export function FilterHeader(props: FilterHeaderProps) {
  const tabs = [
    { value: Tabs.RANKINGS, text: getLabel(Tabs.RANKINGS) },
    { value: Tabs.AZ, text: 'A-Z' },
  ];
  return (
    <>
      <TabBar onSelect={props.onTabChange} selected={props.activeTab} tabs={tabs} />
      {props.activeTab === Tabs.AZ ? (
        <AtoZ activeLetter={props.activeLetter} onPress={props.onLetterPress} />
      ) : (
        <WeightFilter activeFilter={props.activeFilter} onPress={props.onFilterChange} />
      )}
    </>
  );
}
