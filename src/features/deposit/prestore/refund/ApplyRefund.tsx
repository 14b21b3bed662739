/*
 * A form that asks for the money of one coupon back. It shows the coupon that the opening page
 * handed over, loads the reasons to choose from, and on submit dispatches the request to the
 * store. Success leads to the order list or, failing that, closes this page; a refusal leaves the
 * form as it is, with the chosen reason still in place.
 */
import { useState } from 'react';
import { ScrollView, View } from 'react-native';
import { FootButton } from '#/components/button/FootButton';
import { toast } from '#/components/dialog/KivToast';
import { ChoiceRow } from '#/components/form/FormRow';
import { ErrorState } from '#/components/list/ListEmptyImage';
import { PageContainer } from '#/components/page/PageContainer';
import { useDetail } from '#/components/page/useDetail';
import { SelectPanel } from '#/components/sheet/SelectPanel';
import { makeStyles } from '#/components/styles';
import { t } from '#/i18n/i18n';
import { moneyText } from '#/i18n/moneyText';
import { notePage } from '#/shell/Actions';
import { backToList } from '#/shell/backToList';
import { useClosePage } from '#/shell/closePage';
import { dispatch, useSelect } from '#/shell/store';
import { ItemRow } from '../orders/ItemRow';
import type { PrestoreItem, RefundReason } from '../prestoreRecords';
import { getRefundReasons } from '../prestoreService';

interface Props {
  /** The coupon whose money the customer wants back, with what it belongs to. */
  couponInfo: PrestoreItem & { depositNum: string; activityName?: string };
}

/** Asks for a customer's money back. */
export default function ApplyRefund({ couponInfo }: Props) {
  const s = useStyles();
  const closePage = useClosePage();
  const metrics = useSelect((state) => state.commonModelStyles);
  const createUserName = useSelect((state) => state.Common.userInfo.userName ?? '');
  // Empty until the reasons arrive, so the form shows at once. If loading fails, an error with a
  // retry takes the place of the whole form, since nothing can be sent without a reason.
  const { detail: selectionList = [], isFailed, load } = useDetail(getRefundReasons, 'requestFailed', 2000);
  // Holds the whole record: the row shows its name, the request sends its code.
  const [reason, setReason] = useState<RefundReason>();
  const [showReasonWindow, setShowReasonWindow] = useState(false);
  // `depositAmount` is what was paid, and the form shows it as the refund. For a coupon that cost
  // 100 and takes off 200, that is 100.
  const { depositNum, depositDetailNum, activityName, depositAmount } = couponInfo;

  async function submit(): Promise<void> {
    // Stops before anything is sent and leaves the form open.
    if (!reason) return toast(t('selectRefundReason'), 2000);
    // Has to be taken before the wait, as the user may move on while the request runs.
    // `backToList` is tried only if this page is still on top when the answer comes; if it isn't,
    // or no list is found, `closePage` runs instead.
    const isStillOnTop = notePage();
    // The payload has the fields of `RefundToAskFor`. `depositNum` isn't one of them, so it
    // travels beside the payload in the action.
    const isDone = await dispatch({
      type: 'PrestoreSubmit/applyRefund',
      payload: { channelCode: 1, createUserName, reasonCode: reason.code, depositDetailNum },
      depositNum,
    });
    // Without a list the prepayment below shows what became of it.
    if (isDone && !(isStillOnTop() && backToList(undefined, 'PrestoreOrderList', 'YCDJ'))) closePage();
  }
  if (isFailed) {
    return (
      <PageContainer title={t('requestProductRefund')} style={s.bgColorGray}>
        <ErrorState onReload={() => void load()} />
      </PageContainer>
    );
  }
  return (
    <PageContainer title={t('requestProductRefund')} style={s.page}>
      <ScrollView style={s.flex1} contentContainerStyle={[s.formWidth, s.form]}>
        <View style={s.item}>
          <ItemRow item={couponInfo} isLast />
        </View>
        <View style={s.bgColorWhite}>
          <ChoiceRow label={t('prestoreActivity')} value={activityName} />
          <ChoiceRow label={t('depositRefundAmount')} value={moneyText(depositAmount)} />
          <ChoiceRow isLast label={t('refundReason')} value={reason?.name} onPress={() => setShowReasonWindow(true)} />
        </View>
      </ScrollView>
      <FootButton title={t('submitRefund')} onPress={submit} />
      <SelectPanel
        visible={showReasonWindow}
        commonModelStyles={metrics}
        title={t('refundReason')}
        list={selectionList}
        currentSelect={reason}
        onClose={() => setShowReasonWindow(false)}
        onConfirm={(chosen) => {
          // The reason changes only on confirming; closing the panel keeps the former one.
          setReason(chosen);
          setShowReasonWindow(false);
        }}
      />
    </PageContainer>
  );
}

const useStyles = makeStyles((c) => ({
  page: { backgroundColor: c.page, paddingBottom: 0 },
  form: { gap: 12, paddingBottom: 24 },
  item: { paddingHorizontal: 12, backgroundColor: c.card },
}));
