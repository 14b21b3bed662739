import { View } from 'react-native';
import { makeStyles } from '#/components/styles';
import { useColumns } from '#/components/useColumns';
import { AccountTypeEnum } from '#/shell/enums';
import { useSelect } from '#/shell/store';
import { Columns, EditionFrame } from '../editions/EditionFrame';
import { ReloadRow } from '../MenuSection';
import { NewMessages } from '../MessageCard';
import { CommonMenu } from './CommonMenu';
import { GuideBanner } from './GuideBanner';
import { HomeBanner } from './HomeBanner';
import { ManagerArea } from './ManagerArea';
import { PerformanceArea } from './PerformanceArea';
import { useClassicHome } from './useClassicHome';

/** The home of accounts without the configurable one: their figures, their messages and their tools. */
export function GuideHome() {
  const s = useStyles();
  const isWide = useColumns() > 1;
  const isManager = useSelect((state) => state.Common.userInfo.accountType === AccountTypeEnum.manager);
  const positionCode = useSelect((state) => state.HomeView.positionCode);
  const { refreshing, refresh, loadTools, loadFigures } = useClassicHome();

  const figures = isManager ? <ManagerArea /> : <PerformanceArea positionCode={positionCode} />;
  return (
    <EditionFrame refreshing={refreshing} onRefresh={refresh}>
      <Columns
        left={
          <>
            <View style={isWide && s.inset}>{figures}</View>
            <HomeBanner bannerImg={GuideBanner} style={s.banner} />
            <Messages onReload={loadFigures} />
          </>
        }
        right={
          <View style={isWide && s.tools}>
            <CommonMenu onReload={loadTools} />
          </View>
        }
      />
    </EditionFrame>
  );
}

/** The message card, or in its place that the home's figures could not be loaded. */
function Messages({ onReload }: { onReload: () => Promise<unknown> }) {
  const s = useStyles();
  const { unreadMessageNotice, outcome } = useSelect((state) => state.HomeView);
  if (outcome === 'failed') return <ReloadRow style={s.card} onReload={onReload} />;
  return <NewMessages unreadMessageNotice={unreadMessageNotice} isWaiting={!outcome} />;
}

const useStyles = makeStyles((c) => ({
  /** Figures reach to the edges of a column, all others keep to the page's edge by themselves. */
  inset: { marginHorizontal: 12 },
  tools: { marginTop: -12 },
  banner: { marginTop: 12 },
  card: {
    height: 80,
    marginTop: 16,
    marginHorizontal: 12,
    paddingHorizontal: 12,
    borderRadius: 8,
    backgroundColor: c.card,
  },
}));
