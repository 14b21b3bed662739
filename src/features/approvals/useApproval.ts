import { useEffect, useState } from 'react';
import { newestOnly } from '#/shell/newest';
import { useReturn } from '#/shell/useReturn';
import { useSteady } from '#/shell/useSteady';
import type { FlowInstance } from './flow/flowRecords';

/** The approval that a page is about. */
export interface Approval {
  /** None until it has come, and none that somebody else has asked for. */
  flow?: FlowInstance;
  isLoading: boolean;
  reload: () => Promise<void>;
}

interface Source {
  instanceId: string;
  /** What the model holds: perhaps still the one that was open before. */
  held: Partial<FlowInstance> | undefined;
  /** Loads the approval and what it decides on; tells whether the approval has come. */
  load: () => Promise<boolean>;
}

/** Loads an approval when its page opens and whenever that is on top again, since others share its model. */
export function useApproval({ instanceId, held, load }: Source): Approval {
  const [requests] = useState(newestOnly);
  const [isLoading, setLoading] = useState(true);
  const [loaded, setLoaded] = useState('');
  const reload = useSteady(async () => {
    const isNewest = requests.begin();
    setLoading(true);
    const hasCome = instanceId !== '' && (await load());
    if (!isNewest()) return;
    setLoaded(hasCome ? instanceId : '');
    setLoading(false);
  });
  // biome-ignore lint/correctness/useExhaustiveDependencies: another approval is loaded anew
  useEffect(() => void reload(), [reload, instanceId]);
  useReturn(() => void reload());
  const isOurs = loaded === instanceId && held?.instanceId === instanceId;
  return { flow: isOurs ? (held as FlowInstance) : undefined, isLoading, reload };
}
