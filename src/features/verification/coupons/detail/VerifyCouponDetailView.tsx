/*
 * Shows one verification by laying the loaded detail over the record that the list passed in. The
 * view keeps its own copy of that record, so that a revocation shows even if the detail does not
 * mention it. From the merged data it draws what was given, the facts and the invoice if there is
 * one, and it decides whether the foot offers revoking, sending the invoice, both, or is left out.
 */
import { useState } from 'react';
import { ScrollView, Text, View } from 'react-native';
import { KivButton } from '#/components/button/KivButton';
import { ErrorState } from '#/components/list/ListEmptyImage';
import { PlaceholderRows } from '#/components/list/Placeholder';
import { PageContainer } from '#/components/page/PageContainer';
import { PageFoot } from '#/components/page/PageFoot';
import { useDetail } from '#/components/page/useDetail';
import { makeStyles } from '#/components/styles';
import { Facts } from '#/components/text/Facts';
import { t } from '#/i18n/i18n';
import type { VerificationDetail, VerificationRecord } from '../couponRecords';
import { activityTypeCodeEnum, invoiceStatusCodeEnum, verifyStatusEnum } from '../enums';
import { platformInfo } from '../platforms';
import { StatusChip } from '../StatusChip';
import { useRevoke } from '../useRevoke';
import { getVerificationDetail } from '../verifyCouponService';
import { GivenCard } from './GivenCard';
import { isTakenBack } from './given';
import { InvoiceStatus } from './InvoiceStatus';
import { SendEmailDialog } from './SendEmailDialog';

interface Props {
  /**
   * Its two ids select the detail to load; its other fields fill whatever the answer leaves out.
   */
  verificationItem: VerificationRecord;
  /** The record may not be any more what the list shows. */
  onChange?: () => void;
}

/** One verification: what it gave the customer, and its invoice. */
export default function VerifyCouponDetailView({ verificationItem, onChange }: Props) {
  const s = useStyles();
  const { channelId, verificationId } = verificationItem;
  const {
    detail: loaded,
    isFailed,
    load: getDetail,
  } = useDetail(() => getVerificationDetail({ channelId, verificationId }), 'serverError', 5000);
  // The dialog is mounted just while this is true, so each opening starts with an empty field and
  // fetches the addresses anew.
  const [showSendEmail, setShowSendEmail] = useState(false);
  // Takes the prop as its starting value and does not follow later changes of it.
  const [item, setItem] = useState(verificationItem);
  // Reloading and telling the caller happen whether or not the revocation went through; the local
  // copy changes only if it did.
  const { toCancel, dialog } = useRevoke<VerificationDetail>((_, isRevoked) => {
    // Keeps status '20' and its name for the merge below. A detail answer that carries these
    // fields itself still wins over them.
    if (isRevoked) setItem({ ...item, verifyStatus: verifyStatusEnum.REVOKED, verifyStatusName: t('canceledSimple') });
    void getDetail();
    onChange?.();
  });
  // This return has to stay below the hooks, because React needs the same hooks in the same order
  // on each render.
  if (!loaded) {
    return (
      <PageContainer title={t('couponVerificationDetail')} style={s.bgColorGray}>
        {isFailed ? <ErrorState onReload={() => void getDetail()} /> : <PlaceholderRows />}
      </PageContainer>
    );
  }
  // Its kind, and whether it may be revoked, stand in the list's record.
  const detail = { ...item, ...loaded };
  const { invoiceInfoDTO: invoice } = detail;
  // The flag alone is not enough: with revokeAble true and verifyStatus '10', a couponStatusCode
  // of '100' (deleted) still hides the button, and so does a cancelled equity.
  const revokeAble = detail.revokeAble && detail.verifyStatus !== verifyStatusEnum.REVOKED && !isTakenBack(loaded);
  // Just '1' allows sending. An invoice that waits ('0') or was written off ('3') shows its state
  // without the button, and a missing invoice gives false.
  const canSend = invoice?.operateStatus === invoiceStatusCodeEnum.succeeded;
  return (
    <PageContainer title={t('couponVerificationDetail')} hasBottomTabBar style={s.bgColorGray}>
      <ScrollView style={s.flex1} contentContainerStyle={s.page}>
        <View style={s.section}>
          <View style={s.head}>
            <Text style={[s.fontTitle16, s.fontBold]}>{detail.customerPhone}</Text>
            <StatusChip {...detail} />
          </View>
          <GivenCard detail={detail} />
          <Facts
            areSpread
            facts={[
              [t('couponPlatform'), platformInfo()[detail.channelId]?.title],
              [t('verificationTime'), detail.verifyTime],
              detail.activityTypeCode === activityTypeCodeEnum.VEXACOUPON && [
                t('vexaCouponCode'),
                detail.vexaCouponCode,
              ],
            ]}
          />
        </View>
        {invoice && (
          <View style={s.section}>
            <View style={s.head}>
              <Text role="heading" style={[s.fontTitle16, s.fontBold]}>
                {t('invoice')}
              </Text>
              <InvoiceStatus invoice={invoice} />
            </View>
            <Facts
              areSpread
              facts={[
                [t('invoiceTitle'), invoice.invoiceTitle],
                [t('taxpayerCode'), invoice.taxNo],
                [t('phoneNumber'), invoice.customerPhone],
                [t('invoiceEmail'), invoice.customerEmail],
              ]}
            />
          </View>
        )}
      </ScrollView>
      {(canSend || revokeAble) && (
        <PageFoot isNarrow>
          {revokeAble && (
            <KivButton kind="second" title={t('cancelVerification')} style={s.flex1} onPress={() => toCancel(detail)} />
          )}
          {canSend && (
            <KivButton kind="main" title={t('sendInvoice')} style={s.flex1} onPress={() => setShowSendEmail(true)} />
          )}
        </PageFoot>
      )}
      {showSendEmail && <SendEmailDialog detail={detail} onClose={() => setShowSendEmail(false)} />}
      {dialog}
    </PageContainer>
  );
}

const useStyles = makeStyles((c) => ({
  page: { width: '100%', maxWidth: 584, alignSelf: 'center', padding: 12, gap: 12 },
  section: { paddingHorizontal: 12, paddingBottom: 4, borderRadius: 8, backgroundColor: c.card },
  head: { height: 48, flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
}));
