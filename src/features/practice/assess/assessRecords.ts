import type { PersonaSnapshot } from '../bridge/personaSnapshot';
import type { AiSimulationMode } from '../talk/enums';
import type { Persona, PracticeResult } from '../talk/talkRecords';

/** One of a test's tasks: a talk before the camera, or steps on the phone that are recorded. */
export interface AssessItem {
  itemCode: string;
  scenarioCode?: string;
  /** Whom the AI plays, where there is no choice. */
  personaCode?: string;
  personaName?: string;
  personaList?: readonly Persona[];
  sortOrder?: number;
}

export interface AssessPaper {
  assessPaperItemList?: readonly AssessItem[];
}

/** What the pages that answer an item are opened with. */
export interface AssessExamProps {
  mode?: 'exam';
  paperCode?: string;
  itemCode?: string;
  scenarioCode?: string;
  totalScenes?: number;
  sceneIndex?: number;
  /** Empty while there is a choice. */
  personaCode?: string;
  personaName?: string;
  assessBridgeMode?: boolean;
  personaList?: readonly Persona[];
}

/** How an item ends, for the page that has opened it. */
export interface AssessResult {
  success: boolean;
  reason: string;
  paperCode?: string;
  itemCode?: string;
  resCodeToMessage?: string;
  selectedPersona?: PersonaSnapshot;
}

/** Of these, one is called, once. */
export interface AssessBridgeCallbacks {
  onError?: (result: AssessResult) => void;
  onComplete?: (result: AssessResult) => void;
  onExit?: (result: AssessResult) => void;
}

/** What the dialog says when a recording has ended by itself, in place of its usual words. */
export interface AutoEndTexts {
  title?: string;
  confirmText?: string;
  timeoutContent?: string;
  interruptedContent?: string;
}

/** What a recording of the screen is for, and how it goes on once it has stopped. */
export interface ScreenRecordResume {
  mode: AiSimulationMode;
  scenarioCode?: string;
  /** Names the video. */
  sessionKey: string;
  paperCode?: string;
  itemCode?: string;
  recordCode?: string;
  terminalType?: string;
  /** Where a page of the practice wants to be opened again. */
  returnPath?: string;
  returnJumpTo?: string;
  personaCode?: string;
  personaName?: string;
  assessBridgeMode?: boolean;
  startedScreenRecord?: true;
  fromH5Bridge?: boolean;
  /** Empty until the recording has stopped. */
  videoPath: string;
  durationSec: number;
  recorded?: boolean;
  /** Without it nothing is said when the recording ends by itself. */
  autoEndDialog?: AutoEndTexts;
  onRecordStopped?: (recording: { outputPath: string; durationSec: number }) => unknown;
  onLiveSimulationSubmitResult?: (result: PracticeResult) => void;
}
