/*
 * Shows pictures side by side in a horizontal strip and moves on to the next one by a timer. The
 * place in `current` sets both the scroll offset, as place times width, and which mark stands out.
 * With fewer than two pictures there is neither a strip nor a timer, just a single page.
 */
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { ScrollView, View } from 'react-native';
import { makeStyles } from '#/components/styles';
import { t } from '#/i18n/i18n';
import { VexaImage } from '#/kit/VexaImage';
import { VexaTouchable } from '#/kit/VexaTouchable';
import { useSelect } from '#/shell/store';
import { useReturn } from '#/shell/useReturn';

export interface CarouselElement {
  imageUrl?: string;
  /** Whoever wrote the page may have left it a number. */
  linkType?: string | number;
  linkUrl?: string;
}

export interface CarouselConfig {
  /** Seconds between two turns. */
  swipeTime?: number | string;
  elements?: readonly CarouselElement[];
}

interface Props {
  data: CarouselConfig;
  onClick: (element: CarouselElement) => void;
}

const USUAL_TIME = 3000;

/** Pictures that take turns. */
export function Carousel({ data, onClick }: Props) {
  const s = useStyles();
  const width = useSelect((state) => state.commonModelStyles.width);
  const { elements = [], swipeTime } = data;
  const [current, setCurrent] = useState(0);
  const strip = useRef<ScrollView>(null);
  // An effect event reads the latest `current` and `width` without being a dependency of the
  // timer's effect, so a turn doesn't restart the timer. The remainder leads back to the start: of
  // three pictures, place 2 is followed by (2 + 1) % 3 = 0.
  const turn = useEffectEvent(() => {
    const next = (current + 1) % elements.length;
    setCurrent(next);
    strip.current?.scrollTo({ x: next * width, animated: true });
  });
  // A browser forgets where a covered strip stood.
  useReturn(() => strip.current?.scrollTo({ x: current * width, animated: false }));
  const count = elements.length;
  useEffect(() => {
    if (count < 2) return undefined;
    // A swipeTime of '5' gives 5000 ms. A missing one gives NaN and a 0 gives 0, and both fall
    // through to the 3000 ms of USUAL_TIME.
    const timer = setInterval(() => turn(), Number(swipeTime) * 1000 || USUAL_TIME);
    // Without this, a changed count or swipeTime would leave the old timer running beside the new
    // one.
    return () => clearInterval(timer);
  }, [count, swipeTime]);

  const page = (element: CarouselElement, place: number) => (
    <View key={place} style={[s.page, { width }]}>
      <VexaTouchable aria-label={t('viewPicture', [place + 1])} style={s.touch} onPress={() => onClick(element)}>
        <VexaImage source={{ uri: element.imageUrl }} resizeMode="stretch" style={s.picture} />
      </VexaTouchable>
    </View>
  );
  // An empty list still draws one page, from an empty element, so `page` has no undefined to read.
  if (count < 2) return page(elements[0] ?? {}, 0);
  return (
    <View>
      <ScrollView ref={strip} horizontal pagingEnabled showsHorizontalScrollIndicator={false}>
        {elements.map(page)}
      </ScrollView>
      <View pointerEvents="none" style={s.marks}>
        {elements.map((_, place) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: the marks stand for places
          <View key={place} style={[s.mark, place === current && s.currentMark]} />
        ))}
      </View>
    </View>
  );
}

const useStyles = makeStyles(() => ({
  page: { alignItems: 'center' },
  touch: { alignSelf: 'stretch', marginHorizontal: 12, borderRadius: 8, overflow: 'hidden' },
  picture: { width: '100%', height: 92, borderRadius: 8 },
  marks: { position: 'absolute', left: 0, right: 0, bottom: 4, flexDirection: 'row', justifyContent: 'center', gap: 4 },
  mark: { width: 6, height: 3, borderRadius: 2, backgroundColor: 'rgba(255,255,255,0.5)' },
  currentMark: { width: 12, backgroundColor: '#FFFFFF' },
}));
