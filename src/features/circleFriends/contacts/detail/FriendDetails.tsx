/*
 * Loads one circle friend for a period and draws them: a head with the name, a banner with the
 * figures, and two cards of facts. Loading lives in the hook and drawing in the component, so that
 * a page can read the result for its own title before passing it on. The caller gives the same
 * qyInfo and isRec to both, because the banner labels the figures by them.
 */
import CalendarDays from 'lucide-react-native/icons/calendar-days';
import { ScrollView, Text, View } from 'react-native';
import { Picture } from '#/components/images/Picture';
import { ErrorState } from '#/components/list/ListEmptyImage';
import { PlaceholderRows } from '#/components/list/Placeholder';
import { useDetail } from '#/components/page/useDetail';
import { makeStyles, useColors } from '#/components/styles';
import { Facts } from '#/components/text/Facts';
import { t } from '#/i18n/i18n';
import { periodText } from '../../achievements/period';
import { FigureBanner } from '../../FigureBanner';
import { getCircleContactDetailBgByTenant } from '../../tenant/circleTenant';
import { getQyDetail } from '../circleService';
import { FriendPicture } from '../FriendPicture';
import type { FriendDetail, FriendPeriod } from '../friendRecords';

export interface FriendProps {
  qyInfo: FriendPeriod;
  /** Whether the staff member has won the friend for the circle, or looks after them. */
  isRec: boolean;
}

/**
 * Hands back the detail together with its failure flag and the load function, which the component
 * takes as props.
 */
export const useFriend = ({ qyInfo, isRec }: FriendProps) =>
  useDetail(
    async () => {
      // An answer without a qyId, such as null or an empty object, counts as no friend. Its other
      // fields are passed on unchanged, so the outcome of the request is kept.
      const { data, ...answer } = await getQyDetail(qyInfo, isRec);
      return { ...answer, data: data?.qyId ? data : undefined };
    },
    'systemErrorPleaseTryAgainLater',
    2000,
  );

/** A circle friend, and what came of them in a period. */
export function FriendDetails({ detail, isFailed, load, ...props }: FriendProps & ReturnType<typeof useFriend>) {
  const s = useStyles();
  // Failure is asked about first. Otherwise a failed load without a detail would show placeholders
  // and offer no way to try again.
  if (isFailed) return <ErrorState onReload={() => void load()} />;
  if (!detail) return <PlaceholderRows count={3} />;
  // Missing or empty referrer facts are written as '--', while the company's facts are handed on
  // as they come.
  return (
    <ScrollView style={s.bgColorGray} contentContainerStyle={s.page}>
      <Head friend={detail} />
      <Banner friend={detail} {...props} />
      <View style={s.cards}>
        <View style={s.card}>
          <Facts
            areSpread
            facts={[
              [t('companyInformation'), detail.enterpriseName],
              [t('friendCategory'), detail.industry],
              [t('registrationTime'), detail.registerTime],
              [t('upgradeTime'), detail.upgradeTime],
            ]}
          />
        </View>
        <View style={s.card}>
          <Facts
            areSpread
            facts={[
              [t('referrerName'), detail.recommenderName || '--'],
              [t('referrerPhoneNumber'), detail.recommenderPhone || '--'],
              [t('referrerStore'), detail.recommenderShopName || '--'],
            ]}
          />
        </View>
      </View>
    </ScrollView>
  );
}

function Head({ friend: { qyName, lastLoginTime } }: { friend: FriendDetail }) {
  const s = useStyles();
  return (
    <View style={s.head}>
      <FriendPicture size={64} />
      <Text role="heading" selectable style={s.name}>
        {qyName}
      </Text>
      {lastLoginTime ? <Text style={s.fontSubtitle14}>{`${t('lastLogin')}${lastLoginTime}`}</Text> : null}
    </View>
  );
}

/**
 * A friend who was won gets two figures, one who is looked after gets three, with the pre-orders
 * last. The second figure is the same field in both cases; just its label changes.
 */
function Banner({ friend, qyInfo, isRec }: FriendProps & { friend: FriendDetail }) {
  const s = useStyles();
  const { drainageSaleAmount, drainageSaleQuantity, prestoreOrderQuantity } = friend;
  return (
    <FigureBanner
      ground={getCircleContactDetailBgByTenant()}
      figures={[
        [t('salesAmountYuan'), drainageSaleAmount],
        [t(isRec ? 'validOrderQuantityPieces' : 'salesQuantityPieces'), drainageSaleQuantity],
        ...(isRec ? [] : [[t('preOrderNumber'), prestoreOrderQuantity] as const]),
      ]}
    >
      <View style={s.period}>
        <Picture source={CalendarDays} size={16} color={useColors().onAction} />
        <Text style={s.fontWhite12}>{periodText({ mode: 'day', ...qyInfo })}</Text>
      </View>
    </FigureBanner>
  );
}

/**
 * The page puts a gap of 12 between its children, and the head's bottom margin of -12 takes it
 * back, so head and banner touch. On wide screens the cards stop at 720 and stand in the middle.
 */
const useStyles = makeStyles((c) => ({
  page: { gap: 12, paddingBottom: 24 },
  head: { alignItems: 'center', gap: 4, paddingTop: 12, paddingBottom: 20, marginBottom: -12, backgroundColor: c.card },
  name: { marginTop: 8, fontSize: 22, lineHeight: 30, fontWeight: '600', textAlign: 'center', color: c.text },
  period: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: 4 },
  cards: { width: '100%', maxWidth: 720, alignSelf: 'center', gap: 12, paddingHorizontal: 12 },
  card: { paddingHorizontal: 12, paddingVertical: 4, borderRadius: 8, backgroundColor: c.card },
}));
