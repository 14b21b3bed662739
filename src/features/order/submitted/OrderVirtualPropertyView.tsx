/*
 * Draws the page on which a quotation is submitted with or without the customer's virtual assets.
 * The submission itself lives in useVirtualProperty: its made, hasFailed and skipVirtualAsset
 * decide which buttons choices() offers, and a press hands the button's answer back through
 * onPress. The only state kept here is whether the exit dialog is open; the ways out meet in
 * jumpPage.
 */
import { useState } from 'react';
import { Text, View } from 'react-native';
import { KivButton } from '#/components/button/KivButton';
import { KivDialog } from '#/components/dialog/KivDialog';
import { PageContainer } from '#/components/page/PageContainer';
import { makeStyles } from '#/components/styles';
import { forgetCustomer } from '#/features/session/customer';
import { type MessageKey, t } from '#/i18n/i18n';
import { Actions, getCurrentRouteName, isRoute } from '#/shell/Actions';
import { backToWork } from '#/shell/openHome';
import { dispatch } from '#/shell/store';
import { useBackKey } from '#/shell/useBackKey';
import { type OrderVirtualProps, useVirtualProperty, type VirtualAnswer } from './useVirtualProperty';

type Choice = readonly [text: MessageKey, answer: VirtualAnswer];

/**
 * choices() returns this very array, and isQuestion compares by reference. A copy would lose the
 * question's heading, its subtitle and the secondary look of the first button.
 */
const question: readonly Choice[] = [
  ['doNotUse', 0],
  ['usage', 1],
];

/** Asks whether the customer pays with what they have saved up, before a quotation becomes an order. */
export default function OrderVirtualPropertyView(props: OrderVirtualProps) {
  const s = useStyles();
  const { skipVirtualAsset, hasFailed, made, onPress } = useVirtualProperty(props);
  const [delDialog, setDelDialog] = useState(false);

  // Without orderCpin the page belongs to a checkout, so its customer and check data are dropped
  // before going back to work. With one, the way leads back to the opener.
  function jumpPage(): void {
    if (!props.orderCpin) {
      forgetCustomer();
      dispatch({ type: 'orderCheck/initCheckInfo' });
      backToWork();
      return;
    }
    // The route just beneath this page, or an empty string when there is none. After a made order
    // or a failed attempt it is reopened with a fresh needReloadId; otherwise a plain pop is
    // enough.
    const opener = getCurrentRouteName().at(-2) ?? '';
    // It still shows the quotation as it was.
    if ((made || hasFailed) && isRoute(opener)) Actions.popToWithRefresh(opener, { needReloadId: Date.now() });
    else Actions.pop();
  }
  // Returning true marks the key as handled, so the page stays until the dialog is confirmed. The
  // key asks even with an orderCpin, where the header arrow leaves at once.
  useBackKey(() => {
    setDelDialog(true);
    return true;
  });

  /** What is left to press: an order that is there is never submitted again. */
  function choices(): readonly Choice[] {
    // Tested before hasFailed, so a failure after the order was made offers only its next step:
    // the QR code for answer 1, payment for 0.
    if (made) return [made.answer === 1 ? ['orderQRCode', 1] : ['payNow', 0]];
    // With no question to ask, the list is empty and the card hidden until a submission fails;
    // then a single retry with 0 appears.
    if (skipVirtualAsset) return hasFailed ? [['submitOrder', 0]] : [];
    return question;
  }
  const shown = choices();
  // Apart from the question and a made order, only the retry puts a card on the page, which is why
  // the heading can fall back to submitFailed.
  const isQuestion = shown === question;
  return (
    <PageContainer
      title={t('customerVirtualAssetSelection')}
      leftFunc={props.orderCpin ? jumpPage : () => setDelDialog(true)}
      needScroll
      style={s.bgColorGray}
    >
      {shown.length > 0 && (
        <View style={s.card}>
          <Text role="heading" style={[s.fontTitle18, s.fontMedium, s.textCenter]}>
            {t(isQuestion ? 'customerUseVirtualAssetDeduction' : made ? 'submitSuccess' : 'submitFailed')}
          </Text>
          {isQuestion && <Text style={[s.fontSubtitle14, s.textCenter]}>{t('virtualAssetsIncludeVexaBeanECard')}</Text>}
          <View style={s.buttons}>
            {shown.map(([text, answer]) => (
              <KivButton
                key={text}
                kind={isQuestion && answer === 0 ? 'second' : 'main'}
                title={t(text)}
                contentContainerStyle={s.button}
                style={s.flex1}
                onPress={() => void onPress(answer)}
              />
            ))}
          </View>
        </View>
      )}
      <KivDialog
        show={delDialog}
        overlayClickable
        titleText={t('tips')}
        contentText={t('exitOrderProcessReturnHome')}
        cancelText={t('cancel')}
        confirmText={t('confirm')}
        onClose={() => setDelDialog(false)}
        onConfirm={() => {
          jumpPage();
          setDelDialog(false);
        }}
      />
    </PageContainer>
  );
}

/**
 * The card takes 94% of the width up to 560: 376 on a page 400 wide, but 560 rather than 752 on
 * one of 800.
 */
const useStyles = makeStyles((c) => ({
  card: {
    width: '94%',
    maxWidth: 560,
    alignSelf: 'center',
    gap: 8,
    marginTop: 12,
    paddingHorizontal: 16,
    paddingVertical: 24,
    borderRadius: 8,
    backgroundColor: c.card,
  },
  buttons: { flexDirection: 'row', gap: 12, marginTop: 24 },
  button: { height: 44 },
}));
