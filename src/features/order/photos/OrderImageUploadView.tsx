/*
 * Lays out the photo slots of the opened order in up to two sections, one for slots of the order
 * as a whole and one for slots of its product lines. Both lists come from the order that
 * useOpenedOrder returns, and each entry goes to a PhotoSlot, which does the viewing and uploading
 * itself. The refresh callback from the page's props is passed through to the slots unchanged.
 * With neither kind of slot, a notice takes the place of the sections.
 */
import { View } from 'react-native';
import { ListEmptyImage } from '#/components/list/ListEmptyImage';
import { PageContainer } from '#/components/page/PageContainer';
import { makeStyles } from '#/components/styles';
import { useColumns } from '#/components/useColumns';
import { t } from '#/i18n/i18n';
import { useOpenedOrder } from '../detail/useOpenedOrder';
import { PhotoSlot } from './PhotoSlot';
import { Divider, SectionHeader, SkuName } from './slotParts';

interface Props {
  /** The order has got a photo. */
  refreshCallBack?: () => void;
}

/** The photos that are checked for an order: those of the whole order, and those of its goods. */
export default function OrderImageUploadView({ refreshCallBack }: Props) {
  const s = useStyles();
  const order = useOpenedOrder();
  // With more than one column the two sections stand side by side in equal shares; otherwise they
  // are stacked.
  const isWide = useColumns() > 1;
  // Lines without slots are dropped before anything counts them, since the section and its
  // dividers go by this length. Of three lines whose second has no slots, two remain, and one
  // divider is drawn between them.
  const lines = order.customerOrderSubs?.filter(({ skuImgInfo }) => skuImgInfo?.length) ?? [];
  const ofOrder = order.orderImgInfo ?? [];
  const common = { order, refresh: refreshCallBack };
  return (
    <PageContainer title={t('auditVoucher')} needScroll style={s.bgColorGray}>
      {!ofOrder.length && !lines.length && <ListEmptyImage text={t('noPhotoTasks')} />}
      <View style={[s.sections, isWide && s.wide]}>
        {ofOrder.length > 0 && (
          <View style={[s.section, isWide && s.flex1]}>
            <SectionHeader text={t('orderLevelImageUpload')} />
            {ofOrder.map((slot) => (
              <PhotoSlot key={slot.id ?? slot.imageType} {...common} slot={slot} />
            ))}
          </View>
        )}
        {lines.length > 0 && (
          <View style={[s.section, isWide && s.flex1]}>
            <SectionHeader text={t('productLineImageUpload')} />
            {lines.map((line, nth) => (
              <View key={line.skuUuid ?? String(line.skuId)}>
                <SkuName text={line.skuName || t('unknownProductInfo')} />
                {line.skuImgInfo?.map((slot) => (
                  <PhotoSlot key={slot.id ?? slot.imageType} {...common} slot={slot} line={line} />
                ))}
                {nth < lines.length - 1 && <Divider />}
              </View>
            ))}
          </View>
        )}
      </View>
    </PageContainer>
  );
}

const useStyles = makeStyles((c) => ({
  sections: { gap: 12, padding: 12 },
  wide: { flexDirection: 'row', alignItems: 'flex-start', gap: 16, padding: 24 },
  section: { paddingHorizontal: 12, paddingBottom: 12, borderRadius: 8, backgroundColor: c.card },
}));
