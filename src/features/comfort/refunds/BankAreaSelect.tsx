/*
 * Fits areas that carry `areaCode` to a picker that works with `areaId`. Lists go in through
 * `areaOf`, and each loader is wrapped so that the picker's codes go out as strings and the areas
 * received are converted on their way back. The remaining props pass through as they are, apart
 * from a default for the popup's title.
 */
import type { Area } from '#/components/area/areaRecords';
import { KivAreaSelect, type KivAreaSelectProps } from '#/components/area/KivAreaSelect';
import { t } from '#/i18n/i18n';

/** An area as banks know it. */
export interface CodedArea {
  areaCode: string;
  name: string;
  children?: readonly CodedArea[] | null;
}

type Lists = 'availableRegions' | 'city' | 'counties' | 'towns';
type Receive = (areas: readonly CodedArea[]) => void;

interface Props
  extends Omit<KivAreaSelectProps, Lists | 'getCity' | 'getCounties' | 'getTowns'>,
    Partial<Record<Lists, readonly CodedArea[]>> {
  getCity?: (provinceCode: string, receive: Receive) => void;
  getCounties?: (provinceCode: string, cityCode: string, receive: Receive) => void;
  getTowns?: (provinceCode: string, cityCode: string, countyCode: string, receive: Receive) => void;
}

/**
 * Calls itself for `children`, so a whole tree is converted at once; null or absent children
 * become undefined.
 */
const areaOf = ({ areaCode, name, children }: CodedArea): Area => ({
  areaId: areaCode,
  name,
  children: children?.map(areaOf),
});

/** Choice of a bank's area, level by level from the province down. */
export function BankAreaSelect({ getCity, getCounties, getTowns, ...props }: Props) {
  const { availableRegions, city, counties, towns, popupTitleName = t('areaRegion') } = props;
  // The spread has to stay first: the converted lists and wrapped loaders after it replace what
  // `props` holds under the same names.
  return (
    <KivAreaSelect
      {...props}
      popupTitleName={popupTitleName}
      availableRegions={availableRegions?.map(areaOf)}
      city={city?.map(areaOf)}
      counties={counties?.map(areaOf)}
      towns={towns?.map(areaOf)}
      getCity={(province, receive) => getCity?.(String(province), (areas) => receive(areas.map(areaOf)))}
      getCounties={(province, city, receive) =>
        getCounties?.(String(province), String(city), (areas) => receive(areas.map(areaOf)))
      }
      getTowns={(province, city, county, receive) =>
        getTowns?.(String(province), String(city), String(county), (areas) => receive(areas.map(areaOf)))
      }
    />
  );
}
