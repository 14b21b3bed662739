import { buildSpm, SPM_A, SPM_B } from '#/shell/spm';
import { spmTrackClick, spmTrackPv } from '#/shell/track';

export const loginPagePvTrack = (): void => spmTrackPv(`${SPM_A}.${SPM_B.Login}`, 'W_Selvo_loginPagePV', 'Login');

export const loginClickTrack = (login: Record<string, unknown>): void =>
  spmTrackClick(buildSpm(SPM_B.Login, 'c00008432', 'loginBtn'), 'W_Selvo_loginClick', '登录', {}, login);

/** @public */
export const loginTypeClickTrack = (type: string, login: Record<string, unknown> = {}): void =>
  spmTrackClick(buildSpm(SPM_B.Login, 'c00008433', type), 'W_Selvo_loginTypeClick', '登录方式', {}, login);

/** The host knows no identifier of its device. */
export const setLoginDeviceIdNullClick = (device: Record<string, unknown>): void =>
  spmTrackClick(
    buildSpm(SPM_B.Monitor, 'c00009950', 'loginDeviceIdNull'),
    'W_Selvo_login_deviceId_null',
    '登录设备id为空',
    {},
    device,
  );
