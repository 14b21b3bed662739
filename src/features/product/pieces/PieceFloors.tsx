/*
 * Lays out the page of a single piece: picture and price in the starting column, then the piece's
 * code, choice, delivery, promotions, services and parameters in the middle one. The data come
 * from the product that is passed in, save for the delivery region, which is read from the store.
 * Sheets aren't opened here; presses on delivery, promotions and services are reported to the
 * caller, while the parameters open a page of their own.
 */
import Copy from 'lucide-react-native/icons/copy';
import { Text, useWindowDimensions, View } from 'react-native';
import { Picture } from '#/components/images/Picture';
import { makeStyles, useColors } from '#/components/styles';
import { CopyContainer } from '#/components/text/CopyContainer';
import { useColumns } from '#/components/useColumns';
import { t } from '#/i18n/i18n';
import { useSelect } from '#/shell/store';
import { numberFixTwo } from '#/shell/utils';
import { DetailColumns } from '../detail/DetailColumns';
import { deliveryModesOf } from '../detail/deliveryModes';
import { renderChangeSku } from '../detail/detailTexts';
import { Band, ReloadBar } from '../detail/floors/DetailFloors';
import { DetailRow } from '../detail/floors/DetailRow';
import { PromotionRow } from '../detail/floors/OfferFloors';
import { PictureFloor } from '../detail/floors/PictureFloor';
import { PriceFloor, Prices } from '../detail/floors/PriceFloor';
import { ServiceLabelRow } from '../detail/floors/ServiceFloors';
import { openPage } from '../detail/openPage';
import type { ProductDetail } from '../detail/productRecords';
import type { Product } from '../detail/useProduct';
import { inventoryTypeEnum } from '../list/saleTypes';
import { ServiceGroups } from './ServiceGroups';

type Detail = Partial<ProductDetail>;

/**
 * The whole of code and icon is what one presses to copy; the container's own tip is turned off.
 */
function CodeRow({ code }: { code: string }) {
  const s = useStyles();
  const colors = useColors();
  return (
    <DetailRow label={t('pieceCode')}>
      <CopyContainer copyText={code} showCopyTip={false} timeOut={500} style={s.code}>
        <Text numberOfLines={1} style={s.fontTitle16}>
          {code}
        </Text>
        <Picture source={Copy} size={16} color={colors.text2} />
      </CopyContainer>
    </DetailRow>
  );
}

function DeliveryRow({ detail, onPress }: { detail: Detail; onPress: () => void }) {
  const s = useStyles();
  const region = useSelect((state) => state.Common.regionalAddress);
  // Empty levels are dropped before joining, so a region without a town reads as three names with
  // single spaces and not with a gap at the end. With no names at all the row asks to select one.
  const names = [region.provinceName, region.cityName, region.countyName, region.townName].filter(Boolean);
  // Ways that are disabled for this piece aren't named; if none is left, the line about delivery
  // is missing altogether.
  const ways = deliveryModesOf(detail).filter(({ disabled }) => !disabled);
  return (
    <DetailRow label={t('deliveryLabel')} onPress={onPress}>
      <Text numberOfLines={1} style={s.fontTitle16}>
        {names.join(' ') || t('pleaseSelect')}
      </Text>
      {ways.length > 0 && (
        <Text style={s.fontSubtitle14}>{t('availableDelivery', [ways.map(({ text }) => t(text)).join(' / ')])}</Text>
      )}
    </DetailRow>
  );
}

/**
 * A sample is called just that, whatever its stock. For clearance goods the type goes through
 * Number, so '1' and 1 would count alike; a type that is undefined becomes NaN, equals nothing and
 * is worded as stock of the warehouse.
 */
function placeOf({ inventoryType }: Detail, isClearance: boolean): string {
  if (!isClearance) return t('samplePiece');
  return t(Number(inventoryType) === inventoryTypeEnum.SHOP ? 'stockOfStore' : 'stockOfWarehouse');
}

interface Props {
  product: Product;
  isClearance: boolean;
  onDelivery: () => void;
  /**
   * The caller decides what to show for each name.
   */
  onOpen: (sheet: 'promotions' | 'services') => void;
}

/** Everything about a single piece. */
export function PieceFloors({ product, isClearance, onDelivery, onOpen }: Props) {
  const s = useStyles();
  const { height } = useWindowDimensions();
  // With more than one column the picture gets 45% of the window's height, 360 of 800, which
  // leaves room below it in its column. With one column no height is given and the picture floor
  // sets its own.
  const isWide = useColumns() > 1;
  const { detail } = product;
  // One of the three texts is enough for the row of parameters; without any of them there would be
  // nothing to open.
  const hasInfo = Boolean(detail.proDescribes || detail.proSpecifications || detail.proAfterSale);
  return (
    <DetailColumns
      start={
        <View>
          <PictureFloor detail={detail} height={isWide ? height * 0.45 : undefined} />
          <PriceFloor
            detail={detail}
            price={<Prices isReduced detail={detail} price={numberFixTwo(detail.salePrice)} />}
            stock={placeOf(detail, isClearance)}
          />
        </View>
      }
      middle={
        <>
          <ReloadBar product={product} />
          <Band>
            {detail.sampleCode && <CodeRow code={detail.sampleCode} />}
            <DetailRow label={t('chosenLabel')}>
              <Text style={s.fontTitle16}>{renderChangeSku(detail, 1, null)}</Text>
            </DetailRow>
            <DeliveryRow detail={detail} onPress={onDelivery} />
          </Band>
          <Band>
            <PromotionRow onPress={() => onOpen('promotions')} />
            <ServiceLabelRow detail={detail} onPress={() => onOpen('services')} />
            {hasInfo && (
              <DetailRow
                label={t('parametersLabel')}
                onPress={() => openPage('ProductDetailInfo', { productInfo: detail })}
              >
                <Text numberOfLines={1} style={s.fontTitle16}>
                  {t('parametersHint')}
                </Text>
              </DetailRow>
            )}
          </Band>
          <ServiceGroups detail={detail} />
        </>
      }
    />
  );
}

/**
 * The limit on the width lets a long code be cut to its one line within the row.
 */
const useStyles = makeStyles(() => ({
  code: { gap: 8, maxWidth: '100%' },
}));
