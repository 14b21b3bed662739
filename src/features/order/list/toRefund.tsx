import { KivDialog } from '#/components/dialog/KivDialog';
import { TopView } from '#/components/page/TopView';
import { SelectPanel } from '#/components/sheet/SelectPanel';
import { useIsPlaced } from '#/components/sheet/useIsPlaced';
import { openPage } from '#/features/product/detail/openPage';
import { t } from '#/i18n/i18n';
import { useSelect } from '#/shell/store';
import type { Amount } from '#/shell/utils/amounts';

/** What a customer gets their money back for. */
export interface RefundSkuInfo {
  orderIdStr: string;
  customerPin?: string;
  /** How it was paid: one of `servicePayWayEnum`. */
  refundPayType?: string;
  skuId?: string | number | null;
  skuUuid?: string | null;
  skuName?: string;
  price?: Amount;
  /** So many were ordered. */
  number?: number;
  url?: string | null;
}

type OfOrder = 'orderIdStr' | 'customerPin' | 'refundPayType';
type RefundOrder = Pick<RefundSkuInfo, OfOrder>;
export type RefundLine = Omit<RefundSkuInfo, OfOrder>;

/** Opens the application for a refund. Of several services, staff choose one first. */
export function toRefund(order: RefundOrder, lines: readonly RefundLine[], fromPage?: string): void {
  const open = (line?: RefundLine) => openPage('ApplyRefund', { refundSkuInfo: { ...order, ...line }, fromPage });
  if (lines.length < 2) {
    open(lines[0]);
    return;
  }
  const choose = (line: RefundLine) => {
    KivDialog.hide();
    open(line);
  };
  KivDialog.hide();
  // Goes like a dialog when a notice opens another page.
  KivDialog.viewKey = TopView.add(<LinePanel lines={lines} onClose={KivDialog.hide} onChoose={choose} />);
}

interface PanelProps {
  lines: readonly RefundLine[];
  onClose: () => void;
  onChoose: (line: RefundLine) => void;
}

function LinePanel({ lines, onClose, onChoose }: PanelProps) {
  const commonModelStyles = useSelect((state) => state.commonModelStyles);
  const isPlaced = useIsPlaced();
  return (
    <SelectPanel
      visible={isPlaced}
      commonModelStyles={commonModelStyles}
      title={t('chooseServiceToRefund')}
      list={lines}
      listItemKeyInfo={{ codeKey: 'skuUuid', nameKey: 'skuName', urlKey: 'url' }}
      onClose={onClose}
      onConfirm={onChoose}
    />
  );
}
