/*
 * Registers a mini-app's page among the open ones while it is mounted, and brings in the camera
 * when a call needs it. Loading imports the component, renders it through state, and then waits
 * for the host that the component hands to onReady.
 */
import { type ComponentType, useEffect, useState } from 'react';
import type { AiCameraHostProps } from '#/features/miniapp/container/aiSimulation';
import { useSteady } from '#/shell/useSteady';
import type { AiSimulationCameraHost } from '../camera/AiSimulationCameraHost';
import { type CameraHost, openAiPage } from './aiPages';

type Camera = typeof AiSimulationCameraHost extends (props: infer P) => unknown ? ComponentType<P> : never;

/** Connects a mini-app's page with what the practice can do for it. Most pages never ask for the camera. */
export function AiPage({ runInPage, ...camera }: AiCameraHostProps) {
  const [Camera, setCamera] = useState<Camera>();
  const [host] = useState(() => {
    let onReady = (_: CameraHost) => {};
    const ready = new Promise<CameraHost>((resolve) => {
      onReady = resolve;
    });
    return { ready, onReady };
  });
  const tell = useSteady(camera.tellPage);
  const run = useSteady(runInPage);
  useEffect(() => {
    async function load() {
      const loaded = await import('../camera/AiSimulationCameraHost');
      // React calls a function that is given to a state setter, so the component is wrapped to be
      // stored instead of run.
      setCamera(() => loaded.AiSimulationCameraHost);
      return host.ready;
    }
    return openAiPage({ camera: load, tell, run });
  }, [host, tell, run]);
  return Camera ? <Camera {...camera} onReady={host.onReady} /> : null;
}
