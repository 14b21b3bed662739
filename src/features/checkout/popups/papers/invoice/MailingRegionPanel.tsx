import { KivAddressPannel } from '../../../delivery/KivAddressPannel';
import { useEntry, useForm } from './form';

/** Choice of the region that a paper invoice goes to. */
export function MailingRegionPanel({ visible, onClose }: { visible: boolean; onClose: () => void }) {
  const form = useForm();
  return (
    <KivAddressPannel
      visible={visible}
      selectAddress={useEntry('addedTaxAddress')}
      changeAddress={(addedTaxAddress) => form.change({ notCheckAddress: true, addedTaxAddress })}
      onClose={onClose}
    />
  );
}
