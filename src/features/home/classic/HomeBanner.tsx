/*
 * Shows the edition's event page once the store holds content for it, else the drawing handed in,
 * else nothing at all. The page's data takes a round trip: an effect dispatches the query, the
 * answer is read back from the store, and its component list decides what is drawn. Presses on the
 * page's pictures come back through one handler, which opens a mini app for a single type of link.
 * With more than one column the carousel is swapped for a row that scrolls sideways.
 */
import { type ComponentType, useEffect, useState } from 'react';
import { ScrollView, type StyleProp, View, type ViewStyle } from 'react-native';
import { makeStyles } from '#/components/styles';
import { useColumns } from '#/components/useColumns';
import { jumpToMiniAppFunc } from '#/features/miniapp/jumpToMiniAppFunc';
import { t } from '#/i18n/i18n';
import { VexaImage } from '#/kit/VexaImage';
import { VexaTouchable } from '#/kit/VexaTouchable';
import { wait } from '#/shell/clock';
import { getPageAssistantCode, shouldShowPageAssistant } from '#/shell/edition';
import { pageAssistantLinkEnum } from '#/shell/enums';
import { ma_from_page_enum } from '#/shell/miniApps';
import { dispatch, useSelect } from '#/shell/store';
import { useAlone } from '#/shell/useAlone';
import type { CarouselConfig, CarouselElement } from '../pageAssistant/Carousel';
import { PageAssistant } from '../pageAssistant/PageAssistant';
import { componentType, isComponentListNull } from '../pageAssistant/pageContent';

const PRESS_LOCK = 500;

interface Props {
  /** Shown while the edition's event page has nothing. */
  bannerImg?: ComponentType;
  style?: StyleProp<ViewStyle>;
}

/** The strip at the top of the editions' homes: the event page of the edition, or a picture. */
export function HomeBanner({ bannerImg: Drawing, style }: Props) {
  const s = useStyles();
  // The function itself is handed to useState, so it is asked once on mount, and its answer holds
  // for as long as the banner stays mounted.
  const [hasPage] = useState(shouldShowPageAssistant);
  const pageData = useSelect((state) => state.PageAssistant.pageAssistantData);
  const isWide = useColumns() > 1;
  const alone = useAlone();
  useEffect(() => {
    if (hasPage) void dispatch({ type: 'PageAssistant/queryPageAssistantData', code: getPageAssistantCode() });
  }, [hasPage]);

  const open = (_type: string, { linkType, linkUrl: uuid = '' }: CarouselElement) =>
    void alone(() => {
      // The type is compared as text, so a number and the same number as text count alike. A link
      // of another type opens nothing but still waits below.
      if (String(linkType) === pageAssistantLinkEnum.ostra)
        jumpToMiniAppFunc({ fromPage: ma_from_page_enum.HomeView, uuid }, null, false);
      return wait(PRESS_LOCK);
    });
  // Data that lies in the store doesn't count when the edition has no event page.
  const hasContent = hasPage && !isComponentListNull(pageData.componentList);
  // Without a picture there is nothing to keep room for.
  if (!hasContent && !Drawing) return null;
  return (
    <View style={style}>
      {hasContent ? (
        <PageAssistant pageData={pageData} pageConfig={isWide ? sideBySide : undefined} onClick={open} />
      ) : (
        <View aria-hidden style={s.picture}>
          {Drawing && <Drawing />}
        </View>
      )}
    </View>
  );
}

interface PictureRowProps {
  data: CarouselConfig;
  onClick: (element: CarouselElement) => void;
}

/** With more width the pictures needn't take turns. */
function PictureRow({ data: { elements = [] }, onClick }: PictureRowProps) {
  const s = useStyles();
  return (
    <ScrollView horizontal showsHorizontalScrollIndicator={false} style={s.strip} contentContainerStyle={s.pictures}>
      {elements.map((element, place) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: two pictures may be alike
        <VexaTouchable key={place} aria-label={t('viewPicture', [place + 1])} onPress={() => onClick(element)}>
          <VexaImage source={{ uri: element.imageUrl }} style={s.oneOfMany} />
        </VexaTouchable>
      ))}
    </ScrollView>
  );
}

/**
 * Kept outside the component so that each render hands over the same object. It replaces the
 * drawing of carousels alone.
 */
const sideBySide = { [componentType.Carousel]: { component: PictureRow } };

const useStyles = makeStyles(() => ({
  picture: { height: 92, marginHorizontal: 12, borderRadius: 8, overflow: 'hidden' },
  strip: { marginHorizontal: 12 },
  pictures: { gap: 12 },
  oneOfMany: { width: 366, height: 92, borderRadius: 8 },
}));
