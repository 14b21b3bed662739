/*
 * Runs the mini-app SDK's update checks against a gateway served locally, to see that the two
 * agree on versions, package addresses and the need for an update. Before each case the
 * application and the connection are set up again, and the SDK's shared Global gets its first
 * values back.
 */
import { beforeEach, expect, it } from 'vitest';
import { freshApp } from '#/../tests/freshApp';
import { connect, serveGateway } from '#/../tests/localGateway';
import { Global } from '#/features/miniapp/sdk/Global';
import { hostConfig } from '#/features/miniapp/sdk/hostConfig';
import { checkClientBindAndUpdate, checkOstraAppVersion } from '#/features/miniapp/sdk/services';
import { growth_center_ma_uuid as uid } from '#/shell/miniApps';
import { createGateway } from '../core/gateway';

const before = { ...Global };
serveGateway();
beforeEach(() => {
  freshApp();
  connect();
  // The host's settings come last, so they win over the values copied at the start.
  Object.assign(Global, before, hostConfig());
});

const check = async (question: object) =>
  (await checkOstraAppVersion({ uid, clientUid: 'c', resourceStatus: 1, ...question })).data;

it('offers the newest package of a mini-app, and no other', async () => {
  // No version is sent, as if nothing were installed, so an update is due. The result is taken out
  // to let the rest be compared exactly.
  const { result, ...answer } = (await check({})) ?? {};
  expect(answer).toEqual({ binding: true, needUpdate: true });
  expect(await check({ version: result?.version })).toMatchObject({ needUpdate: false });
  expect(await check({ uid: 'unknown' })).toEqual({ binding: false, needUpdate: false });

  const statusOf = async (path: string) => (await createGateway()(new Request(`http://localhost${path}`))).status;
  expect(result?.resourceUrl).toBe(`/gateway/miniapps/growth/${result?.version}.zip`);
  // A package is served only when its folder is registered and the file is named after the current
  // version; otherwise the answer is 404.
  expect(await statusOf('/gateway/miniapps/growth/old.zip')).toBe(404);
  expect(await statusOf('/gateway/miniapps/kit/old.zip')).toBe(404);
});

it('names an update for what is installed, and only for that', async () => {
  const updates = async (localAppVersions: { uid: string; version: string; resourceStatus: number }[]) => {
    const { data = [] } = await checkClientBindAndUpdate({ clientUid: 'c', localAppVersions });
    return data.filter(({ needUpdate }) => needUpdate).map((app) => app.uid);
  };
  // Unlike the check of a single app, this one names no update for an app that is not installed.
  expect(await updates([])).toEqual([]);
  expect(await updates([{ uid, version: 'old', resourceStatus: 1 }])).toEqual([uid]);
});
