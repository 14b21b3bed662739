/*
 * Shows a receipt with its gifts and lets them be verified once the card numbers are there. The
 * state lives in `useGiftForm`: the slots write and check numbers through its functions, and the
 * button at the foot runs `confirmGift`.
 */
import { useEffect } from 'react';
import { KivButton } from '#/components/button/KivButton';
import { PageFoot } from '#/components/page/PageFoot';
import { useCommonStyles } from '#/components/styles';
import { t } from '#/i18n/i18n';
import { backToHub } from '../../checkin/backToHub';
import type { ReceiptForm } from '../giftRecords';
import { ReceiptCard } from '../ReceiptCard';
import { ReceiptFrame } from '../ReceiptFrame';
import { toNextReceipt } from '../toNextReceipt';
import { useBack } from '../useBack';
import { VoucherCard } from '../VoucherCard';
import { GiftCard } from './GiftCard';
import { useGiftForm } from './useGiftForm';

/** The gifts of one receipt, before they are handed out. Links that name only the menu lead to its entry page. */
export default function GiftVerificationView({ form }: { form?: ReceiptForm }) {
  // Leaving is a side effect, so it waits until the empty page is drawn.
  useEffect(() => {
    if (!form) backToHub();
  }, [form]);
  // The hooks of the form sit in a component of their own because `useCardNumbers` lays out its
  // empty fields on the first draw alone; the gifts must be known by then.
  return form ? <GiftForm form={form} /> : null;
}

function GiftForm({ form }: { form: ReceiptForm }) {
  const s = useCommonStyles();
  const { gifts, cardNumObj, canUseCode, isLocked, setText, checkCard, scanCard, confirmGift } = useGiftForm(form);
  useBack(toNextReceipt);
  const voucher = <VoucherCard urls={form.receiveReceiptUrls} />;
  // A gift without card numbers has no entry in `cardNumObj`, so its `cards` is undefined and
  // `GiftCard` draws no fields. The button's `callBack` runs in `finally`, whether the
  // confirmation succeeds or throws.
  return (
    <ReceiptFrame
      title={form.verifyStatusName}
      onBack={toNextReceipt}
      isFixed
      aside={voucher}
      foot={
        <PageFoot isNarrow>
          <KivButton
            kind="main"
            title={t('verifyNow')}
            disabled={!canUseCode}
            busy={isLocked}
            style={s.flex1}
            isAsync
            onPress={(_, callBack) => void confirmGift().finally(callBack)}
          />
        </PageFoot>
      }
    >
      <ReceiptCard {...form} />
      {gifts.map((gift, at) => (
        <GiftCard
          key={gift.giftCode}
          gift={gift}
          isFirst={at === 0}
          cards={cardNumObj[gift.giftCode]}
          {...{ setText, checkCard, scanCard }}
        />
      ))}
    </ReceiptFrame>
  );
}
