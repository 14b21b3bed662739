/*
 * Lets the user pick one kind of approval from those in the FlowApproval model. The choice is a
 * draft held here, and the parent gets it through onConfirm both when the user confirms and when
 * the drawer closes.
 */
import { useState } from 'react';
import { FilterPanel } from '#/components/filter/FilterPanel';
import { FilterOptions, FilterSection } from '#/components/filter/FilterSection';
import { t } from '#/i18n/i18n';
import { useSelect } from '#/shell/store';

interface Props {
  visible: boolean;
  /** What the list shows; the drawer opens with it. */
  flowKey: string;
  onConfirm: (flowKey: string) => void;
}

/** Narrows the approvals to one kind. */
export function FlowFilterDrawer({ visible, flowKey, onConfirm }: Props) {
  const kinds = useSelect((state) => state.FlowApproval.flowTypeFilterList);
  const [chosen, setChosen] = useState(flowKey);
  const [wasVisible, setWasVisible] = useState(false);
  // The draft is set during rendering, so the drawer doesn't first appear with an old choice.
  // Comparing with wasVisible limits this to the moment visible changes; without it the state
  // would be set on every render, without end.
  if (visible !== wasVisible) {
    setWasVisible(visible);
    if (visible) setChosen(flowKey);
  }
  const confirm = () => onConfirm(chosen);
  return (
    <FilterPanel visible={visible} onClose={confirm} onReset={() => setChosen('')} onConfirm={confirm}>
      <FilterSection title={t('categoryDes')}>
        <FilterOptions
          options={kinds.map(({ flowKey: value, flowName: name }) => ({ value, name }))}
          isChosen={(value) => value === chosen}
          onChoose={setChosen}
          areLong
        />
      </FilterSection>
    </FilterPanel>
  );
}
