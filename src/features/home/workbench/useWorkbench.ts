import { useState } from 'react';
import { toast } from '#/components/dialog/KivToast';
import type { MenuItem } from '#/features/permissions/powerInfoModel';
import { t } from '#/i18n/i18n';
import { isNewHomeEnabled } from '#/shell/edition';
import { dispatch, getStore, useSelect } from '#/shell/store';
import { isAmong, limitsOf, visibleTools, without, withTool } from './tools';

/** The home's tools as the workbench shows and edits them. */
export function useWorkbench() {
  const [limits] = useState(() => limitsOf(isNewHomeEnabled()));
  const { most, fewest } = limits;
  const isKnown = useSelect((state) => state.PowerInfo.usualPowerKnown);
  const readSaved = () => visibleTools(getStore().getState().PowerInfo.usualPower, most);
  /** Undefined until it is known what is saved: an edit that began from nothing would wipe it out. */
  const [saved, setSaved] = useState<MenuItem[]>();
  const [draft, setDraft] = useState<MenuItem[]>();
  if (!saved && isKnown) setSaved(readSaved());

  function toggle(menu: MenuItem): void {
    if (!draft) return;
    if (isAmong(draft, menu)) setDraft(without(draft, menu.id));
    else if (draft.length >= most) toast(t('myToolbarFull'), 1500);
    else if (!draft.some(({ id }) => id === menu.id)) {
      setDraft(withTool(draft, menu));
      toast(t('addedSuccessfully'), 1000);
    }
  }

  const canSave = draft !== undefined && draft.length >= fewest && draft.length <= most;

  return {
    hint: limits.hint,
    tools: draft ?? saved,
    isEditing: draft !== undefined,
    canSave,
    edit: () => setDraft(saved),
    sort: setDraft,
    toggle,
    remove: ({ powerId }: MenuItem) => setDraft((tools) => tools && without(tools, powerId)),
    cancel(): void {
      setDraft(undefined);
      // A query that has failed since leaves the model without any.
      if (isKnown) setSaved(readSaved());
    },
    async save(): Promise<void> {
      if (!canSave) return;
      const isDone = await dispatch({ type: 'PowerInfo/saveWorkbenche', payload: { usualPower: draft } });
      if (!isDone) return;
      setDraft(undefined);
      setSaved(readSaved());
    },
  };
}
