/*
 * Draws one parked cart as a card of fixed height: the customer and the time left on top, then the
 * product pictures, an optional remark, the number of pieces with the total, and two buttons.
 * ParkedCartCard works out the figures and the customer's details from the cart, with the separate
 * customer record as a fallback, and leaves the parts to KeptFor, Goods and Remark. No state is
 * kept here; opening and deleting go to the callbacks of the list.
 */
import dayjs from 'dayjs';
import Clock from 'lucide-react-native/icons/clock';
import MessageSquareText from 'lucide-react-native/icons/message-square-text';
import { Text, View } from 'react-native';
import { KivButton } from '#/components/button/KivButton';
import { KivTouchableOpacity } from '#/components/button/KivTouchableOpacity';
import { newHomeHeaderAvatarMale, no_product_img } from '#/components/images/icons';
import { Picture } from '#/components/images/Picture';
import { makeStyles, useColors } from '#/components/styles';
import { Price } from '#/components/text/Price';
import { t } from '#/i18n/i18n';
import { VexaImage } from '#/kit/VexaImage';
import { computerMultiply, computerPlus, numberFixTwo } from '#/shell/utils/amounts';
import type { ParkedCartEntry } from '../cartRecords';
import type { ParkedCustomer } from '../parked/handingOrderService';
import { CountDown } from './CountDown';

interface Props {
  cart: ParkedCartEntry;
  /** The customer's own record, when it is there. */
  customer?: ParkedCustomer;
  /**
   * Called both by a tap on the upper part of the card and by the resume button.
   */
  onOpen: () => void;
  /**
   * Only asks for the deletion: the page answers with its dialog, and the card itself removes
   * nothing.
   */
  onDelete: () => void;
}

/** One parked cart: whose it is, what lies in it, and until when it is kept. */
export function ParkedCartCard({ cart, customer, onOpen, onDelete }: Props) {
  const s = useStyles();
  // A cart may come without skuList; the empty array then gives 0 pieces and no computed total.
  const goods = cart.skuList ?? [];
  // A line without num counts as one piece, so lines with 2, none and 3 give 6. The default steps
  // in for undefined only, not for null.
  const pieces = goods.reduce((sum, { num = 1 }) => sum + num, 0);
  // Price times num, added up line by line: 20 with a num of 2 and 5 without one come to 45.
  const sum = goods.reduce((all, { price, num = 1 }) => computerPlus(all, computerMultiply(price, num)), 0);
  // A total that the cart brings along wins, even if it is 0, since ?? only steps over null and
  // undefined. A computed 0 becomes undefined instead, and the foot then leaves the price out, as
  // for a cart without goods.
  const total = cart.totalPrice ?? (sum || undefined);
  // With || an empty name falls through as well: first the cart's own, then the nickname, then the
  // general word for a customer.
  const name = cart.customerName || customer?.nickname || t('customer');
  // The same order as for the name, but without a last resort: a missing phone leaves its place
  // blank. A missing picture is replaced further down by the default avatar.
  const phone = cart.customerPhone || customer?.mobile;
  const picture = cart.customerImg || customer?.yunMidImageUrl;
  return (
    <View style={[s.handingOrderItem, Boolean(cart.remark) && s.handingOrderRemarkItem]}>
      <KivTouchableOpacity timeOut={500} onPress={onOpen}>
        <View style={s.head}>
          <VexaImage source={picture ? { uri: picture } : newHomeHeaderAvatarMale} style={s.avatar} />
          <Text numberOfLines={1} style={s.name}>
            {name}
          </Text>
          <Text numberOfLines={1} style={s.phone}>
            {phone}
          </Text>
          {cart.expireTime && <KeptFor until={cart.expireTime} />}
        </View>
        <Goods cart={cart} />
      </KivTouchableOpacity>
      {cart.remark ? <Remark text={cart.remark} /> : null}
      <View style={s.foot}>
        <Text style={s.fontSubtitle14}>{t('parkedPieces', [pieces])}</Text>
        {total !== undefined && <Price amount={numberFixTwo(total)} />}
      </View>
      <View style={s.buttons}>
        <KivButton
          title={t('delete')}
          hitSlop={7}
          isNeedTimeOut={false}
          contentContainerStyle={s.delStyle}
          textStyle={s.fontRed14}
          onPress={onDelete}
        />
        <KivButton
          title={t('resumeSale')}
          hitSlop={7}
          timeOut={500}
          contentContainerStyle={s.open}
          textStyle={[s.fontTitle14, s.fontMedium]}
          onPress={onOpen}
        />
      </View>
    </View>
  );
}

/** The days that are left; on the last one, the hours. */
function KeptFor({ until }: { until: string }) {
  const s = useStyles();
  const colors = useColors();
  // The third argument keeps the fraction. An end 36 hours away gives 1.5 and is shown as 2 days;
  // one 12 hours away gives 0.5 and gets the count-down. Without the fraction, 1.5 would be cut to
  // 1.
  const days = dayjs(until).diff(dayjs(), 'day', true);
  // An end that has passed gives a negative number and counts as the last day too. The time is
  // read while rendering, so the change from days to the count-down comes with the next render
  // after the limit.
  const isLastDay = days < 1;
  return (
    <View style={[s.timeStyle, isLastDay && s.urgent]}>
      <Picture source={Clock} size={14} color={isLastDay ? colors.attentionText : colors.text2} />
      {isLastDay ? (
        <CountDown
          endDate={until}
          hoursStyle={s.countDownStyle}
          minsStyle={s.countDownStyle}
          secsStyle={s.countDownStyle}
          firstColonStyle={s.countDownStyle}
          secondColonStyle={s.countDownStyle}
        />
      ) : (
        <Text style={s.days}>{t('parkedDaysLeft', { count: Math.ceil(days) })}</Text>
      )}
    </View>
  );
}

/** As many pictures as fit; a single product is named beside its own. */
function Goods({ cart: { skuList, imgPrefix = '' } }: Pick<Props, 'cart'>) {
  // No number of fitting pictures is worked out: all of them are rendered in one row, and the
  // overflow rule of the goods style cuts off what goes beyond the card.
  const s = useStyles();
  // The position is part of the key, so two lines of the goods '1' get the keys '1 0' and '1 1'. A
  // missing imgPrefix counts as empty text, which leaves imgUrl as it is.
  const goods = skuList ?? [];
  return (
    <View style={s.goods}>
      {goods.map(({ skuId, imgUrl, num = 1 }, at) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: the same goods may stand there twice
        <View key={`${skuId} ${at}`} style={s.picture}>
          <VexaImage
            source={imgUrl ? { uri: imgPrefix + imgUrl } : no_product_img}
            placeholder={no_product_img}
            style={s.img72}
          />
          {num > 1 && (
            <View style={s.productNumStyle}>
              <Text style={s.num}>x{num}</Text>
            </View>
          )}
        </View>
      ))}
      {goods.length === 1 && (
        <Text numberOfLines={2} style={s.goodsName}>
          {goods[0]?.name}
        </Text>
      )}
    </View>
  );
}

/**
 * Mounted only for a remark that is not empty, the same condition under which the card takes its
 * greater height.
 */
function Remark({ text }: { text: string }) {
  const s = useStyles();
  const colors = useColors();
  return (
    <View style={s.remark}>
      <Picture source={MessageSquareText} size={16} color={colors.text2} />
      <Text numberOfLines={2} style={s.remarkText}>
        {text}
      </Text>
    </View>
  );
}

/**
 * The heights have to add up, because the card hides what overflows: 48 for the head, 84 for the
 * goods, 44 for the foot and 30 for the buttons make 206, which leaves 12 of the 218 below the
 * buttons. A remark adds its 54 and gives 272. Whoever changes one part has to change both totals.
 */
const useStyles = makeStyles((c) => ({
  handingOrderItem: { height: 218, borderRadius: 8, backgroundColor: c.card, overflow: 'hidden' },
  handingOrderRemarkItem: { height: 272 },
  head: {
    height: 48,
    marginHorizontal: 12,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    borderBottomWidth: 1,
    borderBottomColor: c.line,
  },
  avatar: { width: 24, height: 24, borderRadius: 12 },
  name: { flexShrink: 1, fontSize: 16, lineHeight: 24, fontWeight: '500', color: c.text },
  phone: { flex: 1, minWidth: 88, fontSize: 14, lineHeight: 20, color: c.text2 },
  timeStyle: { height: 24, flexDirection: 'row', alignItems: 'center', gap: 4, borderRadius: 8 },
  urgent: { paddingHorizontal: 8, backgroundColor: c.attentionTint },
  days: { fontSize: 12, lineHeight: 18, color: c.text2 },
  countDownStyle: {
    paddingHorizontal: 0,
    fontSize: 12,
    lineHeight: 24,
    fontWeight: '500',
    color: c.attentionText,
    backgroundColor: 'transparent',
  },
  goods: { height: 84, paddingTop: 12, paddingHorizontal: 12, flexDirection: 'row', gap: 8, overflow: 'hidden' },
  picture: { borderRadius: 4, overflow: 'hidden', backgroundColor: c.field },
  productNumStyle: {
    position: 'absolute',
    left: 0,
    bottom: 0,
    width: 56,
    height: 14,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: 'rgba(0,0,0,0.6)',
  },
  num: { fontSize: 10, lineHeight: 14, color: 'white' },
  goodsName: { flex: 1, marginLeft: 4, fontSize: 16, lineHeight: 22, color: c.text },
  remark: { height: 54, paddingTop: 8, paddingHorizontal: 12, flexDirection: 'row', alignItems: 'center', gap: 4 },
  remarkText: { flex: 1, fontSize: 14, lineHeight: 20, color: c.text },
  foot: {
    height: 44,
    paddingHorizontal: 12,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
  },
  buttons: { paddingHorizontal: 12, flexDirection: 'row', justifyContent: 'flex-end', gap: 8 },
  delStyle: { width: 90, height: 30, borderWidth: 1, borderColor: c.actionText, borderRadius: 4 },
  open: { minWidth: 90, height: 30, paddingHorizontal: 12, borderWidth: 1, borderColor: c.outline, borderRadius: 4 },
}));
