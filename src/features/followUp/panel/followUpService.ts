import { request } from '#/net/request';
import type { ServiceResult } from '#/net/result';
import { writeOnce } from '#/net/writeOnce';

/** What a customer is followed up about. */
export interface FollowedDocument {
  businessNo: string;
  documentTypeList: readonly number[];
  /** One of `SourceTypeEnum`. */
  sourceTypeList: readonly number[];
}

export interface FollowedCustomer {
  /** As the record has it, which may be encrypted. Without one, staff type it. */
  customerName?: string;
  /** What of the name may be read. */
  shownName?: string;
  customerPhoneEncrypt?: string;
  customerPin?: string;
  /** What the document is called. */
  modulesName?: string;
}

/** What was noted of a talk with a customer. */
export interface Visit {
  id?: string;
  /** One of `IntentionTagEnum`. */
  intentionTag?: number;
  trackContent?: string;
  trackReturnTime?: string;
  shopGuideName?: string;
}

export interface DocumentVisits {
  /** The newest first. */
  trackList?: readonly Visit[] | null;
}

/** A visit to note. Name and phone number stay encrypted where they came so. */
export interface VisitRecord {
  sourceType?: number;
  shopId?: string | number;
  shopName?: string;
  shopGuideName?: string;
  customerPin: string;
  customerName: string;
  intentionTag: number;
  content: string;
  customerPhone: string;
  businessNo: string;
}

/** Nothing before the first visit. */
export const getCustomOpenBorderDetails = (params: FollowedDocument) =>
  request<DocumentVisits | null>({
    functionId: 'app.leads.queryTrackContent',
    method: 'GET',
    numKeys: ['intentionTag'],
    bigNumKeys: ['id'],
    params,
  });

/** Notes a visit, once: `before` are those that are known, so that a new one is seen when its answer got lost. */
export function submitCustomOpenBorder(
  params: VisitRecord,
  document: FollowedDocument,
  before: readonly Visit[],
): Promise<ServiceResult> {
  const known = before.map(({ id }) => id);
  return writeOnce({
    place: `follow up ${params.businessNo}`,
    content: [params, known],
    write: () => request({ functionId: 'app.leads.addTrack', method: 'POST', params }),
    look: () => getCustomOpenBorderDetails(document),
    isDone: ({ data }) =>
      data?.trackList?.some(
        ({ id, intentionTag, trackContent, shopGuideName }) =>
          !known.includes(id) &&
          intentionTag === params.intentionTag &&
          (trackContent ?? '') === params.content &&
          shopGuideName === params.shopGuideName,
      ),
  });
}
