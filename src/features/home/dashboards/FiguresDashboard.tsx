import { ListEmptyImage } from '#/components/list/ListEmptyImage';
import { PageContainer } from '#/components/page/PageContainer';
import { useCommonStyles } from '#/components/styles';
import { JumpTypeEnum } from '#/features/permissions/jumpRecord';
import { isHaveModulePower } from '#/features/permissions/modulePower';
import type { ModuleApp } from '#/features/permissions/powerRecords';
import { t } from '#/i18n/i18n';
import { isPrdEnv } from '#/shell/config';
import { isNewHomeEnabled } from '#/shell/edition';
import { kiv_salesTarget_qz_uuid, personnel_commision_ma_uuid, wob_ma_uuid } from '#/shell/miniApps';
import { useSelect } from '#/shell/store';
import { type DashboardAnswers, WebDashboard } from './WebDashboard';

export interface FiguresDashboardProps {
  /** The data mini-app, as its tab would open it. */
  extras?: { targetUuid?: string; path?: string; uriParams?: Record<string, unknown> };
  fromPage?: string;
  /** May see the figures of all, whatever the menus say. */
  isMixAll?: boolean;
}

/** Who may not see the figures of the store sees their own. */
const ownFigures = [kiv_salesTarget_qz_uuid, personnel_commision_ma_uuid];

/** The mini-app with the figures that a staff member may see; undefined when their menus grant none. */
function figuresAppOf(modules: readonly ModuleApp[], wanted: string, isMixAll = false): string | undefined {
  if (isMixAll) return wanted;
  const jumpType = JumpTypeEnum.ostra;
  return [wanted, ...ownFigures].find((uuid) => isHaveModulePower(modules, { jumpType, uuid }));
}

interface Props extends FiguresDashboardProps {
  name: string;
  answers?: DashboardAnswers;
}

/** The tab with sales figures. */
export function FiguresDashboard({ name, extras, fromPage, isMixAll, answers }: Props) {
  const s = useCommonStyles();
  const modules = useSelect((state) => state.PowerInfo.totalModuleApps);
  const debugUri = useSelect((state) => state.miniApp.debugUri);
  const wanted = extras?.targetUuid || wob_ma_uuid;
  const miniAppUid = figuresAppOf(modules, wanted, isMixAll);
  if (!miniAppUid) {
    return (
      <PageContainer title={t('newHomeFooterData')} hasBottomTabBar={isNewHomeEnabled()} style={s.bgColorGray}>
        <ListEmptyImage text={t('noAccessPermission')} />
      </PageContainer>
    );
  }
  return (
    <WebDashboard
      key={miniAppUid}
      name={name}
      miniAppUid={miniAppUid}
      {...(miniAppUid === wanted && { path: extras?.path, uriParams: extras?.uriParams })}
      fromPage={fromPage}
      debugUri={isPrdEnv ? undefined : debugUri}
      answers={answers}
    />
  );
}
