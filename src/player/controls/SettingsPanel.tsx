import { useState } from 'react';
import { getLabel } from '#/labels/getLabel';
import { LABELS } from '#/labels/LABELS';
import { Panel, PanelRow } from './Panel';
import { usePlayer } from './PlayerContext';
import { useSettings } from './useSettings';

/** Lists the settings; each opens a list of its choices. */
export function SettingsPanel({ onClose }: { onClose: () => void }) {
  const { testIdentifiers } = usePlayer().view;
  const settings = useSettings();
  const [openTitle, setOpenTitle] = useState<string>();
  const open = settings.find(({ title }) => title === openTitle);

  if (open) {
    return (
      <Panel
        backTestID={open.testIDs?.back}
        key={open.title}
        onBack={() => setOpenTitle(undefined)}
        title={open.title}
      >
        {open.choices.map(({ key, text, isChosen, choose }) => (
          <PanelRow
            isChosen={isChosen}
            key={key}
            onPress={choose}
            testID={open.testIDs?.item}
            text={text}
          />
        ))}
      </Panel>
    );
  }
  return (
    <Panel
      backTestID={testIdentifiers.settingsBackButton}
      onBack={onClose}
      title={getLabel(LABELS.settings)}
    >
      {settings.map(({ title, choices, testIDs }) => (
        <PanelRow
          key={title}
          onPress={() => setOpenTitle(title)}
          testID={testIDs?.button}
          text={title}
          value={choices.find(({ isChosen }) => isChosen)?.text}
        />
      ))}
    </Panel>
  );
}
