/*
 * Shows up to five articles for the current site and sections, under a heading with a link to the
 * news tab. The store says whose news to ask for; once the page is marked as known, an effect
 * reloads through useAnswer, and the answer decides between rows, placeholders and no card at all.
 * A pressed row and the link both end in the same switchTab event and differ only in the pageProps
 * they send.
 */
import dayjs from 'dayjs';
import ChevronRight from 'lucide-react-native/icons/chevron-right';
import { useEffect, useEffectEvent } from 'react';
import { Text, View } from 'react-native';
import { KivTouchableOpacity } from '#/components/button/KivTouchableOpacity';
import { Picture } from '#/components/images/Picture';
import { PlaceholderBlock } from '#/components/list/Placeholder';
import { makeStyles, useColors } from '#/components/styles';
import { t } from '#/i18n/i18n';
import { VexaImage } from '#/kit/VexaImage';
import { EventEmitter, eventNameList } from '#/shell/EventEmitter';
import { useSelect } from '#/shell/store';
import { newHomeTabTypeEnum } from '../../footerTabs';
import { type Article, queryArticleList } from '../../homeService';
import { ownerOf } from '../../owner';
import { Card } from '../boards/Card';
import type { SectionProps } from '../sectionProps';
import { useAnswer } from '../useSection';

/**
 * Page size, slice limit and number of placeholders in one. A full answer therefore takes the room
 * of the placeholders: 5 rows of 22 and 4 gaps of 8 make 142 either way.
 */
const SHOWN = 5;

/**
 * Without pageProps the spread adds nothing, so the event has no such key instead of one set to
 * undefined.
 */
const openNews = (pageProps?: object) =>
  EventEmitter.emit(eventNameList.switchTab, {
    type: newHomeTabTypeEnum.NEWS,
    pageRoute: 'NewsDashboard',
    ...(pageProps && { pageProps }),
  });
const handleItemClick = ({ code }: Article) => openNews({ pageParams: { code }, path: '/noticeDetail' });

/**
 * A missing time has to be caught by itself: dayjs(undefined) means now and is valid, so the row
 * would show today's date. Text that dayjs can't read gives an empty string as well.
 */
const dayOf = (beginTime: Article['beginTime']): string => {
  const day = dayjs(beginTime);
  return beginTime && day.isValid() ? day.format('MM-DD') : '';
};

/** The latest articles of the sections that the page names. */
export function DynamicNewsConnected({ topSpacing = 0 }: SectionProps) {
  const s = useStyles();
  const colors = useColors();
  const owner = useSelect(ownerOf);
  const siteCode = useSelect((state) => state.NewHome.siteCode);
  const sectionCodes = useSelect((state) => state.NewHome.sectionCodes);
  // The page has to say first whose news they are.
  const isPageKnown = useSelect((state) => state.NewHome.isPageKnown);
  // A query without success answers undefined, a successful one without a list answers []. The
  // check before the render treats the two differently, so they must not be merged.
  const { answer, isLoading, reload } = useAnswer(`news ${siteCode} ${sectionCodes}`, async () => {
    const page = { siteCode, sectionCode: sectionCodes, pageIndex: 1, pageSize: SHOWN };
    const { success, data } = await queryArticleList(page);
    if (!success) return undefined;
    return Array.isArray(data?.content) ? data.content : [];
  });
  // Lets the effect call the reload of the latest render without naming it as a dependency, where
  // a new function would start the effect again.
  const load = useEffectEvent(reload);
  // biome-ignore lint/correctness/useExhaustiveDependencies: another page or store has other news
  useEffect(() => {
    // The owner is neither in the key nor in the request, but a change of owner still has to
    // reload, even for the same site and sections.
    if (isPageKnown) void load();
  }, [isPageKnown, siteCode, sectionCodes, owner]);

  // An empty answer hides the card at once. Without an answer the placeholders stand while
  // loading, and the card goes when loading has ended.
  if (!answer?.length && (answer || !isLoading)) return null;
  return (
    <Card topSpacing={topSpacing} style={s.card}>
      <View style={s.head}>
        <Text role="heading" aria-level={2} numberOfLines={1} style={s.title}>
          {t('dynamicNews')}
        </Text>
        <KivTouchableOpacity activeOpacity={0.7} hitSlop={12} style={s.more} onPress={() => openNews()}>
          <Text style={s.fontSubtitle14}>{t('menuGridMore')}</Text>
          <Picture source={ChevronRight} size={14} color={colors.text3} />
        </KivTouchableOpacity>
      </View>
      <View style={s.list}>
        {answer
          ? answer
              .slice(0, SHOWN)
              .map((article) => <NewsRow key={article.code} article={article} onPress={handleItemClick} />)
          : Array.from({ length: SHOWN }, (_, place) => (
              // biome-ignore lint/suspicious/noArrayIndexKey: the rows are alike and never move
              <PlaceholderBlock key={place} style={s.waiting} />
            ))}
      </View>
    </Card>
  );
}

function NewsRow({ article, onPress }: { article: Article; onPress: (article: Article) => void }) {
  const s = useStyles();
  const { title, beginTime, siteSectionList } = article;
  // Only the first section lends its picture. With no sections the row simply starts with the dot
  // and the title.
  const icon = siteSectionList?.[0]?.backgroundImage;
  return (
    <KivTouchableOpacity activeOpacity={0.7} hitSlop={4} style={s.row} onPress={() => onPress(article)}>
      <View style={s.dot} />
      {icon && <VexaImage source={{ uri: icon }} style={s.img20} />}
      <Text numberOfLines={1} style={[s.fontTitle14, s.flex1]}>
        {title}
      </Text>
      <Text style={s.fontSubtitle12}>{dayOf(beginTime)}</Text>
    </KivTouchableOpacity>
  );
}

const useStyles = makeStyles((c) => ({
  card: { padding: 12 },
  head: { flexDirection: 'row', alignItems: 'center', gap: 12, paddingBottom: 12 },
  title: { flex: 1, fontSize: 16, lineHeight: 24, fontWeight: '600', color: c.text },
  more: { flexDirection: 'row', alignItems: 'center', gap: 2 },
  list: { gap: 8 },
  row: { height: 22, flexDirection: 'row', alignItems: 'center', gap: 8 },
  dot: { width: 4, height: 4, borderRadius: 2, backgroundColor: c.mark },
  waiting: { height: 22 },
}));
