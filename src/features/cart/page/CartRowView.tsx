/*
 * Draws one row of the cart according to its kind. Rows are pieces of a card: CartRowView gives
 * them the shared background, the rounded ends and the dividing line, and Content picks the part
 * that fills them. Headers and gifts are drawn here, while products and suits have components of
 * their own. The parts take their actions and the negotiation flag from the page context, so a row
 * needs nothing but its data.
 */
import { Text, View } from 'react-native';
import { KivTouchableOpacity } from '#/components/button/KivTouchableOpacity';
import { CheckMark } from '#/components/form/CheckMark';
import { makeStyles } from '#/components/styles';
import { ProductBaseComponent } from '#/features/product/floor/ProductBaseComponent';
import { t } from '#/i18n/i18n';
import { VexaTouchable } from '#/kit/VexaTouchable';
import { useCartPage } from './CartContext';
import { type CartRow, chosenGifts, type RowOf } from './cartRows';
import { GiftLink } from './LineChoices';
import { ProductRow } from './ProductRow';
import { RedTag } from './RedTag';
import { SuitRow } from './SuitRow';

/** A piece of a card. */
export function CartRowView({ row }: { row: CartRow }) {
  const s = useStyles();
  // The first row opens the card with a gap above and round corners, the last one closes it, and a
  // row that is both gets all four corners. A line follows every row but the last. It starts 44 in
  // from the left, except after a row marked isEnd or a manSuit header, where it runs the full
  // width.
  return (
    <View style={[s.row, row.isFirst && s.first, row.isLast && s.last]}>
      <Content row={row} />
      {!row.isLast && <View style={[s.line, !row.isEnd && row.kind !== 'manSuit' && s.inset]} />}
    </View>
  );
}

/**
 * Product rows fall to the default branch, so a new kind of row needs a case of its own or it
 * would be handed to ProductRow.
 */
function Content({ row }: { row: CartRow }) {
  switch (row.kind) {
    case 'category':
      return <CategoryHeader row={row} />;
    case 'merchant':
      return <MerchantHeader row={row} />;
    case 'manSuit':
      return <ManSuitHeader row={row} />;
    case 'suit':
      return <SuitRow row={row} />;
    case 'gift':
      return <GiftRow row={row} />;
    default:
      return <ProductRow row={row} />;
  }
}

/** What kind of goods the card holds, and a way to add services for them. */
function CategoryHeader({ row: { name, code } }: { row: RowOf<'category'> }) {
  const s = useStyles();
  // The operation addServices is optional; where the page's operations lack it, the press does
  // nothing.
  const { operations } = useCartPage();
  return (
    <View style={s.header}>
      <Text role="heading" numberOfLines={1} style={[s.fontTitle16, s.fontBold, s.flex1]}>
        {name}
      </Text>
      <KivTouchableOpacity
        aria-label={`${name} ${t('serviceProducts')}`}
        timeOut={500}
        hitSlop={{ top: 12, bottom: 12, left: 12, right: 12 }}
        onPress={() => operations.addServices?.(code)}
      >
        <Text style={s.fontRed14}>{`+ ${t('serviceProducts')}`}</Text>
      </KivTouchableOpacity>
    </View>
  );
}

/** Whose goods the card holds. A press ticks all of them. */
function MerchantHeader({ row: { group, isTicked } }: { row: RowOf<'merchant'> }) {
  const s = useStyles();
  const { operations, isNegotiation } = useCartPage();
  // For a group with isPop an empty shopName falls back to the general wording just as a missing
  // one does. Other groups share one fixed name and get the tag in front of it.
  const name = group.isPop ? group.shopName || t('popMerchant') : t('vexaSelfOperated');
  const content = (
    <>
      {!group.isPop && <RedTag text={t('selfOperated')} />}
      <Text numberOfLines={1} style={[s.fontTitle16, s.fontBold, s.flex1]}>
        {name}
      </Text>
    </>
  );
  // In a negotiation the header keeps its look but loses the tick box and the press, since goods
  // and quantities are the customer's.
  if (isNegotiation) return <View style={s.header}>{content}</View>;
  // The whole header is the checkbox, and the mark inside merely shows isTicked. The press hands
  // over the group's products, and the new state comes back with the row.
  return (
    <VexaTouchable
      role="checkbox"
      aria-checked={isTicked}
      style={s.header}
      onPress={() => operations.toggleMerchantGroupCheck(group.productInfos)}
    >
      <CheckMark isTicked={isTicked} />
      {content}
    </VexaTouchable>
  );
}

/** The promotion whose lines follow, and the way to its gifts. */
function ManSuitHeader({ row: { manSuit } }: { row: RowOf<'manSuit'> }) {
  const s = useStyles();
  const { operations, isNegotiation } = useCartPage();
  const { kivPromotionHeader, kivPromotionMessage, hasSelectedSku, manGifts } = manSuit;
  // The way to the gifts appears once something of the promotion is selected and it has gifts to
  // offer. Boolean matters here: a bare length of 0 would be drawn as text directly inside a View,
  // which React Native doesn't accept. The link is also told whether gifts have been chosen
  // already.
  return (
    <View style={s.header}>
      {kivPromotionHeader && <RedTag text={kivPromotionHeader} />}
      <Text numberOfLines={1} style={[s.fontTitle14, s.flex1]}>
        {kivPromotionMessage}
      </Text>
      {!isNegotiation && hasSelectedSku && Boolean(manGifts?.length) && (
        <GiftLink hasGift={chosenGifts(manSuit).length > 0} onPress={() => operations.openGifts(manSuit)} />
      )}
    </View>
  );
}

function GiftRow({ row: { gift, isUnusable } }: { row: RowOf<'gift'> }) {
  const s = useStyles();
  const { imgPrefix, isNegotiation } = useCartPage();
  // A gift without an image path gets no address, instead of one made of the prefix alone. In a
  // negotiation the later style wins and the left padding drops from 44 to 12.
  return (
    <View style={[s.gift, isNegotiation && s.atEdge]}>
      <ProductBaseComponent
        onlyShow
        hidden
        isGift
        item={{ url: gift.imgUrl && imgPrefix + gift.imgUrl, name: gift.name, price: gift.addMoney }}
        number={gift.num}
        isUnusable={isUnusable}
        componentStyle={s.giftFrame}
        style={s.giftBody}
      />
    </View>
  );
}

/**
 * The inset of the line and the padding of a gift are both 44, so the line starts level with the
 * gift. Changing one calls for changing the other.
 */
const useStyles = makeStyles((c) => ({
  row: { marginHorizontal: 12, backgroundColor: c.card },
  first: { marginTop: 12, borderTopLeftRadius: 8, borderTopRightRadius: 8 },
  last: { borderBottomLeftRadius: 8, borderBottomRightRadius: 8 },
  line: { height: 1, backgroundColor: c.line },
  inset: { marginLeft: 44 },
  header: { minHeight: 44, flexDirection: 'row', alignItems: 'center', gap: 8, paddingHorizontal: 12 },
  gift: { paddingLeft: 44 },
  atEdge: { paddingLeft: 12 },
  giftFrame: { width: '100%', backgroundColor: 'transparent' },
  giftBody: { paddingLeft: 0 },
}));
