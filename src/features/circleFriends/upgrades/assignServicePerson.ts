/*
 * Sends the chosen service person for an approval and tells the user when that fails. The write
 * goes through `writeOnce`, together with a way to read the application again and see whether the
 * assignment is there. The caller gets a plain boolean, since the failure has been shown by then.
 */
import { KivLoading } from '#/components/dialog/KivLoading';
import { sayFailure } from '#/components/dialog/sayFailure';
import { writeOnce } from '#/net/writeOnce';
import { managerApprove, upgradeApplyInfo } from './qualificationService';
import type { ServicePerson } from './upgradeRecords';

interface Assignment {
  /** The approval. */
  processCd: string;
  flowKey?: string;
  /** The circle friend. */
  qyPin: string;
  person: ServicePerson;
}

/** Says who will look after a circle friend; tells whether that was taken. */
export async function assignServicePerson({ processCd, flowKey = '', qyPin, person }: Assignment): Promise<boolean> {
  // Picked one by one, so that nothing else is sent when `person` is a whole application, which
  // carries these fields too.
  const { servicerErp, servicerName, servicerPhone, servicerShopId, servicerShopName } = person;
  const { servicerBranchCd, servicerBranchName } = person;
  const answer = await KivLoading.during(() =>
    writeOnce({
      place: `service person ${processCd}`,
      content: servicerErp,
      write: () =>
        managerApprove({
          processCd,
          qyPin,
          servicerErp,
          servicerName,
          servicerPhone,
          servicerShopId,
          servicerShopName,
          servicerBranchCd,
          servicerBranchName,
        }),
      look: () => upgradeApplyInfo({ processCd, flowKey }),
      // Only the account is compared. If `tang_li` was sent and a colleague's `lin_xia` is stored,
      // this assignment doesn't count as done.
      isDone: ({ data }) => data?.servicerErp === servicerErp,
    }),
  );
  if (!answer.success) sayFailure(answer, 'servicePersonAssignmentException', 2000);
  return answer.success;
}
