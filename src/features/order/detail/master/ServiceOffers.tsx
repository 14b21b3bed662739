/*
 * Shows a tab for each of the goods that offersOf returns, and below them the services for the
 * checked one. The choice lives in the OrderManage store as a place counted from 1 together with
 * the skuId found there, and it counts only while both agree with this order. Pressing a service
 * stores the choice shown, calls onLeave and then opens the service center for the order.
 */
import { ScrollView, Text, View } from 'react-native';
import { KivTouchableOpacity } from '#/components/button/KivTouchableOpacity';
import { Picture } from '#/components/images/Picture';
import { more_black } from '#/components/images/productDetail';
import { makeStyles, useColors } from '#/components/styles';
import { isChinese, t } from '#/i18n/i18n';
import { withCurrency } from '#/i18n/moneyText';
import { VexaImage } from '#/kit/VexaImage';
import { dispatch, useSelect } from '#/shell/store';
import type { MasterOrderDetail, ServiceProduct } from '../../orderRecords';
import { offersOf } from '../../warranty/offersOf';
import { toExtendeWarrantyServiceCenter } from '../../warranty/toExtendeWarrantyServiceCenter';
import { Card } from './parts';

interface Props {
  order: MasterOrderDetail;
  queryScene?: number;
  /** The pages that sell them open. */
  onLeave: () => void;
}

/** Services that can still be added, by the goods that they are for. */
export function ServiceOffers({ order, queryScene, onLeave }: Props) {
  const s = useStyles();
  // checkedTabIndex counts from 1, so the tab is at tabs[checked - 1]. With 2 and 'B' stored, an
  // order with the goods A and B shows its second tab; one with C and D has 'D' there, not 'B',
  // and falls back to tab 1.
  const { checkedTabIndex: checked, checkedMainSku } = useSelect((state) => state.OrderManage);
  const tabs = offersOf(order);
  // Without offers not even the card's title is drawn. Below this line tabs has at least one
  // entry, so the fallback to tab 1 has something to show.
  if (!tabs.length) return null;
  // The choice may be that of another order, whose detail lies below.
  const checkedTabIndex = tabs[checked - 1]?.orderSubDTO.skuId === checkedMainSku ? checked : 1;
  // Place and skuId must be written together: with the place alone, the check above would not
  // match and the first tab would be shown again.
  const choose = (place: number, skuId: string) => {
    dispatch({ type: 'OrderManage/setCheckedTabIndex', checkedTabIndex: place });
    dispatch({ type: 'OrderManage/setCheckedMainSku', checkedMainSku: skuId });
  };
  return (
    <Card title={t('warrantyOffers')}>
      <ScrollView horizontal showsHorizontalScrollIndicator={false} contentContainerStyle={s.tabs}>
        {tabs.map(({ orderSubDTO: { skuId, skuName, imgUrl } }, i) => {
          // i counts from 0, the stored place from 1.
          const isChecked = checkedTabIndex === i + 1;
          return (
            <KivTouchableOpacity
              key={skuId}
              role="tab"
              aria-selected={isChecked}
              isNeedTimeOut={false}
              hitSlop={{ top: 6, bottom: 6 }}
              style={[s.tab, isChecked && s.checked]}
              onPress={() => choose(i + 1, skuId)}
            >
              <VexaImage source={{ uri: (order.imagePrefix ?? '') + (imgUrl ?? '') }} style={s.round} />
              <Text numberOfLines={1} style={[s.tabWord, !isChinese() && s.longWord, isChecked && s.checkedWord]}>
                {skuName}
              </Text>
            </KivTouchableOpacity>
          );
        })}
      </ScrollView>
      <SecondLevel
        secondLevel={tabs[checkedTabIndex - 1]?.serviceProductDetailSpuDTOList ?? []}
        onPress={() => {
          // The tab shown may be the fallback, which nobody has pressed and the store does not
          // hold. Storing it first makes the store agree with the service that was pressed before
          // the other page opens.
          const main = tabs[checkedTabIndex - 1];
          if (main) choose(checkedTabIndex, main.orderSubDTO.skuId);
          onLeave();
          toExtendeWarrantyServiceCenter(order, queryScene);
        }}
      />
    </Card>
  );
}

/**
 * Shows the first four services at most; with six, the last two are left out. Each of them calls
 * the same onPress, which isn't told which one was pressed.
 */
function SecondLevel({ secondLevel, onPress }: { secondLevel: readonly ServiceProduct[]; onPress: () => void }) {
  const s = useStyles();
  const colors = useColors();
  // A single service takes the whole width and gets two lines for its description instead of one.
  const isAlone = secondLevel.length === 1;
  return (
    <View style={s.services}>
      {secondLevel.slice(0, 4).map(({ displayName, minPrice, categoryDesc, discountDesc }) => (
        <KivTouchableOpacity key={displayName} timeOut={500} style={[s.service, isAlone && s.alone]} onPress={onPress}>
          {discountDesc ? <Text style={s.discount}>{discountDesc}</Text> : null}
          <Text numberOfLines={1} style={[s.fontTitle14, s.fontBold]}>
            {displayName}
          </Text>
          <View style={s.row}>
            <Text style={s.fontRed14}>{minPrice ? `${withCurrency(minPrice)} ${t('from')}` : '--'}</Text>
            <Picture source={more_black} size={14} color={colors.actionText} />
          </View>
          <Text numberOfLines={isAlone ? 2 : 1} style={s.fontSubtitle12}>
            {categoryDesc}
          </Text>
        </KivTouchableOpacity>
      ))}
    </View>
  );
}

/**
 * A basis of 40% lets two services share a row but not three, and flexGrow fills what is left: of
 * three services, the third gets a row of its own. The discount is placed over the corner of its
 * service, so it takes no room from the name.
 */
const useStyles = makeStyles((c) => ({
  tabs: { gap: 8, paddingVertical: 6 },
  tab: {
    height: 32,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 4,
    paddingLeft: 2,
    paddingRight: 12,
    borderWidth: 1,
    borderColor: c.outline,
    borderRadius: 16,
    backgroundColor: c.card,
  },
  checked: { borderColor: c.action, backgroundColor: c.tint },
  round: { width: 28, height: 28, borderRadius: 14, backgroundColor: c.field, overflow: 'hidden' },
  tabWord: { maxWidth: 125, fontSize: 14, lineHeight: 20, color: c.text },
  /** What it is stands behind the brand. */
  longWord: { maxWidth: 210 },
  checkedWord: { color: c.deep },
  services: { flexDirection: 'row', flexWrap: 'wrap', gap: 8, marginTop: 8 },
  service: { flexBasis: '40%', flexGrow: 1, padding: 12, borderRadius: 6, backgroundColor: c.field },
  alone: { flexBasis: '100%' },
  row: { flexDirection: 'row', alignItems: 'center' },
  discount: {
    position: 'absolute',
    top: 0,
    right: 0,
    paddingHorizontal: 4,
    borderTopRightRadius: 6,
    borderBottomLeftRadius: 6,
    fontSize: 10,
    lineHeight: 14,
    color: '#BF1D08',
    backgroundColor: '#FFE0D6',
  },
}));
