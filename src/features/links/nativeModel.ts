import { toast } from '#/components/dialog/KivToast';
import { KivAppUtil, type LaunchOptions, launchOptionKeyEnum } from '#/host/KivAppUtil';
import { t } from '#/i18n/i18n';
import { within } from '#/shell/clock';
import { AppLog } from '#/shell/log';
import { defineModel, type Effects, mergeState } from '#/shell/store';
import { type JumpRecord, type Launch, parseLaunchData } from './launchJump';
import { checkPermission } from './launchPermission';
import { setNativeLaunchTracking } from './launchTracks';

/** How far the way from the start to the home has come. */
const launchStepEnum = {
  START: 'start',
  LOGIN_END: 'loginEnd',
  TENANT_CHOOSE_START: 'tenantChooseStart',
  TENANT_CHOOSE_END: 'tenantChooseEnd',
  PRODUCT_APP_CHOOSE_START: 'productAppChooseStart',
  PRODUCT_APP_CHOOSE_END: 'productAppChooseEnd',
  END: 'end',
} as const;
export type LaunchStep = (typeof launchStepEnum)[keyof typeof launchStepEnum];

/** How long the start waits for what the application was opened with. */
const PATIENCE = 5000;

interface NativeState {
  /** What a shortcut or an address asked for and that hasn't been opened yet. */
  cacheLaunchData: LaunchOptions | null;
  launchStep: LaunchStep;
  /** The change of organization or store for whose end launches and notices wait. */
  waitsFor: object | null;
}

const state: NativeState = { cacheLaunchData: null, launchStep: launchStepEnum.START, waitsFor: null };

/** The cached launch and what it opens, or nothing when nothing is cached. */
function readCache({ select }: Effects): { launchData: LaunchOptions; jump: JumpRecord | undefined } | undefined {
  const launchData = select((s) => s.nativeModel.cacheLaunchData);
  if (!launchData || !Object.keys(launchData).length) return undefined;
  const jump = parseLaunchData(launchData);
  if (!jump) AppLog.w('nativeModel', '启动数据无法解析');
  return { launchData, jump };
}

async function takeLaunchOptions({ put }: Effects): Promise<void> {
  const { shortcut, url, push } = launchOptionKeyEnum;
  const options = await within(PATIENCE, KivAppUtil.getAppLaunchOptions([shortcut, url, push]));
  const { [push]: cachePushMessageArgs, ...cacheLaunchData } = options;
  if (cachePushMessageArgs) {
    AppLog.i('消息推送', JSON.stringify(cachePushMessageArgs));
    put({ type: 'messageCenter/updateState', payload: { cachePushMessageArgs } });
  }
  put({ type: 'nativeModel/updateState', payload: { cacheLaunchData, launchStep: launchStepEnum.START } });
}

/** Tells early that no edition of the account has what the launch asks for. */
async function handleLaunchDataInProductAppChooseStart(tools: Effects): Promise<void> {
  const { launchData, jump } = readCache(tools) ?? {};
  if (!launchData || !jump || jump.multiProductAppPermissionConfig) return;
  const options = { isCheckCurrentProductApp: false, isAllowCheckShop: false };
  if ((await checkPermission(jump, options, tools)).type === 'pass') return;
  setNativeLaunchTracking(launchData);
  toast(t('currentTenantNoMenuPermission'), 3000);
  tools.put({ type: 'nativeModel/resetCacheLaunchData' });
}

/** Most starts have nothing to open. */
async function openTarget(launch: Launch, isReceiveNativeMessage: boolean, tools: Effects): Promise<void> {
  const { pageJumpHandle } = await import('./openLaunchTarget');
  return pageJumpHandle(launch, isReceiveNativeMessage, tools);
}

async function handleLaunchDataInProductAppChooseEnd(tools: Effects, noCacheDataCb?: () => void): Promise<void> {
  const { launchData, jump } = readCache(tools) ?? {};
  if (launchData) setNativeLaunchTracking(launchData);
  if (launchData && jump) return openTarget({ launchData, jump }, false, tools);
  tools.put({ type: 'nativeModel/updateState', payload: { launchStep: launchStepEnum.END } });
  noCacheDataCb?.();
}

async function handleLaunchDataInEnd(tools: Effects, isReceiveNativeMessage: boolean): Promise<void> {
  const { launchData, jump } = readCache(tools) ?? {};
  if (launchData) setNativeLaunchTracking(launchData);
  if (launchData && jump) await openTarget({ launchData, jump }, isReceiveNativeMessage, tools);
}

interface StepAction {
  payload: { launchStep: LaunchStep; isReceiveNativeMessage?: boolean };
  /** The way on when nothing waits to be opened. */
  noCacheDataCb?: () => void;
}

/** Carries what a shortcut or an address asks for across the login, and opens it once its menus are known. */
export const nativeModel = defineModel({
  namespace: 'nativeModel',
  state,
  effects: {
    async handleNativeCacheLaunchData({ payload, noCacheDataCb }: StepAction, tools: Effects): Promise<void> {
      const { launchStep, isReceiveNativeMessage = false } = payload;
      switch (launchStep) {
        case launchStepEnum.START:
          return takeLaunchOptions(tools);
        case launchStepEnum.TENANT_CHOOSE_START:
          // Whoever looks at the choice while at work may leave it at that.
          if (tools.select((s) => s.nativeModel.launchStep) !== launchStepEnum.END)
            tools.put({ type: 'nativeModel/updateState', payload: { launchStep } });
          return;
        case launchStepEnum.PRODUCT_APP_CHOOSE_START:
          tools.put({ type: 'nativeModel/updateState', payload: { launchStep } });
          return handleLaunchDataInProductAppChooseStart(tools);
        case launchStepEnum.PRODUCT_APP_CHOOSE_END:
          return handleLaunchDataInProductAppChooseEnd(tools, noCacheDataCb);
        case launchStepEnum.END:
          return handleLaunchDataInEnd(tools, isReceiveNativeMessage);
        default:
          noCacheDataCb?.();
      }
    },

    /** A shortcut was tapped or an address opened while the application runs. Before the login it only waits. */
    async receiveNativeMessageHandler(
      { payload }: { payload: { launchData: LaunchOptions } },
      { put, select }: Effects,
    ): Promise<void> {
      const { launchStep, waitsFor } = select((s) => s.nativeModel);
      put({ type: 'nativeModel/updateState', payload: { cacheLaunchData: payload.launchData } });
      if (launchStep === launchStepEnum.START || waitsFor) return;
      await put({
        type: 'nativeModel/handleNativeCacheLaunchData',
        payload: { launchStep, isReceiveNativeMessage: true },
      });
    },
  },
  reducers: {
    updateState: mergeState<NativeState>,
    resetState: (): NativeState => state,
    resetCacheLaunchData: (state: NativeState): NativeState => ({ ...state, cacheLaunchData: null }),
  },
});

declare module '#/shell/store' {
  interface Models {
    nativeModel: typeof nativeModel;
  }
}
