/*
 * Shows an approval inside the list page by loading the screen of its kind on demand. Placeholder
 * rows stand in until the loaded screen matches the wanted name, and also where there is no screen
 * to load.
 */
import { type ComponentType, useEffect, useState } from 'react';
import { PlaceholderRows } from '#/components/list/Placeholder';
import { screenOf } from '#/shell/feature';
import type { FlowInstance } from '../flow/flowRecords';
import { type ApprovalPane, PaneContext } from '../frame/pane';
import { propsFor, screenFor } from './openFlow';

interface Props extends ApprovalPane {
  flow: FlowInstance;
}

/** An approval beside the list: its own screen, without the frame of a page. */
export function FlowPane({ flow, ...pane }: Props) {
  const name = screenFor(flow) ?? '';
  const [loaded, setLoaded] = useState<{ name: string; Content: ComponentType<object> }>();
  useEffect(() => {
    void screenOf(name)
      ?.load()
      .then(({ default: Content }) => setLoaded({ name, Content }));
  }, [name]);
  if (loaded?.name !== name) return <PlaceholderRows count={3} />;
  const { Content } = loaded;
  // The key mounts the screen anew for another approval of the same kind, so no state of the
  // previous one stays.
  return (
    <PaneContext value={pane}>
      <Content key={flow.instanceId} {...propsFor(flow)} />
    </PaneContext>
  );
}
