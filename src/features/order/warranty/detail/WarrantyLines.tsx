/*
 * Renders a card with one block for each line of a warranty order: the warranty itself and, where
 * the line carries a relation, a row that leads to the order of the goods it protects. The
 * relation has a number and a name but no picture, so the row looks that up by SKU once it is
 * mounted and shows a plain ground until then. Pressing the row opens the other order with the pin
 * of this one.
 */
import { useEffect, useState } from 'react';
import { Text, View } from 'react-native';
import { RowTouchable } from '#/components/button/RowTouchable';
import { GoodsPicture } from '#/components/images/GoodsPicture';
import { Picture } from '#/components/images/Picture';
import { more_black } from '#/components/images/productDetail';
import { makeStyles, useColors } from '#/components/styles';
import { Price } from '#/components/text/Price';
import { t } from '#/i18n/i18n';
import { VexaImage } from '#/kit/VexaImage';
import { Actions } from '#/shell/Actions';
import { dispatch, getStore } from '#/shell/store';
import { numberFixTwo, times } from '#/shell/utils/amounts';
import { RecycleServiceRow } from '../../detail/floors/RecycleServiceRow';
import { TaggedName } from '../../detail/floors/TaggedName';
import { Card } from '../../detail/master/parts';
import type { MasterOrderDetail, MasterOrderLine } from '../../orderRecords';
import { masterLineTags } from '../../rules/lineTags';

interface Props {
  order: MasterOrderDetail;
  queryScene?: number;
}

/** What was sold, and what it protects. */
export function WarrantyLines({ order, queryScene }: Props) {
  // Two lines may share a SKU, so the fallback key adds the index: SKU 7 in second place becomes
  // '7_1'. The first block has no border above it, because `place > 0` is false there.
  const s = useStyles();
  return (
    <Card>
      {order.customerOrderSubs?.map((line, place) => (
        <View key={line.skuUuid ?? `${line.skuId}_${place}`} style={[s.block, place > 0 && s.borderT_lightGray]}>
          <Line order={order} line={line} />
          {line.serviceMainSkuRelationInfo && (
            <MainOrderLink protects={line.serviceMainSkuRelationInfo} pin={order.pin} queryScene={queryScene} />
          )}
        </View>
      ))}
      <RecycleServiceRow recycleFlag={order.recycleFlag} />
    </Card>
  );
}

/**
 * The picture's address is the order's prefix plus the line's own path, and is left undefined
 * without a path, so that a bare prefix is never loaded. A missing price counts as 0 and a missing
 * count as 1.
 */
function Line({ order, line }: { order: MasterOrderDetail; line: MasterOrderLine }) {
  const s = useStyles();
  const { yj, zp, gcj } = masterLineTags(line, order);
  return (
    <View style={s.line}>
      <GoodsPicture uri={line.imgUrl ? (order.imagePrefix ?? '') + line.imgUrl : undefined} isService />
      <View style={s.words}>
        <TaggedName name={line.skuName} tags={{ yj, zp, gcj }} />
        {line.shouldInstall === 1 && <Text style={s.fontSubtitle12}>{t('installationServiceLabel')}</Text>}
        <View style={s.rowJustifyLeftRightCenter}>
          <Price size={16} amount={numberFixTwo(line.realPrice ?? 0)} />
          <Text style={s.fontSubtitle14}>{times(line.itemCount ?? 1)}</Text>
        </View>
      </View>
    </View>
  );
}

/** The picture of goods that an order names only by their number. */
function useSkuImage(skuId: string | undefined): string | undefined {
  // The address is kept together with the SKU it was loaded for, which lets the return below tell
  // whether it still fits.
  const [found, setFound] = useState<{ skuId: string; uri: string }>();
  useEffect(() => {
    if (!skuId) return;
    // Read from the store when the effect runs, without subscribing: a later change of shop
    // doesn't load the picture again.
    const { shopId } = getStore().getState().Common.userInfo;
    const params = { skuId, shopId: shopId ?? undefined, businessTypes: 1 } as const;
    void dispatch({ type: 'productDetail/getProductDetailInfoOnly', params }).then((product) => {
      const { mainPic, imagePrefix } = product ?? {};
      if (mainPic && imagePrefix) setFound({ skuId, uri: imagePrefix + mainPic });
    });
  }, [skuId]);
  // After a change from SKU A to B, the state still holds A's address until B's answer arrives.
  // The comparison gives undefined in that time, so B's row never shows A's picture. Without any
  // SKU both sides are undefined and equal, hence the second `?.`.
  return found?.skuId === skuId ? found?.uri : undefined;
}

interface LinkProps {
  protects: NonNullable<MasterOrderLine['serviceMainSkuRelationInfo']>;
  pin: string;
  queryScene?: number;
}

function MainOrderLink({ protects: { mainSkuId, mainSkuName, mainOrderNo }, pin, queryScene }: LinkProps) {
  const s = useStyles();
  const colors = useColors();
  const uri = useSkuImage(mainSkuId);
  // A relation without an order number still gets its row, with nothing after the label, but
  // pressing it does nothing.
  const open = () => {
    if (!mainOrderNo) return;
    const props = { masterOrderId: mainOrderNo, userPin: pin, queryScene };
    Actions.push({ routeName: 'MasterOrderDetail', props });
  };
  return (
    <RowTouchable style={[s.link, s.borderT_lightGray]} onPress={open}>
      <View style={s.ground}>
        {uri && <VexaImage source={{ uri }} style={s.picture} />}
        <Text numberOfLines={1} style={s.band}>
          {t('equipmentProtection')}
        </Text>
      </View>
      <View style={s.linkWords}>
        <Text numberOfLines={2} style={s.fontTitle14}>
          {mainSkuName}
        </Text>
        <Text numberOfLines={1} style={s.fontSubtitle12}>
          {t('orderNumberColon') + (mainOrderNo ?? '')}
        </Text>
      </View>
      <Picture source={more_black} size={16} color={colors.text3} />
    </RowTouchable>
  );
}

/**
 * `ground` clips its content, which gives the square picture and the band their rounded corners.
 * The band is positioned absolutely and comes after the picture, so it lies over the picture's
 * lower edge and stays in place when there is none.
 */
const useStyles = makeStyles(() => ({
  block: { gap: 12, paddingVertical: 8 },
  line: { flexDirection: 'row', gap: 12 },
  words: { flex: 1, minHeight: 72, justifyContent: 'space-between', gap: 4 },
  link: { flexDirection: 'row', alignItems: 'center', gap: 12, paddingTop: 12 },
  ground: { width: 56, height: 56, borderRadius: 4, backgroundColor: '#F0F2F5', overflow: 'hidden' },
  picture: { width: 56, height: 56 },
  band: {
    position: 'absolute',
    left: 0,
    right: 0,
    bottom: 0,
    fontSize: 10,
    lineHeight: 14,
    textAlign: 'center',
    color: '#FFFFFF',
    backgroundColor: 'rgba(0,0,0,0.6)',
  },
  linkWords: { flex: 1, gap: 4 },
}));
