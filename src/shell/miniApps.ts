import { type ByEnvironment, env } from './config';

/** Where a mini-app was opened from. */
export const ma_from_page_enum = {
  HomeView: 'HomeView',
  OtherPage: 'OtherPage',
  MessageList: 'MessageList',
  PushMessage: 'PushMessage',
  MiniApp: 'MiniApp',
} as const;

/** What a mini-app's page is told of the way that has led to it. */
export const JumpSceneEnum = { message: 'message', ostraApp: 'ostraApp', default: 'default' } as const;

/** The screen that runs mini-apps. */
export const COMMON_MINI_APP_PAGE_ROUTE_NAME = 'CommonMiniApp';

// Identifiers of the mini-apps that the application knows by name; menus carry them as `miniAppCode`.
export const ai_simulation_uuid = 'ai_simulation_uuid';
export const competition_activity_ma_uuid = 'competition_activity_ma_uuid';
export const cpos_uuid = 'cpos_uuid';
export const cps_ma_uuid = 'cps_ma_uuid';
export const cvn_identity_verification_ma_uuid = 'cvn_identity_verification_ma_uuid';
export const daily_questions_uuid = 'daily_questions_uuid';
export const front_category_uuid = 'front_category_uuid';
export const growth_center_ma_uuid = 'growth_center_ma_uuid';
export const kiv_newsNotice_ostra_uuid = 'kiv_newsNotice_ostra_uuid';
export const kiv_pay_uuid = 'kiv_pay_uuid';
export const kiv_prototypeInventory_qz_uuid = 'kiv_prototypeInventory_qz_uuid';
export const kiv_public_sentiment_uuid = 'kiv_public_sentiment_uuid';
export const kiv_salesTarget_qz_uuid = 'kiv_salesTarget_qz_uuid';
export const kiv_selvo_survey_order_management_uuid = 'kiv_selvo_survey_order_management_uuid';
export const kiv_workOrder_m_uuid = 'kiv_workOrder_m_uuid';
export const marketing_activity_uuid = 'marketing_activity_uuid';
export const mobile_approval_ma_uuid = 'mobile_approval_ma_uuid';
export const my_customer_ma_uuid = 'my_customer_ma_uuid';
export const operation_online_shopKeeper_uuid = 'operation_online_shopKeeper_uuid';
export const operation_online_uuid = 'operation_online_uuid';
export const personnel_commision_ma_uuid = 'personnel_commision_ma_uuid';
export const pre_picking_task_ma_uuid = 'pre_picking_task_ma_uuid';
export const promoter_verify_uuid = 'promoter_verify_uuid';
export const rights_management_uuid = 'rights_management_uuid';
export const salary_inquiry_ma_uuid = 'salary_inquiry_ma_uuid';
export const shop_inviting_uuid = 'shop_inviting_uuid';
export const store_service_uuid = 'store_service_uuid';
export const store_tasks_ma_uuid = 'store_tasks_ma_uuid';
export const virtual_shelf_ma_uuid = 'virtual_shelf_ma_uuid';
export const wob_ma_uuid = 'wob_ma_uuid';
export const yearly_report_ma_uuid = 'yearly_report_ma_uuid';

/** The AI agent's mini-app. */
export const mirek_ma_uuid = (
  { test: 'mirek_ma_uuid_test', pre: 'mirek_ma_uuid_pre', prd: 'mirek_ma_uuid' } satisfies ByEnvironment<string>
)[env];

/** @public */
export const isAiSimulationMiniAppUuid = (uuid: string): boolean => uuid === ai_simulation_uuid;

interface MiniAppConfig {
  /** Short name, for the record of clicks. */
  name?: string;
  /** How its screen is opened, unless the caller wants it otherwise. */
  extras?: Readonly<Record<string, unknown>>;
}

/** By identifier, what mini-apps need that isn't the same for all of them. */
export const ma_uuid_enum: Readonly<Partial<Record<string, MiniAppConfig>>> & {
  /** For every mini-app. */
  readonly defaultConfig: Required<Pick<MiniAppConfig, 'extras'>>;
} = {
  defaultConfig: { extras: {} },
  [growth_center_ma_uuid]: { name: 'growthCenter', extras: { growth: true } },
};
