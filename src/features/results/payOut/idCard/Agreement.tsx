import { ConsentLine } from '#/components/form/ConsentLine';
import { agreementPages } from '#/features/settings/agreement';
import { i18n, t } from '#/i18n/i18n';
import { Actions } from '#/shell/Actions';

const pages = agreementPages('payOut');

function open(): void {
  const uri = (pages[i18n.language] ?? pages.zh_CN)?.url;
  Actions.push({ routeName: 'ShowDocumentPage', props: { title: t('payOutAgreement'), uri } });
}

interface Props {
  isSelected: boolean;
  onSelect: () => void;
}

/** The agreement to how commission is paid out, and the way to read it. */
export const Agreement = (props: Props) => <ConsentLine {...props} title={t('payOutAgreement')} onRead={open} />;
