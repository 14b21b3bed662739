/*
 * Holds the sections of the portrait below its top card, each of which gets plain fields and gives
 * null when it has nothing to tell. Most share the frame of `Section`, a card with a tinted
 * heading; the user types stand between two quotation marks instead. Visits and products are cut
 * to the same number, and whatever a single entry lacks is left blank.
 */
import dayjs from 'dayjs';
import Check from 'lucide-react-native/icons/check';
import Quote from 'lucide-react-native/icons/quote';
import type { ReactNode } from 'react';
import { Text, View } from 'react-native';
import { Picture } from '#/components/images/Picture';
import { GradientGround } from '#/components/page/GradientGround';
import { makeStyles, useColors } from '#/components/styles';
import { t } from '#/i18n/i18n';
import type { FollowUpRecord, WantedProduct } from '../../followUpRecords';
import { ProductInfo } from './ProductInfo';

/** So many visits and products are told. */
const MOST = 10;

/**
 * The gradient runs from the tint into the colour of the card, so the heading passes into the
 * content without an edge.
 */
function Section({ title, children }: { title: string; children?: ReactNode }) {
  const s = useStyles();
  const { tint, card } = useColors();
  return (
    <View style={s.section}>
      <View style={s.head}>
        <GradientGround to="bottom" colors={[tint, card]} />
        <Text role="heading" style={s.title}>
          {title}
        </Text>
      </View>
      {children}
    </View>
  );
}

/**
 * The names serve as keys, so they have to differ from each other.
 */
export function UserTypes({ names }: { names: readonly string[] }) {
  const s = useStyles();
  const { line, attentionText } = useColors();
  if (!names.length) return null;
  return (
    <View style={[s.section, s.types]}>
      <View style={s.quoteLeft}>
        <Picture source={Quote} size={24} color={line} />
      </View>
      {names.map((name) => (
        <View key={name} style={s.type}>
          <Picture source={Check} size={14} color={attentionText} />
          <Text style={s.typeName}>{name}</Text>
        </View>
      ))}
      <View style={s.quoteRight}>
        <Picture source={Quote} size={24} color={line} />
      </View>
    </View>
  );
}

/** Where they live. */
export function Community({ type, name }: { type?: string; name?: string }) {
  const s = useStyles();
  // One of the two is enough to show the section; the bar between them appears only when both are
  // there.
  if (!type && !name) return null;
  return (
    <Section title={t('neighborhoodInformation')}>
      <Text style={s.centred}>
        {type ? <Text style={s.red}>{type}</Text> : null}
        {type && name ? ' | ' : null}
        {name}
      </Text>
    </Section>
  );
}

/**
 * From the darkest on, for the first five visits. The sixth to the tenth find no entry and take
 * the grey in `VisitRecords`.
 */
const circles = ['#FA2C19', '#FF5842', '#FF816B', '#FFA894', '#FFCBBD'];

/** A digit on a pale circle is dark. */
const PALE = 2;

/** Which stores of others they have looked at. */
export function VisitRecords({ visits }: { visits: NonNullable<FollowUpRecord['thdList']> }) {
  const s = useStyles();
  if (!visits.length) return null;
  return (
    <Section title={t('visitRecord')}>
      <View style={s.rows}>
        {visits.slice(0, MOST).map(({ visitDate, visitStore }, at) => {
          // dayjs takes undefined for the present moment, so a visit without a date would be shown
          // as today's. An empty text gives an invalid date instead, and the day stays blank.
          const day = dayjs(visitDate ?? '');
          // A name of ten characters stays whole; one of eleven is cut to ten and gets "...".
          const store = visitStore ?? '';
          // `at` counts from 0 and the digit from 1: the first two digits are white, and from the
          // third, where `at` is 2, they are dark.
          return (
            // biome-ignore lint/suspicious/noArrayIndexKey: visits have no number, and stay in their place
            <View key={at} style={s.visit}>
              <View style={[s.circle, { backgroundColor: circles[at] ?? '#CCCCCC' }]}>
                <Text style={[s.digit, at >= PALE && s.dark]}>{at + 1}</Text>
              </View>
              <Text style={s.day}>{day.isValid() && day.format(t('dateFormat'))}</Text>
              <Text numberOfLines={1} style={s.fontSubtitle14}>
                {t('competitor')}
                <Text style={s.store}>{store.length > 10 ? `${store.slice(0, 10)}...` : store}</Text>
              </Text>
            </View>
          );
        })}
      </View>
    </Section>
  );
}

export function InterestCategories({ categories }: { categories: NonNullable<FollowUpRecord['intentCateList']> }) {
  const s = useStyles();
  // Categories without a name go before joining, so that no bar stands next to nothing. If none is
  // left, the section goes too.
  const names = categories.map(({ cateName }) => cateName).filter(Boolean);
  if (!names.length) return null;
  return (
    <Section title={t('interestCategory')}>
      <Text style={[s.centred, s.red]}>{names.join(' | ')}</Text>
    </Section>
  );
}

/** The name stands for the products where there is no list of them. */
export function IntendedProducts({ products, name }: { products?: readonly WantedProduct[] | null; name?: string }) {
  const s = useStyles();
  // An empty list isn't missing: it passes this check and shows the heading with no rows, even
  // when there is a name.
  if (!products && !name) return null;
  // The place in the list is the key of a product without a `skuId`, and the first one is told
  // that it needs no line above.
  return (
    <Section title={t('intendedProduct')}>
      {products ? (
        <View style={s.rows}>
          {products.slice(0, MOST).map((product, at) => (
            <ProductInfo key={product.skuId ?? at} item={product} isFirst={at === 0} />
          ))}
        </View>
      ) : (
        <Text style={s.centred}>{name}</Text>
      )}
    </Section>
  );
}

/**
 * The quotation marks are absolute and reach from 12 to 36 at the sides; the padding of 44 in
 * `types` keeps the names clear of them. `day` grows, which pushes the store to the right end of
 * its row.
 */
const useStyles = makeStyles((c) => ({
  section: { borderRadius: 8, overflow: 'hidden', backgroundColor: c.card },
  head: { height: 40, alignItems: 'center', justifyContent: 'center' },
  title: { fontSize: 16, lineHeight: 24, fontWeight: '600', color: c.text },
  centred: {
    paddingTop: 4,
    paddingBottom: 16,
    paddingHorizontal: 12,
    fontSize: 14,
    lineHeight: 20,
    textAlign: 'center',
    color: c.text,
  },
  red: { color: c.actionText },
  types: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    justifyContent: 'center',
    gap: 8,
    paddingVertical: 16,
    paddingHorizontal: 44,
  },
  quoteLeft: { position: 'absolute', top: 8, left: 12, transform: [{ rotate: '180deg' }] },
  quoteRight: { position: 'absolute', bottom: 8, right: 12 },
  type: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 4,
    paddingVertical: 4,
    paddingHorizontal: 8,
    borderRadius: 4,
    backgroundColor: c.tint,
  },
  typeName: { flexShrink: 1, fontSize: 14, lineHeight: 20, color: c.attentionText },
  rows: { paddingHorizontal: 12, paddingBottom: 12 },
  visit: { minHeight: 40, flexDirection: 'row', alignItems: 'center', gap: 8 },
  circle: { width: 20, height: 20, borderRadius: 10, alignItems: 'center', justifyContent: 'center' },
  digit: { fontSize: 12, lineHeight: 18, fontWeight: '600', color: '#FFFFFF' },
  dark: { color: '#262626' },
  day: { flexGrow: 1, fontSize: 14, lineHeight: 20, color: c.text },
  store: { fontWeight: '600', color: c.text },
}));
