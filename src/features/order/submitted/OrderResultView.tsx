import { backHomePage } from '#/features/home/homeNavigation';
import { t } from '#/i18n/i18n';
import { Actions } from '#/shell/Actions';
import { AppLog } from '#/shell/log';
import { backToWork } from '#/shell/openHome';
import { useBackKey } from '#/shell/useBackKey';
import { SubmittedNews } from './SubmittedNews';

const TAG = 'OrderResultView';

interface Props {
  hearderContent?: string;
  footerContent?: string;
  /** Shows the order; without it, all of them. */
  viewOrder?: () => void;
}

/** An order that isn't paid for here and now: a manager approves it first, unless the opener says otherwise. */
export default function OrderResultView({ hearderContent, footerContent, viewOrder }: Props) {
  useBackKey(() => {
    AppLog.i(TAG, '返回首页');
    backToWork();
    return true;
  });
  return (
    <SubmittedNews
      title={hearderContent || t('submitSuccess')}
      tip={footerContent || t('contactManagerForApproval')}
      onHome={() => {
        AppLog.i(TAG, '点击：home');
        backHomePage();
      }}
      onView={() => (viewOrder ? viewOrder() : Actions.push({ routeName: 'OrderList' }))}
    />
  );
}
