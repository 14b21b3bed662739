/*
 * Answers the mini-apps for store tasks, news and work orders by joining fixed content with what
 * staff have reported. Tasks belong to the store of the call, work orders to the pin of the
 * caller. A refusal comes back as success false with a message to show, and nothing is stored in
 * that case.
 */
import dayjs from 'dayjs';
import { uploadAddress } from '../core/files';
import type { GatewayFunctions } from '../core/types';
import { news } from '../home/data/news';
import { TIME } from '../order/data/orderBook';
import { staffByPin } from '../session/data/staff';
import { storeOf } from '../session/storeOf';
import { articles } from './data/articles';
import { report, reportOf, storeTasks } from './data/storeTasks';
import { addWorkOrder, workOrdersOf } from './data/workOrders';

/** What the mini-apps for tasks, news and work orders ask, beside the functions that the application uses too. */
export const miniAppServicesFunctions: GatewayFunctions = {
  'app.storeTask.list'(_, call) {
    const { id = 0, name = '' } = storeOf(call) ?? {};
    // The days are replaced by a date counted from today, so a task with 1 day is due tomorrow
    // whenever the list is asked for. A task without a report is still open.
    const tasks = storeTasks.map(({ days, ...task }) => ({
      ...task,
      due: dayjs().add(days, 'day').format('YYYY-MM-DD'),
      report: reportOf(id, task.code),
    }));
    return { data: { storeName: name, tasks } };
  },
  'app.storeTask.photoAddress': () => ({ data: uploadAddress() }),
  'app.storeTask.finish'({ code, photo }: { code: string; photo?: string }, call) {
    const { id = 0 } = storeOf(call) ?? {};
    const task = storeTasks.find((one) => one.code === code);
    if (!task) return { success: false, message: '任务不存在' };
    // Reports are kept by store and task, so one colleague's report closes the task for the whole
    // store, and this check keeps a second one from replacing it.
    if (reportOf(id, code)) return { success: false, message: '此任务已由同事完成' };
    if (task.needsPhoto && !photo) return { success: false, message: '请先拍照' };
    report(id, code, { by: staffByPin(call.pin)?.name ?? '', at: dayjs().format(TIME), photo });
    return {};
  },

  'app.news.article'({ code }: { code: string }) {
    const found = news.find((article) => article.code === code);
    if (!found) return { success: false, message: '资讯已下架' };
    // Counted back from today, so an article keeps its age. The hour is fixed text in the format.
    const beginTime = dayjs().subtract(found.daysAgo, 'day').format('YYYY-MM-DD 09:00:00');
    return { data: { title: found.title, beginTime, paragraphs: articles[code] ?? [] } };
  },

  'app.workOrder.list': (_, { pin = '' }) => ({ data: workOrdersOf(pin) }),
  'app.workOrder.create'({ type, description, responseId }: Record<string, string>, { pin = '' }) {
    // A description of nothing but spaces is refused; one that passes is kept as it was typed,
    // spaces included.
    if (!type || !description?.trim()) return { success: false, message: '请填写问题描述' };
    const code = addWorkOrder({ pin, type, description, responseId, createTime: dayjs().format(TIME) });
    return { data: { code } };
  },
};
