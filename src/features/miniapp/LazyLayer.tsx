import { type ComponentType, useEffect, useState } from 'react';
import { useWorkAbove } from '#/components/dialog/askInQuiet';
import { toast } from '#/components/dialog/KivToast';
import { t } from '#/i18n/i18n';
import { EventEmitter, eventNameList } from '#/shell/EventEmitter';
import { useSteady } from '#/shell/useSteady';

interface Props {
  isWanted: boolean;
  load: () => Promise<ComponentType>;
  /** What has none is a tool that is always there, and keeps no question waiting. */
  close?: () => void;
}

/** What may come up over every screen: it loads when it is first wanted, and closes when the login ends. */
export function LazyLayer({ isWanted, load, close }: Props) {
  const [Panel, setPanel] = useState<ComponentType>();
  const isMissing = isWanted && !Panel;
  useWorkAbove(isWanted && close !== undefined);
  const fetchPanel = useSteady(() =>
    load().then(
      (loaded) => setPanel(() => loaded),
      () => {
        close?.();
        toast(t('networkError'));
      },
    ),
  );
  useEffect(() => {
    if (isMissing) void fetchPanel();
  }, [isMissing, fetchPanel]);

  const closeAtLogin = useSteady((routeNames: readonly string[]) => {
    if (routeNames.at(-1) === 'Login') close?.();
  });
  useEffect(() => {
    EventEmitter.addEventListener(eventNameList.routeChange, closeAtLogin);
    return () => EventEmitter.removeEventListener(eventNameList.routeChange, closeAtLogin);
  }, [closeAtLogin]);
  return Panel ? <Panel /> : null;
}
