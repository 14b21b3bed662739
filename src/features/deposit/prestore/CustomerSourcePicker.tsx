/*
 * Adapts a list of plain strings to SelectPanel and lays it over the page. It has no closed state
 * of its own: the caller mounts it to open and unmounts it on confirm or cancel.
 */
import { PageOverlay } from '#/components/page/PageOverlay';
import { SelectPanel } from '#/components/sheet/SelectPanel';
import { useIsPlaced } from '#/components/sheet/useIsPlaced';
import { t } from '#/i18n/i18n';
import { useSelect } from '#/shell/store';

interface Props {
  list: readonly string[];
  value?: string;
  onConfirm: (source: string) => void;
  onCancel: () => void;
}

/**
 * The string serves as both code and name, which is why onConfirm can hand back the code as the
 * source itself.
 */
const recordOf = (source: string) => ({ code: source, name: source });

/** Where a customer has come from, above the whole page. */
export function CustomerSourcePicker({ list, value, onConfirm, onCancel }: Props) {
  const isPlaced = useIsPlaced();
  const metrics = useSelect((state) => state.commonModelStyles);
  return (
    <PageOverlay>
      <SelectPanel
        visible={isPlaced}
        commonModelStyles={metrics}
        title={t('source')}
        list={list.map(recordOf)}
        currentSelect={value ? recordOf(value) : undefined}
        onClose={onCancel}
        onConfirm={({ code }) => onConfirm(code)}
      />
    </PageOverlay>
  );
}
