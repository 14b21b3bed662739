import { RegionPanel } from '#/features/customer/address/form/RegionPanel';
import { regionOfAddress } from '#/features/customer/address/form/region';
import { useEntry, useForm } from './form';

/** Choice of the region that a paper invoice goes to. */
export function MailingRegionPanel({ visible, onClose }: { visible: boolean; onClose: () => void }) {
  const form = useForm();
  const region = regionOfAddress(useEntry('addedTaxAddress'));
  return (
    <RegionPanel
      visible={visible}
      region={region}
      onClose={onClose}
      onChange={(chosen) =>
        form.change({
          notCheckAddress: true,
          addedTaxAddress: {
            provinceId: chosen.province,
            provinceName: chosen.provinceName,
            cityId: chosen.city,
            cityName: chosen.cityName,
            countyId: chosen.area,
            countyName: chosen.areaName,
            townId: chosen.street,
            townName: chosen.streetName,
          },
        })
      }
    />
  );
}
