/*
 * Collects quantity, customer data and, for some tenants, a source, and sends them as one
 * prepayment order. The route supplies the activity and the index of the chosen grade, while a
 * second request tells what this very customer may take; limits and permission come from that
 * answer. Quantity and amount are derived on each render, not stored. Submitting checks the form
 * step by step, reads the customer's plain data and dispatches to the PrestoreSubmit model, which
 * goes on to saving and payment.
 */
import { useState } from 'react';
import { ScrollView, Text, View } from 'react-native';
import { FootButton } from '#/components/button/FootButton';
import { KivDialog } from '#/components/dialog/KivDialog';
import { toast } from '#/components/dialog/KivToast';
import { Kiv_Stepper } from '#/components/form/Kiv_Stepper';
import { ErrorState } from '#/components/list/ListEmptyImage';
import { PageContainer } from '#/components/page/PageContainer';
import { useDetail } from '#/components/page/useDetail';
import { makeStyles } from '#/components/styles';
import { Price } from '#/components/text/Price';
import { AREA_CODE_SCENE_TYPE } from '#/features/customer/areaCode/areaCodes';
import { t } from '#/i18n/i18n';
import { isTovrinTenant } from '#/i18n/tenant';
import { Actions, notePage } from '#/shell/Actions';
import { dispatch, getStore } from '#/shell/store';
import { nameTextCorrect } from '#/shell/utils';
import { computerMultiply, numberFixTwo } from '#/shell/utils/amounts';
import { CustomerNameInput, CustomerPhoneInput, EmailInput } from '../../customer/CustomerInputs';
import { useCustomerForm } from '../../customer/useCustomerForm';
import { usePhoneCodes } from '../../customer/usePhoneCodes';
import { isEmailVisibleByTenant } from '../../daily/tenantSwitches';
import { formNumbers } from '../../formNumbers';
import { mayTakeMoney } from '../../mayTakeMoney';
import { CustomerSourceInput } from '../CustomerSourceInput';
import { gradeText } from '../gradeText';
import type { PrestoreActivityDetail } from '../prestoreRecords';
import { getActivityDetails } from '../prestoreService';
import { customerFault } from './prestoreRules';

interface Props {
  activityDetails: PrestoreActivityDetail;
  selectLevelItemIndex: number;
  code: string;
  customerPin: string;
}

/** A customer pays ahead at one of an activity's grades. */
export default function SubmitOrder({ activityDetails, selectLevelItemIndex, code, customerPin }: Props) {
  const s = useStyles();
  // Created once per mounted form through the state initialiser, so repeated attempts at sending
  // go through the same numbering function instead of a new one per render.
  const [numbered] = useState(() => formNumbers('formNum'));
  const customer = useCustomerForm(customerPin);
  const { detail, isFailed, load } = useDetail(
    () => getActivityDetails({ code, customerCode: customerPin }),
    'requestFailed',
    2000,
  );
  // Stays undefined until the stepper reports a number, so the shown quantity can follow the least
  // one when the grade arrives after the first render.
  const [typedQuantity, changeNumber] = useState<number>();
  const [selectedSource, setSelectedSource] = useState<string>();

  // Used for what is displayed and for its id. It is there at once, whereas the grade below is
  // undefined until the request has answered, or for good if the answer lacks this id.
  const chosen = activityDetails.gradeList?.[selectLevelItemIndex];
  // The answer for this customer may hold other grades, in another order.
  const grade = detail?.gradeList?.find(({ id }) => id === chosen?.id);
  // A grade with a limit starts at 1. With a limit of 0 or none, and while the grade is still
  // unknown, the form starts at 0 and the user has to choose a quantity.
  const least = grade?.singleLimit ? 1 : 0;
  // A limit of 0 or a missing one means no upper bound, hence Infinity in its place. With a limit
  // of 3, a typed 5 becomes 3 and an untouched form gives 1; with a limit of 0, a typed 5 stays 5.
  const totalQuantity = Math.min(typedQuantity ?? least, grade?.singleLimit || Number.POSITIVE_INFINITY);
  // At a deposit of 100.00 and a quantity of 2 this is 200, which the foot shows with two
  // decimals.
  const totalAmount = computerMultiply(grade?.depositAmount, totalQuantity);
  const phoneCodes = usePhoneCodes();
  // Empty for other tenants even if the answer holds sources. The empty list both hides the input
  // and switches off the check in submit.
  const sources = (isTovrinTenant() && detail?.activitySourceList) || [];

  async function submit(): Promise<void> {
    // Without the customer's own grade there is no id to order, so this ends silently, as it does
    // when taking money is not allowed.
    if (!grade || !mayTakeMoney({ isPrestore: true })) return;
    if (!totalQuantity) return toast(t('minPrestoreOne'), 2000);
    if (sources.length && !selectedSource) return toast(t('pleaseSelectSource'), 2000);
    // Taken before the wait below. If the user leaves the page while the plain data is being
    // fetched, no order is made behind their back.
    const isStillOnTop = notePage();
    const plain = await customer.plain();
    if (!plain || !isStillOnTop()) return;
    // Judged only now because the rules work on plain texts, and the fields may hold masked ones.
    const fault = customerFault(plain);
    if (fault) return toast(t(fault), 2000);
    const { shopInfo, userInfo } = getStore().getState().Common;
    const email = plain.email.trim();
    // Optional fields are left out rather than sent empty: spreading an empty string or undefined
    // adds no property. An email of "" therefore gives a payload without the email key.
    await dispatch({
      type: 'PrestoreSubmit/submit',
      payload: numbered({
        channelCode: 1,
        customerCode: customerPin,
        customerPhone: plain.customerPhone,
        customerName: plain.customerName.trim(),
        storeCode: shopInfo.id,
        storeName: shopInfo.name,
        totalQuantity,
        salesmanName: userInfo.userName,
        activityCode: code,
        gradeId: grade.id,
        areaCode: plain.areaCode,
        ...(email && { email }),
        ...(customer.customerTitleCode && { customerTitleCode: customer.customerTitleCode }),
        ...(selectedSource && { activitySource: selectedSource }),
      }),
    });
  }
  // Only a failure without any earlier answer replaces the form. Once a detail is held, a later
  // failed load leaves the form and what was typed in place.
  if (isFailed && !detail) {
    return (
      <PageContainer title={t('prestoreOrderTitle')} style={s.bgColorGray}>
        <ErrorState onReload={() => void load()} />
      </PageContainer>
    );
  }
  // The submit button is disabled both while the grade is loading and when it is refused. The
  // dialog tells the two apart by waiting for a detail: it opens only when an answer exists and
  // the grade is missing from it or lacks checkFlag. Both ways of closing it pop the page, since
  // nothing can be ordered here.
  return (
    <PageContainer title={t('prestoreOrderTitle')} style={s.page}>
      <ScrollView
        automaticallyAdjustKeyboardInsets
        keyboardShouldPersistTaps="handled"
        contentContainerStyle={[s.formWidth, s.form]}
      >
        <View style={s.order}>
          <View style={[s.line, s.divided]}>
            <View style={s.words}>
              <Text numberOfLines={2} style={[s.fontTitle16, s.fontMedium]}>
                {activityDetails.name}
              </Text>
              {chosen && <Text style={s.fontSubtitle14}>{gradeText(chosen)}</Text>}
            </View>
            <Price amount={numberFixTwo(chosen?.depositAmount)} />
          </View>
          <View style={s.line}>
            <Text style={s.fontTitle16}>{t('chosenQuantity')}</Text>
            <Kiv_Stepper
              num={totalQuantity}
              min={least}
              max={grade?.singleLimit || undefined}
              canSub={Boolean(grade)}
              msgText={grade?.singleLimit ? t('prestoreLimit', [grade.singleLimit]) : undefined}
              onAdd={changeNumber}
              onSub={changeNumber}
              onChangeValue={changeNumber}
              onBlur={changeNumber}
            />
          </View>
        </View>
        <CustomerNameInput
          {...customer.name}
          onBlur={() => {
            // A value equal to the masked one has not been edited, so it is not judged here. An
            // edited name is checked on leaving the field, ahead of the same check at submit.
            const { value, masked } = customer.name;
            if (value !== masked && !nameTextCorrect(value)) toast(t('noEmojisOrSpecialChars'), 2000);
          }}
        />
        <CustomerPhoneInput
          {...customer.phone}
          sceneType={AREA_CODE_SCENE_TYPE.PRE_DEPOSIT}
          phoneCodeInfoList={phoneCodes}
        />
        {isEmailVisibleByTenant() && <EmailInput {...customer.email} title="salesReceiptEmail" />}
        {sources.length > 0 && (
          <CustomerSourceInput list={sources} value={selectedSource} onChange={setSelectedSource} />
        )}
      </ScrollView>
      <FootButton title={t('submitOrder')} disabled={!grade?.checkFlag} onPress={submit}>
        <Text style={s.toPay}>{t('amountToPay')}</Text>
        <Price size={28} amount={numberFixTwo(totalAmount)} />
      </FootButton>
      <KivDialog
        show={detail !== undefined && !grade?.checkFlag}
        showCloseIcon
        onlyConfirm
        titleText={t('tips')}
        contentText={grade?.resultMsg || t('requestFailed')}
        confirmText={t('konwnDes')}
        onConfirm={Actions.pop}
        onClose={Actions.pop}
      />
    </PageContainer>
  );
}

const useStyles = makeStyles((c) => ({
  page: { backgroundColor: c.page, paddingBottom: 0 },
  form: { gap: 12, paddingBottom: 24 },
  order: { paddingLeft: 12, backgroundColor: c.card },
  line: {
    minHeight: 52,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: 12,
    paddingVertical: 8,
    paddingRight: 12,
  },
  divided: { borderBottomWidth: 1, borderBottomColor: c.line },
  words: { flex: 1, minWidth: 0, gap: 2 },
  toPay: { marginRight: 4, fontSize: 14, lineHeight: 20, color: c.text },
}));
