/*
 * Lists work orders and takes new ones, without writing the same one twice when an answer is lost.
 * The two pages share `created` and `form`, which outlive a single showing: the creation page
 * shows the number if there is one, else the form already begun, else a new form. A submission
 * sets the first and clears the second, and the list clears the number again.
 */
import { tell } from '../kit/bridge';
import { button, card, empty, field, h } from '../kit/elements';
import { call } from '../kit/gateway';
import { goBack, open, refresh, show, type View } from '../kit/page';
import { dayOf, wording } from '../kit/texts';

const text = wording({
  title: ['工单', '工單', 'Work orders'],
  create: ['新建工单', '新增工單', 'New work order'],
  none: ['暂无工单', '暫無工單', 'No work orders yet'],
  kind: ['问题类型', '問題類型', 'Kind'],
  description: ['问题描述', '問題描述', 'Description'],
  hint: ['请输入操作步骤和看到的提示', '請輸入操作步驟及看到的提示', 'Enter what was done and what was shown'],
  missing: ['请输入问题描述', '請輸入問題描述', 'Enter a description'],
  trace: ['请求编号', '要求編號', 'Request number'],
  submit: ['提交', '提交', 'Submit'],
  submitted: ['提交成功', '已提交', 'Submitted'],
  done: ['完成', '完成', 'Done'],
  help: ['联系客服', '聯絡客戶服務', 'Customer service'],
  waiting: ['处理中', '處理中', 'In progress'],
  answered: ['已回复', '已回覆', 'Answered'],
});

interface WorkOrder {
  code: string;
  description: string;
  createTime: string;
  reply?: string;
}

const line = ({ code, description, createTime, reply }: WorkOrder) =>
  card(
    '',
    h(
      'div.row',
      h('small', `${code}  ${dayOf(createTime)}`),
      h(reply ? 'span.done' : 'span.attention', text(reply ? 'answered' : 'waiting')),
    ),
    h('p', description),
    reply && h('p.quiet', reply),
  );

/** The number of what was just written. */
let created = '';
/** The page of one that was begun, with what stands in it. */
let form: View | undefined;

const list = () => call<readonly WorkOrder[]>('app.workOrder.list');

show(
  {
    '': async () => {
      // Without this, the next visit to the creation page would show the old confirmation instead
      // of a form.
      created = '';
      const orders = await list();
      return {
        title: text('title'),
        body: orders.length ? orders.map(line) : empty(text('none')),
        foot: [button(text('help'), () => tell('toTolkH5')), button(text('create'), () => open('orderCreate'), 'main')],
      };
    },
    orderCreate: async ({ responseId = '' }) => {
      if (created) {
        return {
          title: text('create'),
          body: h('section.card.wide.centre', h('h2.done', text('submitted')), h('p.quiet', created)),
          foot: button(text('done'), goBack, 'main'),
        };
      }
      // Giving back the same view keeps what was typed when the page is shown again.
      if (form) return form;
      // `known` holds the orders from before this form was sent, so that `written` can tell a new
      // order from an older one with the same description.
      const [types, known] = await Promise.all([
        call<readonly { code: string; name: string }[]>('app.feedback.type.query'),
        list(),
      ]);
      const kind = field({ label: text('kind'), choices: types.map(({ code, name }) => [code, name] as const) });
      const description = field({ label: text('description'), hint: text('hint'), isLong: true });
      const create = () =>
        call<Pick<WorkOrder, 'code'>>('app.workOrder.create', {
          type: kind.read(),
          description: description.read(),
          responseId,
        });
      /** What was written though no answer came. */
      const written = async () =>
        (await list()).find(
          (one) => one.description === description.read() && !known.some(({ code }) => code === one.code),
        );
      let isSecond = false;
      const submit = async () => {
        if (!description.read()) throw new Error(text('missing'));
        // From the second press on, the list is searched before anything is created. If the first
        // try failed and its order turned up only later, that order is taken and no second one is
        // made.
        const earlier = isSecond ? await written() : undefined;
        isSecond = true;
        // A failed call may still have written the order, so the list is asked once more. The
        // error goes on only if nothing new with this description is there.
        const order =
          earlier ??
          (await create().catch(async (error: unknown) => {
            const late = await written();
            if (!late) throw error;
            return late;
          }));
        // Both are set before the refresh, which would otherwise show the form again.
        created = order.code;
        form = undefined;
        await refresh();
      };
      form = {
        title: text('create'),
        body: card('', kind.element, description.element, responseId && h('p.quiet', `${text('trace')} ${responseId}`)),
        foot: button(text('submit'), submit, 'main'),
      };
      return form;
    },
  },
  text('title'),
);
