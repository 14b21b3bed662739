import { KivDialog } from '#/components/dialog/KivDialog';
import { TopView } from '#/components/page/TopView';
import { t } from '#/i18n/i18n';

/**
 * Nobody knows which store holds: whether staff want to ask again, or rather sign in anew. It stays above whatever a
 * notice opens, or the next sale would be booked to the wrong store.
 */
export const askAgain = (): Promise<boolean> =>
  new Promise((answer) => {
    const answerWith = (isAgain: boolean) => () => {
      answer(isAgain);
      TopView.remove(key);
    };
    const key = TopView.add(
      <KivDialog
        show
        titleText={t('tips')}
        contentText={t('storeUnclear')}
        cancelText={t('signInAgain')}
        confirmText={t('retry')}
        onClose={answerWith(false)}
        onConfirm={answerWith(true)}
      />,
    );
    // It also goes with whoever signs out.
    void TopView.whenGone(key).then(answerWith(false));
  });
