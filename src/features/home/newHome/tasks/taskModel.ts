import { defineModel, later } from '#/shell/store';

/** Tasks and approvals of the home. What they answer goes to the caller. */
export const managerTaskDashboard = defineModel({
  namespace: 'ManagerTaskDashboard',
  state: {},
  effects: later(() => import('./taskEffects')),
  reducers: {},
});

declare module '#/shell/store' {
  interface Models {
    ManagerTaskDashboard: typeof managerTaskDashboard;
  }
}
