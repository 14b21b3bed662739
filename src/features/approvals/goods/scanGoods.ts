import { KivDialog } from '#/components/dialog/KivDialog';
import { toast } from '#/components/dialog/KivToast';
import { whyFailed } from '#/components/dialog/sayFailure';
import { client } from '#/features/product/search/productListModel';
import { getRealUrl } from '#/features/product/search/productSearchService';
import { skuIdOf } from '#/features/product/search/skuIdOf';
import type { ScanResult } from '#/features/scan/scanPage';
import { t } from '#/i18n/i18n';
import { Actions, notePage } from '#/shell/Actions';
import { Global } from '#/shell/Global';
import { dispatch } from '#/shell/store';
import { oneAtATime } from '#/shell/useAlone';

/** The page of a terminal's own scanner has closed by itself. */
function closeScanner(): void {
  if (!Global.isPosDevice) Actions.pop();
}

/** The product's code; nothing when that can't be told, which a dialog says. */
async function codeOnTag(priceTag: string): Promise<string | undefined> {
  const isStillOnTop = notePage();
  const { success, data, resCodeToMessage } = await getRealUrl({ priceTag, client });
  // Nobody waits for it any more.
  if (!isStillOnTop()) return undefined;
  const code = success && (String(data ?? '').includes('skuId') ? skuIdOf(data) : data);
  if (code) return String(code);
  closeScanner();
  const content = success ? t('noProductsFound') : whyFailed({ resCodeToMessage }, 'serverError');
  KivDialog.showCommonOnlyConfirm({ content, onConfirm: KivDialog.hide });
  return undefined;
}

/** Scans one product. `onCode` gets the code by which it is found, once the scanner has closed. */
export function scanGoods(onCode: (code: string) => void): void {
  const alone = oneAtATime();
  const take = async ({ codeType, data }: ScanResult) => {
    if (!data.trim()) return toast(t('decodeFailed'));
    const code = codeType === 'priceTag' ? await codeOnTag(data) : data;
    if (!code) return;
    closeScanner();
    onCode(code);
  };
  void dispatch({
    type: 'Common/toScanPage',
    // Reads on after a code that leads nowhere.
    payload: { scanOnce: false, returnV1ScanResult: true },
    scanCallback: (result) => void alone(() => take(result)),
  });
}
