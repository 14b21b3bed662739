import { Image, useWindowDimensions, View } from 'react-native';
import { PageContainer } from '#/components/common/PageContainer';
import { PlaceholderBlock } from '#/components/common/Placeholder';
import { makeStyles, useColors } from '#/components/common/styles';
import { ThemeContext, useColorTheme } from '#/kit/theme';
import { VexaScrollView } from '#/kit/VexaScrollView';
import { AccountTypeEnum } from '#/shell/enums';
import { useSelect } from '#/shell/store';
import { ReloadRow } from '../MenuSection';
import { NewMessages } from '../MessageCard';
import { TWO_COLUMNS } from '../newHome/layout';
import { CommonMenu } from './CommonMenu';
import { GuideBanner } from './GuideBanner';
import { HomeBanner } from './HomeBanner';
import { ManagerArea } from './ManagerArea';
import { PerformanceArea } from './PerformanceArea';
import { useHomeSkin } from './skin';
import { useClassicHome } from './useClassicHome';
import { WeatherHeader } from './WeatherHeader';

/** The home of accounts without the configurable one: their figures, their messages and their tools. */
export function GuideHome() {
  const s = useStyles();
  const colors = useColors();
  const theme = useColorTheme();
  const skin = useHomeSkin();
  const isWide = useWindowDimensions().width >= TWO_COLUMNS;
  const statusBarHeight = useSelect((state) => state.commonModelStyles.statusBarHeight);
  const isManager = useSelect((state) => state.Common.userInfo.accountType === AccountTypeEnum.manager);
  const positionCode = useSelect((state) => state.HomeView.positionCode);
  const { refreshing, refresh, loadTools, loadFigures } = useClassicHome();

  const figures = isManager ? <ManagerArea /> : <PerformanceArea positionCode={positionCode} />;
  const banner = <HomeBanner bannerImg={GuideBanner} style={s.banner} />;
  const messages = <Messages onReload={loadFigures} />;
  const tools = <CommonMenu onReload={loadTools} />;
  return (
    <PageContainer hideNavigationBar hasBottomTabBar style={{ backgroundColor: skin.homepageBgColor ?? colors.page }}>
      {skin.homepageBgImage && <Image source={{ uri: skin.homepageBgImage }} style={s.whole} />}
      {/* What scrolls below the signs of the status bar would hide them. */}
      <View style={[s.ink, { height: statusBarHeight }]} />
      <ThemeContext value="dark">
        <VexaScrollView bgColor={colors.ink} refreshing={refreshing} onRefresh={refresh} showsVerticalScrollIndicator>
          <ThemeContext value={theme}>
            <View>
              {skin.topBgImage ? (
                <Image source={{ uri: skin.topBgImage }} style={s.topPicture} />
              ) : (
                <View style={[s.top, s.ink]} />
              )}
              <WeatherHeader style={isWide && s.wideHeader} />
              {isWide ? (
                <View style={s.columns}>
                  <View style={s.column}>
                    {figures}
                    <View style={s.toTheEdge}>
                      {banner}
                      {messages}
                    </View>
                  </View>
                  <View style={s.column}>
                    <View style={[s.toTheEdge, s.tools]}>{tools}</View>
                  </View>
                </View>
              ) : (
                <>
                  {figures}
                  {banner}
                  {messages}
                  {tools}
                </>
              )}
            </View>
          </ThemeContext>
        </VexaScrollView>
      </ThemeContext>
    </PageContainer>
  );
}

/** The message card; its place is kept for it, and tells when the home's figures could not be loaded. */
function Messages({ onReload }: { onReload: () => Promise<unknown> }) {
  const s = useStyles();
  const { unreadMessageNotice, outcome } = useSelect((state) => state.HomeView);
  if (outcome === 'done') return <NewMessages unreadMessageNotice={unreadMessageNotice} />;
  if (!outcome) {
    return (
      <View aria-busy style={[s.card, s.blocks]}>
        <PlaceholderBlock style={s.titleBlock} />
        <PlaceholderBlock style={s.lineBlock} />
      </View>
    );
  }
  return <ReloadRow style={s.card} onReload={onReload} />;
}

const useStyles = makeStyles((c) => ({
  ink: { backgroundColor: c.ink },
  whole: { position: 'absolute', top: 0, left: 0, right: 0, bottom: 0 },
  top: { position: 'absolute', top: 0, left: 0, right: 0, height: 120 },
  topPicture: { position: 'absolute', top: 0, left: 0, right: 0, height: 200 },
  wideHeader: { paddingHorizontal: 24 },
  columns: { flexDirection: 'row', alignItems: 'flex-start', gap: 16, paddingHorizontal: 24 },
  column: { flex: 1 },
  /** The cards bring the page's edge with them, which a column already has. */
  toTheEdge: { marginHorizontal: -12 },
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
  blocks: { justifyContent: 'space-evenly' },
  titleBlock: { width: 64, height: 16 },
  lineBlock: { width: 160, height: 14 },
}));
