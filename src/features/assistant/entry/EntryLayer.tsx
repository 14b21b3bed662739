import { type ComponentType, useEffect, useState } from 'react';
import { whenIdle } from '#/shell/whenIdle';
import { useAssistantHere } from './places';

/** Nobody waits for the icon: it comes once nothing else is to do. */
export function EntryLayer() {
  const [Entry, setEntry] = useState<ComponentType>();
  const isMissing = useAssistantHere() !== undefined && !Entry;
  useEffect(() => {
    if (!isMissing) return;
    whenIdle(async () => {
      const { AssistantEntry } = await import('./AssistantEntry');
      setEntry(() => AssistantEntry);
    });
  }, [isMissing]);
  return Entry ? <Entry /> : null;
}
