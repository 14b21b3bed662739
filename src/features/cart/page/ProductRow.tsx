/*
 * Draws a cart line that is sold by itself, and supplies the parts that a set's rows are built
 * from too. ProductRow puts a tick edge beside Goods and hands it price, quantity and choices as
 * children; SuitRow uses Goods for its members and Quantity for the whole set. Page state and
 * operations come from useCartPage, so a press goes straight to an operation and nothing is kept
 * here. The new number or tick shows once the row comes back with it.
 */
import type { ReactNode } from 'react';
import { type StyleProp, Text, View, type ViewStyle } from 'react-native';
import { KivTouchableOpacity } from '#/components/button/KivTouchableOpacity';
import { Kiv_Stepper } from '#/components/form/Kiv_Stepper';
import { GoodsPicture } from '#/components/images/GoodsPicture';
import { makeStyles } from '#/components/styles';
import { Price } from '#/components/text/Price';
import { useSaleKind } from '#/features/product/saleKind';
import { t } from '#/i18n/i18n';
import { VexaImage } from '#/kit/VexaImage';
import { numberFixTwo, times } from '#/shell/utils/amounts';
import { type CartProduct, type CartSuit, productTypes, type SaleMarks, type UnusableProduct } from '../cartRecords';
import { useCartPage } from './CartContext';
import { CheckEdge } from './CheckEdge';
import type { RowOf } from './cartRows';
import { Chip, LineChoices } from './LineChoices';
import { DeleteButton, SubRows } from './SubRows';

/**
 * Side of the square picture frame. The tick edge is 24 higher, 96 in all, because Goods has a
 * padding of 12 above and below the frame; a change to one has to follow in the other.
 */
const PICTURE = 72;

/** A product that is sold by itself. */
export function ProductRow({ row }: { row: RowOf<'product'> }) {
  const s = useStyles();
  const { operations, isNegotiation, isEdit } = useCartPage();
  const { isQuick } = useSaleKind();
  const { product, isTicked, gaps, isUnusable, isUnavailable } = row;
  // Goods that can't be sold lose price, stepper and choices. Their tick is off as well, except in
  // edit mode, where they can still be selected.
  const isOut = Boolean(isUnusable || isUnavailable);
  return (
    <View style={s.row}>
      {isNegotiation ? (
        <View style={s.edge} />
      ) : (
        <CheckEdge
          label={product.name}
          height={PICTURE + 24}
          isTicked={isTicked}
          isOff={isOut && !isEdit}
          onPress={() => void operations.checkProduct({ checkProductIdList: [product.id], checkType: !isTicked })}
        />
      )}
      <Goods
        product={product}
        isFixed={product.isServiceProduct}
        marks={row}
        gaps={gaps}
        onDelete={isQuick ? () => operations.deleteCart({ productIdList: [product.id] }) : undefined}
      >
        {!isOut && (
          <>
            <View style={s.buy}>
              {product.isServiceProduct && (product.showPrice ?? null) === null ? (
                <Text style={s.fontSubtitle14}>{t('noPriceYet')}</Text>
              ) : (
                <Price amount={numberFixTwo(product.showPrice)} />
              )}
              <Quantity line={product} productType={productTypes.product} extInfo={product.extInfo} />
            </View>
            {!isEdit && <LineChoices product={product} />}
          </>
        )}
      </Goods>
    </View>
  );
}

interface GoodsProps {
  product: CartProduct;
  /** The set that it is part of. */
  suit?: CartSuit;
  /** Neither sku nor services can be changed. */
  isFixed?: boolean;
  /**
   * Decide whether the goods look faint and which reason is given. ProductRow passes its row,
   * SuitRow the member itself, so one member of a set can be out while the others aren't.
   */
  marks: SaleMarks;
  /**
   * Passed on to SubRows, which marks the services and gifts found in it as out of stock.
   */
  gaps?: readonly UnusableProduct[] | null;
  /** Where lines are taken out one by one. */
  onDelete?: () => void;
  /** What can be done with it. */
  children?: ReactNode;
}

/** One sku: picture, name, what it is made of, and what comes with it. */
export function Goods({ product, suit, isFixed, marks, gaps, onDelete, children }: GoodsProps) {
  const s = useStyles();
  const { operations, isNegotiation, isEdit, imgPrefix } = useCartPage();
  const { name, attribute, imgUrl } = product;
  // Either mark is enough to fade the goods, but reasonName is shown only for goods that are
  // merely unavailable; unusable ones get the general text, as do those without a reasonName.
  const isOut = Boolean(marks.isUnusable || marks.isUnavailable);
  // The sku sheet opens from here only while the line can be sold and the page is neither in
  // negotiation nor in edit mode. Otherwise the attribute is plain text, or nothing if it is
  // empty.
  const canSwap = !isFixed && !isOut && !isNegotiation && !isEdit;
  return (
    <View style={s.goods}>
      <DetailLink product={product} style={[s.frame, isOut && s.faint]}>
        {product.isServiceProduct ? (
          <GoodsPicture uri={imgUrl} isService />
        ) : (
          imgUrl && <VexaImage source={{ uri: imgPrefix + imgUrl }} resizeMode="contain" style={s.picture} />
        )}
      </DetailLink>
      <View style={s.texts}>
        <View style={s.head}>
          <DetailLink product={product} style={s.flex1}>
            <Text numberOfLines={2} style={[s.name, isOut && s.grey]}>
              {name}
            </Text>
          </DetailLink>
          {onDelete && <DeleteButton name={name} onPress={onDelete} />}
        </View>
        {canSwap ? (
          <Chip
            label={attribute ? t('changeSku') : undefined}
            text={attribute || t('changeSku')}
            onPress={() => operations.openSheet({ name: 'sku', id: product.id })}
          />
        ) : (
          Boolean(attribute) && (
            <Text numberOfLines={1} style={s.fontSubtitle12}>
              {attribute}
            </Text>
          )
        )}
        {isOut && <Text style={s.reason}>{(!marks.isUnusable && marks.reasonName) || t('notForSale')}</Text>}
        {children}
        <SubRows product={product} sets={suit?.num} gaps={gaps} />
      </View>
    </View>
  );
}

/** Opens the product, where the tenant's cart leads there. */
function DetailLink({ product, ...box }: { product: CartProduct; style?: StyleProp<ViewStyle>; children: ReactNode }) {
  // The operation is undefined where the cart doesn't lead to the product. The same box is then a
  // plain View, so the layout stays equal and nothing invites a press.
  const { openDetail } = useCartPage().operations;
  if (!openDetail) return <View {...box} />;
  return <KivTouchableOpacity aria-label={product.name} {...box} onPress={() => openDetail(product)} />;
}

interface QuantityProps {
  /**
   * Products and sets both have these two fields, so one stepper serves both; productType tells
   * the operation which of them the id belongs to.
   */
  line: Pick<CartProduct | CartSuit, 'id' | 'num'>;
  productType: number;
  /**
   * Carries the contract's limit, which changeSkuNum reads in contract sales.
   */
  extInfo?: CartProduct['extInfo'];
}

export function Quantity({ line: { id, num }, productType, extInfo }: QuantityProps) {
  const s = useStyles();
  const { operations, isNegotiation, rules } = useCartPage();
  // There is nothing to change in a number that may only be one.
  if (!num || isNegotiation || (num === 1 && rules.most === 1))
    return <Text style={s.fontSubtitle14}>{times(num)}</Text>;
  // All three ways of changing the number end here. changeSkuNum turns text that isn't a whole
  // number above zero into 1, so the field needs no check of its own.
  const change = (quantity: number) => operations.changeSkuNum(quantity, productType, id, extInfo);
  // A field that is left as it was has changed nothing.
  const leave = (quantity: number) => quantity !== num && change(quantity);
  // A line may already hold more than the rules allow. With most 5 and num 8 the maximum is 8, so
  // the number stays valid and can be lowered; once it is 4, the maximum is 5 again.
  return <Kiv_Stepper num={num} min={1} max={Math.max(rules.most, num)} onAdd={change} onSub={change} onBlur={leave} />;
}

const useStyles = makeStyles((c) => ({
  row: { flexDirection: 'row' },
  edge: { width: 12 },
  goods: { flex: 1, flexDirection: 'row', gap: 12, paddingVertical: 12, paddingRight: 12 },
  texts: { flex: 1, gap: 8 },
  head: { flexDirection: 'row', gap: 8 },
  frame: {
    width: PICTURE,
    height: PICTURE,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 4,
    backgroundColor: c.field,
  },
  faint: { opacity: 0.5 },
  picture: { width: 64, height: 64 },
  name: { fontSize: 16, lineHeight: 22, color: c.text },
  grey: { color: c.text2 },
  reason: { fontSize: 12, lineHeight: 18, color: c.attentionText },
  buy: { minHeight: 32, flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', flexWrap: 'wrap' },
}));
