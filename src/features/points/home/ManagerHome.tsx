/*
 * Shows a notice about cards still to be granted and, below it, the ways to the points pages.
 * Issuing and deducting appear only with their rights, the user's own points regardless of them.
 * useUngrantedCards supplies the number for the notice: it loads on mount, when the store changes
 * and through useReturn, and lets only the newest request set it. The ways do not wait for that
 * number.
 */
import ChevronRight from 'lucide-react-native/icons/chevron-right';
import { useEffect, useState } from 'react';
import { ScrollView, Text, View } from 'react-native';
import { KivTouchableOpacity } from '#/components/button/KivTouchableOpacity';
import { sayFailure } from '#/components/dialog/sayFailure';
import { deductionPointsIcon, myPointsIcon, pointsIssueIcon } from '#/components/images/employeePoint';
import { Picture, type PictureSource } from '#/components/images/Picture';
import { PageContainer } from '#/components/page/PageContainer';
import { makeStyles, useColors } from '#/components/styles';
import { type MessageKey, t } from '#/i18n/i18n';
import { Actions } from '#/shell/Actions';
import { newestOnly } from '#/shell/newest';
import { useSelect } from '#/shell/store';
import { setEmployeePointsPV } from '#/shell/tracks/staff';
import { useReturn } from '#/shell/useReturn';
import { useSteady } from '#/shell/useSteady';
import { NoticeBar } from '../parts/NoticeBar';
import { queryPointsFlowList } from '../pointsService';
import { useMay } from '../rights';

/** Where a manager grants and deducts points. */
export function ManagerHome() {
  const s = useStyles();
  // Undefined hides the notice, while 0 shows that everything is granted. The check below must
  // therefore be against undefined; a plain truth test would lose the message for 0.
  const ungranted = useUngrantedCards();
  const mayIssue = useMay('PointsIssue');
  const mayDeduct = useMay('PointsDeduct');
  // The empty list reports the page view once per mount, not again when the number arrives.
  useEffect(() => setEmployeePointsPV(), []);
  return (
    <PageContainer title={t('pointsHomeTitle')} style={s.bgColorGray}>
      {ungranted !== undefined && (
        <NoticeBar
          text={ungranted > 0 ? t('pointsUngrantedCardNotice', { count: ungranted }) : t('pointsAllGrantedNotice')}
        />
      )}
      <ScrollView style={s.flex1} contentContainerStyle={s.ways}>
        {mayIssue && (
          <Way title="pointsIssueTitle" text="pointsIssueDesc" picture={pointsIssueIcon} to="EmployeePointsIssueList" />
        )}
        {mayDeduct && (
          <Way
            title="pointsDeductCardTitle"
            text="pointsDeductCardDesc"
            picture={deductionPointsIcon}
            to="EmployeePointsDeductRecord"
          />
        )}
        <Way title="pointsMyTitle" text="pointsMyDesc" picture={myPointsIcon} to="EmployeePointsPersonal" />
      </ScrollView>
    </PageContainer>
  );
}

/** How many cards the store still has to grant; nothing until that is known. */
function useUngrantedCards(): number | undefined {
  const { shopId } = useSelect((state) => state.Common.userInfo);
  const [count, setCount] = useState<number>();
  const [requests] = useState(newestOnly);
  const load = useSteady(async () => {
    // Begun before the wait, so that a later load makes this one outdated. If the store changes
    // from A to B while A is loading, the late answer for A is dropped, and neither its number nor
    // its failure shows up under B.
    const isNewest = requests.begin();
    // The loose comparison catches both null and undefined but lets a shopId of 0 through as "0".
    // Without a store the storeCode field is left out altogether.
    const store = shopId == null ? {} : { storeCode: String(shopId) };
    // Only remainingGrant is read from the answer, so a page of one row is enough.
    const answer = await queryPointsFlowList({ detailScene: 1, page: 1, pageSize: 1, ...store });
    if (!isNewest()) return;
    // A success without the number counts as 0 and so shows the notice that all is granted. A
    // failure leaves the count as it was: the last known number, or undefined if there was none.
    if (answer.success) setCount(answer.data?.remainingGrant ?? 0);
    else sayFailure(answer, 'queryFailed');
  });
  // biome-ignore lint/correctness/useExhaustiveDependencies: another store has cards of its own
  useEffect(() => void load(), [load, shopId]);
  // Cards may have been granted on a page opened from here, so the number is loaded again.
  useReturn(() => void load());
  return count;
}

interface WayProps {
  title: MessageKey;
  text: MessageKey;
  picture: PictureSource;
  /**
   * Limited to the routes used above, so a misspelt name fails the type check. A new way needs its
   * route added here.
   */
  to: 'EmployeePointsIssueList' | 'EmployeePointsDeductRecord' | 'EmployeePointsPersonal';
}

function Way({ title, text, picture, to }: WayProps) {
  const s = useStyles();
  const { text3 } = useColors();
  return (
    <KivTouchableOpacity style={s.way} onPress={() => Actions.push({ routeName: to })}>
      <View style={s.flex1}>
        <Text style={[s.fontTitle18, s.fontMedium]}>{t(title)}</Text>
        <Text style={s.fontSubtitle14}>{t(text)}</Text>
      </View>
      <Picture source={picture} size={80} />
      <Picture source={ChevronRight} size={16} color={text3} />
    </KivTouchableOpacity>
  );
}

/**
 * The full width with a maximum of 560, centred, fills a phone and keeps the cards from stretching
 * on a wide screen.
 */
const useStyles = makeStyles((c) => ({
  ways: { gap: 24, width: '100%', maxWidth: 560, alignSelf: 'center', paddingTop: 40, paddingHorizontal: 16 },
  way: {
    minHeight: 114,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    paddingHorizontal: 16,
    borderRadius: 8,
    backgroundColor: c.card,
    boxShadow: '0 2px 8px rgba(0,0,0,0.04)',
  },
}));
