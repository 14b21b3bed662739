import { type ComponentType, type ReactNode, useContext, useEffect, useLayoutEffect, useMemo, useState } from 'react';
import { View } from 'react-native';
import { ErrorState } from '#/components/list/ListEmptyImage';
import { PlaceholderRows } from '#/components/list/Placeholder';
import { PageContainer } from '#/components/page/PageContainer';
import { useIsOnTop } from '#/components/page/PageOverlay';
import { makeStyles, useColors } from '#/components/styles';
import { hasAllTexts, t, textsAreThere, useLanguage } from '#/i18n/i18n';
import { OverlayFrame } from '#/kit/Portal';
import { PageOnTop } from '#/kit/pageOnTop';
import { Actions } from '#/shell/Actions';
import type { Screen } from '#/shell/feature';
import { SaleOfPage } from '#/shell/SaleOfPage';
import { PageSale, type Sale } from '#/shell/store';
import { ErrorBoundary } from './ErrorBoundary';
import { reloadPage } from './reloadPage';

/** Most screens arrive sooner, and a flash of blocks would only disturb. */
const PATIENCE = 400;

/** What can be drawn at once: its code is there, and so are its texts. */
const contentOf = ({ Content, isEarly }: Screen) => (isEarly || hasAllTexts() ? Content : undefined);

interface Props {
  name: string;
  screen: Screen;
  params: object | undefined;
}

/** Not with the framework's `lazy`, which keeps what has arrived back for 300 ms, at every start twice. */
function LoadedScreen({ screen, params }: Omit<Props, 'name'>) {
  const [{ Content, error }, setResult] = useState<{ Content?: ComponentType<object>; error?: unknown }>({
    Content: contentOf(screen),
  });
  useLayoutEffect(() => {
    if (Content) return;
    Promise.all([screen.load(), textsAreThere()]).then(
      ([{ default: Content }]) => setResult({ Content }),
      (error: unknown) => setResult({ error }),
    );
  }, [Content, screen]);
  if (error) throw error;
  return Content ? <Content {...params} /> : <ScreenLoading />;
}

/** Tells the screen's dialogs whether it is on top, without drawing the screen again. */
function PageLevel({ children }: { children: ReactNode }) {
  return <PageOnTop value={useIsOnTop()}>{children}</PageOnTop>;
}

const framedBy = (sale?: Sale) => (overlay: ReactNode) => (
  <PageSale value={sale}>
    <OverlaysOfSale>{overlay}</OverlaysOfSale>
  </PageSale>
);

/** The screen's sheets and dialogs are drawn elsewhere, and belong to its sale all the same. */
function OverlaysOfSale({ children }: { children: ReactNode }) {
  const sale = useContext(PageSale);
  const frame = useMemo(() => framedBy(sale), [sale]);
  return <OverlayFrame value={frame}>{children}</OverlayFrame>;
}

/** Draws the screen of a route: loads its code, catches its errors, draws it anew in another language. */
export function ScreenHost({ name, screen, params }: Props) {
  const currentLanguage = useLanguage();
  const [reloads, setReloads] = useState(0);
  const reload = async () => {
    try {
      await screen.load();
    } catch {
      if (await reloadPage()) return;
    }
    setReloads(reloads + 1);
  };
  // The launch screen chooses the language: it must live through the change.
  const language = name === 'Loading' ? '' : currentLanguage;
  return (
    <SaleOfPage>
      <ErrorBoundary key={`${language} ${reloads}`} name={name} fallback={<ScreenError onReload={reload} />}>
        <PageLevel>
          <OverlaysOfSale>
            <LoadedScreen screen={screen} params={params} />
          </OverlaysOfSale>
        </PageLevel>
      </ErrorBoundary>
    </SaleOfPage>
  );
}

/** Stands where a screen will be while its code is loaded. */
function ScreenLoading() {
  const s = useStyles();
  const [isLate, setLate] = useState(false);
  useEffect(() => {
    const timer = setTimeout(setLate, PATIENCE, true);
    return () => clearTimeout(timer);
  }, []);
  return <View style={s.page}>{isLate && <PlaceholderRows />}</View>;
}

/** What a screen that broke leaves: the rest of the application goes on. */
function ScreenError({ onReload }: { onReload: () => void }) {
  const c = useColors();
  const isLast = Actions.getCurrentRoutes().length < 2;
  return (
    <PageContainer hideLeftIcon={isLast} style={{ backgroundColor: c.card }}>
      <ErrorState text={t('screenFailed')} onReload={onReload} />
    </PageContainer>
  );
}

const useStyles = makeStyles((c) => ({ page: { flex: 1, paddingTop: 44, backgroundColor: c.card } }));
