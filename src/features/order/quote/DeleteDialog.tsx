/*
 * Renders a confirmation dialog whose visibility belongs to the parent. It keeps no state and
 * calls no service itself: the answer goes back through the two callbacks, and the question
 * depends on the operation and on the state of the order.
 */
import { KivDialog } from '#/components/dialog/KivDialog';
import { type MessageKey, t } from '#/i18n/i18n';
import { quotationStateEnum } from '../rules/quotationStates';

interface Props {
  deleteDialog: boolean;
  content: 'delete' | 'cancel';
  orderState: number;
  onCloseDelete: () => void;
  onConfirm: () => void;
}

/**
 * The state matters only for cancelling: a quotation in approval gets a question of its own, while
 * deletion asks the same in every state.
 */
function questionOf({ content, orderState }: Props): MessageKey {
  if (content === 'delete') return 'confirmDeleteQuotation';
  return orderState === quotationStateEnum.IN_APPROVAL ? 'confiCancelQuoAndApproPro' : 'confirmCancelQuotation';
}

/** Asks before a quotation is cancelled or deleted. */
export function DeleteDialog(props: Props) {
  return (
    <KivDialog
      show={props.deleteDialog}
      overlayClickable
      titleText={t('tips')}
      contentText={t(questionOf(props))}
      cancelText={t('cancel')}
      confirmText={t('confirmation')}
      onClose={props.onCloseDelete}
      onConfirm={props.onConfirm}
    />
  );
}
