import { request } from '#/net/request';
import type { ServiceResult } from '#/net/result';
import { writeOnce } from '#/net/writeOnce';
import type { FollowUpRecord } from '../followUpRecords';
import { getTrackingDetail, QueryConditionEnum } from '../lead/trackingDetailService';

/** What a customer of a lead said. */
export interface TrackingVisit {
  /** The customer's record in the lead. */
  trackDetailId: string;
  /** One of `IntentionTagEnum`. */
  intentionTag: number;
  /** The number that the customer gave. */
  customerPhone: string | null;
  content: string;
  /** When to ask again, "YYYY-MM-DD HH:mm:ss"; empty when nothing was agreed. */
  followTime: string;
}

/** Where a visit belongs, so that it is found again when its answer got lost. */
interface VisitPlace {
  trackCode: string;
  /** The customer's record from before the visit. */
  before?: FollowUpRecord;
}

/** Notes a visit, once. */
export function saveTrackingVisit(params: TrackingVisit, { trackCode, before }: VisitPlace): Promise<ServiceResult> {
  const { trackDetailId, intentionTag, content } = params;
  return writeOnce({
    place: `visit ${trackDetailId}`,
    content: [params, before?.trackReturnTime],
    write: () => request({ functionId: 'app.leads.addTrack', method: 'POST', params }),
    look: () => getTrackingDetail({ trackCode, queryCondition: QueryConditionEnum.all }),
    isDone: ({ data }) =>
      data?.trackDetailItems?.some(
        (record) =>
          record.id === trackDetailId &&
          record.trackReturnTime !== before?.trackReturnTime &&
          record.intentionTag === intentionTag &&
          (record.trackContent ?? '') === content,
      ),
  });
}
