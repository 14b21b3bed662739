/*
 * Keeps what the user decides about the found coupons and turns it into one verification request.
 * Platform and customer come from the store, token and coupons from the lookup, choice and invoice
 * from local state. On mount it loads the customer's email addresses where an invoice is possible.
 * A single lock joins `toSubmit` and `backTo`: while a request runs, or once it has succeeded,
 * neither does anything.
 */
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { servedCustomer } from '#/features/session/customer';
import { t } from '#/i18n/i18n';
import { Actions } from '#/shell/Actions';
import { Global } from '#/shell/Global';
import { dispatch, useSelect } from '#/shell/store';
import type { CouponInvoice, CouponLookup, EmailEntry, Qualification } from '../couponRecords';
import { invoiceTypeEnum, platformInfoChannelIdEnum } from '../enums';
import { platformInfo } from '../platforms';

const { DOUYIN, DIANPING } = platformInfoChannelIdEnum;

/** Verifies what a code has found: one coupon, or all of them, as the platform wants it. */
export function useVerifyCoupon({ verifyToken, enableCouponList }: CouponLookup) {
  const coupons = enableCouponList ?? [];
  const { channelId = '' } = useSelect((state) => state.VerifyCoupon.currentPlatformInfo);
  const customerPin = useSelect((state) => state.Common.currentCpin);
  const { mobile: customerPhone } = useSelect(servedCustomer);
  const [invoiceInfo, setInvoiceInfo] = useState<CouponInvoice>(() => ({
    invoiceType: invoiceTypeEnum.electron,
    invoiceTitle: t('individual'),
  }));
  const [addedTaxInvoiceInfo, setAddedTaxInvoiceInfo] = useState<Qualification | null>(null);
  const [emailList, setEmailList] = useState<readonly EmailEntry[]>([]);
  // The first coupon is chosen from the start. A lone one is therefore submitted too, although
  // `hasChoice` is then false and the page offers nothing to pick.
  const [selectedCoupon, setSelectedCoupon] = useState(coupons[0]?.couponId);
  // A ref and not state, because it must hold at once: a second press may come before the next
  // render.
  const isLocked = useRef(false);

  // As an effect event it reads the current values without being a dependency, so the effect below
  // runs on mount only.
  const begin = useEffectEvent(async () => {
    // DIANPING takes no invoice, so the addresses would serve nothing there.
    if (channelId === DIANPING || !coupons.length) return;
    setEmailList((await dispatch({ type: 'VerifyCoupon/getEmailList', params: { customerPin } })) ?? []);
  });
  useEffect(() => void begin(), []);

  async function toSubmit(): Promise<void> {
    if (isLocked.current) return;
    isLocked.current = true;
    // Only DOUYIN narrows the list to the chosen id. With coupons 1, 2 and 3 and 3 chosen, it
    // sends one; another channel sends all three.
    const chosen = channelId === DOUYIN ? coupons.filter(({ couponId }) => couponId === selectedCoupon) : coupons;
    const params = {
      channelId,
      customerPin,
      customerPhone,
      verifyToken,
      coupons: chosen.map(({ encryptedCode, activityKey, channelSkuId, channelSkuName }) => ({
        encryptedCode,
        activityKey,
        channelSkuId,
        channelSkuName,
      })),
      invoiceInfoDTO: channelId === DIANPING ? null : invoiceInfo,
    };
    // Afterwards the result stands in this page's place.
    isLocked.current = (await dispatch({ type: 'VerifyCoupon/verifyCoupon', params })) ?? false;
  }

  return {
    customerPhone,
    invoiceInfo,
    setInvoiceInfo,
    addedTaxInvoiceInfo,
    emailList,
    selectedCoupon,
    setSelectedCoupon,
    platform: platformInfo()[channelId],
    hasInvoice: channelId !== DIANPING,
    hasChoice: channelId === DOUYIN && coupons.length > 1,
    toSubmit,
    // Returns the record as well as storing it, so the caller needn't wait for a render. An empty
    // record means that the customer has none, null that the request failed.
    async getaddedTaxInvoiceInfo(): Promise<Qualification | null> {
      const found = await dispatch({ type: 'VerifyCoupon/getInvoiceQualification', params: { customerPin } });
      setAddedTaxInvoiceInfo(found ?? null);
      return found ?? null;
    },
    /** For the next code. A terminal's scan page couldn't be left again, so there the way leads to the entry page. */
    backTo(): void {
      if (isLocked.current) return;
      // Looked up afresh because the store holds only a partial record, while `toScan` needs a
      // whole one. If the channel isn't in the table, the page is simply popped.
      const currentPlatformInfo = platformInfo()[channelId];
      if (Global.isPosDevice || !currentPlatformInfo) Actions.pop();
      else void dispatch({ type: 'VerifyCoupon/toScan', currentPlatformInfo });
    },
  };
}
