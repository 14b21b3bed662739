import { t } from '#/i18n/i18n';
import { SubmittedPage } from './SubmittedPage';

/** The customer's right to a subsidy is checked before the order is paid for. */
export default function GovSubsidyTipView() {
  return <SubmittedPage tip={t('nationalSubsidyVerificationWait')} />;
}
