/*
 * Shows one booked visit and lets staff confirm it. useCheckIn turns the booking and the optional
 * gift form into what can be chosen and confirmed, and this view only lays it out in a
 * ReceiptFrame. The status picks the title and the content: an unused visit gets the check-in
 * button, a used one shows who checked it in, and any other status shows the title alone.
 */
import { Text, View } from 'react-native';
import { KivButton } from '#/components/button/KivButton';
import { PageFoot } from '#/components/page/PageFoot';
import { makeStyles } from '#/components/styles';
import { Facts } from '#/components/text/Facts';
import { t } from '#/i18n/i18n';
import { Actions } from '#/shell/Actions';
import type { ReceiptForm } from '../../gifts/giftRecords';
import { ReceiptFrame } from '../../gifts/ReceiptFrame';
import { AppointmentCheckInStatusEnum, AppointmentCheckInStatusNameEnum, type CheckInDetail } from '../appointment';
import { BookingAnswers } from './BookingAnswers';
import { useCheckIn } from './useCheckIn';
import { VisitCards } from './VisitCards';
import { VisitGifts } from './VisitGifts';

interface Props {
  detail: CheckInDetail;
  /** The gifts of the visit, where they are handed out at the check-in. */
  form?: ReceiptForm;
}

/** A visit that a customer has booked: to check in, or how that was done. */
export default function AppointmentCheckInView({ detail, form: receipt }: Props) {
  const s = useStyles();
  const { form, gifts, isUnused, isEntry, cards, canConfirm, handleConfirmCheckIn } = useCheckIn(detail, receipt);
  // The table of names is a function, so the texts are looked up at each render and not when the
  // module loads. Status '9' gives t('expired').
  const title = AppointmentCheckInStatusNameEnum()[detail.voucherStatus];
  const isUsed = detail.voucherStatus === AppointmentCheckInStatusEnum.USED;
  // Neither unused nor used leaves only expired, which gets the frame with no answers, gifts or
  // button. It has to come after useCheckIn, as hooks must run on each render.
  if (!isUnused && !isUsed)
    return (
      <ReceiptFrame title={title} onBack={Actions.pop}>
        {null}
      </ReceiptFrame>
    );
  // Built once and placed in one of two spots: beside the visit where there are no gifts, or below
  // its cards where VisitGifts takes the place at the side.
  const facts = (
    <>
      {isUsed && (
        <View style={s.card}>
          <Text role="heading" style={[s.fontTitle16, s.fontBold]}>
            {t('checkInInfo')}
          </Text>
          <Facts
            areSpread
            facts={[
              [t('guideName'), detail.verifyName],
              [t('guidePin'), detail.verifyPin],
              [t('checkInTime'), detail.verifyTime],
            ]}
          />
        </View>
      )}
      <BookingAnswers answers={detail.formInfoCOList} canFold={isUsed} />
    </>
  );
  // The foot also appears on a used visit while isEntry holds, and the button then reads verifyNow
  // in place of checkInImmediately. The finally hands callBack to the promise, so the button hears
  // of the end after a failure too.
  return (
    <ReceiptFrame
      title={title}
      onBack={Actions.pop}
      isFixed
      isFilled={isUnused}
      aside={form ? <VisitGifts receiveFormNum={form.receiveFormNum} {...{ gifts, isEntry, cards }} /> : facts}
      foot={
        (isUnused || isEntry) && (
          <PageFoot isNarrow>
            <KivButton
              kind="main"
              title={t(isUnused ? 'checkInImmediately' : 'verifyNow')}
              disabled={!canConfirm}
              style={s.flex1}
              isAsync
              onPress={(_, callBack) => void handleConfirmCheckIn().finally(callBack)}
            />
          </PageFoot>
        )
      }
    >
      <VisitCards detail={detail} />
      {form && facts}
    </ReceiptFrame>
  );
}

const useStyles = makeStyles((c) => ({
  card: { padding: 12, paddingBottom: 2, borderRadius: 8, backgroundColor: c.card },
}));
