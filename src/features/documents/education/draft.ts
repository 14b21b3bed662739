import { formNumbers } from '#/features/deposit/shared/formNumbers';
import { t } from '#/i18n/i18n';

export interface ProofPhoto {
  ossUrl: string;
}

/** What is written into an application. It outlives the form, which closes when products are still to be added. */
export const newDraft = () => ({
  customerName: t('customer'),
  appleNum: '',
  photos: [] as readonly ProofPhoto[],
  numbered: formNumbers('formId'),
});

export type ApplicationDraft = ReturnType<typeof newDraft>;
