import { type ComponentType, useCallback, useEffect, useState } from 'react';
import { ErrorState } from '#/components/common/ListEmptyImage';
import { PageContainer } from '#/components/common/PageContainer';
import { PlaceholderRows } from '#/components/common/Placeholder';
import type { Screen } from '#/shell/feature';

/** Draws a screen within the home; its code loads on the first visit. */
export function TabContent({ screen }: { screen: Screen }) {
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
