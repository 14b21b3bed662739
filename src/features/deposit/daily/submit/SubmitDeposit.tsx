/*
 * Takes the amount, customer and remark for the goods in the basket and submits them as a deposit.
 * The fields begin from `draft`, and an effect writes each change back into it, so they survive
 * leaving this page for the search and returning. On submit the customer's plain data is fetched,
 * the rules are checked and the record is built, in that order, before
 * `DepositSubmit/submitDeposit` gets it.
 */
import ChevronRight from 'lucide-react-native/icons/chevron-right';
import { useEffect, useState } from 'react';
import { ScrollView, Text, TextInput, View } from 'react-native';
import { FootButton } from '#/components/button/FootButton';
import { KivTouchableOpacity } from '#/components/button/KivTouchableOpacity';
import { toast } from '#/components/dialog/KivToast';
import { acceptedText } from '#/components/form/acceptedText';
import { RemarkBox } from '#/components/form/RemarkBox';
import { Picture } from '#/components/images/Picture';
import { PageContainer } from '#/components/page/PageContainer';
import { makeStyles, useColors } from '#/components/styles';
import { AREA_CODE_SCENE_TYPE } from '#/features/customer/areaCode/areaCodes';
import { DetailSheet } from '#/features/product/detail/DetailSheet';
import { t } from '#/i18n/i18n';
import { getCurrencySymbolByTenant } from '#/i18n/tenant';
import { notePage } from '#/shell/Actions';
import { dispatch, getStore, useSelect } from '#/shell/store';
import { setDepositListSubmit, setSubmitDeposit } from '#/shell/tracks/deposits';
import { nameTextCorrect } from '#/shell/utils';
import { CustomerNameInput, CustomerPhoneInput, EmailInput } from '../../customer/CustomerInputs';
import { FieldBand } from '../../customer/FieldBand';
import { useCustomerForm } from '../../customer/useCustomerForm';
import { BasketRows } from '../search/BasketRows';
import { mayTakeDeposits } from '../search/beginDeposit';
import {
  getDepositAmountPlaceHolderConfigByTentant,
  getSubmitPageTitleConfigByTentant,
  isEmailVisibleByTenant,
} from '../tenantSwitches';
import { depositFault, depositToSave } from './depositRules';
import type { DepositDraft } from './draft';

/**
 * Limits the remark to 50 characters.
 */
const REMARK = 50;
/** Beyond it an amount is a slip of the finger. */
const DIGITS = 8;

/** How much a customer leaves for the chosen goods, and who they are. */
export default function SubmitDeposit({ draft }: { draft: DepositDraft }) {
  const s = useStyles();
  const { text2, text3 } = useColors();
  // Whatever becomes of the basket, this form is about these goods and this customer.
  const [{ customerPin, productBasket }] = useState(() => getStore().getState().DepositSearchView);
  // The draft counts only for the first render. From then on the state leads and the effect below
  // copies it into the draft.
  const [totalAmount, setTotalAmount] = useState(draft.totalAmount);
  const [remark, setRemark] = useState(draft.remark);
  const [showShopBasket, setShowShopBasket] = useState(false);
  const customer = useCustomerForm(customerPin, draft.customer);
  const vexaErp = useSelect((state) => state.Common.userInfo.vexaErp);
  useEffect(() => setSubmitDeposit(), []);
  // The draft is changed in place because the search page holds the same object and passes it on
  // with each search; a copy would be lost with this page. The dependencies name `form` and
  // `known` singly, so the effect follows these parts and not the identity of `customer`.
  useEffect(() => {
    Object.assign(draft, { totalAmount, remark, customer: { form: customer.form, known: customer.known } });
  }, [draft, totalAmount, remark, customer.form, customer.known]);

  // The text stays a string of digits: "120" and an emptied field are accepted, while "1.5" or
  // "-3" brings the toast. A refused text never reaches the state, so the controlled field keeps
  // its former value.
  function changeAmount(text: string): void {
    if (/^\d*$/.test(text)) setTotalAmount(text);
    else toast(t('qingShuRuDaYuDengYu0DeZhengZhengShu'), 2000);
  }
  async function submit(): Promise<void> {
    if (!mayTakeDeposits()) return;
    // Taken before the wait, so that it can tell afterwards whether this page is still the one on
    // top. Otherwise a late answer could submit a deposit from a page that has been left.
    const isStillOnTop = notePage();
    const plain = await customer.plain();
    if (!plain || !isStillOnTop()) return;
    // The rules see the plain customer data and not the masked text of the fields. The first fault
    // is shown as a toast and ends the submit before anything is tracked or sent.
    const fault = depositFault({ ...plain, totalAmount });
    if (fault) return toast(t(fault), 2000);
    // Goods and customer pin come from the snapshot of the first render, so the record matches
    // what the form was opened for.
    const deposit = depositToSave({
      customerPin,
      totalAmount,
      remark,
      customer: plain,
      goods: productBasket.list,
      customerTitleCode: customer.customerTitleCode,
    });
    setDepositListSubmit({
      customerPin,
      userCode: vexaErp ?? '',
      shopId: getStore().getState().Common.shopInfo.id ?? '',
    });
    // The record passes through the draft's `numbered` on its way out. As the draft outlives this
    // page, a submit after coming back goes through the same draft object.
    await dispatch({ type: 'DepositSubmit/submitDeposit', payload: draft.numbered(deposit) });
  }
  // The goods open as a fixed list, so nothing can be changed from here. When the name loses
  // focus, a value equal to its mask is checked as an empty text: an untouched "A**" isn't judged
  // by its asterisks, while a typed "Ann" is checked as it stands.
  return (
    <PageContainer title={t(getSubmitPageTitleConfigByTentant())} style={s.page}>
      <ScrollView automaticallyAdjustKeyboardInsets keyboardShouldPersistTaps="handled" contentContainerStyle={s.form}>
        <KivTouchableOpacity
          role="button"
          aria-haspopup="dialog"
          isNeedTimeOut={false}
          style={s.goods}
          onPress={() => setShowShopBasket(true)}
        >
          <Text style={s.fontTitle16}>{t('orderGoods')}</Text>
          <Text numberOfLines={1} style={[s.fontSubtitle14, s.count]}>
            {t('parkedPieces', [productBasket.total])}
          </Text>
          <Picture source={ChevronRight} size={16} color={text3} />
        </KivTouchableOpacity>
        <FieldBand title={t('depositAmount')} required>
          <View style={s.amount}>
            <Text style={s.sign}>{getCurrencySymbolByTenant()}</Text>
            <TextInput
              aria-label={t('depositAmount')}
              placeholder={t(getDepositAmountPlaceHolderConfigByTentant())}
              placeholderTextColor={text2}
              keyboardType="number-pad"
              autoComplete="off"
              maxLength={DIGITS}
              value={totalAmount}
              style={[s.sum, !totalAmount && s.none]}
              onChangeText={changeAmount}
            />
          </View>
        </FieldBand>
        <CustomerNameInput
          {...customer.name}
          onBlur={() => !nameTextCorrect(withoutMask(customer.name)) && toast(t('noEmojisOrSpecialChars'), 2000)}
        />
        <CustomerPhoneInput {...customer.phone} sceneType={AREA_CODE_SCENE_TYPE.DAILY_DEPOSIT} />
        {isEmailVisibleByTenant() && <EmailInput {...customer.email} maxLength={50} />}
        <FieldBand title={t('remark')}>
          <RemarkBox
            label={t('remark')}
            placeholder={t('remarkInputTips')}
            maxLength={REMARK}
            value={remark}
            style={s.remark}
            onChange={(typed) => setRemark(acceptedText(typed, remark))}
          />
        </FieldBand>
      </ScrollView>
      <FootButton title={t(getSubmitPageTitleConfigByTentant())} onPress={submit} />
      <DetailSheet title={t('orderGoods')} visible={showShopBasket} onClose={() => setShowShopBasket(false)}>
        <BasketRows isFixed />
      </DetailSheet>
    </PageContainer>
  );
}

/** A masked name is as the gateway has it. */
const withoutMask = ({ value, masked }: { value: string; masked?: string }) => (value === masked ? '' : value);

/**
 * `sum` sets the amount in large type, and `none` shrinks it to 16 while the field is empty, so
 * that the longer placeholder is set smaller than a sum. `minWidth: 0` lets the input shrink
 * beside the currency sign.
 */
const useStyles = makeStyles((c) => ({
  page: { backgroundColor: c.page, paddingBottom: 0 },
  form: { width: '100%', maxWidth: 560, alignSelf: 'center', gap: 12, paddingBottom: 24 },
  goods: {
    height: 48,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 4,
    paddingHorizontal: 12,
    backgroundColor: c.card,
  },
  count: { flex: 1, textAlign: 'right' },
  amount: { height: 56, flexDirection: 'row', alignItems: 'center', gap: 4 },
  sign: { fontSize: 18, lineHeight: 36, fontWeight: '600', color: c.text },
  sum: {
    flex: 1,
    minWidth: 0,
    alignSelf: 'stretch',
    paddingVertical: 0,
    fontSize: 28,
    fontWeight: '600',
    color: c.text,
    outlineWidth: 0,
  },
  none: { fontSize: 16, fontWeight: '400' },
  remark: { marginTop: 8, marginBottom: 12 },
}));
