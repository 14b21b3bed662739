import { t } from '#/i18n/i18n';
import { KivLog } from '#/shell/log';

/** What a page that asked for something hears. */
export interface AiSimulationAnswer {
  success: boolean;
  reason: string;
  [field: string]: unknown;
}

export const okResult = (reason: string, fields: object = {}): AiSimulationAnswer => ({
  success: true,
  reason,
  ...fields,
});

export const failResult = (reason: string, fields: object = {}): AiSimulationAnswer => ({
  success: false,
  reason,
  ...fields,
});

/** What a page hears without having asked. */
export interface AiSimulationEvent {
  event: string;
  sessionKey: string;
  payload: object;
}

/** What a page asks with. It comes from outside: any field may hold anything. */
export type PageParams = Readonly<Record<string, unknown>>;

/** What the camera behind a page can do for it. */
export type CameraHost = Record<
  'attach' | 'detach' | 'startRecord' | 'stopRecord' | 'startAsr' | 'stopAsr' | 'pauseAsr' | 'resumeAsr',
  (params: PageParams) => Promise<AiSimulationAnswer>
>;

interface AiPage {
  /** It loads when a page first asks for it. */
  camera: () => Promise<CameraHost>;
  tell: (event: AiSimulationEvent) => void;
  run: (script: string) => void;
}

interface OpenPage extends AiPage {
  endings: Set<() => void>;
}

/** The open pages, the one on top last: it is the one that asks, and has the camera. */
let pages: readonly OpenPage[] = [];

/** Opens a page. Answers how to close it, which ends whatever it has begun. */
export function openAiPage(page: AiPage): () => void {
  const opened = { ...page, endings: new Set<() => void>() };
  pages = [...pages, opened];
  return () => {
    pages = pages.filter((one) => one !== opened);
    for (const end of opened.endings) end();
  };
}

export const pageOnTop = (): Pick<AiPage, 'run'> | undefined => pages.at(-1);

export async function callHost(operation: keyof CameraHost, params: PageParams): Promise<AiSimulationAnswer> {
  try {
    const camera = await pages.at(-1)?.camera();
    return (await camera?.[operation](params)) ?? failResult('camera_host_not_ready');
  } catch (error) {
    KivLog.e('AiSimulation/camera', error);
    return failResult('camera_host_failed', { message: t('cameraInitializingTip') });
  }
}

/** Something that goes on for the page on top. Only that page hears of it, and it ends when the page closes. */
export function workForPage(sessionKey: string, end: () => void) {
  const page = pages.at(-1);
  page?.endings.add(end);
  return {
    tell: (event: string, payload: object) => page?.tell({ event, sessionKey, payload }),
    finish: () => void page?.endings.delete(end),
  };
}
