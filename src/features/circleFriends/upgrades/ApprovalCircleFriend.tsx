/*
 * Shows the application of a circle friend to the leaders and takes their decision. `useExamined`
 * loads the flow, which in turn loads the application, and nothing of the document shows until
 * both are there. If the first decision is still due, a service person can be chosen, and
 * approving then stores that person before the decision itself is sent.
 */
import { useState } from 'react';
import { toast } from '#/components/dialog/KivToast';
import { sayFailure } from '#/components/dialog/sayFailure';
import { ApprovalPage } from '#/features/approvals/ApprovalPage';
import { CurrentStatus } from '#/features/approvals/examine/CurrentStatus';
import {
  type ApprovalProps,
  examineRules,
  reasonOrRemark,
  useExamined,
} from '#/features/approvals/examine/useExamined';
import { type FlowInstance, opinionEnum } from '#/features/approvals/flow/flowRecords';
import { stepsOf } from '#/features/approvals/flow/history';
import { t } from '#/i18n/i18n';
import { newestOnly } from '#/shell/newest';
import { Attachments } from './Attachments';
import { assignServicePerson } from './assignServicePerson';
import { upgradeApplyInfo } from './qualificationService';
import { ServicePersonBand } from './ServicePersonBand';
import type { ServicePerson, UpgradeApplication } from './upgradeRecords';

/** Whoever decides first after the application also says who will look after the friend. */
const isFirstToDecide = ({ auth, nodeChangeResults }: Partial<FlowInstance>): boolean => {
  // Entry 0 is the application itself, so entry 1 is the first decision. With two entries and no
  // result in the second, the person is still to be named; once it has a result, or if there is no
  // second entry, no longer.
  const [, first] = nodeChangeResults ?? [];
  return auth === true && first !== undefined && !first.result;
};

/** The leaders decide on the upgrade of a circle friend. */
export default function ApprovalCircleFriend({ instanceId, processId = '', flowKey, fromPage }: ApprovalProps) {
  // `||` and not `??`, so an empty `instanceId` gives way to `processId` too.
  const id = instanceId || processId;
  const [requests] = useState(newestOnly);
  const [application, setApplication] = useState<UpgradeApplication>();
  const [chosen, setChosen] = useState<ServicePerson>();

  async function loadApplication({ flowKey: key = '' }: FlowInstance): Promise<void> {
    // Has to come before the request, so that answers can be told apart by when they were asked
    // for.
    const isNewest = requests.begin();
    const answer = await upgradeApplyInfo({ processCd: id, flowKey: key });
    // A late answer to an older request is dropped without a word, or it would overwrite the newer
    // application.
    if (!isNewest()) return;
    if (!answer.success) sayFailure(answer, 'queryFailed', 2000);
    // Runs after a failure as well: without data the old application goes and the document with
    // it.
    setApplication(answer.data);
  }
  const approval = useExamined({ id, flowKey, loadDocument: (_, flow) => [loadApplication(flow)] });
  const { flow } = approval;
  const isToAssign = flow !== undefined && isFirstToDecide(flow);
  // The choice counts only while a person is to be assigned. Until one is chosen, and for all
  // later leaders, the person named in the application shows.
  const person = (isToAssign && chosen) || application;
  const rules = examineRules({ id, flowKey, placeholder: reasonOrRemark, needsRemark: true });
  return (
    <ApprovalPage
      title={t('upgradeApproval')}
      approval={approval}
      document={
        flow &&
        application && {
          status: <CurrentStatus flow={flow} />,
          facts: [
            [t('circleFriend'), application.qyName],
            [t('friendPhone'), application.phone],
            [t('circleFriendCategory'), application.industryName],
            [t('circleFriendCompany'), application.enterpriseName],
          ],
          more: (
            <>
              <ServicePersonBand person={person ?? {}} onChoose={isToAssign ? setChosen : undefined} />
              <Attachments of={application} />
            </>
          ),
        }
      }
      history={stepsOf(flow?.nodeChangeResults)}
      rules={{
        ...rules,
        isReady(opinion) {
          // A refusal needs nobody to look after the friend. An approval that comes first needs a
          // person with a `servicerErp`, whether just chosen or already in the application.
          const isReady = opinion === opinionEnum.REFUSE || !isToAssign || Boolean(person?.servicerErp);
          if (!isReady) toast(t('maintainServicePersonInformation'), 1500);
          return isReady;
        },
        async decide(opinion, remark) {
          // Nothing is sent for a refusal or a later decision. Otherwise the assignment must
          // succeed first.
          const isAssigned =
            opinion === opinionEnum.REFUSE ||
            !isToAssign ||
            (await assignServicePerson({
              processCd: id,
              flowKey,
              qyPin: application?.qyPin ?? '',
              person: person ?? {},
            }));
          // If the assignment failed, this gives its falsy answer and the decision is not sent, so
          // no approval goes out without a service person.
          return isAssigned && rules.decide(opinion, remark);
        },
      }}
      fromPage={fromPage}
    />
  );
}
