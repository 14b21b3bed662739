import { t } from './texts';
import { VexaDialog, type VexaDialogProps } from './VexaDialog';

/** The frame in which somebody types a password: it keeps clear of the keyboard. */
export const VexaDialogForPassword = (props: VexaDialogProps) => (
  <VexaDialog onFocusUp accessibilityLabel={t('enter_payment_pwd')} {...props} />
);
