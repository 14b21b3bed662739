interface PreviewHost {
  open: (path: string, rect: unknown) => void;
  close: () => void;
}

/** The host on show. */
let host: PreviewHost | undefined;

/** Gives back what takes the host away again. */
export function registerPreviewHost(next: PreviewHost): () => void {
  host = next;
  return () => {
    if (host === next) host = undefined;
  };
}

/** Shows a video of the device: in the rectangle that the page names, otherwise on the whole screen. */
export function openAiSimulationVideoPreview(path: unknown, rect?: unknown): boolean {
  const file = typeof path === 'string' ? path.trim() : '';
  if (!file || !host) return false;
  host.open(file, rect);
  return true;
}

export function closeAiSimulationVideoPreview(): boolean {
  host?.close();
  return host !== undefined;
}
