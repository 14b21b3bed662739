/*
 * Shows the gifts of a promotion as a list with tick boxes, and a foot with the number chosen and
 * a confirm button. The choice itself lives in useGiftChoice: the page reads the promotion, the
 * gifts and the ticked ones from it, and sends presses back through checkGift and addGift. Since
 * the boxes and the count are both drawn from checkedList, they change together. For deposit sales
 * the page also reports that it was viewed.
 */
import { useEffect } from 'react';
import { Text, View } from 'react-native';
import { KivButton } from '#/components/button/KivButton';
import { customerAuth_iconTips as tipIcon } from '#/components/images/icons';
import { Picture } from '#/components/images/Picture';
import { KivList } from '#/components/list/KivList';
import { ListEmptyImage } from '#/components/list/ListEmptyImage';
import { PageContainer } from '#/components/page/PageContainer';
import { PageFoot } from '#/components/page/PageFoot';
import { makeStyles, useColors } from '#/components/styles';
import { ofEducation } from '#/features/product/detail/ofEducation';
import { ProductBaseComponent } from '#/features/product/floor/ProductBaseComponent';
import { useSaleKind } from '#/features/product/saleKind';
import { t } from '#/i18n/i18n';
import { setDepositCartPV } from '#/shell/tracks/carts';
import type { ManGift } from '../cartRecords';
import type { CartName } from '../model/question';
import { CheckEdge } from './CheckEdge';
import { useGiftChoice } from './useGiftChoice';

/** The gifts that come with a promotion. */
function CartAddGiftView({ cart }: { cart: CartName; pageFrom?: string }) {
  const s = useStyles();
  const colors = useColors();
  const choice = useGiftChoice(cart);
  // The gifts carry relative image paths, and imgPrefix completes them when a row is drawn.
  const { promotion, imgPrefix, giftList, checkedList } = choice;
  const { isDeposit } = useSaleKind();
  // Keyed on isDeposit, so other renders don't report the view again. What setDepositCartPV
  // returns is handed to React as the effect's result.
  useEffect(() => (isDeposit ? setDepositCartPV() : undefined), [isDeposit]);

  // Ticks are found with includes, which compares objects by identity: the entries of checkedList
  // have to be the very objects in giftList, since an equal copy would show as not ticked. The
  // image address is built just for a gift that has a path, so a missing one doesn't turn into the
  // bare prefix. The price shown is addMoney, the amount recorded on the gift.
  const renderItemComponent = (item: ManGift) => {
    // Asked once per row and used twice, so that the box and the goods beside it agree on whether
    // the gift can be taken.
    const isUnusable = choice.isUnusable(item);
    return (
      <View style={s.gift}>
        <CheckEdge
          label={item.name}
          height={96}
          isTicked={checkedList.includes(item)}
          isOff={isUnusable}
          onPress={() => choice.checkGift(item)}
        />
        <ProductBaseComponent
          onlyShow
          hidden
          item={{ url: item.imgUrl && imgPrefix + item.imgUrl, name: item.name, price: item.addMoney }}
          code={item.skuId}
          isUnusable={isUnusable}
          componentStyle={s.product}
          style={s.body}
          titleStyle={s.fontBold}
        />
      </View>
    );
  };

  // A promotion without giftNum counts as allowing one gift: with one ticked the foot reads 1/1,
  // and with giftNum 3 it reads 1/3. A giftNum of 0 would stay 0, as the fallback covers just null
  // and undefined.
  return (
    <PageContainer title={t('selectGift')} style={s.page}>
      {promotion.kivPromotionMessage && (
        <View style={s.banner}>
          <Picture source={tipIcon} size={14} color={colors.attentionText} />
          <Text style={s.message}>{promotion.kivPromotionMessage}</Text>
        </View>
      )}
      <KivList
        data={giftList}
        keyExtractor={({ skuId }) => skuId}
        renderItem={renderItemComponent}
        empty={<ListEmptyImage text={t('noSelectableGift')} />}
      />
      <PageFoot>
        <Text style={[s.fontTitle16, s.flex1]}>
          {t('giftSelected')}
          <Text style={s.fontRed16}>{checkedList.length}</Text>
          {`/${promotion.giftNum ?? 1} ${t('quantity')}`}
        </Text>
        <KivButton
          kind="main"
          title={t('confirmation')}
          contentContainerStyle={s.button}
          onPress={() => void choice.addGift()}
        />
      </PageFoot>
    </PageContainer>
  );
}

export default ofEducation(CartAddGiftView);

const useStyles = makeStyles((c) => ({
  page: { backgroundColor: c.page, paddingBottom: 0 },
  banner: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    paddingVertical: 10,
    paddingHorizontal: 12,
    backgroundColor: c.attentionTint,
  },
  message: { flex: 1, fontSize: 14, lineHeight: 20, color: c.attentionText },
  gift: { flexDirection: 'row', borderBottomWidth: 1, borderBottomColor: c.line, backgroundColor: c.card },
  product: { flex: 1, width: 'auto' },
  body: { paddingLeft: 0 },
  button: { width: 100, height: 40, borderRadius: 4 },
}));
