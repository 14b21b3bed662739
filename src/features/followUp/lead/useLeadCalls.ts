import { useEffect, useRef, useState } from 'react';
import { useSelect } from '#/shell/store';
import { getPublicIP } from '../call/getPublicIP';
import { requestPrivacyCall } from '../call/privacyCall';
import type { FollowUpRecord } from '../followUpRecords';

/** Calls the customers of a lead. The phone's address is looked up ahead, so that the calling page opens at once. */
export function useLeadCalls(): (record: FollowUpRecord) => void {
  const userPin = useSelect((state) => state.Common.userInfo.pin);
  const userRealIp = useRef<string>(null);
  const [lookUp] = useState(() => async () => {
    userRealIp.current = await getPublicIP();
  });
  useEffect(() => void lookUp(), [lookUp]);

  return function callCustomer(record) {
    const known = userRealIp.current;
    requestPrivacyCall({
      record,
      userPin,
      userRealIp: known,
      closesAtOnce: true,
      onIpUpdate: () => void (known && lookUp()),
    });
  };
}
