/*
 * Renders the typed fields apart from the remark: customer name, two amounts, carrier number and
 * phone with its area code. The parent holds the values, and an edit goes up as a partial that it
 * merges. Input is only tidied or turned down here; whether the document can be filed is decided
 * by `carrierFault`.
 */
import { useState } from 'react';
import { View } from 'react-native';
import { toast } from '#/components/dialog/KivToast';
import { FormRow } from '#/components/form/FormRow';
import { useCommonStyles } from '#/components/styles';
import { AreaCodeSelectByTenant } from '#/features/customer/areaCode/AreaCodeSelectByTenant';
import { AREA_CODE_SCENE_TYPE } from '#/features/customer/areaCode/areaCodes';
import { type MessageKey, t } from '#/i18n/i18n';
import { getPhoneMaxLength, isPhoneAreaCodeVisibleByTenant, isPhoneCorrect } from '#/i18n/tenant';
import { isAmountValid } from '#/shell/utils';
import type { CarrierTexts } from './carrierRules';

/** More than any number of a carrier. */
const LONGEST_NUMBER = 30;

interface Props {
  texts: CarrierTexts;
  /**
   * Carries just the fields that changed. A new area code comes with an empty `businessPhone` in
   * the same call, because the length limit and the check of a number depend on the code.
   */
  onChange: (typed: Partial<CarrierTexts>) => void;
}

/** Customer, amounts and numbers of a carrier document. */
export function TypedRows({ texts, onChange: change }: Props) {
  const s = useCommonStyles();
  // Keeps the error away while the number is being typed: focus clears the flag, blur sets it.
  const [hasLeftPhone, setLeftPhone] = useState(false);
  // An empty phone shows no error here. "61230101" is right with "0852" but wrong with an empty
  // code, so the check needs both fields.
  const isPhoneWrong =
    hasLeftPhone && texts.businessPhone !== '' && !isPhoneCorrect(texts.businessPhone, texts.areaCode);
  // Commas go before the check, so "1,500" is kept as "1500". An amount that isn't valid is told
  // by a toast and not passed up, which leaves the last valid one in the form.
  const amountRow = (field: 'prepayAmount' | 'mainItemAmount', label: MessageKey) => (
    <FormRow
      isRequired={field === 'prepayAmount'}
      label={t(label)}
      placeholder={t('enterAmount')}
      keyboardType="number-pad"
      maxLength={9}
      value={texts[field]}
      onChangeText={(typed) => {
        const amount = typed.replaceAll(',', '');
        if (isAmountValid(amount)) change({ [field]: amount });
        else toast(t('qingShuRuDaYuDengYu0DeZhengZhengShu'), 2000);
      }}
    />
  );

  // The carrier number loses all whitespace as it is typed: a pasted "178 22" becomes "17822", and
  // blanks alone become empty, which `carrierFault` reports as missing.
  return (
    <View style={s.bgColorWhite}>
      <FormRow
        label={t('customerName')}
        placeholder={t('enterCustomerName')}
        maxLength={25}
        value={texts.customerName}
        onChangeText={(customerName) => change({ customerName })}
      />
      {amountRow('prepayAmount', 'prepaymentAmount')}
      {amountRow('mainItemAmount', 'mainItemAmount')}
      <FormRow
        isRequired
        label={t('operatorNumber')}
        placeholder={t('enterOperatorNumber')}
        autoComplete="off"
        autoCapitalize="none"
        autoCorrect={false}
        maxLength={LONGEST_NUMBER}
        value={texts.ispNum}
        onChangeText={(typed) => change({ ispNum: typed.replace(/\s/g, '') })}
      />
      <FormRow
        isLast
        isRequired
        label={t('businessPhoneNumber')}
        placeholder={t('enterBusinessPhoneNumber')}
        keyboardType="phone-pad"
        autoComplete="off"
        maxLength={getPhoneMaxLength(texts.areaCode)}
        value={texts.businessPhone}
        error={isPhoneWrong ? t('enterValidPhone') : undefined}
        onChangeText={(businessPhone) => change({ businessPhone })}
        onFocus={() => setLeftPhone(false)}
        onBlur={() => setLeftPhone(true)}
      >
        {isPhoneAreaCodeVisibleByTenant() && (
          <AreaCodeSelectByTenant
            value={texts.areaCode}
            sceneType={AREA_CODE_SCENE_TYPE.OPERATOR}
            onChange={(areaCode) => change({ areaCode, businessPhone: '' })}
          />
        )}
      </FormRow>
    </View>
  );
}
