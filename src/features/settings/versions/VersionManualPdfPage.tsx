/*
 * Shows a version's PDF manual under its title, with a back button that the caller can take over.
 */
import { PageContainer } from '#/components/page/PageContainer';
import { useCommonStyles } from '#/components/styles';
import { KivPdfPreview } from '#/features/miniapp/pdf';
import { Actions } from '#/shell/Actions';

interface Manual {
  url?: string;
  title?: string;
}

interface Props extends Manual {
  extras?: Manual;
  /** Runs in place of leaving the page. */
  onBack?: () => void;
}

/** The manual that came with a version. */
export default function VersionManualPdfPage({ extras, onBack, ...own }: Props) {
  const s = useCommonStyles();
  // Address and title come from the same source: a title given without a url is passed over for
  // extras. If neither has a url, both stay undefined.
  const { url, title } = [own, extras].find((one) => one?.url) ?? {};
  return (
    <PageContainer title={title ?? ''} leftFunc={onBack ?? (() => Actions.pop())} style={s.bgColorGray}>
      <KivPdfPreview url={url} />
    </PageContainer>
  );
}
