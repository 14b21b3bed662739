import { element } from '../element';
import { choosePictures } from '../pictures';
import { openSheet } from '../sheet';
import { addStyles } from '../styles';
import { hostText } from '../texts';
import { showToCamera } from './cameraStream';
import css from './things.css?inline';

/** Only a computer needs it: a phone can be turned to what it is to see. */
const isComputer = () => matchMedia('(hover: hover) and (pointer: fine)').matches;

/** In ms. A camera that fails is looked for again, and one view follows another: the same button stays for both. */
const LINGER = 300;

let offer: HTMLButtonElement | undefined;
let end: ReturnType<typeof setTimeout> | undefined;

/** Offers something to show to the camera, for some time or until it is withdrawn. */
export function offerThings(time?: number): void {
  clearTimeout(end);
  if (time) end = setTimeout(withdrawThings, time);
  if (offer || !isComputer()) return;
  addStyles(css);
  const onclick = () => void chooseThing();
  offer = element('button', { type: 'button', className: 'host-things', onclick }, hostText('showToCamera'));
  document.body.append(offer);
}

export function withdrawThings(): void {
  clearTimeout(end);
  end = setTimeout(() => {
    offer?.remove();
    offer = undefined;
  }, LINGER);
}

async function chooseThing(): Promise<void> {
  const [{ drawLabels, drawVouchers }, { drawDemoCards }] = await Promise.all([
    import('../priceTags'),
    import('../demoCards'),
  ]);
  const show = async (picture: ImageBitmapSource) => {
    close();
    await showToCamera(await createImageBitmap(picture));
  };
  const labels = [...(await drawLabels()).flat(), ...(await drawVouchers()), ...(await drawDemoCards())].map(
    ({ name, picture }) =>
      element('button', { type: 'button', ariaLabel: name, onclick: () => void show(picture) }, picture),
  );
  const choosePicture = async () => {
    const [picture] = await choosePictures();
    if (picture) await show(picture);
  };
  const file = element('button', { type: 'button', onclick: () => void choosePicture() }, hostText('photo'));
  const close = openSheet({
    title: hostText('showToCamera'),
    action: file,
    content: [element('div', { className: 'host-labels' }, ...labels)],
    page: true,
  });
}
