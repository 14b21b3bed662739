import { act, fireEvent, screen } from '@testing-library/react';

/** Controls take a burst of presses for one, which counts a moment after the last of them. */
export const pause = () => act(() => new Promise((resolve) => setTimeout(resolve, 150)));

/** Presses a control, or what shows this text as soon as it is there, and waits until the press counts. */
export async function press(control: string | HTMLElement): Promise<void> {
  fireEvent.click(typeof control === 'string' ? await screen.findByText(control) : control);
  await pause();
}
