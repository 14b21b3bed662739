/*
 * Shows a coming-soon screen under the name of the mini-app that `extras.targetUuid` points to. A
 * fixed title wins over the name of the matching module in the store. The close handler serves
 * both the screen's back button and the back key.
 */
import ComingSoonView from '#/components/common/ComingSoonView';
import { getLocalizedDisplayName } from '#/features/permissions/powerInfoAdapter';
import { type MessageKey, t } from '#/i18n/i18n';
import { kiv_pay_uuid, kiv_workOrder_m_uuid } from '#/shell/miniApps';
import { useSelect } from '#/shell/store';
import { useBackKey } from '#/shell/useBackKey';

export interface CommonMiniAppProps {
  fromPage?: string;
  backInfo?: { routeName: string; params?: object };
  customCloseHandle?: () => void;
  extras?: { targetUuid?: string; path?: string; uriParams?: Record<string, unknown>; [extra: string]: unknown };
}

/** Mini-apps that no menu names. */
const titles: Partial<Record<string, MessageKey>> = {
  [kiv_workOrder_m_uuid]: 'personalCcenter-feedback',
  [kiv_pay_uuid]: 'cashierDesk',
};

/** The page that runs a mini-app. */
export default function CommonMiniAppView({ extras, customCloseHandle }: CommonMiniAppProps) {
  const menu = useSelect((state) =>
    state.PowerInfo.totalModuleApps.find((module) => module.miniAppCode === extras?.targetUuid),
  );
  // True tells that the key has been dealt with. Without a close handler the answer is false,
  // which leaves the key to whoever is asked next.
  useBackKey(() => {
    customCloseHandle?.();
    return Boolean(customCloseHandle);
  });
  const titleKey = titles[extras?.targetUuid ?? ''];
  const title = titleKey ? t(titleKey) : getLocalizedDisplayName(menu?.moduleName, menu?.moduleNameKey);
  return <ComingSoonView title={title} onBack={customCloseHandle} />;
}
