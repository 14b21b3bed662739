/*
 * Draws one product as a row, for product lists as well as for lines of a cart or order.
 * ProductBaseComponent lays out the frame and passes its props whole to the parts for picture,
 * name, codes, bottom line and labels, each of which picks what it needs and leaves out what is
 * missing. The parts share no state; only the frame's width comes from the store.
 */
import type { ReactNode } from 'react';
import { type ImageStyle, type StyleProp, Text, type TextStyle, View, type ViewStyle } from 'react-native';
import { RowTouchable } from '#/components/button/RowTouchable';
import { Picture } from '#/components/images/Picture';
import { makeStyles } from '#/components/styles';
import { Price } from '#/components/text/Price';
import { t } from '#/i18n/i18n';
import { VexaImage } from '#/kit/VexaImage';
import { useSelect } from '#/shell/store';
import { type Amount, numberFixTwo, times } from '#/shell/utils/amounts';
import { useProductCardStyles } from './productCardStyles';
import { getProductIconByTenant, ProductIconKeyEnum } from './productIcons';

/** What a row shows of a product, or of a line of a cart or order. */
interface FloorItem {
  /** Address of the picture. */
  url?: string;
  name?: string;
  price?: Amount;
  /** For members. */
  plusPrice?: Amount;
  /** The price is not public yet. */
  hidePrice?: boolean;
  realRightType?: number | string | null;
  isSelected?: boolean;
}

/**
 * Everything is optional, so a row can be drawn from very little; a missing price then shows as
 * "--".
 */
export interface ProductBaseProps {
  item?: FloorItem;
  /** Nothing to press. */
  onlyShow?: boolean;
  /**
   * May be left out: the row can still be pressed, but nothing happens.
   */
  onClick?: () => void;

  code?: string;
  /**
   * Shown only when there is neither a clearance nor a prototype code.
   */
  sampleCode?: string | null;
  prototypeCode?: string | null;
  clearanceCode?: string | null;
  /** Quantity of a line. */
  number?: number;
  attribute?: string;
  /**
   * Duplicates are shown once.
   */
  tags?: readonly string[] | null;
  /** Stands over the picture. */
  imgTag?: string;
  /** Stands in for the price that `item` lacks. */
  price?: Amount;
  /** A missing price is told in words. */
  noPriceText?: boolean;
  /** Only the price that counts here, without that for members. */
  hidden?: boolean;
  isGift?: boolean;
  /**
   * Covers the picture with a word but does not stop the press; onlyShow does that.
   */
  isUnusable?: boolean;
  /**
   * Wins over isUnusable when both are set.
   */
  isOffline?: boolean;
  /**
   * Wins over isMarketOwnProduct, as there is room for one owner's icon.
   */
  isQuorlaProduct?: boolean;
  isMarketOwnProduct?: boolean;
  /** 1: it is one. */
  isEngineeringMachine?: number | null;
  /**
   * Has the code labelled as a clearance code even if it came from another field.
   */
  isClearance?: boolean;

  /** At the left of the bottom line. */
  leftCon?: ReactNode;
  /** Below the texts. */
  bottomCon?: ReactNode;
  /** Before the picture. */
  checkCon?: ReactNode;
  /** In place of the name. */
  expandableTextCon?: ReactNode;

  componentStyle?: StyleProp<ViewStyle>;
  style?: StyleProp<ViewStyle>;
  imgViewStyle?: StyleProp<ViewStyle>;
  imgStyle?: StyleProp<ImageStyle>;
  productNumStyle?: StyleProp<ViewStyle>;
  contentViewStyle?: StyleProp<ViewStyle>;
  bottomViewStyle?: StyleProp<ViewStyle>;
  titleStyle?: StyleProp<TextStyle>;
  codeStyle?: StyleProp<TextStyle>;
  sampleCodeStyle?: StyleProp<TextStyle>;
  /** Of the price. */
  textStyle1?: StyleProp<TextStyle>;
  /** Of the attributes. */
  textStyle2?: StyleProp<TextStyle>;
}

/** One product as a row: picture, name, codes, price and labels. */
export function ProductBaseComponent(props: ProductBaseProps) {
  const { onlyShow, onClick, checkCon, bottomCon } = props;
  const s = useStyles();
  const width = useSelect((state) => state.commonModelStyles.width);
  // Built once for both frames, so a row that only shows looks the same as one that can be
  // pressed.
  const content = (
    <View style={[s.body, props.style]}>
      {checkCon}
      <ProductPicture {...props} />
      <View style={[s.texts, props.contentViewStyle]}>
        <Name {...props} />
        <Codes {...props} />
        <BottomLine {...props} />
        <Labels {...props} />
        {bottomCon}
      </View>
    </View>
  );
  // Later styles win, so componentStyle can override the width from the store.
  const frame = [s.frame, { width }, props.componentStyle];
  // A plain View has no button role and takes no press, whatever onClick says.
  if (onlyShow) return <View style={frame}>{content}</View>;
  return (
    <RowTouchable style={frame} onPress={() => onClick?.()}>
      {content}
    </RowTouchable>
  );
}

/**
 * Layers the tag, the quantity and the disc over the picture. A number of 0 is shown too, because
 * only undefined means that there is no quantity.
 */
function ProductPicture({ item, number, imgTag, isUnusable, isOffline, ...props }: ProductBaseProps) {
  const s = useStyles();
  const card = useProductCardStyles();
  // The tag is turned into a boolean since React Native does not allow a bare string, even an
  // empty one, outside a Text.
  return (
    <View style={[s.pictureBox, props.imgViewStyle]}>
      <VexaImage source={{ uri: item?.url }} resizeMode="contain" style={[s.picture, props.imgStyle]} />
      {Boolean(imgTag) && (
        <View style={card.productImageTagStyle}>
          <Text numberOfLines={1} style={s.onPicture}>
            {imgTag}
          </Text>
        </View>
      )}
      {number !== undefined && (
        <View style={[card.productNumStyle, s.wholeFoot, props.productNumStyle]}>
          <Text numberOfLines={1} style={s.quantity}>
            {times(number)}
          </Text>
        </View>
      )}
      {(isUnusable || isOffline) && (
        <View style={s.discPlace}>
          <View style={card.unusableProduct}>
            <Text numberOfLines={2} style={s.onPicture}>
              {t(isOffline ? 'offShelf' : 'unusable')}
            </Text>
          </View>
        </View>
      )}
    </View>
  );
}

function Name({ item, expandableTextCon, isQuorlaProduct, isMarketOwnProduct, titleStyle }: ProductBaseProps) {
  const s = useStyles();
  // Replaces the whole name, so the owner's icon and titleStyle go with it.
  if (expandableTextCon) return expandableTextCon;
  const { QUORLA, MARKET_OWN } = ProductIconKeyEnum;
  // With neither flag the key is empty, no icon is found, and the name stands alone.
  const owner = getProductIconByTenant((isQuorlaProduct && QUORLA) || (isMarketOwnProduct && MARKET_OWN) || '');
  return (
    <Text numberOfLines={2} style={[s.name, titleStyle]}>
      {owner && (
        <>
          <Picture source={owner} size={18} />{' '}
        </>
      )}
      {item?.name}
    </Text>
  );
}

/**
 * Up to three lines: the item code, one special code and the attributes.
 */
function Codes({ code, sampleCode, prototypeCode, clearanceCode, isClearance, ...props }: ProductBaseProps) {
  const s = useStyles();
  // One special code at most, clearance before prototype before sample. With sampleCode 'S1' alone
  // the line has the prototype label; with isClearance as well it has the clearance label.
  const single = clearanceCode || prototypeCode || sampleCode;
  return (
    <>
      {Boolean(code) && (
        <Text numberOfLines={1} style={[s.caption, props.codeStyle]}>
          {t('itemCode')}
          {code}
        </Text>
      )}
      {single && (
        <Text numberOfLines={1} style={[s.caption, props.sampleCodeStyle]}>
          {clearanceCode || isClearance ? t('clearanceCode', [single]) : t('prototypeCodeLabel') + single}
        </Text>
      )}
      {Boolean(props.attribute) && (
        <Text numberOfLines={1} style={[s.caption, props.textStyle2]}>
          {props.attribute}
        </Text>
      )}
    </>
  );
}

/**
 * Shows either words or prices. Words take the place of both prices, so an unreleased product
 * gives away no member price either.
 */
function BottomLine({ item = {}, price, noPriceText, hidden, leftCon, ...props }: ProductBaseProps) {
  const s = useStyles();
  // A missing amount comes out as an empty string, which lets the price from the props step in.
  // '2799' becomes '2799.00'.
  const amount = numberFixTwo(item.price) || numberFixTwo(price);
  const members = hidden ? '' : numberFixTwo(item.plusPrice);
  // hidePrice counts even when a price is known. Otherwise words appear only if there is no amount
  // and noPriceText asks for them.
  const words = item.hidePrice ? t('pendingRelease') : !amount && noPriceText && t('noPriceYet');
  return (
    <View style={[s.bottom, props.bottomViewStyle]}>
      {leftCon}
      {words ? (
        <Text numberOfLines={1} style={[s.noPrice, props.textStyle1]}>
          {words}
        </Text>
      ) : (
        <>
          <Price amount={amount} style={props.textStyle1} />
          {members !== '' && (
            <View style={s.members}>
              <Price amount={members} size={16} />
              <Text style={s.caption}>{t('memberPrice')}</Text>
            </View>
          )}
        </>
      )}
    </View>
  );
}

function Labels({ tags, isGift, isEngineeringMachine }: ProductBaseProps) {
  const s = useStyles();
  // Copied into a new array, so the push below does not change the caller's tags. A gift with the
  // tags A, A that is also a prototype gives gift, A, prototype: the Set drops repeats, keeps the
  // order and makes each label usable as a key.
  const labels = [...(isGift ? [t('gift')] : []), ...(tags || [])];
  if (isEngineeringMachine === 1) labels.push(t('prototypeProduct'));
  // Without this an empty strip would still take its height and a gap.
  if (!labels.length) return null;
  return (
    <View style={s.labels}>
      {[...new Set(labels)].map((label) => (
        <View key={label} style={s.label}>
          <Text numberOfLines={1} style={s.labelWord}>
            {label}
          </Text>
        </View>
      ))}
    </View>
  );
}

/**
 * The label strip is exactly one label high and cuts off the rest, so labels that wrap to a second
 * line are not seen and rows keep their height. The label border adds two hex digits for half
 * opacity, which needs actionText to be a six-digit hex colour.
 */
const useStyles = makeStyles((c) => ({
  frame: { backgroundColor: c.card },
  body: { flexDirection: 'row', gap: 12, paddingLeft: 12 },
  pictureBox: {
    width: 72,
    height: 72,
    marginTop: 12,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 4,
    overflow: 'hidden',
    backgroundColor: c.field,
  },
  picture: { width: 64, height: 64 },
  // In the middle, however large the picture is.
  discPlace: { position: 'absolute', width: 56, height: 56 },
  wholeFoot: { width: '100%' },
  onPicture: { fontSize: 12, lineHeight: 16, textAlign: 'center', color: 'white' },
  quantity: { fontSize: 11, lineHeight: 14, color: 'white' },
  texts: { flex: 1, paddingVertical: 12, paddingRight: 12, gap: 4 },
  name: { fontSize: 16, lineHeight: 22, color: c.text },
  caption: { fontSize: 12, lineHeight: 18, color: c.text2 },
  bottom: { minHeight: 28, flexDirection: 'row', alignItems: 'center', flexWrap: 'wrap', columnGap: 8 },
  noPrice: { fontSize: 14, lineHeight: 20, color: c.text2 },
  members: { flexDirection: 'row', alignItems: 'center', gap: 4 },
  labels: { height: 18, flexDirection: 'row', flexWrap: 'wrap', gap: 4, overflow: 'hidden' },
  label: {
    height: 18,
    maxWidth: '100%',
    paddingHorizontal: 4,
    borderWidth: 1,
    borderColor: `${c.actionText}80`,
    borderRadius: 2,
  },
  labelWord: { fontSize: 12, lineHeight: 16, fontWeight: '500', color: c.actionText },
}));
