/** How a scenario is rehearsed. */
export const aiSimulationSceneTypeEnum = {
  /** A sales talk, filmed by the camera. */
  LIVE: 1,
  /** Steps on the phone, filmed by a recording of its screen. */
  SCREEN_RECORD: 2,
} as const;

export const aiSimulationModeEnum = { PRACTICE: 'practice', EXAM: 'exam' } as const;
export type AiSimulationMode = (typeof aiSimulationModeEnum)[keyof typeof aiSimulationModeEnum];

/** How far an item of an exam has come. */
export const assessItemStatusEnum = { SESSION_END: 1, UPLOAD_OK: 2 } as const;

/** What the gateway is told at the end of a session, and again once its video has arrived or is lost. */
export const simulationSessionEndStatusEnum = {
  SESSION_END: 1,
  VIDEO_UPLOAD_SUCCESS: 2,
  VIDEO_UPLOAD_FAILED: 3,
} as const;

/** How a video on its way to the gateway stands; the same for practices and exams. */
export const practiceUploadStatusEnum = {
  IN_PROGRESS: 'in_progress',
  SUCCESS: 'success',
  FAILED: 'failed',
} as const;
export type UploadStatus = (typeof practiceUploadStatusEnum)[keyof typeof practiceUploadStatusEnum];

/** What the pages of the practice are told about a video. */
export const practiceUploadReasonEnum = {
  PRACTICE_ENQUEUED: 'practice_enqueued',
  LOCAL_VIDEO_NOT_FOUND: 'local_video_not_found',
  UPLOAD_RESUME_SCHEDULED: 'upload_resume_scheduled',
  ALREADY_IN_UPLOAD_QUEUE: 'already_in_upload_queue',
  ALREADY_UPLOADED: 'already_uploaded',
  ENQUEUED: 'enqueued',
  MISSING_SESSION_KEY: 'missing_session_key',
  MISSING_LOCAL_VIDEO_PATH: 'missing_local_video_path',
  ENQUEUE_PARAMS_INCOMPLETE: 'enqueue_params_incomplete',
} as const;
export type PracticeUploadReason = (typeof practiceUploadReasonEnum)[keyof typeof practiceUploadReasonEnum];
