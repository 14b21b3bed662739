import { useEffect, useEffectEvent, useLayoutEffect, useRef, useState } from 'react';
import { type NativeScrollEvent, type NativeSyntheticEvent, View } from 'react-native';
import { ListEmptyImage } from '#/components/list/ListEmptyImage';
import { PageContainer } from '#/components/page/PageContainer';
import { makeStyles, px2dp, useColors } from '#/components/styles';
import { useColumns } from '#/components/useColumns';
import { t } from '#/i18n/i18n';
import { VexaScrollView } from '#/kit/VexaScrollView';
import { Global } from '#/shell/Global';
import { dispatch, useSelect } from '#/shell/store';
import { ownerOf } from '../owner';
import { useToday } from '../useToday';
import { HomeHeader } from './HomeHeader';
import { RefreshContext, useRefreshRegistry } from './refresh';
import { sectionComponents } from './sections';
import { getTemplateConfig, headerPropsMap, type SectionName } from './templateConfig';

const LOAD_MORE_PAUSE = 500;
/** Grows with every scroll: beside it a column would stay empty, so that it takes the whole width below both. */
const ENDLESS: SectionName = 'products';

/** The page that the home shows; the sign-in has told `Global` first. */
const usePage = () =>
  ({
    templateType: useSelect((state) => state.NewHome.templateType) || Global.homeTemplateType || '',
    homeTemplateCode: useSelect((state) => state.NewHome.homeTemplateCode) || Global.homeTemplateCode,
    pageCode: useSelect((state) => state.NewHome.pageCode) || Global.pageCode,
    apiSections: useSelect((state) => state.NewHome.apiSections),
  }) as const;

/** The configurable home: a fixed head above the sections of the staff member's template. */
export function NewHome() {
  const s = useStyles();
  const page = usePage();
  const statusBarHeight = useSelect((state) => state.commonModelStyles.statusBarHeight);
  const newHomeError = useSelect((state) => state.Common.newHomeError);
  const isSignedIn = useSelect((state) => Boolean(state.Common.userInfo.tenantId));
  const { contextValue, callAllRefresh, callByKey, resetInited } = useRefreshRegistry();
  const isWide = useColumns() > 1;
  useOwner(callAllRefresh);
  useEffect(() => {
    void dispatch({ type: 'Common/clearSmartComfortInfo' });
  }, []);

  const retry = () => {
    // Only the head is there, and may lack its store.
    void callAllRefresh();
    resetInited();
    dispatch({ type: 'Common/updateState', payload: { newHomeError: false } });
    void dispatch({ type: 'Common/clearSmartComfortInfo' });
    const { homeTemplateCode, templateType, pageCode } = page;
    if (!homeTemplateCode) return;
    void dispatch({ type: 'NewHome/fetchPageDetail', payload: { homeTemplateCode, templateType, pageCode } });
  };

  return (
    <PageContainer hideNavigationBar hasBottomTabBar style={s.bgColorGray}>
      <RefreshContext.Provider value={contextValue}>
        <View style={[s.head, isWide && s.headWide, { paddingTop: statusBarHeight }]}>
          <HomeHeader {...(headerPropsMap[page.templateType || 'guide'] ?? headerPropsMap.guide)} />
        </View>
        {newHomeError && <PageError onRetry={retry} />}
        {/* While somebody signs out the home still stands, and must load nothing for nobody. */}
        {!newHomeError && isSignedIn && (
          <Sections
            names={getTemplateConfig(page.templateType, page.apiSections).sections}
            isWide={isWide}
            onRefresh={callAllRefresh}
            onNearEnd={() => callByKey('productListArea', true)}
          />
        )}
      </RefreshContext.Provider>
    </PageContainer>
  );
}

/** Whichever way the store changes, or the day, its figures go with it and the new ones are loaded. */
function useOwner(refresh: () => Promise<void>): void {
  const owner = useSelect(ownerOf);
  const now = `${owner} ${useToday()}`;
  const known = useRef(now);
  // Before anything is seen.
  useLayoutEffect(() => {
    dispatch({ type: 'NewHome/changeOwner', owner });
  }, [owner]);
  const renew = useEffectEvent(() => {
    if (known.current !== now && owner) {
      dispatch({ type: 'NewHome/updateState', payload: { dataDashboardRes: null } });
      void refresh();
    }
    known.current = now;
  });
  // biome-ignore lint/correctness/useExhaustiveDependencies: runs for each owner and day
  useEffect(() => renew(), [now]);
}

/** The sections in two columns: each stands where there is room for it first. The tasks are as high as three others. */
function columnsOf(names: readonly SectionName[]): [SectionName[], SectionName[]] {
  const columns: [SectionName[], SectionName[]] = [[], []];
  let lead = 0;
  for (const name of names) {
    const height = name === 'tasks' ? 3 : 1;
    columns[lead > 0 ? 1 : 0].push(name);
    lead += lead > 0 ? -height : height;
  }
  return columns;
}

interface SectionsProps {
  names: readonly SectionName[];
  isWide: boolean;
  onRefresh: () => Promise<void>;
  onNearEnd: () => void;
}

function Sections({ names, isWide, onRefresh, onNearEnd }: SectionsProps) {
  const s = useStyles();
  const colors = useColors();
  const [refreshing, setRefreshing] = useState(false);
  const lastCall = useRef(Date.now());
  const nextCall = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(() => () => clearTimeout(nextCall.current), []);

  const refresh = async () => {
    clearTimeout(nextCall.current);
    setRefreshing(true);
    await onRefresh().finally(() => setRefreshing(false));
  };
  const onScroll = ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
    const { contentSize, layoutMeasurement, contentOffset } = nativeEvent;
    if (refreshing || contentSize.height <= layoutMeasurement.height) return;
    const left = contentSize.height - layoutMeasurement.height - contentOffset.y;
    clearTimeout(nextCall.current);
    if (left > px2dp(100)) return;
    // Whoever has come to rest at the end scrolls no further: what falls into the pause is made up for.
    const wait = Math.max(lastCall.current + LOAD_MORE_PAUSE - Date.now(), 0);
    nextCall.current = setTimeout(() => {
      lastCall.current = Date.now();
      onNearEnd();
    }, wait);
  };

  const draw = (name: SectionName, row: number) => {
    const Section = sectionComponents[name];
    return <Section key={name} topSpacing={row === 0 ? 0 : isWide ? 16 : 12} />;
  };
  return (
    <VexaScrollView
      bgColor={colors.page}
      refreshing={refreshing}
      onRefresh={refresh}
      showsVerticalScrollIndicator={false}
      scrollEventThrottle={150}
      onScroll={onScroll}
      contentContainerStyle={s.content}
    >
      {isWide ? (
        <>
          <View style={s.wide}>
            <View style={s.backdrop} />
            {columnsOf(names.filter((name) => name !== ENDLESS)).map((column, place) => (
              // biome-ignore lint/suspicious/noArrayIndexKey: left and right
              <View key={place} style={s.column}>
                {column.map(draw)}
              </View>
            ))}
          </View>
          {names.includes(ENDLESS) && <View style={s.below}>{draw(ENDLESS, names.length)}</View>}
        </>
      ) : (
        names.map(draw)
      )}
    </VexaScrollView>
  );
}

function PageError({ onRetry }: { onRetry: () => void }) {
  return (
    <ListEmptyImage
      type={ListEmptyImage.ImgType[2]}
      text={t('newHomeErrorMessage')}
      action={{ title: t('newHomeErrorRetry'), onPress: onRetry }}
    />
  );
}

const useStyles = makeStyles((c) => ({
  head: { paddingHorizontal: 12, backgroundColor: c.ink },
  // Reaches over what scrolls, or a thin line of the page would show between them.
  headWide: { zIndex: 1, marginBottom: -1, paddingHorizontal: 24 },
  content: { flexGrow: 1, paddingBottom: 24 },
  wide: { flexDirection: 'row', alignItems: 'flex-start', gap: 16, paddingHorizontal: 24 },
  /** The head reaches behind the first cards. */
  backdrop: { position: 'absolute', top: -2, left: 0, right: 0, height: 98, backgroundColor: c.ink },
  column: { flex: 1 },
  below: { paddingHorizontal: 24 },
}));
