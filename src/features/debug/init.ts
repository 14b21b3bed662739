import { recall } from '#/shell/storage';
import { ConsoleLogger } from './console/ConsoleLogger';
import { NetworkMonitor } from './network/NetworkMonitor';
import { debugKeys } from './storageKeys';

/** Applies what the settings panels have stored. */
async function applyChoices(): Promise<void> {
  const [isMonitoring, mostRequests, isConsoleOn, isLoggerOn, mostLogs] = await Promise.all(
    [
      debugKeys.NETWORK_MONITORING_ENABLED,
      debugKeys.NETWORK_MAX_REQUESTS,
      debugKeys.CONSOLE_MONITORING_ENABLED,
      debugKeys.CONSOLE_LOGGER_ENABLED,
      debugKeys.CONSOLE_MAX_LOGS,
    ].map(recall),
  );
  if (isMonitoring && isMonitoring !== 'true') NetworkMonitor.setEnabled(false);
  if (mostRequests) NetworkMonitor.setMaxRequests(mostRequests);
  // The later of both switches decides, as in the panel.
  const isLogging = isLoggerOn ?? isConsoleOn;
  if (isLogging) ConsoleLogger.setEnabled(isLogging === 'true');
  const most = Number.parseInt(mostLogs ?? '', 10);
  if (most >= 1 && most <= 1000) ConsoleLogger.setMaxLogs(most);
}

/** Records console and requests from here on, as the settings say. Calls to the given functions are never recorded. */
export async function init({ networkBlacklist }: { networkBlacklist: readonly string[] }): Promise<void> {
  ConsoleLogger.start();
  await NetworkMonitor.init();
  for (const functionId of networkBlacklist) NetworkMonitor.addToBlacklist(functionId);
  await applyChoices();
}
