import type { ReactNode } from 'react';
import { Image, View } from 'react-native';
import { PageContainer } from '#/components/page/PageContainer';
import { makeStyles, useColors } from '#/components/styles';
import { useColumns } from '#/components/useColumns';
import { ThemeContext, useColorTheme } from '#/kit/theme';
import { VexaScrollView } from '#/kit/VexaScrollView';
import { useSelect } from '#/shell/store';
import { useHomeSkin } from '../classic/skin';
import { WeatherHeader } from '../classic/WeatherHeader';

interface Props {
  /** Identity and weather stay where they are while the rest scrolls. */
  hasFixedHead?: boolean;
  refreshing: boolean;
  onRefresh: () => void;
  children: ReactNode;
}

/** The ground of a classic home, in its skin: who works where above, and the rest on a page that a pull loads anew. */
export function EditionFrame({ hasFixedHead = false, refreshing, onRefresh, children }: Props) {
  const s = useStyles();
  const colors = useColors();
  const theme = useColorTheme();
  const { homepageBgColor, homepageBgImage, topBgImage } = useHomeSkin();
  const isWide = useColumns() > 1;
  const statusBarHeight = useSelect((state) => state.commonModelStyles.statusBarHeight);
  const head = <WeatherHeader style={isWide && s.wideHead} />;
  // Skins are made for light cards.
  const ground = theme === 'dark' ? colors.page : (homepageBgColor ?? colors.page);
  return (
    <PageContainer hideNavigationBar hasBottomTabBar style={{ backgroundColor: ground }}>
      {homepageBgImage && <Image source={{ uri: homepageBgImage }} style={s.whole} />}
      {topBgImage && <Image source={{ uri: topBgImage }} style={s.topPicture} />}
      {/* What scrolls below the signs of the status bar would hide them. */}
      <View style={[{ paddingTop: statusBarHeight }, !topBgImage && s.ink]}>{hasFixedHead && head}</View>
      <ThemeContext value="dark">
        <VexaScrollView
          bgColor={topBgImage ? 'transparent' : colors.ink}
          refreshing={refreshing}
          onRefresh={onRefresh}
          showsVerticalScrollIndicator
        >
          <ThemeContext value={theme}>
            <View>
              {!topBgImage && <View style={[s.band, s.ink, hasFixedHead && s.lowBand]} />}
              {!hasFixedHead && head}
              {children}
            </View>
          </ThemeContext>
        </VexaScrollView>
      </ThemeContext>
    </PageContainer>
  );
}

interface ColumnsProps {
  left: ReactNode;
  right: ReactNode;
}

/** Sections that keep to the page's edge by themselves, side by side where there is room. */
export function Columns({ left, right }: ColumnsProps) {
  const s = useStyles();
  if (useColumns() === 1) {
    return (
      <>
        {left}
        {right}
      </>
    );
  }
  return (
    <View style={s.columns}>
      {[left, right].map((column, place) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: there are always the same two
        <View key={place} style={s.column}>
          <View style={s.toTheEdge}>{column}</View>
        </View>
      ))}
    </View>
  );
}

const useStyles = makeStyles((c) => ({
  ink: { backgroundColor: c.ink },
  whole: { position: 'absolute', top: 0, left: 0, right: 0, bottom: 0 },
  topPicture: { position: 'absolute', top: 0, left: 0, right: 0, height: 200 },
  /** The head reaches behind the first cards. */
  band: { position: 'absolute', top: 0, left: 0, right: 0, height: 120 },
  lowBand: { height: 64 },
  wideHead: { paddingHorizontal: 24 },
  columns: { flexDirection: 'row', alignItems: 'flex-start', gap: 16, paddingHorizontal: 24 },
  column: { flex: 1 },
  toTheEdge: { marginHorizontal: -12 },
}));
