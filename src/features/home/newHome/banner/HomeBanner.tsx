/*
 * Shows the banners of the current page: a placeholder until they are settled, nothing if there
 * are none, a plain card for one, and an endless strip for more. The list, the site and the
 * settled mark live in the shared state, and both the effect and a refresh go through the same
 * `load`. The strip draws a copy of a banner beyond each end and jumps from the copy to the banner
 * itself.
 */
import { useEffect, useEffectEvent, useLayoutEffect, useRef } from 'react';
import {
  type NativeScrollEvent,
  type NativeSyntheticEvent,
  ScrollView,
  type StyleProp,
  Text,
  View,
  type ViewStyle,
} from 'react-native';
import { KivTouchableOpacity } from '#/components/button/KivTouchableOpacity';
import { PlaceholderBlock } from '#/components/list/Placeholder';
import { useScrollRest } from '#/components/list/useScrollRest';
import { makeStyles, px2dp } from '#/components/styles';
import { useColumns } from '#/components/useColumns';
import { VexaImage } from '#/kit/VexaImage';
import { dispatch, useSelect } from '#/shell/store';
import type { Banner } from '../../homeService';
import { useRegisterRefresh } from '../refresh';
import type { SectionProps } from '../sectionProps';
import { BANNER_GAP, BANNER_ITEM_HEIGHT, BANNER_ITEM_WIDTH, buildLoopData, getScrollX } from './bannerLoop';
import { openBanner } from './bannerTarget';

/**
 * One key for both the settled mark and the refresh registry.
 */
const NAME = 'homeBanner';

/** The pictures that the page shows, each with what it opens. */
export function HomeBanner({ topSpacing = 0 }: SectionProps) {
  const s = useStyles();
  const isWide = useColumns() > 1;
  const bannerList = useSelect((state) => state.NewHome.bannerList);
  const siteCode = useSelect((state) => state.NewHome.siteCode);
  // The page has to say first whose banners they are.
  const isPageKnown = useSelect((state) => state.NewHome.isPageKnown);
  const isSettled = useSelect((state) => state.NewHome.settled[NAME]);

  const load = async () => {
    // Leaves the section unsettled, so the placeholder keeps its room and a refresh that comes too
    // early asks for nothing.
    if (!isPageKnown) return;
    await dispatch({ type: 'NewHome/fetchBannerList' });
    // Comes after the fetch: set earlier, it would make the section vanish while the list is still
    // empty and then push the page down again.
    dispatch({ type: 'NewHome/settle', name: NAME, isSettled: true });
  };
  const start = useEffectEvent(load);
  // biome-ignore lint/correctness/useExhaustiveDependencies: another page has other banners
  useEffect(() => void start(), [isPageKnown, siteCode]);
  useRegisterRefresh(NAME, { onRefresh: load });

  const [only] = bannerList;
  if (!only) {
    // An empty list means nothing by itself; only the settled mark tells "none" from "not yet".
    return isSettled ? null : <PlaceholderBlock style={[s.room, !isWide && s.inset, { marginTop: topSpacing }]} />;
  }
  // The key is the number of banners, so a list of another length mounts a new strip, which starts
  // at its first banner again instead of at a place that may be gone.
  return (
    <View style={{ marginTop: topSpacing }}>
      {bannerList.length > 1 ? (
        <Strip key={bannerList.length} banners={bannerList} isWide={isWide} />
      ) : (
        <Card banner={only} style={[s.only, !isWide && s.inset]} />
      )}
    </View>
  );
}

/** Banners side by side, without an end on either side. */
function Strip({ banners, isWide }: { banners: readonly Banner[]; isWide: boolean }) {
  const s = useStyles();
  const strip = useRef<ScrollView>(null);
  const move = useScrollRest();
  const goTo = (index: number) => strip.current?.scrollTo({ x: px2dp(getScrollX(index)), animated: false });
  const start = useEffectEvent(() => goTo(1));
  // Place 0 holds the copy of the last banner, so the strip has to move to place 1 before the
  // first paint, or that copy would be seen first.
  useLayoutEffect(() => start(), []);

  /** From a copy the strip goes on at the banner itself. */
  const onScroll = ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
    // The offset of place 1 is the width of one step. With banners A and B the places hold B, A,
    // B, A: at place 0 the strip goes to 2, at place 3 to 1, and places 1 and 2 stay. The jump is
    // not animated, since both places show the same picture.
    const place = Math.round(nativeEvent.contentOffset.x / px2dp(getScrollX(1)));
    move(() => {
      if (place <= 0) goTo(banners.length);
      else if (place > banners.length) goTo(1);
    });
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
      style={[s.snapping, !isWide && s.strip]}
      contentContainerStyle={[s.cards, !isWide && s.cardsInset]}
    >
      {buildLoopData(banners).map((banner, place) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: each end stands there twice
        <Card key={place} banner={banner} />
      ))}
    </ScrollView>
  );
}

/**
 * The given style comes last, so that a single banner can replace the fixed width and height of a
 * card in the strip.
 */
function Card({ banner, style }: { banner: Banner; style?: StyleProp<ViewStyle> }) {
  const s = useStyles();
  return (
    <KivTouchableOpacity style={[s.card, style]} onPress={() => openBanner(banner)}>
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

/**
 * On a narrow screen the strip's margin of 12 less the gap and the cards' padding of one gap add
 * up to 12, the same inset as the placeholder and the single card have.
 */
const useStyles = makeStyles(() => ({
  inset: { marginHorizontal: 12 },
  room: { height: BANNER_ITEM_HEIGHT, borderRadius: 8 },
  /** Browsers snap by style. */
  snapping: { scrollSnapType: 'x mandatory' } as object,
  /** Begins where the banner before ends: no sliver of it shows. */
  strip: { marginLeft: 12 - BANNER_GAP, ...({ scrollPaddingLeft: BANNER_GAP } as object) },
  cards: { gap: BANNER_GAP },
  cardsInset: { paddingLeft: BANNER_GAP, paddingRight: 28 },
  card: {
    width: BANNER_ITEM_WIDTH,
    height: BANNER_ITEM_HEIGHT,
    borderRadius: 8,
    overflow: 'hidden',
    ...({ scrollSnapAlign: 'start' } as object),
  },
  only: { width: 'auto', height: 183 },
  picture: { width: '100%', height: '100%' },
  /** On the banner's own pale ground, in both themes. */
  words: { position: 'absolute', top: 24, left: 20, right: 120 },
  title: { fontSize: 22, lineHeight: 30, fontWeight: '600', color: '#24332C' },
  subtitle: { marginTop: 2, fontSize: 14, lineHeight: 20, color: '#45564E' },
}));
