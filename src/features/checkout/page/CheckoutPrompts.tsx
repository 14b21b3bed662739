/*
 * Puts up the dialogs that can interrupt a checkout. Two of them follow the state of the screen,
 * for an address outside the region and for a changed cart; the other two follow the prompt of the
 * submission. The answers go back to whichever of the two objects raised the question, so nothing
 * is kept here.
 */
import { KivDialog } from '#/components/dialog/KivDialog';
import { orderTypeEnum } from '#/features/cart/settle/orderTypes';
import { t } from '#/i18n/i18n';
import { DroneRegulationDialog } from '../DroneRegulationDialog';
import type { Submit } from './submit/useSubmit';
import type { CheckoutScreen } from './useCheckoutScreen';

/** Questions that come up on the way to an order. */
export function CheckoutPrompts({ screen, submit }: { screen: CheckoutScreen; submit: Submit }) {
  // A submission holds one prompt at a time, told apart by `name`, so its two dialogs can't show
  // together. The outbound text exists for that prompt alone, which is why it is read behind a
  // check of the name.
  const { prompt, hidePrompt } = submit;
  return (
    <>
      <KivDialog
        show={screen.elsewhere !== undefined}
        overlayClickable
        titleText={t('tips')}
        contentText={t(screen.elsewhere === 'choose' ? 'otherAddressPrompt' : 'newAddressPrompt')}
        cancelText={t('cancel')}
        confirmText={t(screen.elsewhere === 'choose' ? 'goToChoose' : 'goToCreate')}
        onClose={screen.hideAddressPrompt}
        onConfirm={screen.changeRegion}
      />
      <KivDialog
        show={screen.isCartChanged}
        onlyConfirm
        titleText={t('tips')}
        contentText={t('cartChangedMeanwhile')}
        confirmText={t(screen.settleType === orderTypeEnum.AppleEducation ? 'back' : 'returnToCart')}
        onConfirm={screen.onBackShoppingCart}
      />
      <KivDialog
        show={prompt?.name === 'outbound'}
        titleText={t('tips')}
        contentText={prompt?.name === 'outbound' ? prompt.text : ''}
        cancelText={t('cancel')}
        confirmText={t('confirm')}
        onClose={hidePrompt}
        onConfirm={() => void submit.confirmOutbound()}
      />
      <DroneRegulationDialog show={prompt?.name === 'drone'} onClose={hidePrompt} />
    </>
  );
}
