/*
 * Shows a filed carrier document and lets the user void it. The loaded record is turned into
 * groups of facts and optional sections for the shared paper page, which also handles the failed
 * state and the approval. Voiding runs from the foot button through a confirming dialog to a
 * request, and ends on the result page or, when no answer came, in a toast. The record is loaded
 * again whenever the page is returned to, so a changed status shows up.
 */
import { useState } from 'react';
import { FootButton } from '#/components/button/FootButton';
import { formResult } from '#/components/dialog/formResult';
import { KivDialog } from '#/components/dialog/KivDialog';
import { KivLoading } from '#/components/dialog/KivLoading';
import { toast } from '#/components/dialog/KivToast';
import { whyFailed } from '#/components/dialog/sayFailure';
import { useDetail } from '#/components/page/useDetail';
import { t } from '#/i18n/i18n';
import { moneyText } from '#/i18n/moneyText';
import { hasNoAnswer } from '#/net/result';
import { sendOnline } from '#/net/sendOnline';
import { writeOnce } from '#/net/writeOnce';
import { getStore } from '#/shell/store';
import { useAlone } from '#/shell/useAlone';
import { useReturn } from '#/shell/useReturn';
import { PaperPage, type PaperProps } from '../papers/PaperPage';
import { Coupons } from './Coupons';
import { carrierStates, carrierStatusEnum as STATUS } from './carrierRecords';
import { cancelOrder, getOrderDetails } from './carrierService';
import { FiledPhotos } from './FiledPhotos';

/** What a customer has signed with a carrier. */
export default function Details({ formNum, approval }: PaperProps) {
  const { detail, isFailed, load } = useDetail(() => getOrderDetails({ formNum }), 'requestFailed', 2000);
  const [showAlertDialog, setShowAlertDialog] = useState(false);
  const alone = useAlone();
  useReturn(() => void load());
  // Pending and completed documents can be voided, rejected and voided ones cannot. Until the
  // detail is loaded this is undefined, so no foot button appears.
  const mayBeVoided = detail && detail.status !== STATUS.REJECTED && detail.status !== STATUS.VOIDED;

  async function voidDocument(): Promise<void> {
    // The dialog is closed before the request starts, so it does not lie over the loading sign or
    // the page that follows.
    setShowAlertDialog(false);
    const { vexaErp: userCode, userName } = getStore().getState().Common.userInfo;
    const outcome = formResult();
    const result = await KivLoading.during(() =>
      writeOnce({
        place: `carrier document ${formNum}`,
        // The account sent as userCode is the vexaErp of the signed-in user, read when the user
        // confirms and not when the page was drawn.
        write: () => sendOnline(() => cancelOrder({ formNum, userCode, userName })),
        look: () => getOrderDetails({ formNum }),
        // The looked-up document proves the voiding only by its status; merely finding the
        // document says nothing.
        isDone: ({ data }) => data?.status === STATUS.VOIDED,
      }),
    );
    // Without an answer it is unknown whether the document was voided, so neither success nor
    // failure is claimed: the user is sent to check the list, and no result page opens.
    if (hasNoAnswer(result)) return toast(t('noReplyCheckList'), 3000);
    const text = result.success ? t('documentVoidedSuccessfully') : whyFailed(result, 'documentVoidingFailed');
    // The result page gets the whole result, because it works out the reason for a failure itself.
    // The type tells it to speak of voiding and not of filing.
    outcome.above({ routeName: 'OperatorResult', props: { result, type: 'cancel' } }, text, 2000);
  }
  // Null and missing keys become an empty text, which is the one value that the photo section
  // below tests for.
  const photos = detail?.imageKeys ?? '';
  const coupons = detail?.couponList ?? [];
  // Undefined until the detail has arrived. The state is looked up by status in carrierStates, so
  // 1 gives 'completed', and a status not listed there gives undefined. Facts are passed on even
  // when their values are missing; only the photo and coupon sections are dropped when empty.
  const paper = detail && {
    state: carrierStates.find(([status]) => status === detail.status)?.[1],
    stateName: detail.statusName,
    subject: detail.comboRuleName,
    facts: [
      [
        [t('paperOperator'), detail.ispTypeName],
        [t('paperPackageType'), detail.comboCategoryName],
        [t('paperUserType'), detail.userTypeName],
        [t('operatorNumber'), detail.ispNum],
        [t('monthlyAmount'), moneyText(detail.monthlyAmount)],
        [t('prepaymentAmount'), moneyText(detail.prepayAmount)],
        [t('mainItemAmount'), moneyText(detail.mainItemAmount)],
      ],
      [
        [t('customerName'), detail.customerName],
        [t('businessPhoneNumber'), detail.businessPhone],
        [t('remark'), detail.orderRemark],
      ],
      [
        [t('paperDepartment'), detail.departmentName],
        [t('brand'), detail.brandName],
        [t('daiDanRen'), detail.shoppingGuideName],
        [t('daiDanFuZeRen'), detail.shoppingGuideLeaderName],
        [t('yeWuZhuanYuan'), detail.specialistName],
        [t('yeWuFuZeRen'), detail.specialistLeaderName],
      ],
      [
        [t('paperNumber'), detail.formNum],
        [t('applicationTime'), detail.createTime],
      ],
    ] as const,
    sections: [
      photos !== '' && { title: t('paperPhotos'), content: <FiledPhotos imageKeys={photos} /> },
      coupons.length > 0 && { title: t('coupon'), content: <Coupons coupons={coupons} /> },
    ],
  };
  // The confirming press runs voidDocument through alone, which wraps the whole flow including the
  // wait for the server.
  return (
    <>
      <PaperPage
        title={t('operatorDocument')}
        paper={paper}
        approval={approval}
        isFailed={isFailed}
        onReload={() => void load()}
        foot={mayBeVoided && <FootButton isSecond title={t('voidDocument')} onPress={() => setShowAlertDialog(true)} />}
      />
      <KivDialog
        show={showAlertDialog}
        titleText={t('tips')}
        contentText={t('applyForVoidingDocument')}
        confirmText={t('apply')}
        showCloseIcon
        onClose={() => setShowAlertDialog(false)}
        onConfirm={() => void alone(voidDocument)}
      />
    </>
  );
}
