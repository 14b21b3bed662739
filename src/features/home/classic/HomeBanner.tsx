import { useEffect, useRef, useState } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';
import { makeStyles } from '#/components/common/styles';
import { jumpToMiniAppFunc } from '#/features/miniapp/jumpToMiniAppFunc';
import { VexaImage, type VexaImageProps } from '#/kit/VexaImage';
import { getPageAssistantCode, shouldShowPageAssistant } from '#/shell/edition';
import { pageAssistantLinkEnum } from '#/shell/enums';
import { ma_from_page_enum } from '#/shell/miniApps';
import { dispatch, useSelect } from '#/shell/store';
import type { CarouselElement } from '../pageAssistant/Carousel';
import { PageAssistant } from '../pageAssistant/PageAssistant';

const PRESS_LOCK = 500;

interface Props {
  /** Shown while the edition's event page has nothing. */
  bannerImg?: VexaImageProps['source'];
  style?: StyleProp<ViewStyle>;
}

/** The strip at the top of the editions' homes: the event page of the edition, or a picture. */
export function HomeBanner({ bannerImg, style }: Props) {
  const s = useStyles();
  const [hasPage] = useState(shouldShowPageAssistant);
  const pageData = useSelect((state) => state.PageAssistant.pageAssistantData);
  const isLocked = useRef(false);
  useEffect(() => {
    if (hasPage) void dispatch({ type: 'PageAssistant/queryPageAssistantData', code: getPageAssistantCode() });
  }, [hasPage]);

  const open = (_type: string, { linkType, linkUrl: uuid = '' }: CarouselElement) => {
    if (isLocked.current) return;
    isLocked.current = true;
    setTimeout(() => {
      isLocked.current = false;
    }, PRESS_LOCK);
    if (linkType === pageAssistantLinkEnum.ostra) {
      jumpToMiniAppFunc({ fromPage: ma_from_page_enum.HomeView, uuid }, null, false);
    }
  };
  // Without a picture there is nothing to keep room for.
  const picture = bannerImg && <VexaImage source={bannerImg} style={s.picture} />;
  const content = hasPage ? <PageAssistant pageData={pageData} emptyView={picture} onClick={open} /> : picture;
  return <View style={style}>{content}</View>;
}

const useStyles = makeStyles(() => ({ picture: { width: '100%', height: 92, borderRadius: 8 } }));
