import { kiv_newsNotice_ostra_uuid } from '#/shell/miniApps';
import { WebDashboard } from './WebDashboard';

interface Props {
  /** Values for the page, in its address. */
  pageParams?: Record<string, unknown>;
  /** "/noticeDetail" for an article, which `pageParams` names. */
  path?: string;
  fromPage?: string;
  debugUri?: string;
}

/** The news tab. Another article opens anew. */
export default function NewsDashboardView({ pageParams, ...rest }: Props) {
  return (
    <WebDashboard
      key={JSON.stringify([rest.path, pageParams])}
      name="NewsDashboard"
      miniAppUid={kiv_newsNotice_ostra_uuid}
      uriParams={pageParams}
      {...rest}
    />
  );
}
