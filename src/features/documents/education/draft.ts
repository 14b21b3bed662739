import { t } from '#/i18n/i18n';
import { uuid } from '#/shell/utils';

export interface ProofPhoto {
  ossUrl: string;
}

/** What is written into an application. It outlives the form, which closes when products are still to be added. */
export const newDraft = () => ({
  customerName: t('customer'),
  appleNum: '',
  photos: [] as readonly ProofPhoto[],
  /** Sent again, also corrected, it is the same application. */
  formId: uuid(),
});

export type ApplicationDraft = ReturnType<typeof newDraft>;
