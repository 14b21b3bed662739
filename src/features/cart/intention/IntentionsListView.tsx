/*
 * Draws the collected goods in one tab per group, with a summary above the main group, the cart
 * over the lists and a foot for the actions. Groups and the functions that change them come from
 * useIntentionList; the rows call these functions, the state there changes, and the totals are
 * worked out again in the next drawing. Summary and foot share one total, so they cannot disagree.
 */
import Lightbulb from 'lucide-react-native/icons/lightbulb';
import { type ReactNode, useCallback, useEffect } from 'react';
import { Text, View } from 'react-native';
import { Picture } from '#/components/images/Picture';
import { ListEmptyImage } from '#/components/list/ListEmptyImage';
import { PageContainer } from '#/components/page/PageContainer';
import { makeStyles, useColors } from '#/components/styles';
import { ColumnList } from '#/features/product/floor/ColumnList';
import { CustomerCart } from '#/features/product/list/cart/CustomerCart';
import { t } from '#/i18n/i18n';
import { moneyText } from '#/i18n/moneyText';
import { VexaScrollTabView } from '#/kit/VexaScrollTabView';
import { useSelect } from '#/shell/store';
import { setIntentionsListViewPV } from '#/shell/tracks/carts';
import { IntentionFoot } from './IntentionFoot';
import { IntentionRow } from './IntentionRow';
import { calculateTotal, type IntentionLine } from './intentionLines';
import { useIntentionList } from './useIntentionList';

const { ScrollTabView, ScrollTabBar } = VexaScrollTabView;

/** The tab view reads the label. */
const Tab = ({ children }: { tabLabel: string; children: ReactNode }) => children;

/**
 * The position is part of the key because a group may hold one sku twice: buildGroups makes a line
 * of each entry and merges none.
 */
const keyOf = ({ skuId }: IntentionLine, at: number) => `${skuId} ${at}`;

/** What a customer has collected at a large screen or tablet of the store, on its way into their cart. */
export default function IntentionsListView() {
  const s = useStyles();
  const list = useIntentionList();
  const { groups, addrPrefix, handleCheck, changeSkuNum } = list;
  // The lines are those of the main group, whichever tab is open. A tick in another tab still
  // counts, since a change is made in every group that has the product.
  const total = calculateTotal(list.lines);
  // Without a customer there is no cart to show, and the lists then need no room at their end for
  // it.
  const isServed = useSelect((state) => Boolean(state.Common.currentCpin));
  useEffect(() => setIntentionsListViewPV(), []);
  // biome-ignore lint/correctness/useExhaustiveDependencies: what changes the list does the same in each drawing
  const renderSkuItem = useCallback(
    (line: IntentionLine) => <IntentionRow {...{ line, addrPrefix, handleCheck, changeSkuNum }} />,
    [addrPrefix],
  );
  // This tells an empty list from an emptied one. Groups are missing when no product was found at
  // the start; once all goods lie in the cart the groups remain with no lines, so tabs, cart and
  // foot stay on the page and each tab shows its own empty picture.
  return (
    <PageContainer title={t('intentionList')} style={s.page}>
      {groups.length === 0 ? (
        <ListEmptyImage text={t('noItems')} />
      ) : (
        <>
          <View style={s.flex1}>
            <ScrollTabView renderTabBar={() => <ScrollTabBar underlineStyle={s.underline} />}>
              {groups.map(({ name, lines }) => (
                <Tab key={name} tabLabel={`${name}（${lines.length}）`}>
                  <ColumnList
                    data={lines}
                    keyExtractor={keyOf}
                    renderItem={renderSkuItem}
                    empty={<ListEmptyImage text={t('noItems')} />}
                    header={list.isMain(name) && <Summary total={total} />}
                    contentContainerStyle={isServed && s.aboveCart}
                  />
                </Tab>
              ))}
            </ScrollTabView>
            {isServed && <CustomerCart />}
          </View>
          <IntentionFoot total={total} {...list} />
        </>
      )}
    </PageContainer>
  );
}

/**
 * The first number counts lines for sale, while the price takes in the pieces: three of one
 * product and one of another read as 2 goods, priced as four pieces.
 */
function Summary({ total: { validTotalNum, validTotalPrice } }: { total: ReturnType<typeof calculateTotal> }) {
  const s = useStyles();
  const colors = useColors();
  return (
    <View style={s.summary}>
      <Picture source={Lightbulb} size={14} color={colors.attentionText} />
      <Text style={s.summaryWords}>
        {t('totalValidItems')}
        {validTotalNum}
        {t('totalGoodsPrice')}
        {validTotalPrice && moneyText(validTotalPrice)}
      </Text>
    </View>
  );
}

const useStyles = makeStyles((c) => ({
  page: { paddingBottom: 0, backgroundColor: c.card },
  underline: { width: 36, height: 4 },
  aboveCart: { paddingBottom: 132 },
  summary: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    paddingVertical: 8,
    paddingHorizontal: 12,
    backgroundColor: c.attentionTint,
  },
  summaryWords: { flex: 1, fontSize: 12, lineHeight: 18, color: c.attentionText },
}));
