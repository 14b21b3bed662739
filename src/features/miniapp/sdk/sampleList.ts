import { daily_questions_uuid, growth_center_ma_uuid, store_tasks_ma_uuid, wob_ma_uuid } from '#/shell/miniApps';

/** Mini-apps as the platform would list them, to try a list with. */
export const getMaListData = {
  success: true,
  code: '200',
  message: null,
  data: [
    { name: '数据看板', uid: wob_ma_uuid, logo: '', path: '/', uriParams: { code: 'sales' }, noStatusBarArea: true },
    {
      name: '门店任务',
      uid: store_tasks_ma_uuid,
      logo: '',
      path: '/',
      uriParams: { code: 'open' },
      noStatusBarArea: false,
    },
    { name: '每日一答', uid: daily_questions_uuid, logo: '' },
    { name: '成长中心', uid: growth_center_ma_uuid, logo: '' },
  ],
};
