import { StorageUtil } from '#/shell/storage';

/** Where the choices of the settings panels are kept for the next start. */
export const debugKeys = {
  NETWORK_MONITORING_ENABLED: '@kiv_debug_tool_network_monitoring_enabled',
  NETWORK_CONSOLE_LOG_ENABLED: '@kiv_debug_tool_network_console_log_enabled',
  NETWORK_MAX_REQUESTS: '@kiv_debug_tool_network_max_requests',
  NETWORK_BLACKLIST: '@kiv_debug_tool_network_blacklist',
  CONSOLE_MONITORING_ENABLED: '@kiv_debug_tool_console_monitoring_enabled',
  CONSOLE_LOGGER_ENABLED: '@kiv_debug_tool_console_logger_enabled',
  CONSOLE_MAX_LOGS: '@kiv_debug_tool_console_max_logs',
} as const;

type DebugKey = (typeof debugKeys)[keyof typeof debugKeys];

/** Keeps a choice. It holds already; a storage without room is only told. */
export async function saveChoice(key: DebugKey, value: boolean | number, failure: string): Promise<void> {
  try {
    await StorageUtil.save(key, String(value));
  } catch (error) {
    console.error(failure, error);
  }
}
