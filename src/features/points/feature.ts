/*
 * Registers the screens of the points feature together with its model under the name `points`.
 * Each screen is given as a function with a dynamic import, so its module is requested when that
 * function is called and not when this one is loaded.
 */
import { defineFeature, screen } from '#/shell/feature';
import { userPoints } from './pointsModel';

const routes = {
  EmployeePointsHome: screen(() => import('./home/EmployeePointsHome')),
  EmployeePointsPersonal: screen(() => import('./own/EmployeePointsPersonalPage')),
  EmployeePointsBasicOperation: screen(() => import('./operation/EmployeePointsBasicOperation')),
  EmployeePointsAppeal: screen(() => import('./appeal/EmployeePointsAppeal')),
  EmployeePointsAppealResult: screen(() => import('./appeal/EmployeePointsAppealResult')),

  EmployeePointsIssueList: screen(() => import('./store/EmployeePointsIssueRecord')),
  EmployeePointsGrant: screen(() => import('./form/EmployeePointsGrant')),
  EmployeePointsDeductRecord: screen(() => import('./store/EmployeePointsDeductRecord')),
  EmployeePointsDeductPoints: screen(() => import('./form/EmployeePointsDeductPoints')),
  EmployeePointsDeductRule: screen(() => import('./store/EmployeePointsDeductRule')),
};

export const pointsFeature = defineFeature({ name: 'points', models: [userPoints], routes });

declare module '#/shell/feature' {
  // Merges into the interface of the shell. The type is taken from `routes` itself, so a screen
  // added or renamed there changes the known routes without a second list to keep in step.
  interface FeatureRoutes {
    points: typeof routes;
  }
}
