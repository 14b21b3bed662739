/*
 * Asks the user to confirm an unbinding and passes the given summary back when they do. It keeps
 * no state: the parent controls visible and loading, and has to hide the dialog itself after
 * onConfirm.
 */
import { Text } from 'react-native';
import { makeStyles } from '#/components/styles';
import { t } from '#/i18n/i18n';
import { VexaDialog } from '#/kit/VexaDialog';
import { DialogButtons } from './DialogButtons';

/** What is about to be undone. */
interface BindSummary {
  warrantyOrderNo?: string;
  mainOrderNo: string;
  bindTime?: string;
}

interface Props {
  visible: boolean;
  onClose: () => void;
  /**
   * Receives the same object that came in as bindingData.
   */
  onConfirm: (bindingData: BindSummary) => void;
  bindingData: BindSummary;
  loading?: boolean;
}

export function UnbindDialog({ visible, onClose, onConfirm, bindingData, loading = false }: Props) {
  const s = useStyles();
  const close = () => {
    // A running request blocks the overlay and the button row alike, so the dialog stays until the
    // parent clears loading.
    if (!loading) onClose();
  };
  return (
    <VexaDialog
      show={visible}
      overlayClickable
      onClose={close}
      accessibilityLabel={t('warrantyBindingUnbindConfirm')}
      dialogStyle={s.box}
    >
      <Text role="heading" style={s.title}>
        {t('warrantyBindingUnbindConfirm')}
      </Text>
      <Text style={[s.fontSubtitle14, s.textCenter]}>{t('warrantyBindingUnbindWarning')}</Text>
      <DialogButtons
        confirmText={t(loading ? 'warrantyBindingUnbindProcessing' : 'confirmation')}
        loading={loading}
        onClose={close}
        onConfirm={() => onConfirm(bindingData)}
      />
    </VexaDialog>
  );
}

const useStyles = makeStyles((c) => ({
  box: { gap: 24, padding: 24, backgroundColor: c.card },
  title: { fontSize: 22, lineHeight: 30, fontWeight: '500', textAlign: 'center', color: c.text },
}));
