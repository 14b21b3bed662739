import { type ComponentType, lazy, Suspense, useState } from 'react';
import { useLanguage } from '#/i18n/i18n';
import type { Screen } from '../feature';
import { ErrorBoundary } from './ErrorBoundary';
import { reloadPage } from './reloadPage';
import { ScreenError } from './ScreenError';
import { ScreenLoading } from './ScreenLoading';

const loaded = new Map<string, ComponentType<object>>();

function componentOf(name: string, { load }: Screen): ComponentType<object> {
  const component = loaded.get(name) ?? lazy(load);
  loaded.set(name, component);
  return component;
}

interface Props {
  name: string;
  screen: Screen;
  params: object | undefined;
}

/** Draws the screen of a route: loads its code, catches its errors, draws it anew in another language. */
export function ScreenHost({ name, screen, params }: Props) {
  const currentLanguage = useLanguage();
  const [reloads, setReloads] = useState(0);
  const reload = async () => {
    try {
      await screen.load();
    } catch {
      if (reloadPage()) return;
    }
    loaded.delete(name);
    setReloads(reloads + 1);
  };
  const Content = componentOf(name, screen);
  // The launch screen chooses the language: it must live through the change.
  const language = name === 'Loading' ? '' : currentLanguage;
  return (
    <ErrorBoundary key={`${language} ${reloads}`} name={name} fallback={<ScreenError onReload={reload} />}>
      <Suspense fallback={<ScreenLoading />}>
        <Content {...params} />
      </Suspense>
    </ErrorBoundary>
  );
}
