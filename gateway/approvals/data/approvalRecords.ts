import { postOf, type Role, staff } from '../../session/data/staff';
import { workplaceOf } from '../../session/data/workplaces';
import { type Approver, approvalKinds } from './approvalKinds';

/** What somebody asks for. */
export interface Application {
  /** One of `approvalKinds`. */
  flowKey: string;
  /** Number of the document that is decided on. */
  document: string;
  tenant: string;
  /** The store whose leaders are asked. */
  shopId: number;
  /** Pin of who asks. */
  by: string;
  reason?: string;
  /** What approvers read in the mini-app of approvals, which knows no documents. */
  fields: ReadonlyArray<readonly [name: string, value: string]>;
  /** What the kind's own screen finds its document with. */
  keys?: Readonly<Record<string, string>>;
}

export interface Outcome {
  isAgreed: boolean;
  /** Pin. */
  by: string;
  at: string;
  remark?: string;
}

/** An application on its way. */
export interface Flow extends Application {
  instanceId: string;
  startTime: string;
  steps: ReadonlyArray<{ approver: Approver; outcome?: Outcome }>;
  isWithdrawn?: boolean;
}

export const flowId = ({ shopId, document }: Pick<Application, 'shopId' | 'document'>): string =>
  `${shopId}-${document}`;

/** An application as it begins. */
export const flowOf = (application: Application, startTime: string): Flow => ({
  ...application,
  // Stores without a demo account have staff, too.
  by: application.by || colleague.pin,
  instanceId: flowId(application),
  startTime,
  steps: (approvalKinds[application.flowKey]?.approvers ?? ['store']).map((approver) => ({ approver })),
});

/** Asks and decides in stores where no other demo account does. */
export const colleague = { pin: 'chen_jiayi', name: '陈嘉怡' };

const leaders: readonly Role[] = ['manager', 'operations', 'shopkeeper'];

/** Where a company has nobody of headquarters, the store's leaders decide in their place. */
const hasHeadquarters = (tenant: string) =>
  staff.some(({ posts }) => posts.some(({ tenantId, role }) => tenantId === tenant && role === 'headquarters'));

/** Whether somebody may decide a step. Nobody decides on what they have asked for themselves. */
export function isAsked(pin: string | undefined, { by, tenant, shopId }: Flow, approver: Approver): boolean {
  const post = postOf(pin, tenant);
  if (!post || pin === by) return false;
  if (approver === 'head' && hasHeadquarters(tenant)) return post.role === 'headquarters';
  return leaders.includes(post.role) && workplaceOf(pin, tenant).shopId === shopId;
}
