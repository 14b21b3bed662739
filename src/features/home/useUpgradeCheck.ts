import { useFocusEffect } from '@react-navigation/native';
import { useCallback } from 'react';
import { dispatch } from '#/shell/store';

/** Looks for a new version each time the home comes to the front. */
export const useUpgradeCheck = (): void =>
  useFocusEffect(useCallback(() => void dispatch({ type: 'appUpgrade/checkUpgrade', payload: { limit: false } }), []));
