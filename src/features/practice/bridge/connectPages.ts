import { aiSimulation } from '#/features/miniapp/container/aiSimulation';
import { t } from '#/i18n/i18n';
import { KivLog } from '#/shell/log';
import { AiPage } from './AiPage';
import { failResult } from './aiPages';

/** Lets the pages of mini-apps take part in the practice. Its code loads when one of them first asks for something. */
export function connectPages(): void {
  aiSimulation.AiSimulationCameraHost = AiPage;
  aiSimulation.handleAiSimulationMessage = async (method, params, callbackId, doCallback, page) => {
    try {
      const { handleAiSimulationMessage } = await import('./handleAiSimulationMessage');
      await handleAiSimulationMessage(method, params, callbackId, doCallback, page);
    } catch (error) {
      KivLog.e('AiSimulation/message', error);
      doCallback(callbackId, failResult('ai_simulation_failed', { message: t('requestError') }));
    }
  };
}
