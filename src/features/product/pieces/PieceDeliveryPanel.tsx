/*
 * Lets the user choose where a piece is delivered, from a customer's addresses or by region. The
 * caller owns the name of the open popup: it can get the first one from deliveryPopup, and the
 * sheet of addresses can ask for the regions instead.
 */
import { SheetPanel } from '#/components/sheet/Sheet';
import type { CustomerAddress } from '#/features/customer/address/addressRecords';
import { t } from '#/i18n/i18n';
import { dispatch, getStore, useSelect } from '#/shell/store';
import { AreaPanel } from '../detail/AreaPanel';
import { DistributionPopup } from '../parts/DistributionPopup';

export type DeliveryPopup = 'addresses' | 'area';

/** Which one opens: the addresses of the customer who is served, or the regions where there are none. */
export function deliveryPopup(): DeliveryPopup {
  // Reads the store at the moment of the call and doesn't follow later changes, so it belongs in a
  // handler.
  const { Common, address } = getStore().getState();
  // The loaded addresses count if they were asked for under the pin of the present customer; those
  // of another one lead to the regions.
  const isOfCustomer = Common.currentCpin && !Common.isPublicPin && address.question?.pin === Common.currentCpin;
  return isOfCustomer && address.address.length ? 'addresses' : 'area';
}

interface Props {
  /**
   * Any other value, or undefined, keeps both closed.
   */
  popup: string | undefined;
  onOpen: (popup: DeliveryPopup) => void;
  onClose: () => void;
  /** It goes elsewhere from now on. */
  onChange: () => void;
}

/** Where the piece is to go. */
export function PieceDeliveryPanel({ popup, onOpen, onClose, onChange }: Props) {
  const addresses = useSelect((state) => state.address.address);
  const region = useSelect((state) => state.Common.regionalAddress) as Partial<CustomerAddress>;
  // The address is dispatched as the region before onChange tells the caller about it.
  const select = (address: CustomerAddress) => {
    dispatch({ type: 'Common/setRegionalAddress', address });
    onClose();
    onChange();
  };
  return (
    <>
      <SheetPanel visible={popup === 'addresses'} title={t('deliveryDes')} onClose={onClose}>
        <DistributionPopup
          addresses={addresses}
          addressId={region.addressId}
          onSelect={select}
          onOtherArea={() => onOpen('area')}
          onClose={onClose}
        />
      </SheetPanel>
      <AreaPanel visible={popup === 'area'} onClose={onClose} onChange={onChange} />
    </>
  );
}
