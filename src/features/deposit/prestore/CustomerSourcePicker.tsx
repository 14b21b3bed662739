import { SelectPanel } from '#/components/common/SelectPanel';
import { t } from '#/i18n/i18n';
import { useSelect } from '#/shell/store';

interface Props {
  visible: boolean;
  list: readonly string[];
  value?: string;
  onConfirm: (source: string) => void;
  onCancel: () => void;
}

const recordOf = (source: string) => ({ code: source, name: source });

/** Where a customer has come from. Place it from the start. */
export function CustomerSourcePicker({ visible, list, value, onConfirm, onCancel }: Props) {
  const metrics = useSelect((state) => state.commonModelStyles);
  return (
    <SelectPanel
      visible={visible}
      commonModelStyles={metrics}
      title={t('source')}
      list={list.map(recordOf)}
      currentSelect={value ? recordOf(value) : undefined}
      onClose={onCancel}
      onConfirm={({ code }) => onConfirm(code)}
    />
  );
}
