/*
 * Holds the pasted text and has it read on request. `analysizeAddress` dispatches it, the answer
 * comes back through `fillAddress`, and `fill` then decides whether the form takes it. City info,
 * the toast and the emptied field follow once `fill` has named a text.
 */
import { useState } from 'react';
import { Keyboard } from 'react-native';
import { KivLoading } from '#/components/dialog/KivLoading';
import { toast } from '#/components/dialog/KivToast';
import { type MessageKey, t } from '#/i18n/i18n';
import { KivLog } from '#/shell/log';
import { dispatch } from '#/shell/store';
import { addressAnalysizeClick } from '#/shell/tracks/customers';
import type { Alone } from '#/shell/useAlone';
import { replaceEmoji } from '#/shell/utils';
import type { ReadAddress } from '../addressRecords';

const PLACE = 'AddCustomerAddressView';

/** Reads an address out of a pasted text. `fill` gets it, and names the text that says what it took; none when nobody wants it any more. */
export function useRecognition(alone: Alone, fill: (address: ReadAddress) => MessageKey | undefined) {
  const [addressText, setAddressText] = useState('');

  const clearBoard = () => {
    Keyboard.dismiss();
    setAddressText('');
  };
  const fillAddress = (address: ReadAddress | null | undefined) => {
    // A missing answer leaves these four undefined, so the log line below still works and writes
    // 无.
    const { provinceId, cityId, countyId, townId } = address ?? {};
    // Name, phone and street are the customer's own business.
    KivLog.i(PLACE, `地址解析结果：${provinceId ? [provinceId, cityId, countyId, townId].join('-') : '无'}`);
    // Without a province the reading counts as failed, whatever else was found. The pasted text
    // stays, so staff can correct it and try again.
    if (!address || !provinceId) return toast(t('sorryNoRecognition'));
    const taken = fill(address);
    if (!taken) return;
    const params = { provinceId, cityId, countyId };
    void dispatch({ type: 'address/getCityInfo', params, isNeedInit: true, isGetCityInfo: true });
    toast(t(taken));
    clearBoard();
  };
  const analysizeAddress = async () => {
    KivLog.i(PLACE, '地址页点击识别按钮');
    addressAnalysizeClick();
    Keyboard.dismiss();
    // Blank text sends no request, though the press is logged and tracked and the keyboard closes.
    if (!addressText.trim()) return;
    await alone(() =>
      KivLoading.during(() =>
        dispatch({ type: 'address/getAnalysizeAddress', params: { address: addressText }, callBack: fillAddress }),
      ),
    );
  };

  return {
    addressText,
    onChangeText: (text: string) => setAddressText(replaceEmoji(text)),
    clearBoard,
    analysizeAddress,
  };
}

export type Recognition = ReturnType<typeof useRecognition>;
