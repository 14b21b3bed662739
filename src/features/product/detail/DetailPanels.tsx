/*
 * Everything that can open over the detail page is mounted here: the reading sheets, the area
 * chooser, the commission notice and the sku panel with its dialog. The single `panel` name
 * decides which of the first three kinds is visible, so no two of them are open together, and each
 * closes through the parent's `onClose`. The sku panel does not follow that name; `selling` holds
 * its open flag, its ref and the number chosen. Nothing is mounted while `useRest` returns a falsy
 * value.
 */
import { useRef, useState } from 'react';
import { KivDialog } from '#/components/dialog/KivDialog';
import { t } from '#/i18n/i18n';
import { CpsCommissionAlert } from '../parts/CpsCommissionAlert';
import { PromotionInfo } from '../parts/PromotionInfo';
import { KivProductSku } from '../sku/KivProductSku';
import { AreaPanel } from './AreaPanel';
import { DetailSheet } from './DetailSheet';
import { DetailPrice } from './floors/PriceFloor';
import { ServiceList } from './floors/ServiceFloors';
import { SurveyDetail } from './floors/SurveyFloor';
import { OldToNewList, ThirdPayList } from './OfferSheets';
import { isInstallationServiceRequired } from './saleRules';
import { useDetailState } from './useDetailState';
import type { Product } from './useProduct';
import { useRest } from './useRest';
import type { Selling } from './useSelling';
import { useSurvey } from './useSurvey';

const sheets = { promotions: 'promotionLabel', oldToNew: 'oldToNewLabel', thirdPay: 'thirdPayLabel' } as const;

/**
 * The keys of `sheets` become part of this union, so a key added there is accepted as a name at
 * once, but nothing opens for it until `Panels` mounts something that compares `panel` with it.
 */
export type PanelName = keyof typeof sheets | 'oneStop' | 'others' | 'survey' | 'area' | 'commission';

interface Props {
  product: Product;
  selling: Selling;
  /**
   * Undefined hides everything driven by this name and leaves the sku panel as it is.
   */
  panel: PanelName | undefined;
  onClose: () => void;
}

/** What comes up over the page. */
export const DetailPanels = (props: Props) => (useRest() ? <Panels {...props} /> : null);

function Panels({ product, selling, panel, onClose }: Props) {
  const { detail } = product;
  const jumpToSurvey = useSurvey(product);
  const { promoInfos, productSuits, cpsCommissionInfo } = useDetailState((state) => state);
  const sheet = { onClose };
  return (
    <>
      <DetailSheet {...sheet} isLong title={t('promotionLabel')} visible={panel === 'promotions'}>
        <PromotionInfo
          promoInfos={promoInfos}
          productSuits={productSuits}
          authorizedScene={product.terms.current.authorizedScene}
        />
      </DetailSheet>
      <DetailSheet {...sheet} title={t('oldToNewLabel')} visible={panel === 'oldToNew'}>
        <OldToNewList />
      </DetailSheet>
      <DetailSheet {...sheet} title={t('thirdPayLabel')} visible={panel === 'thirdPay'}>
        <ThirdPayList />
      </DetailSheet>
      <DetailSheet {...sheet} title={t('server')} visible={panel === 'oneStop' || panel === 'others'}>
        {(panel === 'oneStop' || panel === 'others') && <ServiceList detail={detail} type={panel} />}
      </DetailSheet>
      <DetailSheet {...sheet} height={560} title={t('surveyInfo')} visible={panel === 'survey'}>
        <SurveyDetail survey={detail.surveyInfo} onPress={jumpToSurvey} />
      </DetailSheet>
      <AreaPanel visible={panel === 'area'} onClose={onClose} onChange={() => void product.refresh()} />
      <CpsCommissionAlert visible={panel === 'commission'} onClose={onClose} cpsCommissionInfo={cpsCommissionInfo} />
      <SkuPanel product={product} selling={selling} />
    </>
  );
}

/**
 * Its parts are fed from two owners: `product` gives the detail and the search for another sku in
 * the current mode, `selling` keeps the choices made in the panel. A deposit gets no number
 * handler.
 */
function SkuPanel({ product, selling }: Pick<Props, 'product' | 'selling'>) {
  const { detail, initProduct, mode, kind } = product;
  const productDeviceInfo = useDetailState((state) => state.productDeviceInfo);
  const [cancleAcDialog, setAcDialog] = useState(false);
  // Keeps the pending selection between the alert and its confirmation. It is a ref because
  // nothing drawn depends on it.
  const takeBack = useRef<() => void>(undefined);
  return (
    <>
      <KivProductSku
        ref={selling.productSku}
        visible={selling.isPanelOpen}
        productDetailInfo={detail}
        productDeviceInfo={productDeviceInfo}
        detailPageServiceProduct={selling.serviceProduct}
        onSetServiceProduct={selling.setServiceProduct}
        searchProduct={(skuId) => initProduct(skuId, mode)}
        isCac={Boolean(detail.cacFlag)}
        cacFlag={Boolean(detail.cacFlag)}
        requiredInstallationService={isInstallationServiceRequired(detail)}
        price={<DetailPrice detail={detail} />}
        num={selling.orderNum}
        onChangeNum={kind.isDeposit ? undefined : selling.setOrderNum}
        onAlertAc={(option, category) => {
          // Option and category are fixed now, while the panel's ref is read only when the call
          // runs. Storing comes before opening, so a confirmation finds the call for this alert.
          takeBack.current = () => selling.productSku.current?.selectDeviceInfo(option, category);
          setAcDialog(true);
        }}
        onSubmit={(services) => void selling.onSubmitProduct(services)}
        onCancel={selling.hidePanel}
      />
      <KivDialog
        show={cancleAcDialog}
        titleText={t('tips')}
        contentText={t('VexaAirConditioningInstallationTips')}
        cancelText={t('cancel')}
        confirmText={t('confirm')}
        onClose={() => setAcDialog(false)}
        onConfirm={() => {
          // Confirming closes the dialog and then makes the stored selection; `onClose` alone
          // hides it and selects nothing.
          setAcDialog(false);
          takeBack.current?.();
        }}
      />
    </>
  );
}
