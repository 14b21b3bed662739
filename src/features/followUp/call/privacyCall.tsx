import { KivDialog } from '#/components/dialog/KivDialog';
import { toast } from '#/components/dialog/KivToast';
import { checkAndRequestPermission } from '#/components/dialog/permissionDialog';
import { TopView } from '#/components/page/TopView';
import { isIOSBefore } from '#/host/iosBefore';
import { KivNativeUtil } from '#/host/KivNativeUtil';
import { PermissionEnum } from '#/host/permission';
import { t } from '#/i18n/i18n';
import { Actions, notePage } from '#/shell/Actions';
import { KivLog } from '#/shell/log';
import { firstOnly, newestOnly } from '#/shell/newest';
import { dispatch } from '#/shell/store';
import { uuid } from '#/shell/utils';
import { dataTypeEnum, type FollowUpRecord, type PrivateNumber } from '../followUpRecords';
import { getPublicIP } from './getPublicIP';
import { PrivacyCallContent } from './PrivacyCallContent';

/** Names the calls of staff who look after customers. */
const PRIVACY_CALL_MARKETING_SOURCE_TYPE = 1012;
/** The calling page needs this version of iOS. */
const IOS_WITH_CALLS = '14.3';

interface Caller {
  /** The staff member's account. */
  userPin?: string;
  /** The phone's public address, where it is known already. */
  userRealIp?: string | null;
  /** Hears which address a call through the calling page was placed with. */
  onIpUpdate?: (address: string | null) => void;
  /** The question before a call closes at the press, also where the call takes a while to prepare. */
  closesAtOnce?: boolean;
}

/** Their encrypted number, or their record in a lead. */
type Customer =
  | { customerPhone: string; record?: undefined }
  | { record: Pick<FollowUpRecord, 'id' | 'sourceType'>; customerPhone?: undefined };

interface Call extends Caller {
  data: PrivateNumber;
  /** False once it was cancelled, its page was left, or somebody else is called. */
  isWanted: () => boolean;
  /** The calling page is about to open. */
  onMkNavigate?: () => void;
}

const calls = newestOnly();

/** Ends the call that is being prepared: nothing is dialled any more. */
export const cancelPrivacyCall = (): void => calls.drop();

/**
 * Calls a customer whose number stays hidden. Another press while the number is on its way is for another customer:
 * the newest counts, and only as long as its page is on top.
 */
export function requestPrivacyCall({ customerPhone, record, ...caller }: Caller & Customer): void {
  const isStillOnTop = notePage();
  const isNewest = calls.begin();
  const isWanted = () => isNewest() && isStillOnTop();
  dispatch({
    type: 'trackingDetail/getPrivateNumber',
    params: record
      ? { customerTrackDetailId: record.id, queryScene: record.sourceType }
      : { customerPhone, userData: { sourceType: PRIVACY_CALL_MARKETING_SOURCE_TYPE } },
    callBack(data) {
      if (!data) KivLog.i('潜客转化', '获取手机号为空');
      else if (isWanted()) confirmCall({ ...caller, data, isWanted });
    },
  });
}

const isThroughPage = ({ dataType }: PrivateNumber) => dataType === dataTypeEnum.MK;

function confirmCall(call: Call): void {
  const { data } = call;
  if (isThroughPage(data) && isIOSBefore(IOS_WITH_CALLS)) {
    toast(t('lowVersionMobileSystemLimitedPleaseUpdate'), 2000);
    return;
  }
  const hide = () => TopView.remove(dialog);
  const [confirm] = firstOnly(() => {
    const placed = executePrivacyCall({ ...call, onMkNavigate: hide });
    if (call.closesAtOnce || !isThroughPage(data)) hide();
    // Where nothing came of it, too: it can't be answered twice.
    else void placed.then(hide);
  });
  KivDialog.show({
    showTitleArea: false,
    contentElement: <PrivacyCallContent number={data} isThroughPage={isThroughPage(data)} />,
    confirmText: t('dialImmediately'),
    onClose() {
      cancelPrivacyCall();
      hide();
    },
    onConfirm: confirm,
  });
  const dialog = KivDialog.viewKey;
}

async function executePrivacyCall(call: Call): Promise<void> {
  try {
    if (isThroughPage(call.data)) await openCallingPage(call);
    else if (call.isWanted()) await KivNativeUtil.callPhone(call.data.privacyNum ?? '');
  } catch (error) {
    KivLog.e('privacyCallUtil executePrivacyCall', error);
    toast(t('callFailed'), 2000);
  }
}

async function openCallingPage({ data, userPin, userRealIp, isWanted, onMkNavigate, onIpUpdate }: Call): Promise<void> {
  const microphone = { permission: PermissionEnum.RECORD_AUDIO, content: t('microphoneForCalls') };
  if (!(await checkAndRequestPermission(microphone)) || !isWanted()) return;
  const address = userRealIp || (await getPublicIP());
  if (!isWanted()) return;
  onMkNavigate?.();
  const { appCode = '', bizKey = '', bizType = 3, customerPhoneEncry = '', route = '', userData } = data;
  Actions.push({
    routeName: 'CustomerAcquisitionH5',
    props: {
      uuid: uuid(),
      appCode,
      bizKey,
      bizType,
      bPin: userPin,
      mobile: customerPhoneEncry,
      voiceLine: route,
      userData,
      userRealIp: address,
    },
  });
  onIpUpdate?.(address);
}
