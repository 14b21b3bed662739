interface PreviewHost {
  open: (path: string, rect: unknown) => void;
  close: () => void;
}

/** Those of the open pages; the last one's is on show. */
let hosts: readonly PreviewHost[] = [];

/** Gives back what takes the host away again. */
export function registerPreviewHost(next: PreviewHost): () => void {
  hosts = [...hosts, next];
  return () => {
    hosts = hosts.filter((one) => one !== next);
  };
}

/** Shows a video of the device: in the rectangle that the page names, otherwise on the whole screen. */
export function openAiSimulationVideoPreview(path: unknown, rect?: unknown): boolean {
  const file = typeof path === 'string' ? path.trim() : '';
  const host = hosts.at(-1);
  if (!file || !host) return false;
  host.open(file, rect);
  return true;
}

export function closeAiSimulationVideoPreview(): boolean {
  const host = hosts.at(-1);
  host?.close();
  return host !== undefined;
}
