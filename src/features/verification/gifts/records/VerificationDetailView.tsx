/*
 * Loads a verification by its id and shows its receipt, the code and time of the verification, and
 * beside them the gifts and the vouchers. Until there is a detail, the same frame holds either
 * placeholders or an error with a way to load again, so the way back works in each state. The
 * frame's arrow and the system's back share one function, which leads to the list or to the next
 * receipt, depending on how the page was opened.
 */
import { Text, View } from 'react-native';
import { ErrorState } from '#/components/list/ListEmptyImage';
import { PlaceholderBlock } from '#/components/list/Placeholder';
import { useDetail } from '#/components/page/useDetail';
import { makeStyles } from '#/components/styles';
import { Facts } from '#/components/text/Facts';
import { type MessageKey, t } from '#/i18n/i18n';
import { Actions } from '#/shell/Actions';
import { verifyStatusEnum } from '../giftEnums';
import type { GiftVerificationDetail } from '../giftRecords';
import { queryGiftVerificationDetail } from '../giftService';
import { ReceiptCard } from '../ReceiptCard';
import { ReceiptFrame } from '../ReceiptFrame';
import { toNextReceipt } from '../toNextReceipt';
import { useBack } from '../useBack';
import { VoucherCard } from '../VoucherCard';
import { GivenGift } from './GivenGift';

const { unverified, verified, invalid } = verifyStatusEnum;
/**
 * Keyed by status; a status that isn't listed here finds nothing, which `setApplyStatus` has to
 * catch.
 */
const titles: Record<string, MessageKey> = {
  [unverified]: 'giftNotRedeemed',
  [verified]: 'redeemed',
  [invalid]: 'invalidSimple',
};
/**
 * A missing status counts as verified. The default steps in for undefined alone, so null or an
 * unknown status gets as far as the lookup, finds no title there and ends at 'redeemed' through
 * the `??`.
 */
const setApplyStatus = ({ verifyStatus = verified }: GiftVerificationDetail) => t(titles[verifyStatus] ?? 'redeemed');

interface Props {
  verificationId: string;
  /** The records, when it was opened there. */
  fromPage?: string;
}

/** Gifts that were handed out: which, by whom, and with which cards. */
export default function VerificationDetailView({ verificationId, fromPage }: Props) {
  const s = useStyles();
  // This hook is the shared one of the page components: it takes the request and the key of a
  // failure message, while the `useDetail` beside this file takes the id itself.
  const { detail, isFailed, load } = useDetail(() => queryGiftVerificationDetail({ verificationId }), 'queryFailed');
  // Any `fromPage` that isn't empty leads to the list; its value isn't compared with anything.
  const goBack = () => (fromPage ? Actions.replace({ routeName: 'VerificationList' }) : toNextReceipt());
  useBack(goBack);
  // The detail is looked at before the failure, so the error takes the page's place just while
  // there is nothing to show.
  if (!detail) {
    return (
      <ReceiptFrame title={t('verificationInfo')} onBack={goBack}>
        {isFailed ? (
          <View style={s.failed}>
            <ErrorState onReload={() => void load()} />
          </View>
        ) : (
          <Waiting />
        )}
      </ReceiptFrame>
    );
  }
  return (
    <ReceiptFrame
      title={setApplyStatus(detail)}
      onBack={goBack}
      aside={
        <>
          {detail.giftList?.map((gift, at) => (
            <GivenGift key={gift.giftCode} gift={gift} isFirst={at === 0} />
          ))}
          <VoucherCard urls={detail.receiveReceiptUrls} />
        </>
      }
    >
      <ReceiptCard {...detail} />
      <View style={s.info}>
        <Text role="heading" style={[s.fontTitle16, s.fontBold, s.heading]}>
          {t('verificationInfo')}
        </Text>
        <Facts
          areSpread
          facts={[
            [t('salesPIN'), detail.verifyPin],
            [t('verificationTime'), detail.verifyTime],
          ]}
        />
      </View>
    </ReceiptFrame>
  );
}

function Waiting() {
  const s = useStyles();
  // The heights serve as keys too, so they have to differ from one another.
  return [100, 150, 180].map((height) => (
    <View key={height} aria-busy style={[s.waiting, { height }]}>
      <PlaceholderBlock style={s.short} />
      <PlaceholderBlock style={s.long} />
    </View>
  ));
}

const useStyles = makeStyles((c) => ({
  failed: { height: 420, borderRadius: 8, backgroundColor: c.card, overflow: 'hidden' },
  info: { padding: 12, paddingBottom: 2, borderRadius: 8, backgroundColor: c.card },
  heading: { marginBottom: 2 },
  waiting: { padding: 16, gap: 16, borderRadius: 8, backgroundColor: c.card },
  short: { width: '60%', height: 16 },
  long: { width: '80%', height: 20 },
}));
