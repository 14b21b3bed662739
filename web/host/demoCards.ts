/*
 * Draws sample cards on canvases, each with a coloured ground, its name, faint bars like lines of
 * print, and a QR code of its entry in `demoCards`. The keys of `looks` decide which cards are
 * drawn and in which order they are returned.
 */
import { type DemoCard, demoCards } from '../../gateway/results/data/demoCards';
import { drawQrCode } from './codes';
import { element } from './element';
import { pen } from './pictures';
import type { Label } from './priceTags';
import { hostText } from './texts';

/** As wide and high as cards are. */
const [WIDTH, HEIGHT] = [960, 606];
const FONT = '"Segoe UI", sans-serif';

const looks = {
  front: { text: 'idCardFront', ground: '#dfe8f1', ink: '#4a5866' },
  back: { text: 'idCardBack', ground: '#f3e3dd', ink: '#8a4a3c' },
  other: { text: 'idCardOfOther', ground: '#e4e9df', ink: '#56634a' },
  bank: { text: 'bankCard', ground: '#3a53d0', ink: '#ffffff' },
  blurred: { text: 'idCardBlurred', ground: '#e8e8e8', ink: '#666666' },
} as const;

async function drawCard(card: DemoCard): Promise<Label> {
  const { text, ground, ink } = looks[card];
  const name = hostText(text);
  const canvas = element('canvas', { width: WIDTH, height: HEIGHT });
  const context = pen(canvas);
  context.fillStyle = ground;
  context.fillRect(0, 0, WIDTH, HEIGHT);
  context.fillStyle = ink;
  context.font = `600 56px ${FONT}`;
  // A canvas waits for no typeface.
  await document.fonts.load(context.font, name);
  // At most 480 wide, so a long name is squeezed to end by 536, left of the code.
  context.fillText(name, 56, 112, 480);
  context.globalAlpha = 0.35;
  for (const [row, width] of [280, 200, 360, 320].entries()) context.fillRect(56, 200 + row * 88, width, 24);
  context.globalAlpha = 1;
  const code = await drawQrCode(demoCards[card], 320);
  // Placed by its real size, which can exceed the 320 asked for because squares are whole pixels:
  // 33 squares a side make 330, drawn at 574, 138.
  context.drawImage(code, WIDTH - code.width - 56, (HEIGHT - code.height) / 2);
  return { name, picture: canvas };
}

/** Cards that the gateway can read, and one that it can't. */
export const drawDemoCards = (): Promise<Label[]> => Promise.all((Object.keys(looks) as DemoCard[]).map(drawCard));
