import { useRef } from 'react';
import { RegionPanel } from '#/features/customer/address/form/RegionPanel';
import { type Region, regionOfAddress } from '#/features/customer/address/form/region';

/** The region of an address: its ids and names. */
export interface AddressRegion {
  provinceId: string | number;
  provinceName: string;
  cityId: string | number;
  cityName: string;
  countyId: string | number;
  countyName: string;
  /** "0" for none. */
  townId: string | number;
  townName: string;
}

interface Props {
  visible: boolean;
  onClose: () => void;
  /** Where the choice begins. */
  selectAddress?: Partial<AddressRegion>;
  changeAddress: (address: AddressRegion) => void;
}

const addressOf = (region: Region): AddressRegion => ({
  provinceId: region.province,
  provinceName: region.provinceName,
  cityId: region.city,
  cityName: region.cityName,
  countyId: region.area,
  countyName: region.areaName,
  townId: region.street,
  townName: region.streetName,
});

/** Choice of a region, level by level, for whoever keeps addresses. It has closed when its owner hears of the choice. */
export function KivAddressPannel({ visible, onClose, selectAddress, changeAddress }: Props) {
  const chosen = useRef<Region>(undefined);
  function close(): void {
    const region = chosen.current;
    chosen.current = undefined;
    onClose();
    if (region) changeAddress(addressOf(region));
  }
  return (
    <RegionPanel
      visible={visible}
      region={regionOfAddress(selectAddress)}
      onChange={(region) => {
        chosen.current = region;
      }}
      onClose={close}
    />
  );
}
