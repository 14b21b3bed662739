/*
 * Puts the product page together from its floors, in three blocks that `DetailColumns` takes as
 * start, middle and end. The floors get the loaded product and report presses; most of these name
 * a panel through `onOpen`, while the chosen row calls `selling.choose` and the parameters open a
 * page of their own. The lower floors and the selling points are held back until the offers are
 * there.
 */
import type { ReactNode } from 'react';
import { Text, useWindowDimensions, View } from 'react-native';
import { KivTouchableOpacity } from '#/components/button/KivTouchableOpacity';
import { makeStyles } from '#/components/styles';
import { useColumns } from '#/components/useColumns';
import { t } from '#/i18n/i18n';
import { isPopProduct } from '#/i18n/tenant';
import { useSelect } from '#/shell/store';
import { PopMerchantHeader } from '../../parts/PopMerchantHeader';
import { SellingPointsCard } from '../../parts/SellingPointsCard';
import { DetailColumns } from '../DetailColumns';
import type { PanelName } from '../DetailPanels';
import { openPage } from '../openPage';
import { useDetailState } from '../useDetailState';
import { useOffersAwaited } from '../useOffersAwaited';
import type { Product } from '../useProduct';
import { useRest } from '../useRest';
import type { Selling } from '../useSelling';
import { DeliveryFloor } from './DeliveryFloor';
import { DetailRow } from './DetailRow';
import { ChosenRow, OldToNewRow, PromotionRow, ThirdPayRow } from './OfferFloors';
import { PictureFloor } from './PictureFloor';
import { PriceFloor } from './PriceFloor';
import { OneStopFloor, RecycleFloor, ServiceLabelRow } from './ServiceFloors';
import { SurveyRow } from './SurveyFloor';

/** Rows that belong together, with a line between them. */
export function Band({ children }: { children: ReactNode }) {
  const s = useStyles();
  // The rows are moved up by one pixel and the band cuts off what sticks out, which hides the line
  // of the topmost row. This holds whichever row comes first, so a row that renders nothing needs
  // no special case.
  return (
    <View style={s.band}>
      <View style={s.rows}>{children}</View>
    </View>
  );
}

interface Props {
  product: Product;
  selling: Selling;
  onOpen: (panel: PanelName) => void;
}

/** Everything about the product, in the order in which customers ask. */
export function DetailFloors({ product, selling, onOpen }: Props) {
  const s = useStyles();
  const { height } = useWindowDimensions();
  // With several columns the picture gets 45% of the window's height, 360 of 800; in one column it
  // is left to set its own.
  const isWide = useColumns() > 1;
  const { detail } = product;
  const hasSellingPoints = useSelect((state) => state.Common.isNewAIHelperFlag);
  // Both this hook and `useRest` have to run on every render. `useRest` therefore stands on the
  // left of the `&&` below: the other way round it would be skipped while offers are awaited, and
  // React would find the hooks out of order.
  const areOffersAwaited = useOffersAwaited();
  // One of the three texts is enough for the parameters row to appear.
  const hasInfo = Boolean(detail.proDescribes || detail.proSpecifications || detail.proAfterSale);
  // What stands below the offers comes with them, so that nothing is pushed from under a thumb.
  const hasRest = useRest() && !areOffersAwaited;

  // The key makes a new picture floor for another sku, so its scroll position and counter start
  // again at the first picture instead of staying where the last sku left them.
  const first = (
    <View>
      <PictureFloor key={detail.skuId} detail={detail} height={isWide ? height * 0.45 : undefined} />
      {isPopProduct(detail) && <PopMerchantHeader isPop style={s.merchant} />}
      <PriceFloor detail={detail} onCpsPress={() => onOpen('commission')} />
    </View>
  );
  // The flag governs the text, not the card: without it the card is still placed, but the detail's
  // selling points aren't handed over.
  const sellingPoints = hasRest && (
    <SellingPointsCard sellingPoints={hasSellingPoints ? detail.sellingPoints : ''} style={!isWide && s.card} />
  );
  // The reload bar comes first and takes no room unless a load failed. In the last band the
  // parameters page gets its name from the prefix of the sale kind, so each prefix in use needs a
  // page registered under that name.
  const offers = (
    <>
      <ReloadBar product={product} />
      <Band>
        <DeliveryFloor product={product} onAreaPress={() => onOpen('area')} />
      </Band>
      <Band>
        <ChosenRow detail={detail} num={selling.orderNum} services={selling.serviceProduct} onPress={selling.choose} />
        <PromotionRow onPress={() => onOpen('promotions')} />
        <OldToNewRow onPress={() => onOpen('oldToNew')} />
        <ThirdPayRow onPress={() => onOpen('thirdPay')} />
      </Band>
      {hasRest && (
        <>
          <Band>
            <ServiceLabelRow detail={detail} onPress={() => onOpen('others')} />
            <RecycleFloor detail={detail} />
            <SurveyRow survey={detail.surveyInfo} onPress={() => onOpen('survey')} />
            {hasInfo && (
              <DetailRow
                label={t('parametersLabel')}
                onPress={() => openPage(`${product.kind.prefix}ProductDetailInfo`, { productInfo: detail })}
              >
                <Text numberOfLines={1} style={s.fontTitle16}>
                  {t(product.kind.isDeposit ? 'depositParametersHint' : 'parametersHint')}
                </Text>
              </DetailRow>
            )}
          </Band>
          <OneStopFloor detail={detail} onPress={() => onOpen('oneStop')} />
        </>
      )}
    </>
  );

  return <DetailColumns start={first} middle={offers} end={sellingPoints} />;
}

/** The newest load failed while the one before still stands: a press tries again. */
export function ReloadBar({ product }: { product: Product }) {
  const s = useStyles();
  const failed = useDetailState((state) => state.failed);
  // Returning comes after the hooks, so their number is the same with and without a failure.
  if (!failed) return null;
  // The result of `retry` isn't awaited here; the bar goes when `failed` is cleared in the state.
  return (
    <View role="alert" style={s.reload}>
      <Text style={[s.fontTitle14, s.flex1]}>{t('productNotUpdated')}</Text>
      <KivTouchableOpacity timeOut={500} hitSlop={12} onPress={() => void product.retry()}>
        <Text style={[s.fontRed14, s.fontMedium]}>{t('reload')}</Text>
      </KivTouchableOpacity>
    </View>
  );
}

const useStyles = makeStyles((c) => ({
  band: { overflow: 'hidden', backgroundColor: c.card },
  rows: { marginTop: -1 },
  card: { marginHorizontal: 12 },
  merchant: { paddingHorizontal: 12, paddingTop: 12, backgroundColor: c.card },
  reload: { flexDirection: 'row', alignItems: 'center', gap: 12, padding: 12, backgroundColor: c.attentionTint },
}));
