import { jumpToMiniAppFunc } from '#/features/miniapp/jumpToMiniAppFunc';
import { kiv_selvo_survey_order_management_uuid, ma_from_page_enum } from '#/shell/miniApps';
import { getStore } from '#/shell/store';
import { useAuthorize } from './useAuthorize';
import type { Product } from './useProduct';

const SURVEY_SCENE = 17;

function openSurvey(): void {
  const { Common, PowerInfo, productDetail } = getStore().getState();
  const uriParams = { customerPin: Common.currentCpin, skuId: productDetail.productDetail.skuId };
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
  return (): void => {
    if (getStore().getState().Common.currentCpin) openSurvey();
    else authorize(SURVEY_SCENE, product.isAppleEdu ? undefined : openSurvey);
  };
}
