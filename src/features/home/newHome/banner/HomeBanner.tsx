import { useEffect, useEffectEvent, useLayoutEffect, useRef, useState } from 'react';
import { type NativeScrollEvent, type NativeSyntheticEvent, ScrollView, Text, View } from 'react-native';
import { KivTouchableOpacity } from '#/components/common/KivTouchableOpacity';
import { PlaceholderBlock } from '#/components/common/Placeholder';
import { makeStyles, px2dp } from '#/components/common/styles';
import { VexaImage } from '#/kit/VexaImage';
import { dispatch, useSelect } from '#/shell/store';
import type { Banner } from '../../homeService';
import { useRegisterRefresh } from '../refresh';
import type { SectionProps } from '../sections';
import { BANNER_GAP, BANNER_ITEM_HEIGHT, BANNER_ITEM_WIDTH, buildLoopData, getScrollX } from './bannerLoop';
import { openBanner } from './bannerTarget';

/** After this pause a strip has come to rest. */
const REST = 120;

/** The pictures that the page shows, each with what it opens. */
export function HomeBanner({ topSpacing = 0 }: SectionProps) {
  const s = useStyles();
  const bannerList = useSelect((state) => state.NewHome.bannerList);
  const siteCode = useSelect((state) => state.NewHome.siteCode);
  const [isKnown, setKnown] = useState(bannerList.length > 0);

  const load = async () => {
    await dispatch({ type: 'NewHome/fetchBannerList' });
    setKnown(true);
  };
  const start = useEffectEvent(load);
  // The page has to say first whose banners they are.
  useEffect(() => {
    if (siteCode) void start();
  }, [siteCode]);
  useRegisterRefresh('homeBanner', { onRefresh: load });

  const [only] = bannerList;
  if (!only) return isKnown ? null : <PlaceholderBlock style={[s.room, { marginTop: topSpacing }]} />;
  return (
    <View style={{ marginTop: topSpacing }}>
      {bannerList.length > 1 ? <Strip key={bannerList.length} banners={bannerList} /> : <Card banner={only} isOnly />}
    </View>
  );
}

/** Banners side by side, without an end on either side. */
function Strip({ banners }: { banners: readonly Banner[] }) {
  const s = useStyles();
  const strip = useRef<ScrollView>(null);
  const rest = useRef<ReturnType<typeof setTimeout>>(undefined);
  const goTo = (index: number) => strip.current?.scrollTo({ x: px2dp(getScrollX(index)), animated: false });
  const start = useEffectEvent(() => goTo(1));
  useLayoutEffect(() => {
    start();
    return () => clearTimeout(rest.current);
  }, []);

  /** From a copy the strip goes on at the banner itself. */
  const onScroll = ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
    const place = Math.round(nativeEvent.contentOffset.x / px2dp(getScrollX(1)));
    clearTimeout(rest.current);
    rest.current = setTimeout(() => {
      if (place <= 0) goTo(banners.length);
      else if (place > banners.length) goTo(1);
    }, REST);
  };
  return (
    <ScrollView
      ref={strip}
      horizontal
      showsHorizontalScrollIndicator={false}
      scrollEventThrottle={16}
      decelerationRate="fast"
      snapToInterval={px2dp(getScrollX(1))}
      onScroll={onScroll}
      style={s.snapping}
      contentContainerStyle={s.strip}
    >
      {buildLoopData(banners).map((banner, place) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: each end stands there twice
        <Card key={place} banner={banner} />
      ))}
    </ScrollView>
  );
}

function Card({ banner, isOnly }: { banner: Banner; isOnly?: boolean }) {
  const s = useStyles();
  return (
    <KivTouchableOpacity
      aria-label={banner.title}
      style={[s.card, isOnly && s.only]}
      onPress={() => openBanner(banner)}
    >
      <VexaImage source={{ uri: banner.imageUrl }} resizeMode="cover" style={s.picture} />
      <View style={s.words}>
        <Text numberOfLines={1} style={s.title}>
          {banner.title}
        </Text>
        <Text numberOfLines={1} style={s.subtitle}>
          {banner.subTitle}
        </Text>
      </View>
    </KivTouchableOpacity>
  );
}

const useStyles = makeStyles(() => ({
  room: { height: BANNER_ITEM_HEIGHT, marginHorizontal: 12, borderRadius: 8 },
  strip: { gap: BANNER_GAP, paddingLeft: 12, paddingRight: 28 },
  /** Browsers snap by style. */
  snapping: { scrollSnapType: 'x mandatory', scrollPaddingLeft: 12 } as object,
  card: {
    width: BANNER_ITEM_WIDTH,
    height: BANNER_ITEM_HEIGHT,
    borderRadius: 8,
    overflow: 'hidden',
    ...({ scrollSnapAlign: 'start' } as object),
  },
  only: { width: 'auto', height: 183, marginHorizontal: 12 },
  picture: { width: '100%', height: '100%' },
  /** On the banner's own pale ground, in both themes. */
  words: { position: 'absolute', top: 24, left: 20, right: 120 },
  title: { fontSize: 22, lineHeight: 30, fontWeight: '600', color: '#24332C' },
  subtitle: { marginTop: 2, fontSize: 14, lineHeight: 20, color: '#45564E' },
}));
