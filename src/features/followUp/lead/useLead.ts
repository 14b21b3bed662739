import { useIsFocused } from '@react-navigation/native';
import { useEffect, useEffectEvent, useState } from 'react';
import { ListLoadingStateEnum } from '#/shell/enums';
import { useSelect } from '#/shell/store';
import { useReturn } from '#/shell/useReturn';
import { useRouteClosed } from '#/shell/useRouteClosed';
import { useSale } from '#/shell/useSale';
import type { Lead } from '../followUpRecords';
import { type QueryCondition, QueryConditionEnum } from './trackingDetailService';

const { loading, error, complete } = ListLoadingStateEnum;
const nothing: Partial<Lead> = {};

/** A lead with its customers, narrowed to some of them. It loads whenever its page comes on top. */
export function useLead(trackCode: string, needReloadId: unknown) {
  const { dispatch } = useSale();
  const { trackingDetail, trackDetailItems } = useSelect((state) => state.trackingDetail);
  const [queryCondition, setQueryCondition] = useState<QueryCondition>(QueryConditionEnum.all);
  const [answer, setAnswer] = useState<{ queryCondition: QueryCondition; isLoaded: boolean }>();
  const isOnTop = useIsFocused();

  async function load(): Promise<void> {
    const params = { trackCode, queryCondition };
    const isLoaded = await dispatch({ type: 'trackingDetail/getTrackingDetail', params });
    if (isLoaded !== undefined) setAnswer({ queryCondition, isLoaded });
  }
  const comeOnTop = useEffectEvent(() => {
    if (isOnTop) void load();
  });
  // biome-ignore lint/correctness/useExhaustiveDependencies: runs whenever the page comes on top, or is to load again
  useEffect(() => comeOnTop(), [isOnTop, trackCode, needReloadId, queryCondition]);
  // A visit may be saved only after its form was left.
  useReturn((isLate) => {
    if (isLate) void load();
  });
  useRouteClosed(() => dispatch({ type: 'trackingDetail/initState' }));

  // What stands there may belong to a lead that was opened above this one, or to another tab.
  const isOwn = trackingDetail.trackCode === trackCode;
  const isAnswered = answer?.queryCondition === queryCondition && (isOwn || !answer.isLoaded);
  return {
    lead: isOwn ? trackingDetail : nothing,
    customers: isAnswered ? trackDetailItems : [],
    loadingState: !isAnswered ? loading : answer.isLoaded ? complete : error,
    queryCondition,
    setQueryCondition,
    load,
  };
}
