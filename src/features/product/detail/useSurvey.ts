/*
 * Opens the survey mini app for the current customer and product. With a customer it opens at
 * once; without one, authorize asks for the customer first and the survey follows when the product
 * has loaded.
 */
import { NavigationContext } from '@react-navigation/native';
import { useContext } from 'react';
import { jumpToMiniAppFunc } from '#/features/miniapp/jumpToMiniAppFunc';
import { kiv_selvo_survey_order_management_uuid, ma_from_page_enum } from '#/shell/miniApps';
import { getStore } from '#/shell/store';
import { educationKind } from './saleRules';
import { useAuthorize } from './useAuthorize';
import type { Product } from './useProduct';

const SURVEY_SCENE = 17;

/**
 * Reads the store when it runs, so a customer chosen just before is already in the parameters.
 */
function openSurvey({ kind }: Product): void {
  const { Common, PowerInfo, [kind.detail]: shown } = getStore().getState();
  const uriParams = { customerPin: Common.currentCpin, skuId: shown.productDetail.skuId };
  jumpToMiniAppFunc(
    {
      fromPage: ma_from_page_enum.OtherPage,
      uuid: kiv_selvo_survey_order_management_uuid,
      path: '/AddSurvey',
      uriParams,
    },
    PowerInfo.totalModuleApps,
    true,
  );
}

/** Orders a survey of the customer's home. */
export function useSurvey(product: Product) {
  const authorize = useAuthorize(product);
  const screen = useContext(NavigationContext);
  /** The product loads for its new customer first, and a notice may have led to another page by then. */
  const openOnTop = () => {
    // Only a clear false holds the survey back; outside a navigation screen there is no answer,
    // and it opens.
    if (screen?.isFocused() !== false) openSurvey(product);
  };
  return (): void => {
    // For the education kind no follow-up is handed over, so this hook opens no survey after
    // authorizing.
    if (getStore().getState().Common.currentCpin) openSurvey(product);
    else authorize(SURVEY_SCENE, product.kind === educationKind ? undefined : openOnTop);
  };
}
