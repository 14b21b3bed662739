/*
 * Holds the form with which a cart is parked, checks it and sends it. The form is laid together at
 * each render from what is known of the customer and, over that, what was typed. Only the typed
 * fields are stored, along with the customer they were typed for. After a successful request the
 * form closes, and the cart is loaded again if the same customer is still served.
 */
import { useState } from 'react';
import { toast } from '#/components/dialog/KivToast';
import { useSaleKind } from '#/features/product/saleKind';
import { sameCustomer, servedCustomer } from '#/features/session/customer';
import { t } from '#/i18n/i18n';
import { configFunction, HONG_KONG_PHONE_CODE, isHKTenant, isHongKongAreaCode, type TenantTable } from '#/i18n/tenant';
import { KivLog } from '#/shell/log';
import { useSelect } from '#/shell/store';
import { useSale } from '#/shell/useSale';
import { isInputTextCorrect } from '#/shell/utils/texts';
import { useCart } from './useCart';
import type { CartScreen } from './useCartScreen';

const namedFromTheStart: TenantTable<boolean> = { T4: true, default: false };
/** Whether a parked cart begins with the customer's nickname. */
const getProductCarAddCartIntentNameInitConfig = (): boolean => configFunction(namedFromTheStart);

const MAINLAND_PHONE_CODE = '0086';

interface Form {
  cartIntentName: string;
  cartIntentMobilePhone: string;
  cartIntentPhoneCode: string;
  remarksValue: string;
}

/** Digits, or "*" where the customer's own number is masked. */
const isPhone = (phone: string, areaCode: string): boolean =>
  (isHongKongAreaCode(areaCode) ? /^[\d*]{8}$/ : /^[\d*]{11}$/).test(phone);

/** Masked or not, a number tells by its length whose it is. */
const codeOfPhone: Partial<Record<number, string>> = { 8: HONG_KONG_PHONE_CODE, 11: MAINLAND_PHONE_CODE };

/** What the form begins with: what is known of the customer who is served. */
function useKnown(): Form {
  const isPublicPin = useSelect((state) => state.Common.isPublicPin);
  const served = useSelect(servedCustomer);
  const areaCode = useCart((cart) => cart.checkAddress?.areaCode);
  // With a public pin, or without any pin, there is no customer to name, so name and phone begin
  // empty.
  const customer = !isPublicPin && served.pin ? served : undefined;
  const mobile = customer?.mobile ?? '';
  // The number's own length comes first: 8 characters give the Hong Kong code, 11 the mainland
  // one. Any other length, such as 0 for no number, falls back to the area code of the cart's
  // address, and then to the tenant's.
  const ownCode = codeOfPhone[mobile.length] || areaCode;
  return {
    cartIntentName: customer && getProductCarAddCartIntentNameInitConfig() ? customer.nickname || t('customer') : '',
    cartIntentMobilePhone: mobile,
    cartIntentPhoneCode: ownCode || (isHKTenant() ? HONG_KONG_PHONE_CODE : MAINLAND_PHONE_CODE),
    remarksValue: '',
  };
}

/** Parks the cart, to be taken up again later. What was typed stays for as long as the page is open. */
export function useCartIntent({ owner, alone, load }: Pick<CartScreen, 'owner' | 'alone' | 'load'>) {
  const { cart } = useSaleKind();
  const sale = useSale();
  const [isOpen, setOpen] = useState(false);
  const known = useKnown();
  const customer = useSelect((state) => state.Common.serving);
  // The customer object is stored as a tag. What was typed for one customer is passed over as soon
  // as another is served, without an effect to clear it.
  const [typed, setTyped] = useState<{ customer: object; form: Partial<Form> }>({ customer, form: {} });
  const changes = typed.customer === customer ? typed.form : {};
  // Untouched fields follow `known` even if it arrives late. A field that was emptied by hand
  // stays empty, since '' is a typed value too.
  const form: Form = { ...known, ...changes };

  const addCartIntent = (): Promise<void> =>
    alone(async () => {
      const { cartIntentName, cartIntentMobilePhone, cartIntentPhoneCode, remarksValue } = form;
      // The first check that fails shows its message and ends here, with the form still open.
      // Trimming is only for this test; the name is sent as it was typed.
      if (!cartIntentName.trim()) return toast(t('enterCustomerName'), 1500);
      // The phone is judged by the code chosen in the form: 8 characters for Hong Kong, 11 for any
      // other. A masked number passes, because "*" counts like a digit.
      if (!isPhone(cartIntentMobilePhone, cartIntentPhoneCode)) return toast(t('inputCorrectPhoneNumber'), 1500);
      if (!isInputTextCorrect(cartIntentName) || !isInputTextCorrect(remarksValue))
        return toast(t('noEmojisOrSpecialChars'));
      KivLog.i(cart === 'ProductCart' ? 'ProductCartView' : cart, '新增挂单');
      const { Common, [cart]: parked } = sale.getState();
      const { cartType } = owner();
      // Made before the request, so that the callback can tell whether the customer changed while
      // it was under way.
      const isServed = sameCustomer(sale);
      await sale.dispatch({
        type: `${cart}/addCartIntent` as const,
        params: {
          customerName: cartIntentName,
          customerPhone: cartIntentMobilePhone,
          customerPin: Common.currentCpin ?? undefined,
          customerImg: servedCustomer({ Common }).yunMidImageUrl,
          remark: remarksValue,
          cartId: parked.cartInfos.id,
          cartType,
          areaCode: cartIntentPhoneCode,
        },
        successCallback() {
          setOpen(false);
          // With another customer by now, the cart in the model is no longer the one that was
          // parked, so it is neither marked nor loaded again.
          if (!isServed()) return;
          // Otherwise the cart would be parked once more when the sale ends.
          sale.dispatch({ type: `${cart}/setManuallyHandingOrder` as const, manuallyHandingOrder: true });
          void load();
        },
      });
    });

  return {
    ...form,
    isOpen,
    toggleCartIntent: () => setOpen((wasOpen) => !wasOpen),
    // Adds to `changes`, not to `typed.form`, so entries left from another customer are dropped at
    // the first new one.
    change: (change: Partial<Form>) => setTyped({ customer, form: { ...changes, ...change } }),
    addCartIntent,
  };
}

export type CartIntent = ReturnType<typeof useCartIntent>;
