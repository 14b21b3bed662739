/*
 * Draws one piece of a list and opens its detail when it is pressed. The same row serves both
 * kinds of goods: samples use it bare with a line below, clearance goods get it inside a card with
 * a flag in the corner. A piece that isn't marketable is covered by a notice, which opens the
 * detail as well.
 */
import { memo } from 'react';
import { Text, View } from 'react-native';
import { makeStyles } from '#/components/styles';
import { t } from '#/i18n/i18n';
import { Actions } from '#/shell/Actions';
import { getStore } from '#/shell/store';
import { setPrototypeProductListClick } from '#/shell/tracks/products';
import { ProductBaseComponent } from '../floor/ProductBaseComponent';
import { NotForNow } from '../list/NotForNow';
import { inventoryTypeEnum, recordBussinessType } from '../list/saleTypes';
import type { ProductItem } from '../search/searchRecords';

interface Props {
  item: ProductItem;
  /** Stands before the path of the picture. */
  addrPrefix: string;
  /**
   * Chooses the price, the line below the row and whether there is a card.
   */
  isClearance: boolean;
}

/**
 * The store is read when the piece is pressed, so items needn't subscribe to it. The click is
 * recorded before the page changes, with '' for an id that is missing, and the whole item goes
 * along to the detail page.
 */
function open(item: ProductItem): void {
  const { userInfo, businessType } = getStore().getState().Common;
  setPrototypeProductListClick({
    shopId: userInfo.shopId ?? '',
    skuId: item.skuId ?? '',
    bussinessType: recordBussinessType(businessType),
  });
  Actions.push({ routeName: 'prototypeProductDetail', props: { skuId: item.skuId, prototypeItem: item } });
}

/** A single piece in its list: a row for a sample, a card that tells whose stock it is for clearance goods. */
export const PieceItem = memo(function PieceItem({ item, addrPrefix, isClearance }: Props) {
  const s = useStyles();
  const { skuId, skuName, mainPic, skuPrice, realPrice, plusPrice, realRightType } = item;
  // The picture's address is the prefix plus the path, and stays undefined without a path, so the
  // prefix is never taken for a picture. Clearance goods show realPrice as the item's price,
  // samples skuPrice; the separate price is skuPrice for both.
  const row = (
    <View style={s.grow}>
      <ProductBaseComponent
        item={{
          name: skuName,
          url: mainPic ? addrPrefix + mainPic : undefined,
          price: isClearance ? realPrice : skuPrice,
          plusPrice,
          realRightType,
        }}
        price={skuPrice}
        noPriceText
        code={skuId}
        sampleCode={item.sampleCode}
        isClearance={isClearance}
        componentStyle={s.frame}
        style={s.grow}
        contentViewStyle={!isClearance && s.line}
        onClick={() => open(item)}
      />
      {item.marketable !== true && <NotForNow name={skuName} onPress={() => open(item)} />}
    </View>
  );
  if (!isClearance) return row;
  // Compared as a number, since the type may come as a string.
  const isOfStore = Number(item.inventoryType) === inventoryTypeEnum.SHOP;
  // The flag lies over the card but takes no touches, so a press on it isn't caught there.
  return (
    <View style={s.card}>
      {row}
      <View style={[s.flag, isOfStore && s.ofStore]} pointerEvents="none">
        <Text style={[s.flagWord, isOfStore && s.ofStoreWord]}>
          {t(isOfStore ? 'stockOfStore' : 'stockOfWarehouse')}
        </Text>
      </View>
    </View>
  );
});

/**
 * Serves as the flag's height and as the card's padding at the top. The two must stay equal, or
 * the flag would cover the row or leave a gap above it.
 */
const FLAG = 24;

const useStyles = makeStyles((c) => ({
  // As high as the piece beside it.
  grow: { flexGrow: 1 },
  frame: { width: '100%', flexGrow: 1 },
  line: { borderBottomWidth: 1, borderBottomColor: c.line },
  card: {
    flexGrow: 1,
    marginTop: 12,
    marginHorizontal: 6,
    paddingTop: FLAG,
    borderRadius: 8,
    overflow: 'hidden',
    backgroundColor: c.card,
  },
  flag: {
    position: 'absolute',
    top: 0,
    right: 0,
    height: FLAG,
    paddingHorizontal: 10,
    justifyContent: 'center',
    borderBottomLeftRadius: 8,
    backgroundColor: c.field,
  },
  ofStore: { backgroundColor: c.tint },
  flagWord: { fontSize: 12, lineHeight: 16, fontWeight: '500', color: c.text2 },
  ofStoreWord: { color: c.deep },
}));
