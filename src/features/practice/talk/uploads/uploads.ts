import { AppState } from 'react-native';
import { accountOf } from '#/features/home/newHome/owner';
import { t } from '#/i18n/i18n';
import { getStore } from '#/shell/store';
import { processors } from './processors';
import { createUploadQueue } from './queue';

export const signedIn = (): string => accountOf(getStore().getState());

/** The videos of practices and exams. */
export const uploads = createUploadQueue({
  account: signedIn,
  attempt: (task) => processors[task.mode](task),
  failure: () => t('uploadFailed'),
});

AppState.addEventListener('change', (state) => {
  if (state === 'active') uploads.resume();
});
