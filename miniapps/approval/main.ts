/*
 * Lists the approvals that wait for the user and shows each with its details, so that it can be
 * approved or rejected. The list passes a process id to the detail view, which loads the process
 * and derives its buttons from what came back. After a decision the process is read again to learn
 * what was recorded. Returning to the page refreshes it, since the process may have been changed
 * elsewhere in the meantime.
 */
import { askFirst } from '../kit/askFirst';
import { tell } from '../kit/bridge';
import { button, card, empty, field, h, row } from '../kit/elements';
import { call } from '../kit/gateway';
import { onReturn, open, refresh, settle, show } from '../kit/page';
import { wording } from '../kit/texts';

interface Approval {
  processId: string;
  processName: string;
  processKey: string;
  bpmAgentSuggestionDesc?: string;
}

/**
 * While `decision` is absent the process is still open; `gap` and `isDecidedElsewhere` then
 * determine which buttons are offered.
 */
interface Detail extends Approval {
  applicant: string;
  reason: string;
  fields: ReadonlyArray<readonly [name: string, value: string]>;
  decision?: { isPassed: boolean; by: string; remark?: string };
  /** What is missing before anybody agrees: that is filled in on the application's own page. */
  gap?: string;
  /** It is followed here, not decided. */
  isDecidedElsewhere?: boolean;
}

const text = wording({
  title: ['移动审批', '流動審批', 'Approvals'],
  waiting: ['待我审批', '待我審批', 'Waiting for me'],
  none: ['暂无待办审批', '暫無待辦審批', 'No approvals waiting'],
  applicant: ['申请人', '申請人', 'Requested by'],
  reason: ['申请原因', '申請原因', 'Reason'],
  suggestion: ['智能建议', '智能建議', 'Suggestion'],
  pass: ['通过', '批准', 'Approve'],
  refuse: ['驳回', '拒絕', 'Reject'],
  whyRefused: ['请填写驳回原因', '請填寫拒絕原因', 'Enter a reason'],
  passed: ['{0}已通过', '{0}已批准', 'Approved by {0}'],
  refused: ['{0}已驳回', '{0}已拒絕', 'Rejected by {0}'],
  remark: ['审批意见', '審批意見', 'Decision note'],
  pending: ['审批中', '審批中', 'Waiting for a decision'],
  goOn: ['去指定服务人员', '指定服務人員', 'Assign service staff'],
  nowPassed: ['已通过', '已批准', 'Approved'],
  nowRefused: ['已驳回', '已拒絕', 'Rejected'],
});

/**
 * The numbers are sent to the gateway as `operation`, so they are part of its contract and can't
 * be renumbered here alone.
 */
const [PASS, REFUSE] = [1, 2];

/**
 * The process id of the list goes on as `instanceId`, the name that the detail view and its
 * gateway calls use.
 */
const line = ({ processId, processName, bpmAgentSuggestionDesc }: Approval) =>
  row([h('div', processName), bpmAgentSuggestionDesc && h('small', bpmAgentSuggestionDesc)], '', () =>
    open('processDetails', { instanceId: processId }),
  );

show(
  {
    '': async () => {
      const { approveList } = await call<{ approveList: readonly Approval[] }>('app.homepage.getTodoTasksInfo');
      return {
        title: text('title'),
        body: approveList.length
          ? h('section.card.wide', h('h2', text('waiting')), approveList.map(line))
          : empty(text('none')),
      };
    },
    processDetails: async ({ instanceId }) => {
      // Kept as a function because it runs twice: to draw the page, and again after a decision.
      const load = () => call<Detail>('app.csuperv.process.detail', { instanceId });
      const detail = await load();
      const { processName, processKey: flowKey, applicant, reason, fields, bpmAgentSuggestionDesc } = detail;
      const { decision, gap, isDecidedElsewhere } = detail;
      // `settle` receives the running request, a way to read the recorded decision afresh, and the
      // words for the outcome. The `detail` loaded above was fetched before the decision, so it
      // can't serve for that check.
      const decide = (operation: number, remark?: string) =>
        settle(
          call('app.csuperv.acceptance.operation', { instanceId, operation, remark }),
          async () => (await load()).decision,
          text(operation === PASS ? 'nowPassed' : 'nowRefused'),
        );
      // Made once for each drawing of the page, outside `refuse`, so opening the question again
      // uses the same field.
      const remark = field({ label: text('remark'), hint: text('whyRefused') });
      const refuse = async () => {
        // Backing out of the question ends here, with nothing sent.
        if (!(await askFirst(text('refuse'), remark.element, text('refuse')))) return;
        // A rejection needs a reason; with an empty field the error stops it before the gateway is
        // called. Approving passes no remark and has no such condition.
        if (!remark.read()) throw new Error(text('whyRefused'));
        await decide(REFUSE, remark.read());
      };
      // Hands over to the application's own page, where the missing details are filled in; it
      // needs the process key as `flowKey` besides the id.
      const goOn = () =>
        tell('jumpToPage', { params: { routeName: 'CircleFriendApprove', props: { instanceId, flowKey } } });
      // Optional parts appear just when their value is present. The foot has no buttons once there
      // is a decision or when it is made elsewhere. With a gap, the button for approving gives way
      // to the one that leads to the form, but rejecting stays possible.
      return {
        title: text('title'),
        body: [
          card(
            processName,
            row(text('applicant'), applicant),
            fields.map(([name, value]) => row(name, value)),
          ),
          reason && card(text('reason'), h('p', reason)),
          bpmAgentSuggestionDesc && card(text('suggestion'), h('p', bpmAgentSuggestionDesc)),
          decision &&
            h(
              decision.isPassed ? 'p.done' : 'p.attention',
              text(decision.isPassed ? 'passed' : 'refused', decision.by),
            ),
          decision?.remark && card(text('remark'), h('p', decision.remark)),
          gap && h('p.attention', gap),
          isDecidedElsewhere && h('p.attention', text('pending')),
        ],
        foot: !decision &&
          !isDecidedElsewhere && [
            button(text('refuse'), refuse),
            gap ? button(text('goOn'), goOn, 'main') : button(text('pass'), () => decide(PASS), 'main'),
          ],
      };
    },
  },
  text('title'),
);

// Decided on a page of the application, or by a colleague.
onReturn(refresh);
