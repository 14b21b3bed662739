/*
 * Lets staff edit a remark in a sheet and hands the text to `onSave`. Saving doesn't close it; the
 * parent does that through `visible`, so the text is still there after a refusal.
 */
import { useState } from 'react';
import { RemarkBox } from '#/components/form/RemarkBox';
import { Sheet, SheetPanel } from '#/components/sheet/Sheet';
import { makeStyles } from '#/components/styles';
import { t } from '#/i18n/i18n';

interface FormProps {
  /** What is noted already. */
  remark?: string;
  onClose: () => void;
  /**
   * Gets the text without spaces at its ends; it may be empty when a remark was cleared.
   */
  onSave: (remark: string) => void;
}

const LENGTH = 150;

/** Notes something about an appointment. */
export const RemarkPanel = ({ visible, ...form }: FormProps & { visible: boolean }) => (
  <SheetPanel visible={visible} title={t('remark')} onClose={form.onClose}>
    <RemarkForm {...form} />
  </SheetPanel>
);

function RemarkForm({ remark = '', onClose, onSave }: FormProps) {
  const s = useStyles();
  // Read on mount only: a `remark` that changes later doesn't overwrite what is being typed.
  const [remarksValue, setRemarksValue] = useState(remark.trim());
  return (
    <Sheet title={t('remark')} button={t('save')} onClose={onClose} onPress={() => onSave(remarksValue.trim())}>
      <RemarkBox
        label={t('remark')}
        placeholder={t('remarkInputTips')}
        maxLength={LENGTH}
        value={remarksValue}
        style={s.box}
        onChange={setRemarksValue}
      />
    </Sheet>
  );
}

const useStyles = makeStyles(() => ({ box: { marginHorizontal: 12, marginBottom: 12 } }));
