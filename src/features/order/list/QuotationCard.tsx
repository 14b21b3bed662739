/*
 * Shows a quotation as a card with the customer and the amount on top, the goods in the middle and
 * the offers in the foot. QuotationCard turns the record into plain props through customerCardOf
 * and hands them to CustomerCard, which doesn't know quotations and can show other orders in the
 * same form. A single product is written out with code and name, while several become a strip of
 * pictures. Presses on the card or the strip go to onOpen, those in the foot to onOffer.
 */
import { memo, type ReactNode } from 'react';
import { Pressable, ScrollView, Text, View } from 'react-native';
import { no_product_img } from '#/components/images/icons';
import { CardHead, ListCard } from '#/components/list/ListCard';
import { makeStyles } from '#/components/styles';
import { Price } from '#/components/text/Price';
import { type MessageKey, t } from '#/i18n/i18n';
import { VexaImage } from '#/kit/VexaImage';
import { maskedPhone } from '#/shell/utils';
import { type Amount, numberFixTwo } from '#/shell/utils/amounts';
import type { QuotationLine, QuotationRow } from '../quotationRecords';
import type { QuotationOffer } from '../rules/quotationOffers';
import { QuotationFoot } from './QuotationFoot';

interface Props {
  order: QuotationRow;
  onOpen: (order: QuotationRow) => void;
  onOffer: (offer: QuotationOffer, order: QuotationRow) => void;
}

/**
 * Has the same value as SAMPLE but is compared with another field: this one with specialPrototype
 * of a line, SAMPLE and CLEARANCE with orderType of the quotation.
 */
const PROJECT_MACHINE = 2;
const SAMPLE = 2;
const CLEARANCE = 10;

const LONGEST_NAME = 3;
/**
 * Spreading splits the name by code points, so a rare character made of two UTF-16 units isn't cut
 * in half. 欧阳小明 has four and becomes 欧阳小..., a name of three stays whole, and null or undefined
 * gives an empty string.
 */
const shortName = (name?: string | null): string => {
  const letters = [...(name ?? '')];
  return letters.slice(0, LONGEST_NAME).join('') + (letters.length > LONGEST_NAME ? '...' : '');
};

/**
 * The first match wins, so the order of the checks matters: a type 10 quotation whose first line
 * has specialPrototype 2 reads 'prototypeProduct', not 'clearanceGoods'. Lines after the first
 * aren't looked at, which is enough here because the text is shown for a single product.
 */
function quotationTypeText({ orderType, provisionalOrderSkuList }: QuotationRow): MessageKey | undefined {
  if (orderType === SAMPLE) return 'sample';
  if (provisionalOrderSkuList?.[0]?.specialPrototype === PROJECT_MACHINE) return 'prototypeProduct';
  return orderType === CLEARANCE ? 'clearanceGoods' : undefined;
}

const pictureOf = ({ imgPrefix = '', imgUrl }: Goods) => (imgUrl ? { uri: imgPrefix + imgUrl } : no_product_img);

/** A quotation among others. */
export const QuotationCard = memo(function QuotationCard({ order, onOpen, onOffer }: Props) {
  // memo compares the props shallowly, so a row is skipped while its order and both handlers stay
  // the same. The inline functions below don't spoil that, as they are made inside, after the
  // comparison.
  return (
    <CustomerCard
      {...customerCardOf(order)}
      type={quotationTypeText(order)}
      onOpen={() => onOpen(order)}
      foot={<QuotationFoot order={order} onOffer={(offer) => onOffer(offer, order)} />}
    />
  );
});

/** What the card of a quotation shows. */
export const customerCardOf = (order: QuotationRow) => ({
  name: order.receiverName,
  phone: order.receiverPhone,
  amount: order.realPrice,
  goods: order.provisionalOrderSkuList ?? [],
  count: order.totalProductNum,
});

/**
 * The few fields of a line that the card reads, so goods from other records fit as long as they
 * have these.
 */
type Goods = Pick<QuotationLine, 'skuId' | 'skuName' | 'imgPrefix' | 'imgUrl' | 'specialPrototype'>;

interface CardProps {
  name?: string | null;
  phone?: string;
  amount?: Amount;
  goods: readonly Goods[];
  /** Pieces in all. */
  count?: number;
  /** What is particular about the goods. */
  type?: MessageKey;
  /**
   * Used twice with several products: by the card and by the strip of pictures inside it.
   */
  onOpen: () => void;
  foot: ReactNode;
}

/** An order by its customer: who, how much, and which goods. */
export function CustomerCard({ goods, count = 0, type, onOpen, foot, ...customer }: CardProps) {
  const s = useStyles();
  // Undefined when there are no goods. That case goes to the strip as well, which then shows no
  // pictures but still the count.
  const [only] = goods;
  // Empty parts are filtered out before joining, so a customer without a name leaves no leading
  // space. The branch depends on the number of lines, not of pieces: one line with a count of 5 is
  // written out as x5. The type goes to the single product alone; the strip marks its pictures one
  // by one.
  return (
    <ListCard onOpen={onOpen} foot={foot}>
      <CardHead>
        <Text numberOfLines={1} style={s.customer}>
          {[shortName(customer.name), maskedPhone(customer.phone)].filter(Boolean).join(' ')}
        </Text>
        <Price amount={numberFixTwo(customer.amount)} />
      </CardHead>
      {only && goods.length === 1 ? (
        <OneProduct line={only} count={count} type={type} />
      ) : (
        <Strip goods={goods} count={count} onOpen={onOpen} />
      )}
    </ListCard>
  );
}

/**
 * The count is that of the whole order and isn't read from the line. A missing skuId leaves the
 * label without a number instead of printing undefined.
 */
function OneProduct({ line, count, type }: { line: Goods; count: number; type?: MessageKey }) {
  const s = useStyles();
  return (
    <View style={s.goods}>
      <View style={s.tile}>
        <VexaImage source={pictureOf(line)} placeholder={no_product_img} style={s.picture} />
      </View>
      <View style={s.flex1}>
        <View style={s.codeLine}>
          <Text numberOfLines={1} style={s.fontSubtitle12}>
            {t('itemCode') + (line.skuId ?? '')}
          </Text>
          {type && <Text style={s.type}>{t(type)}</Text>}
        </View>
        <Text numberOfLines={2} style={s.name}>
          {line.skuName}
        </Text>
      </View>
      <Text style={s.fontSubtitle14}>x{count}</Text>
    </View>
  );
}

interface StripProps {
  goods: readonly Goods[];
  count: number;
  onOpen: () => void;
}

/** Several products by their pictures, which can be pushed aside. */
function Strip({ goods, count, onOpen }: StripProps) {
  // The strip takes the width that is left, and the total stays beside it, outside the scrolling
  // part, so it remains in view however far the pictures are pushed.
  const s = useStyles();
  // The inner Pressable repeats the card's onOpen so that a press on a picture opens the order
  // too. With role none and tabIndex -1 it adds no second stop for the keyboard. The position is
  // part of the key: the same skuId twice gives different keys, such as "5 0" and "5 1".
  return (
    <View style={s.goods}>
      <ScrollView horizontal showsHorizontalScrollIndicator={false} style={s.flex1}>
        {/* The list of pictures keeps presses from the card. */}
        <Pressable role="none" tabIndex={-1} style={s.pictures} onPress={onOpen}>
          {goods.map((line, at) => (
            // biome-ignore lint/suspicious/noArrayIndexKey: the same goods may stand there twice
            <View key={`${line.skuId} ${at}`} style={s.tile}>
              <VexaImage source={pictureOf(line)} placeholder={no_product_img} style={s.picture} />
              {line.specialPrototype === PROJECT_MACHINE && (
                <Text numberOfLines={1} style={s.band}>
                  {t('prototypeProduct')}
                </Text>
              )}
            </View>
          ))}
        </Pressable>
      </ScrollView>
      <Text style={s.total}>{t('parkedPieces', [count])}</Text>
    </View>
  );
}

/**
 * The tile clips what it holds, which keeps the band inside the rounded corners. The band is laid
 * over the bottom of the picture, so a marked tile stays as high as the others. Change the size of
 * tile and picture together, as both are 65.
 */
const useStyles = makeStyles((c) => ({
  customer: { flexShrink: 1, fontSize: 14, lineHeight: 20, color: c.text },
  goods: { flexDirection: 'row', gap: 12, paddingTop: 12, paddingHorizontal: 12 },
  pictures: { flexDirection: 'row', gap: 8 },
  tile: { width: 65, height: 65, borderRadius: 4, backgroundColor: c.field, overflow: 'hidden' },
  picture: { width: 65, height: 65 },
  band: {
    position: 'absolute',
    left: 0,
    right: 0,
    bottom: 0,
    fontSize: 12,
    lineHeight: 18,
    textAlign: 'center',
    color: 'white',
    backgroundColor: 'rgba(0,0,0,0.5)',
  },
  codeLine: { flexDirection: 'row', alignItems: 'center', gap: 4 },
  type: {
    paddingHorizontal: 4,
    borderWidth: 1,
    borderColor: c.action,
    borderRadius: 2,
    fontSize: 12,
    lineHeight: 16,
    color: c.actionText,
  },
  name: { fontSize: 16, lineHeight: 22, color: c.text },
  total: { minWidth: 72, alignSelf: 'center', textAlign: 'right', fontSize: 14, lineHeight: 20, color: c.text2 },
}));
