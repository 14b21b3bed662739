/*
 * Checks which assistant assistantHere names for a tenant and the page on top. Tenants marked
 * false and tenants not listed both get the agent, on fewer pages than the chat; a mini-app page
 * has the chat only for a listed targetUuid.
 */
import { expect, test } from 'vitest';
import { type Router, setActions } from '#/shell/Actions';
import { Global } from '#/shell/Global';
import { assistantHere } from './places';

test.each([
  ['F0', 'HomeView', {}, 'chat'],
  ['F0', 'OrderList', {}, 'chat'],
  ['F0', 'ProductCart', {}, undefined],
  ['F0', 'CommonMiniApp', { extras: { targetUuid: 'cps_ma_uuid' } }, 'chat'],
  ['F0', 'CommonMiniApp', { extras: { targetUuid: 'growth_center_ma_uuid' } }, undefined],
  ['F0', 'CommonMiniApp', {}, undefined],
  ['T4', 'Workbenche', {}, 'agent'],
  ['T4', 'OrderList', {}, undefined],
  ['another', 'PersonalCenter', {}, 'agent'],
])('in %s the page %s %j has the assistant: %s', (currTenant, routeName, params, assistant) => {
  Global.identityInfo = { ...Global.identityInfo, currTenant };
  setActions({ getCurrentRoutes: () => [{ routeName, params }] } as Partial<Router> as Router);
  expect(assistantHere()).toBe(assistant);
});
