/*
 * Handles a tap on a product: it is reported to the host first, then a link is opened in the
 * shopping app, and last the gathered exposures are sent. Platform and `extension_id` decide which
 * report is made; `popUnit` decides between product and promotion.
 */
import { Platform } from 'react-native';
import { jump, shoppingLink, tracking } from '../hostServices';
import { t } from '../texts';
import { VexaNativeToast } from '../VexaNativeToast';
import type { CellReports, Ware } from './records';

function reportTap(ware: Ware, { rcmCommonData = {}, rcmClickData = {}, rcmOrderData = {}, rcmOrder }: CellReports) {
  // A product without a source value is reported with the text "null", not with an empty one.
  const source = String(ware.sourceValue ?? null);
  const isIOS = Platform.OS === 'ios';
  if (isIOS && !ware.extension_id) {
    const { event_id = '', event_func = '_onPress', page = '', page_param = '' } = rcmClickData;
    const { next_page_param = '', page_id = '', shop_id = '' } = rcmClickData;
    tracking.sendClickData(event_id, source, event_func, page, page_param, next_page_param, page_id, shop_id);
  } else {
    const { event_id = '', event_func = '_onPress', page = '', page_param = '', next_class_name = '' } = rcmCommonData;
    const { next_page_param = '', page_id = '', shop_id = '', level = '' } = rcmCommonData;
    const place = [page, page_param, next_class_name, next_page_param, page_id, shop_id, level];
    // The host takes these by position, so a missing text must stay as '' to keep those after it
    // in place.
    const values = [event_id, source, event_func, ...place];
    if (ware.extension_id) tracking.sendCommonDataWithExt(...values, { extension_id: ware.extension_id });
    else tracking.sendCommonData(...values);
  }
  // This comes on top of the report above, not instead of it.
  if (isIOS && rcmOrder) {
    const { page_level = '', page_class_name = '', page_event_Id = '', page_param = '' } = rcmOrderData;
    tracking.sendOrderData(page_level, page_class_name, page_event_Id, source, page_param);
  }
}

function open({ popUnit, popUrl, wareId, clickUrl }: Ware): void {
  // `popUnit` alone makes it a promotion: a product with just a `popUrl` still opens its own page,
  // and a missing `wareId` is sent as "a".
  if (!popUnit) {
    const place = { sourceType: '', sourceValue: '', clickUrl: String(clickUrl ?? '') };
    jump.jumpToOpenapp(
      shoppingLink({ category: 'jump', des: 'productDetail', skuId: String(wareId ?? 'a'), ...place }),
    );
  } else if (popUrl) {
    const source = { sourceType: 'sale-act', sourceValue: 'jumpFromShare' };
    jump.jumpToOpenapp(shoppingLink({ ...source, category: 'jump', des: 'm', url: popUrl }));
  } else VexaNativeToast.show(t('target_missing'));
}

/** Reports a tap on a product, and opens it or its promotion in the shopping app. */
export function openWare(ware: Ware, reports: CellReports): void {
  reportTap(ware, reports);
  open(ware);
  reports.sendRcmExposeData();
}
