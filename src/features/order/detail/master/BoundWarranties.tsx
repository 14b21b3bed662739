import ChevronDown from 'lucide-react-native/icons/chevron-down';
import ChevronUp from 'lucide-react-native/icons/chevron-up';
import { useState } from 'react';
import { Text, View } from 'react-native';
import { KivTouchableOpacity } from '#/components/common/KivTouchableOpacity';
import { Picture } from '#/components/common/Picture';
import { makeStyles } from '#/components/common/styles';
import { openPage } from '#/features/product/detail/openPage';
import { RowTouchable } from '#/features/product/floor/RowTouchable';
import { t } from '#/i18n/i18n';
import { Global } from '#/shell/Global';
import { OrderDetailQuerySceneEnum } from '../../enums';
import { GoodsPicture } from '../../list/OrderCard';
import type { MasterOrderDetail, RelatedOrderInfo } from '../../records';
import { useOrderDetailStyles } from '../orderDetailStyles';
import { Card } from './parts';

const FIRST = 3;
const warrantyTypes: readonly unknown[] = [0, 3];
const HELD_OUTSIDE = 1;

/** Warranties that protect the goods of an order. */
export function BoundWarranties({ order }: { order: MasterOrderDetail }) {
  const s = useOrderDetailStyles();
  const [showAll, setShowAll] = useState(false);
  const bound = order.orderRelatedInfo?.relatedList?.filter((entry) => warrantyTypes.includes(entry.relatedType)) ?? [];
  if (Global.isPosDevice || !bound.length) return null;
  return (
    <Card title={t('warrantyBindingBoundWarrantyOrder')}>
      {(showAll ? bound : bound.slice(0, FIRST)).map((entry) => (
        <Warranty key={entry.relatedOrderCode} relatedInfo={entry} order={order} />
      ))}
      {bound.length > FIRST && (
        <KivTouchableOpacity
          isNeedTimeOut={false}
          hitSlop={10}
          style={[s.expandCollapseBtn, { alignSelf: 'center' }]}
          onPress={() => setShowAll(!showAll)}
        >
          <Text style={s.expandCollapseText}>{t(showAll ? 'collapse' : 'warrantyBindingExpandMore')}</Text>
          <Picture source={showAll ? ChevronUp : ChevronDown} size={14} />
        </KivTouchableOpacity>
      )}
    </Card>
  );
}

function isHeldOutside({ extInfo }: RelatedOrderInfo): boolean {
  if (typeof extInfo !== 'string') return extInfo?.type === HELD_OUTSIDE;
  try {
    return JSON.parse(extInfo)?.type === HELD_OUTSIDE;
  } catch {
    return false;
  }
}

function Warranty({ relatedInfo, order }: { relatedInfo: RelatedOrderInfo; order: MasterOrderDetail }) {
  const s = useStyles();
  const { relatedOrderCode, relatedSkuName, relatedSkuNum, relatedSkuImgUrl } = relatedInfo;
  const open = () =>
    openPage('ExtendeWarrantyOrderDetail', {
      masterOrderId: relatedOrderCode,
      userPin: order.pin,
      queryScene: OrderDetailQuerySceneEnum.COMMON,
    });
  return (
    <RowTouchable aria-label={relatedSkuName} disabled={isHeldOutside(relatedInfo)} style={s.warranty} onPress={open}>
      <GoodsPicture uri={relatedSkuImgUrl ? (order.imagePrefix ?? '') + relatedSkuImgUrl : undefined} isService />
      <View style={s.words}>
        <Text numberOfLines={2} style={s.fontTitle16}>
          {relatedSkuName}
        </Text>
        <View style={s.rowJustifyLeftRightCenter}>
          <Text style={s.fontSubtitle12}>{relatedOrderCode}</Text>
          <Text style={s.fontSubtitle14}>{`× ${relatedSkuNum ?? 1}`}</Text>
        </View>
      </View>
    </RowTouchable>
  );
}

const useStyles = makeStyles(() => ({
  warranty: { flexDirection: 'row', gap: 12, paddingVertical: 8 },
  words: { flex: 1, justifyContent: 'space-between' },
}));
