import { request } from '#/net/request';
import { defineModel } from '#/shell/store';

const queryDailyTaskList = (params: { taskCode?: string }) =>
  request<object>({ functionId: 'app.daily.survey.task.query', method: 'GET', params });

interface Query {
  payload: { taskCode?: string };
  /** Gets what waits for an answer today, which may be empty. */
  callBack?: (task: object) => void;
}

/** The question of the day. The home asks for it by itself, so failures stay silent. */
export const dailyQuestion = defineModel({
  namespace: 'DailyQuestion',
  state: {},
  effects: {
    async getDailyTask({ payload: { taskCode }, callBack }: Query): Promise<void> {
      const { success, data } = await queryDailyTaskList({ taskCode });
      if (success && data) callBack?.(data);
    },
  },
});

declare module '#/shell/store' {
  interface Models {
    DailyQuestion: typeof dailyQuestion;
  }
}
