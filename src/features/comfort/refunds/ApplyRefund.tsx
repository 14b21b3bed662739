/*
 * Lets staff fill in a refund for one service, preview its approval and file it. The entries live
 * in one `form` state, which the quantity field, the reason wheel and the account fields change
 * through `change`. `refundForm` turns that state and the service into what is missing, what to
 * preview and what to file. Both requests read the form through `filled`, so a quantity still
 * being typed counts.
 */
import { useRef, useState } from 'react';
import { ScrollView, Text, View } from 'react-native';
import { FootButton } from '#/components/button/FootButton';
import { KivButton } from '#/components/button/KivButton';
import { KivLoading } from '#/components/dialog/KivLoading';
import { toast } from '#/components/dialog/KivToast';
import { sayFailure } from '#/components/dialog/sayFailure';
import { ChoiceRow } from '#/components/form/FormRow';
import { Quantity, type QuantityHandle } from '#/components/form/Quantity';
import { PageContainer } from '#/components/page/PageContainer';
import { useDetail } from '#/components/page/useDetail';
import { WheelPanel } from '#/components/sheet/WheelPanel';
import { makeStyles } from '#/components/styles';
import type { RefundSkuInfo } from '#/features/order/list/toRefund';
import { t } from '#/i18n/i18n';
import { KivLog } from '#/shell/log';
import { numberFixTwo } from '#/shell/utils/amounts';
import { type ApprovalPreview, approvalPreview, getRefundReason, queryTaskStatus } from '../contracts/contractService';
import { ApprovalPreviewModal } from '../parts/ApprovalPreviewModal';
import { ServiceCard } from '../parts/ServiceCard';
import { fileRefund } from './fileRefund';
import { applicationOf, gapIn, isTransferred, previewOf, type RefundForm } from './refundForm';
import { useAccountFields } from './useAccountFields';

interface Props {
  /** The service whose money the customer wants back. */
  refundSkuInfo: RefundSkuInfo;
}

/** Asks for a customer's money for a service that isn't wanted any more. */
export default function ApplyRefund({ refundSkuInfo: sku }: Props) {
  const s = useStyles();
  // The ordered number, or 1 when it isn't given, is both the quantity to start with and the most
  // that can be chosen.
  const { orderIdStr: orderId, number: ordered = 1 } = sku;
  const [form, setForm] = useState<RefundForm>({
    refundSkuCount: ordered,
    refundReason: '',
    bankAccountName: '',
    bankCardNumber: '',
  });
  // Merges into the newest state instead of the one of this render, so two changes made in a row
  // don't undo each other.
  const change = (fields: Partial<RefundForm>) => setForm((now) => ({ ...now, ...fields }));
  // Null until the field is mounted; `filled` then falls back on the count in the form.
  const quantity = useRef<QuantityHandle>(null);
  /** A press on a button needn't leave the field in which a quantity was typed. */
  const filled = (): RefundForm => ({ ...form, refundSkuCount: quantity.current?.shown() ?? form.refundSkuCount });
  const [showRefundReason, setShowRefundReason] = useState(false);
  // Also tells whether the preview is open: it shows while this is set, and closing it sets
  // undefined.
  const [preview, setPreview] = useState<ApprovalPreview>();
  const { detail: reasons = [], load: loadReasons } = useDetail(getRefundReason, 'requestFailed');
  // Asked for by the order, and the first task's status name is what the construction row shows.
  // The row stays without a value until the answer comes.
  const { detail: tasks } = useDetail(() => queryTaskStatus({ saleOrderNos: [orderId] }), 'requestFailed');
  // Comes in two parts: `fields` belong inside the scrolling form and appear only for a
  // transferred payment, while `panels` are rendered outside the page, next to the other sheets.
  const account = useAccountFields(form, change);

  function chooseReason(): void {
    setShowRefundReason(true);
    // The list is empty before it has loaded and after a failure, so opening the wheel tries
    // again. Reasons that are there aren't asked for anew.
    if (!reasons.length) void loadReasons();
  }
  // Doesn't look for gaps, so the approval can be previewed while the form is still incomplete. A
  // success without data leaves the preview closed, without a message.
  async function showApproval(): Promise<void> {
    const answer = await KivLoading.during(() => approvalPreview(previewOf(sku, filled())));
    if (answer.success) setPreview(answer.data ?? undefined);
    else sayFailure(answer, 'queryFailed');
  }
  async function submit(): Promise<void> {
    // `gapIn` gives the key of a message, or nothing when the form is complete. With a gap the
    // user is told and nothing is filed.
    const gap = gapIn(sku, form);
    if (gap) {
      KivLog.i('未完善退款信息');
      toast(t(gap));
      return;
    }
    // Awaited, so the promise that the button gets lasts until the filing has ended.
    await fileRefund(applicationOf(sku, filled()));
  }
  // The wheel uses a reason's name as both key and text, so what it confirms is stored in the form
  // as it is, and can be handed back as the chosen row. A confirmation without a row stores an
  // empty reason. A price of null or undefined is left out of the card, while 0 is shown as an
  // amount.
  return (
    <>
      <PageContainer title={t('requestProductRefund')} style={s.page}>
        <ScrollView style={s.flex1} keyboardShouldPersistTaps="handled" contentContainerStyle={[s.formWidth, s.form]}>
          <ServiceCard
            code={sku.skuId?.toString()}
            name={sku.skuName}
            picture={sku.url}
            price={sku.price == null ? undefined : numberFixTwo(sku.price)}
            num={sku.number}
          />
          <View style={s.bgColorWhite}>
            <ChoiceRow label={t('constructionStatus')} value={tasks?.[0]?.displayStatusName} />
            <View style={s.quantity}>
              <Text style={s.label}>{t('refundQuantity')}</Text>
              <Quantity
                ref={quantity}
                size
                minValue={1}
                maxValue={ordered}
                defaultValue={form.refundSkuCount}
                onChangeText={(refundSkuCount) => change({ refundSkuCount })}
              />
            </View>
            <ChoiceRow isLast label={t('refundReason')} value={form.refundReason} onPress={chooseReason} />
          </View>
          {isTransferred(sku) && account.fields}
        </ScrollView>
        <FootButton title={t('submitRefund')} onPress={submit}>
          <KivButton kind="words" title={t('approvalFlowPreview')} onPress={() => void showApproval()} />
        </FootButton>
      </PageContainer>
      <WheelPanel
        visible={showRefundReason}
        title={t('refundReason')}
        chosen={[form.refundReason]}
        columns={() => [{ label: t('refundReason'), rows: reasons.map(({ name }) => ({ key: name, text: name })) }]}
        onConfirm={([refundReason = '']) => change({ refundReason })}
        onClose={() => setShowRefundReason(false)}
      />
      {account.panels}
      <ApprovalPreviewModal
        visible={preview !== undefined}
        previewData={preview}
        onClose={() => setPreview(undefined)}
      />
    </>
  );
}

const useStyles = makeStyles((c) => ({
  page: { backgroundColor: c.page, paddingBottom: 0 },
  form: { gap: 12, paddingBottom: 24 },
  quantity: {
    minHeight: 48,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    marginLeft: 12,
    paddingRight: 12,
    borderBottomWidth: 1,
    borderBottomColor: c.line,
  },
  label: { fontSize: 16, lineHeight: 24, color: c.text2 },
}));
