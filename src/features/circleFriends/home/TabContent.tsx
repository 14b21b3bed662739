/*
 * Shows a lazily loaded screen, with placeholders while its code comes and a retry if that fails.
 */
import { type ComponentType, useCallback, useEffect, useState } from 'react';
import { ErrorState } from '#/components/list/ListEmptyImage';
import { PlaceholderRows } from '#/components/list/Placeholder';
import { PageContainer } from '#/components/page/PageContainer';
import type { Screen } from '#/shell/feature';

/** Draws a screen within the home; its code loads on the first visit. */
export function TabContent({ screen }: { screen: Screen }) {
  // The start value is read on mounting alone, so the parent gives each tab its own key; without
  // it the former tab's content would stay.
  const [{ Content, isFailed }, setResult] = useState<{ Content?: ComponentType; isFailed?: boolean }>({
    Content: screen.Content,
  });
  const load = useCallback(
    () =>
      screen.load().then(
        ({ default: Content }) => setResult({ Content }),
        () => setResult({ isFailed: true }),
      ),
    [screen],
  );
  // A screen loaded earlier is drawn at once and not loaded again.
  useEffect(() => {
    if (!screen.Content) void load();
  }, [screen, load]);
  if (Content) return <Content />;
  return (
    <PageContainer hasBottomTabBar>
      {isFailed ? <ErrorState onReload={() => void load()} /> : <PlaceholderRows />}
    </PageContainer>
  );
}
