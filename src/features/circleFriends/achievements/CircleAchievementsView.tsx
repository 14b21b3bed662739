/*
 * Switches between two lists of friends, one for customers they sent and one for sales through
 * their links. The page holds which kind shows and a period for each, and the list reports a newly
 * chosen period back up. The title's switch and the help button follow the same kind.
 */
import CircleQuestionMark from 'lucide-react-native/icons/circle-question-mark';
import { useState } from 'react';
import { KivDialog } from '#/components/dialog/KivDialog';
import { BarButton } from '#/components/page/NavigationBar';
import { PageContainer } from '#/components/page/PageContainer';
import { useCommonStyles } from '#/components/styles';
import { t } from '#/i18n/i18n';
import { CircleAchievementsMiddleByTenant } from '../tenant/CircleAchievementsMiddleByTenant';
import { FriendList } from './FriendList';
import { defaultPeriod } from './period';

/** Says what the figures count. */
const explain = (isCps: boolean): void =>
  KivDialog.show({
    titleText: t(isCps ? 'distributionPerformance' : 'drainagePerformance'),
    contentText: t(isCps ? 'distributionExplained' : 'drainageExplained'),
    onlyConfirm: true,
    confirmText: t('konwnDes'),
    onConfirm: KivDialog.hide,
  });

/** What circle friends have brought in: through customers whom they sent, and through links of theirs. */
export default function CircleAchievementsView() {
  const s = useCommonStyles();
  // The page opens on sent customers.
  const [isCps, setIsCps] = useState(false);
  /** Each list keeps its own while the other one shows. */
  const [periods, setPeriods] = useState(() => ({ cps: defaultPeriod(true), drainage: defaultPeriod(false) }));
  // Serves as the index into `periods` and as the list's React key. Another kind therefore mounts
  // a fresh `FriendList`, and nothing of the former list's state is carried over.
  const kind = isCps ? 'cps' : 'drainage';
  return (
    <PageContainer
      titleView={<CircleAchievementsMiddleByTenant isCps={isCps} onChange={setIsCps} />}
      rightCon={
        <BarButton icon={CircleQuestionMark} label={t('achievementsExplained')} onPress={() => explain(isCps)} />
      }
      hasBottomTabBar
      style={s.bgColorGray}
    >
      <FriendList
        key={kind}
        isCps={isCps}
        period={periods[kind]}
        onChoose={(period) => setPeriods({ ...periods, [kind]: period })}
      />
    </PageContainer>
  );
}
