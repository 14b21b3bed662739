/*
 * Holds the address form while it is filled in and takes it through saving. `form` is the typed
 * state; the page shows and sends `shown`, derived on each render with either the store's address
 * or the area names from the loaded lists. On submit the name is checked, the address is saved and
 * then checked against the sale, and only then is it set as the address in use and handed to
 * `changeCallBack`. Recognition and saving go through the same `alone` guard.
 */
import { useEffect, useEffectEvent, useState } from 'react';
import { KivLoading } from '#/components/dialog/KivLoading';
import { toast } from '#/components/dialog/KivToast';
import { t } from '#/i18n/i18n';
import { HONG_KONG_PHONE_CODE, isHKTenant } from '#/i18n/tenant';
import { notePage } from '#/shell/Actions';
import { dispatch, getStore, useSelect } from '#/shell/store';
import { addAddressPagePV } from '#/shell/tracks/customers';
import { useAlone } from '#/shell/useAlone';
import { useIsClosed } from '#/shell/useRouteClosed';
import { nameTextCorrect } from '#/shell/utils';
import { normalizeAreaCodeFor4Digits } from '../../areaCode/areaCodes';
import type { CustomerAddress, OnAddress } from '../addressRecords';
import { checkSale } from '../checkSale';
import { type AddressForm, addressOf } from './formRules';
import { loadAreas } from './loadAreas';
import { type CartLocation, namedRegion, regionOfAddress, regionOfCart, regionOfShop } from './region';
import { useRecognition } from './useRecognition';

export interface AddressFormProps {
  /** Gets the address once it is kept, with `true`; closing the page is up to whoever opened it. */
  changeCallBack?: OnAddress;
  /** 0: begins with the store's own address. */
  shipmentType?: number | string;
  /** Whose address; without it that of the customer who is served. */
  customerPin?: string;
  /**
   * Gives the first region unless `editAddress` has a province of its own.
   */
  productCartLocation?: CartLocation;
  /** The address to change. */
  editAddress?: CustomerAddress;
}

const STORE_ADDRESS = 0;
/**
 * Applied to recognised numbers: "1390000010199" from a pasted text becomes "13900000101".
 */
const LONGEST_PHONE = 11;

const begin = ({ editAddress, productCartLocation }: AddressFormProps): AddressForm => ({
  addressId: editAddress?.addressId ?? null,
  name: editAddress?.name ?? '',
  phone: editAddress?.mobile ?? '',
  cartIntentPhoneCode: normalizeAreaCodeFor4Digits(editAddress?.areaCode) || (isHKTenant() ? HONG_KONG_PHONE_CODE : ''),
  addressDetail: editAddress?.addressDetail ?? '',
  selectAddress: editAddress?.provinceId ? regionOfAddress(editAddress) : regionOfCart(productCartLocation),
});

function checkName(name: string): boolean {
  const isCorrect = nameTextCorrect(name);
  if (!isCorrect) toast(t('noEmojisOrSpecialChars'));
  return isCorrect;
}

/** An address while it is filled in. */
export function useAddressForm(props: AddressFormProps) {
  const { shipmentType, changeCallBack, customerPin } = props;
  // `begin` runs for the first render only, so later changes of the props don't reset what was
  // typed.
  const [form, setForm] = useState(() => begin(props));
  const [useShop, setUseShop] = useState(shipmentType === STORE_ADDRESS);
  const shopInfo = useSelect((state) => state.Common.shopInfo);
  const lists = useSelect((state) => state.address);
  const alone = useAlone();
  const isClosed = useIsClosed();
  // Merges into the latest state, so an answer that arrives late overwrites only the fields it
  // names.
  const change = (part: Partial<AddressForm>) => setForm((form) => ({ ...form, ...part }));
  // Nothing is copied into `form`, so switching the store's address off brings back what was typed
  // before.
  const shown: AddressForm = useShop
    ? { ...form, selectAddress: regionOfShop(shopInfo), addressDetail: shopInfo.storeAddressDetail ?? '' }
    : { ...form, selectAddress: namedRegion(form.selectAddress, lists) };

  const open = useEffectEvent(() => {
    loadAreas(form.selectAddress);
    addAddressPagePV();
  });
  useEffect(() => open(), []);

  const recognition = useRecognition(alone, (address) => {
    if (isClosed.current) return undefined;
    // Name and phone are replaced even by empty texts. The region is replaced as a whole, so no
    // city of the old region stays under a new province.
    change({
      name: address.name ?? '',
      phone: String(address.phone ?? '').slice(0, LONGEST_PHONE),
      ...(!useShop && { addressDetail: address.addressDetail ?? '', selectAddress: regionOfAddress(address) }),
    });
    return useShop ? 'contactRecSuccess' : 'addressRecSuccess';
  });

  const chooseAddress = async (address: CustomerAddress, isStillOnTop: () => boolean) => {
    // Refused for this sale, it is kept all the same: the next press changes it.
    change({ addressId: address.addressId ?? null });
    // `isStillOnTop` is asked after the wait, so leaving the page during the check also keeps the
    // address from being chosen.
    if (!(await checkSale(address)) || !isStillOnTop()) return;
    dispatch({ type: 'address/setUseAddress', address });
    changeCallBack?.(address, true);
  };
  const save = async () => {
    // Has to be noted at the press, before the first wait; later it would describe whatever page
    // is open by then.
    const isStillOnTop = notePage();
    const { currentCpin, customerInfo } = getStore().getState().Common;
    const pin = customerPin || currentCpin || '';
    // Somebody else may be served while an order's address is taken down.
    const owner = { pin, flagInfo: customerInfo.pin === pin ? customerInfo.flagInfo : undefined };
    const params = addressOf(shown, owner);
    const type = form.addressId ? 'address/updateAddressInfo' : 'address/saveAddress';
    // Stays empty when nothing was kept; the form is then left as it is, ready for another press.
    const kept: CustomerAddress[] = [];
    await KivLoading.during(() => dispatch({ type, params, callBack: (address) => kept.push(address) }));
    if (kept[0]) await chooseAddress(kept[0], isStillOnTop);
  };
  const onSubmit = async () => {
    if (checkName(form.name)) await alone(save);
  };

  return {
    form: shown,
    change,
    useShop,
    setUseShop,
    blurCheckTextName: () => void checkName(form.name),
    recognition,
    onSubmit,
  };
}
