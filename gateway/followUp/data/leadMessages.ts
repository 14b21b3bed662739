/*
 * Turns the leads still open for a first call into at most one notice for a staff member. `dueOf`
 * drops the late ones, and each customer left without a noted visit counts once.
 */
import type { KeptMessage } from '../../message/data/keptMessage';
import { dueOf } from '../shownLead';
import { followUpsOf } from './followUps';
import { leadsFoundFor } from './leads';

/** Who was found and can still get their first call. */
export function aboutLeads(staffPin: string, tenant: string): KeptMessage[] {
  // A lead with three uncalled customers appears three times here, so the length counts customers,
  // not leads.
  const waiting = leadsFoundFor(staffPin, tenant)
    .filter((lead) => !dueOf(lead).isLate)
    .flatMap(({ customers, ...lead }) =>
      customers.filter(({ businessNo }) => followUpsOf(businessNo).length === 0).map(() => lead),
    );
  const [newest] = waiting;
  if (!newest) return [];
  return [
    {
      id: `6${newest.trackCode.replace(/\D/g, '')}`,
      kind: 'service_potential_notice',
      title: '顾客待回访',
      content: `${waiting.length} 位顾客等待首次回访`,
      createTime: newest.createTime,
      jump: { jumpType: 'app', pageRoute: 'TrackingListView' },
    },
  ];
}
