import * as uuids from '#/shell/miniApps';

export interface MiniAppEntry {
  /** As menus and jumps name it. */
  uuid: string;
  /** The folder of its source, for one that is installed from a package. */
  folder?: string;
  /** The page of one that is opened at its address. */
  address?: string;
}

/** The mini-apps that the local platform offers. Any other is offline there. */
export const miniApps: readonly MiniAppEntry[] = [
  { uuid: uuids.growth_center_ma_uuid, folder: 'growth' },
  { uuid: uuids.store_tasks_ma_uuid, folder: 'tasks' },
  { uuid: uuids.daily_questions_uuid, folder: 'dailyQuestion' },
  { uuid: uuids.kiv_public_sentiment_uuid, folder: 'opinions' },
  { uuid: uuids.wob_ma_uuid, folder: 'figures' },
  { uuid: uuids.personnel_commision_ma_uuid, folder: 'commission' },
  { uuid: uuids.kiv_salesTarget_qz_uuid, folder: 'target' },
  { uuid: uuids.yearly_report_ma_uuid, folder: 'year' },
  // What is on offer, shared or recommended opens in one, whichever name it is called by.
  ...[
    uuids.marketing_activity_uuid,
    uuids.cps_ma_uuid,
    uuids.virtual_shelf_ma_uuid,
    uuids.operation_online_uuid,
    uuids.operation_online_shopKeeper_uuid,
  ].map((uuid) => ({ uuid, folder: 'highlights' })),
  { uuid: uuids.kiv_newsNotice_ostra_uuid, folder: 'news' },
  { uuid: uuids.kiv_workOrder_m_uuid, folder: 'workOrders' },
  { uuid: uuids.kiv_selvo_survey_order_management_uuid, folder: 'survey' },
  { uuid: uuids.kiv_pay_uuid, folder: 'pay' },
  { uuid: uuids.front_category_uuid, folder: 'frontCategory' },
  { uuid: uuids.mobile_approval_ma_uuid, folder: 'approval' },
  { uuid: uuids.promoter_verify_uuid, folder: 'promoter' },
  { uuid: uuids.cvn_identity_verification_ma_uuid, folder: 'identity' },
  { uuid: uuids.cpos_uuid, folder: 'counter' },
  { uuid: uuids.ai_simulation_uuid, folder: 'practice' },
  { uuid: uuids.mirek_ma_uuid, folder: 'agent' },
];
