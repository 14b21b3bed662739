import { toast } from '#/components/dialog/KivToast';
import { t } from '#/i18n/i18n';
import { Actions, isRoute } from '#/shell/Actions';
import { OrderDetailQuerySceneEnum } from '#/shell/enums';
import { type Lead, SourceTypeEnum } from '../followUpRecords';

interface LeadScreen {
  router: string;
  /** Names the property that takes the number of what opens. */
  codeKey: string;
  /** Names the property that tells where it was opened from. */
  fromKey?: string;
  /** What opens is the order or deposit of the lead's first customer, not the lead. */
  flag?: boolean;
  /** Names the property that takes the customer's account. */
  userPinKey?: string;
}

const ownDetail: LeadScreen = { router: 'TrackingDetailView', codeKey: 'trackCode' };
const documentDetail = { codeKey: 'depositNum', fromKey: 'from', flag: true };

/** What a lead opens, by its source. */
const SourceTypeConfig: Readonly<Partial<Record<number, LeadScreen>>> = {
  [SourceTypeEnum.QKZH]: ownDetail,
  [SourceTypeEnum.ZZQK]: ownDetail,
  [SourceTypeEnum.ZZYY]: ownDetail,
  [SourceTypeEnum.YCHF]: { ...documentDetail, router: 'PrestoreOrderDetails' },
  [SourceTypeEnum.RCDJ]: { ...documentDetail, router: 'DepositDepositDetails' },
  [SourceTypeEnum.XSDD]: {
    router: 'MasterOrderDetail',
    codeKey: 'masterOrderId',
    fromKey: 'from',
    flag: true,
    userPinKey: 'userPin',
  },
  [SourceTypeEnum.TGYH]: ownDetail,
  [SourceTypeEnum.XQQK]: ownDetail,
};

export function openLead({ sourceType = -1, trackCode, trackDetailItems }: Lead, from: string): void {
  const screen = SourceTypeConfig[sourceType];
  const first = trackDetailItems?.[0];
  const code = screen?.flag ? first?.businessNo : trackCode;
  if (!screen || !isRoute(screen.router) || !code) {
    toast(t(screen ? 'leadWithoutDocument' : 'currentVersionNotSupported'), 2000);
    return;
  }
  const { router, codeKey, fromKey, userPinKey } = screen;
  Actions.push({
    routeName: router,
    props: {
      [codeKey]: code,
      ...(fromKey && { [fromKey]: from }),
      ...(userPinKey && { [userPinKey]: first?.customerPin, queryScene: OrderDetailQuerySceneEnum.COMMON }),
    },
  });
}
