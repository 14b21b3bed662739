/*
 * Lists a shop's tasks by what is left to do, and opens one to read, photograph and finish.
 * Whether a task has a `report` decides its state throughout: its group, its buttons and whether
 * finishing it has worked. Each page loads the list anew, and the task page picks its task out by
 * code. A photo is uploaded as soon as it is taken, and finishing sends only its address.
 */
import './tasks.css';
import { ask } from '../kit/bridge';
import { button, card, empty, fill, h, row, toast } from '../kit/elements';
import { call, picture, upload } from '../kit/gateway';
import { open, settle, show } from '../kit/page';
import { dayOf, wording } from '../kit/texts';

interface Task {
  code: string;
  title: string;
  detail: string;
  due: string;
  correction?: string;
  needsPhoto?: boolean;
  report?: { by: string; at: string; photo?: string };
}

const text = wording({
  title: ['运营任务', '營運任務', 'Tasks'],
  toStart: ['待发起', '待開始', 'To do'],
  toCorrect: ['待整改', '待改善', 'To correct'],
  done: ['已完成', '已完成', 'Done'],
  none: ['暂无待办任务', '暫無待辦任務', 'No open tasks'],
  due: ['{0}截止', '{0}截止', 'Due {0}'],
  doneBy: ['{0} {1}完成', '{0} {1}完成', 'Done by {0}, {1}'],
  photo: ['拍照', '拍照', 'Take photo'],
  retake: ['重拍', '重拍', 'Retake'],
  finish: ['提交', '提交', 'Submit'],
  finished: ['提交成功', '已提交', 'Submitted'],
  gone: ['任务不存在', '任務不存在', 'This task is gone'],
});

const load = () => call<{ storeName: string; tasks: Task[] }>('app.storeTask.list');
const withCode = (tasks: readonly Task[], code?: string) => tasks.find((one) => one.code === code);

interface Shot {
  code: number;
  message?: string;
  data?: { image_path?: string };
}

/** Takes a photo that tells where and when it was taken, and brings it to the gateway. Nothing when none was taken. */
async function takePhoto(place: string): Promise<string | undefined> {
  const water = {
    enableWatermark: true,
    showWatermarkOnPreview: true,
    showWatermarkTime: true,
    water: place,
    fontSize: 40,
  };
  const { code, message, data } = await ask<Shot>('openMediaCapture', { params: { mode: 'photo', ...water } });
  // Code -1 ends without a toast even if a message came with it; other failures show theirs.
  // Either way the caller gets undefined.
  if (code !== 0 || !data?.image_path) {
    if (message && code !== -1) toast(message);
    return undefined;
  }
  // An address is asked for only once there is a photo. The upload is awaited before `url` is
  // returned, so a task isn't given the address of a picture still on its way.
  const { uploadUrl, url } = await call<{ uploadUrl: string; url: string }>('app.storeTask.photoAddress');
  await upload(uploadUrl, data.image_path);
  return url;
}

/**
 * An open task shows its correction in place of the due date; a reported one shows the due date
 * again.
 */
const line = (task: Task) =>
  row(
    [h('div', task.title), h('small', (!task.report && task.correction) || text('due', dayOf(task.due)))],
    task.report && h('span.done', text('done')),
    () => open('task', { code: task.code }),
  );

show(
  {
    '': async () => {
      const { tasks } = await load();
      // A report outweighs a correction, so no task stands in two groups. Of five tasks with two
      // reported and one of the rest to correct, the groups hold 1, 2 and 2.
      const left = tasks.filter(({ report }) => !report);
      const groups = [
        ['toCorrect', left.filter(({ correction }) => correction)],
        ['toStart', left.filter(({ correction }) => !correction)],
        ['done', tasks.filter(({ report }) => report)],
      ] as const;
      // The notice speaks of open tasks alone and can stand above a card of finished ones.
      return {
        title: text('title'),
        body: [
          !left.length && empty(text('none')),
          groups.map(([name, list]) => list.length > 0 && card(`${text(name)} ${list.length}`, list.map(line))),
        ],
      };
    },
    task: async ({ code }) => {
      const { storeName, tasks } = await load();
      const task = withCode(tasks, code);
      // The code may name a task that the fresh list no longer has.
      if (!task) return { title: text('title'), body: empty(text('gone')) };
      const { report, needsPhoto } = task;
      // Shared by both buttons: `shoot` replaces it and `finish` reads it when pressed.
      let photo = report?.photo;
      const shown = h('div.photo', photo && picture(photo));
      // The check loads the list again and looks for a report on this task, which tells that
      // finishing it arrived.
      const finish = button(
        text('finish'),
        () =>
          settle(
            call('app.storeTask.finish', { code, photo }),
            async () => withCode((await load()).tasks, code)?.report,
            text('finished'),
          ),
        'main',
      );
      // A task that needs a photo can't be submitted until `shoot` has one.
      finish.disabled = Boolean(needsPhoto);
      const shoot = button(text('photo'), async () => {
        // A retake that brings nothing keeps the photo before it. If there was none, `finish`
        // stays as it was.
        photo = (await takePhoto(`${storeName}\n${task.title}`)) ?? photo;
        if (!photo) return;
        fill(shown, picture(photo));
        shoot.textContent = text('retake');
        finish.disabled = false;
      });
      return {
        title: text('title'),
        body: card(
          task.title,
          h('p', task.detail),
          task.correction && !report && h('p.attention', task.correction),
          h('p.quiet', report ? text('doneBy', report.by, dayOf(report.at)) : text('due', dayOf(task.due))),
          shown,
          needsPhoto && !report && shoot,
        ),
        foot: !report && finish,
      };
    },
  },
  text('title'),
);
