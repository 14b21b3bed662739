/*
 * Wraps the area picker and, for a Hong Kong tenant without an earlier choice, loads the city and
 * county lists before the user presses anything. Until both are there, or if a step fails, the
 * plain picker is shown with the caller's props. Once they are, the same picker is told to read
 * them as a saved choice.
 */
import { useEffect, useEffectEvent, useState } from 'react';
import { isHKTenant } from '#/i18n/tenant';
import type { Area } from './areaRecords';
import { KivAreaSelect, type KivAreaSelectProps } from './KivAreaSelect';

const HONG_KONG_MACAO = { id: 52993, name: '港澳' };
const HONG_KONG = { id: 52994, name: '中国香港' };

/**
 * Ids may be numbers or strings, so "52993" matches 52993 too.
 */
const find = (areas: readonly Area[], { id }: { id: number }) => areas.some(({ areaId }) => Number(areaId) === id);
const isValid = (id: unknown) => Boolean(id) && Number(id) !== 0;
const warn = ({ name }: { name: string }, end: string) =>
  console.warn(`[KivAreaSelectByTenant] 未找到${name}选项，${end}`);

/** The area picker; in Hong Kong it begins with the counties there, unless an area was chosen before. */
export function KivAreaSelectByTenant(props: KivAreaSelectProps) {
  const { availableRegions: provinces = [], savedRegionArr = [] } = props;
  // Decided once, on the first render: ids saved later do not change it.
  const [isWanted] = useState(() => isHKTenant() && !savedRegionArr.slice(0, 2).some(isValid));
  const [lists, setLists] = useState<{ city: readonly Area[]; counties: readonly Area[] }>();
  const [isRead, setRead] = useState(false);

  const begin = useEffectEvent(() => {
    if (!find(provinces, HONG_KONG_MACAO)) return warn(HONG_KONG_MACAO, '无法执行预选');
    props.getCity?.(HONG_KONG_MACAO.id, (city) => {
      if (!find(city, HONG_KONG)) return warn(HONG_KONG, '无法完成预选');
      props.getCounties?.(HONG_KONG_MACAO.id, HONG_KONG.id, (counties) => {
        // With an empty list the picker stays as it was, at the provinces.
        if (counties.length) setLists({ city, counties });
      });
    });
  });
  // Turns true when the provinces arrive, which may be after the first render, and so starts the
  // effect once.
  const canBegin = isWanted && provinces.length > 0;
  useEffect(() => {
    if (canBegin) begin();
  }, [canBegin]);

  if (!lists) return <KivAreaSelect {...props} />;
  return (
    <KivAreaSelect
      {...props}
      {...lists}
      savedRegionArr={[HONG_KONG_MACAO.id, HONG_KONG.id, '0', '0']}
      isNeedInit={!isRead}
      changeInit={() => {
        // Lowers isNeedInit after the lists were read.
        setRead(true);
        props.changeInit?.();
      }}
    />
  );
}
