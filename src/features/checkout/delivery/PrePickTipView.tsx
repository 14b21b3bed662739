import { t } from '#/i18n/i18n';
import { SubmittedPage } from './SubmittedPage';

/** The maker delivers these, and wants their serial numbers. */
const FACTORY_DIRECT = 4;

/** The goods are picked before they are paid for. */
export default function PrePickTipView({ sceneType }: { sceneType?: number }) {
  return (
    <SubmittedPage
      tip={t(sceneType === FACTORY_DIRECT ? 'pleaseEnterSnInOrderManagement' : 'payAfterGoodsPickingComplete')}
    />
  );
}
