/*
 * Lets a region be picked level by level in a sheet, with the area lists taken from the store. The
 * picker asks for the lower lists through callbacks that dispatch, and the finished choice is
 * turned into a `Region` and handed to the owner before the sheet is closed.
 */
import { useEffect, useEffectEvent } from 'react';
import { KivAreaSelectByTenant } from '#/components/area/KivAreaSelectByTenant';
import { SheetPanel } from '#/components/sheet/Sheet';
import { t } from '#/i18n/i18n';
import { dispatch, useSelect } from '#/shell/store';
import { loadAreas } from './loadAreas';
import { listsOf, type Region, regionOfChoice } from './region';

interface Props {
  region: Region;
  onChange: (region: Region) => void;
  onClose: () => void;
}

const endInit = () => dispatch({ type: 'address/setIsNeedInit', isNeedInit: false });

function Areas({ region, onChange, onClose }: Props) {
  const state = useSelect((state) => state.address);
  const { province, city, area, street } = listsOf(region, state);
  const begin = useEffectEvent(() => {
    // A region with province 1 and city 11 is loaded again when the store's cities don't contain
    // 11, since `listsOf` gives an empty list then. Without a province in the region, having the
    // provinces is enough.
    if (!province.length || (region.province && !city.length)) loadAreas(region);
  });
  // Runs once for each mount; the lists that a later pick needs are fetched by the picker's own
  // callbacks.
  useEffect(() => begin(), []);
  return (
    <KivAreaSelectByTenant
      async
      popupTitleName={t('area')}
      cols={4}
      availableRegions={province}
      city={city}
      counties={area}
      towns={street}
      savedRegionArr={[region.province, region.city, region.area, region.street]}
      isNeedInit={state.isNeedInit}
      changeInit={endInit}
      getCity={(provinceId, callBack) =>
        void dispatch({ type: 'address/getCityInfo', params: { provinceId }, callBack })
      }
      getCounties={(_, cityId, callBack) =>
        void dispatch({ type: 'address/getAreaInfo', params: { cityId }, callBack })
      }
      getTowns={(_, __, countyId, callBack) =>
        void dispatch({ type: 'address/getStreetInfo', params: { countyId }, callBack })
      }
      onChange={(choice) => {
        onChange(regionOfChoice(choice));
        endInit();
        onClose();
      }}
      onClose={onClose}
    />
  );
}

/** Choice of an address's region, from the province to the street. */
export function RegionPanel({ visible, ...areas }: Props & { visible: boolean }) {
  return (
    <SheetPanel visible={visible} title={t('area')} onClose={areas.onClose}>
      <Areas {...areas} />
    </SheetPanel>
  );
}
