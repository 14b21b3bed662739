/*
 * Runs the permission dialogs and the host modules behind them, once as Android and once as iOS.
 * Each describe loads its own set of modules through `onSystem` and puts fakes on `system.host`,
 * where the modules look for the native side. On Android `showCommon` is replaced, so a test holds
 * the props of the dialog and plays the user by calling `onConfirm` or `onCancel`. The modules are
 * loaded once per describe, so whatever they remember carries over from test to test.
 */
import { beforeAll, beforeEach, describe, expect, it, vi } from 'vitest';
import { onSystem } from '#/../tests/onSystem';

/**
 * Dynamic imports, so that the modules are evaluated when this function is called and not when the
 * test starts, as static imports would be.
 */
async function load() {
  const [{ AppState }, { KivDialog }, dialog, permission, { KivPermission }, { KivTencentLbs }] = await Promise.all([
    import('react-native'),
    import('./KivDialog'),
    import('./permissionDialog'),
    import('#/host/permission'),
    import('#/host/KivPermission'),
    import('#/host/KivTencentLbs'),
  ]);
  return { AppState, KivDialog, ...dialog, ...permission, KivPermission, KivTencentLbs };
}

type System = Awaited<ReturnType<typeof onSystem<Awaited<ReturnType<typeof load>>>>>;
type Dialog = Parameters<System['KivDialog']['showCommon']>[0];

describe('on Android', () => {
  let system: System;
  const host = { checkPermission: vi.fn(), requestPermission: vi.fn(), openAppSetting: vi.fn() };
  let dialog: Dialog | undefined;

  beforeAll(async () => {
    system = await onSystem('android', load);
  });
  beforeEach(() => {
    // The same three fakes serve all tests here, so calls and answers of the test before have to
    // go first. After the reset they answer undefined; only `requestPermission` gets a default,
    // code 1, which counts as a refusal.
    for (const method of Object.values(host)) method.mockReset();
    host.requestPermission.mockImplementation(async () => ({ code: 1 }));
    system.host.KivNativeUtil = host;
    dialog = undefined;
    // Keeps the props for the test and still puts an empty dialog up through `show`, so that there
    // is something on top which another dialog can push aside.
    vi.spyOn(system.KivDialog, 'showCommon').mockImplementation((props) => {
      dialog = props;
      system.KivDialog.show({});
    });
  });

  it('asks once for each permission that is named', async () => {
    host.requestPermission.mockImplementation(async () => ({ code: 0 }));
    // Of the four entries the repeated CAMERA and the empty name drop out, which leaves two calls
    // to the host. ALBUM is asked for under Android's name for writing to the storage.
    const permission = ['CAMERA', 'CAMERA', '', 'ALBUM'] as 'CAMERA'[];
    expect(await system.checkAndRequestPermission({ permission })).toBe(true);
    expect(host.requestPermission.mock.calls).toEqual([
      ['android.permission.CAMERA'],
      ['android.permission.WRITE_EXTERNAL_STORAGE'],
    ]);
    expect(dialog).toBeUndefined();
  });

  // The empty list ends before anything is asked. `toString` is a name that every plain object
  // inherits, so a careless lookup in a table of permissions would find something for it. The
  // custom dialog flag keeps a refusal from waiting for an answer.
  it.each([[[]], ['toString']])('refuses %o', async (permission) => {
    const request = { permission: permission as 'CAMERA', isCustomPermissDialog: true };
    expect(await system.checkAndRequestPermission(request)).toBe(false);
    expect(host.requestPermission).not.toHaveBeenCalled();
  });

  it('shows no dialog to callers that have their own', async () => {
    const request = { permission: 'RECORD_AUDIO', isCustomPermissDialog: true } as const;
    expect(await system.checkAndRequestPermission(request)).toBe(false);
    expect(dialog).toBeUndefined();
  });

  it('answers false when the user closes the dialog', async () => {
    const answer = system.checkAndRequestPermission({ permission: 'CAMERA' });
    // The dialog comes only after the host's refusal has arrived, hence the wait. Its texts are
    // the defaults, as the request names none.
    await vi.waitFor(() => expect(dialog).toMatchObject({ title: '权限未开启', confirm: '前往设置' }));
    dialog?.onCancel?.();
    expect(await answer).toBe(false);
  });

  it('answers false when another dialog takes the place of its own', async () => {
    const answer = system.checkAndRequestPermission({ permission: 'CAMERA' });
    await vi.waitFor(() => expect(dialog).toBeDefined());
    system.KivDialog.show({});
    expect(await answer).toBe(false);
  });

  // CAMERA is confirmed at 900 ms, which would set the check for 1900. STORAGE is confirmed at
  // 1800, which moves the one shared timer to 2800. So at 2799 nobody has an answer, and a
  // millisecond later both have theirs, in the order they asked.
  it('looks again a second after the settings were opened, also for those who asked before', async () => {
    vi.useFakeTimers();
    host.checkPermission.mockImplementation(async (name: string) => name === 'android.permission.CAMERA');
    const answers: unknown[] = [];
    for (const permission of ['CAMERA', 'STORAGE'] as const) {
      system.checkAndRequestPermission({ permission }).then((granted) => answers.push([permission, granted]));
      await vi.advanceTimersByTimeAsync(900);
      dialog?.onConfirm?.();
    }
    await vi.advanceTimersByTimeAsync(999);
    expect(host.openAppSetting).toHaveBeenCalledTimes(2);
    expect(answers).toEqual([]);
    await vi.advanceTimersByTimeAsync(1);
    expect(answers).toEqual([
      ['CAMERA', true],
      ['STORAGE', false],
    ]);
    // One request for each permission: the second look only checks and doesn't ask the user again.
    expect(host.requestPermission).toHaveBeenCalledTimes(2);
  });

  it('asks again when the user comes back from the settings', async () => {
    let change: (state: 'active' | 'background') => void = () => {};
    const remove = vi.fn();
    vi.spyOn(system.AppState, 'addEventListener').mockImplementation((_event, listener) => {
      change = listener as typeof change;
      return { remove };
    });
    // The first request is denied and leads to the settings, the second, after the return, is
    // granted. Going to the background must not use up an answer, and the listener has to be gone
    // after one return.
    const answers = ['denied', 'granted'];
    const requestPermission = vi.fn(async () => answers.shift());
    system.host.PermissionsAndroid = { checkPermission: async () => false, requestPermission };
    const [granted, giveUp] = [vi.fn(), vi.fn()];
    await system.KivPermission.requestPermission('p', (openSettings) => openSettings(), granted, giveUp);
    change('background');
    expect(requestPermission).toHaveBeenCalledTimes(1);
    change('active');
    await vi.waitFor(() => expect(granted).toHaveBeenCalledTimes(1));
    expect(requestPermission).toHaveBeenCalledTimes(2);
    expect(remove).toHaveBeenCalledTimes(1);
    expect(giveUp).not.toHaveBeenCalled();
  });

  it('has no location when the user refuses', async () => {
    system.host.KivTencentLbs = { requestLocationAuth: async () => false };
    expect(await system.KivTencentLbs.getLocationInfo('key')).toEqual({ code: -2, msg: '没有定位权限' });
  });
});

describe('on iOS', () => {
  let system: System;
  beforeAll(async () => {
    system = await onSystem('ios', load);
  });

  // The status counts as granted when it is 0, be it a number or a string; a missing one is a
  // refusal.
  it.each([
    [{ status: 0 }, true],
    [{ status: '0' }, true],
    [{ status: 2 }, false],
    [{}, false],
  ])('takes the camera authority %o as %s', async (authority, granted) => {
    system.host.KivNativeUtil = { checkCameraAuthOnly: async () => authority };
    expect(await system.checkPermission('CAMERA')).toBe(granted);
  });

  it('needs no permission for files and only checks that for notifications', async () => {
    system.host.KivNativeUtil = { checkNotificationOpen: async () => false };
    expect(await system.requestPermission('STORAGE')).toBe(true);
    expect(await system.requestPermission('NOTIFICATION')).toBe(false);
  });

  // An earlier refusal gives code -3 here, whereas a refusal to the question itself gives -2 in
  // the Android test.
  it('never asks for the location after a refusal', async () => {
    const requestLocationAuth = vi.fn();
    system.host.KivTencentLbs = { checkLocationAuth: async () => false, requestLocationAuth };
    expect(await system.KivTencentLbs.getLocationInfo('key')).toMatchObject({ code: -3 });
    expect(await system.KivTencentLbs.requestLocationAuth()).toBe(false);
    expect(requestLocationAuth).not.toHaveBeenCalled();
  });
});
