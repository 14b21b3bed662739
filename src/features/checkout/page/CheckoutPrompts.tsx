import { KivDialog } from '#/components/common/KivDialog';
import { t } from '#/i18n/i18n';
import { DroneRegulationDialog } from '../DroneRegulationDialog';
import type { Submit } from './submit/useSubmit';
import type { CheckoutScreen } from './useCheckoutScreen';

/** Questions that come up on the way to an order. */
export function CheckoutPrompts({ screen, submit }: { screen: CheckoutScreen; submit: Submit }) {
  const { prompt, hidePrompt } = submit;
  return (
    <>
      <KivDialog
        show={screen.isElsewhere}
        overlayClickable
        titleText={t('tips')}
        contentText={t('newAddressPrompt')}
        cancelText={t('cancel')}
        confirmText={t('goToCreate')}
        onClose={screen.hideAddressPrompt}
        onConfirm={() => screen.createAddress()}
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
