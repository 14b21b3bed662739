/*
 * Shows pictures in a page-wide sheet, with buttons that step through them in a circle.
 */
import { element } from './element';
import { openSheet } from './sheet';
import { hostText } from './texts';

/** Shows pictures on the whole page, one at a time. */
export function showPhotos(images: string[], first: number): void {
  const photo = element('img');
  let index = first;
  const step = (by: number) => {
    // Adding the length keeps the index from turning negative: with three pictures, going back
    // from 0 gives (0 - 1 + 3) % 3 = 2.
    index = (index + by + images.length) % images.length;
    photo.src = images[index] ?? '';
    photo.alt = `${hostText('photo')} ${index + 1}/${images.length}`;
  };
  const button = (text: string, by: number) =>
    element('button', { type: 'button', onclick: () => step(by), disabled: images.length < 2 }, text);
  // A step of 0 stays at the first index and fills in its picture and label.
  step(0);
  const steps = element('nav', {}, button(hostText('previous'), -1), button(hostText('next'), 1));
  openSheet({ title: hostText('photo'), content: [photo, steps], page: true });
}
