import type { AlertButton } from 'react-native';
import { showSheet } from './host/sheet';
import { hostText } from './host/texts';

/** The platform's own questions, on a sheet of the host. */
export const Alert = {
  async alert(title: string, message = '', given: AlertButton[] = []): Promise<void> {
    const buttons = given.length ? given : [{}];
    // The last one is also what closing the sheet answers.
    const isCancel = ({ style }: AlertButton) => style === 'cancel';
    const sorted = [...buttons.filter((button) => !isCancel(button)).toReversed(), ...buttons.filter(isCancel)];
    const choices = sorted.map((value) => ({ text: value.text ?? hostText('gotIt'), value }));
    const { onPress } = await showSheet(title, message, choices);
    onPress?.();
  },
};
