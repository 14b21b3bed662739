import { barCodeOf, type Goods, goodsBySku, priceNow, priceTagOf } from '../../gateway/product/data/goods';
import { drawBarCode, drawBars, drawQrCode } from './codes';
import { PAY_CODE } from './customerPayment';
import { ean13 } from './ean13';
import { element } from './element';
import { INTENTION_CODE } from './intentionCode';
import { pen } from './pictures';
import { hostText } from './texts';
import { vouchers } from './vouchers';
import type { Voucher } from './vouchers/voucher';

/** The third shares its bar code with another product. */
const skuIds = ['100200889', '100200001', '100200550', '100207312', '100212045'];

/** What stands on the shelf, what is printed on the box, and what a customer's phone shows. */
export interface Label {
  name: string;
  picture: HTMLCanvasElement;
}

const FONT = '"Segoe UI", sans-serif';
const [WIDTH, HEIGHT] = [960, 480];

function card(): { canvas: HTMLCanvasElement; context: CanvasRenderingContext2D } {
  const canvas = element('canvas', { width: WIDTH, height: HEIGHT });
  const context = pen(canvas);
  context.fillStyle = '#fff';
  context.fillRect(0, 0, WIDTH, HEIGHT);
  context.fillStyle = '#262626';
  context.textBaseline = 'top';
  return { canvas, context };
}

/** Writes a text into lines of a width, breaking anywhere as Chinese does; the last line ends where the room does. */
function write(context: CanvasRenderingContext2D, text: string, size: number, x: number, y: number, width: number) {
  context.font = `500 ${size}px ${FONT}`;
  const lines = [''];
  for (const character of text) {
    const line = lines.at(-1) ?? '';
    if (context.measureText(line + character).width > width) lines.push(character.trim());
    else lines[lines.length - 1] = line + character;
  }
  lines.slice(0, 3).forEach((line, index) => {
    context.fillText(line, x, y + index * size * 1.4);
  });
}

/** A card with a code at its right; answers the room left of it. */
async function codeCard(content: string) {
  const { canvas, context } = card();
  const code = await drawQrCode(content, 320);
  context.drawImage(code, WIDTH - 32 - code.width, (HEIGHT - code.height) / 2);
  return { canvas, context, room: WIDTH - code.width - 104 };
}

async function drawNamedCode(text: 'payCode' | 'intentionList', code: string): Promise<Label> {
  const name = hostText(text);
  await document.fonts.load(`500 56px ${FONT}`, name);
  const { canvas, context, room } = await codeCard(code);
  write(context, name, 56, 40, 40, room);
  return { name, picture: canvas };
}

async function drawVoucher({ name, code, number = '', isBarCode }: Voucher): Promise<Label> {
  await document.fonts.load(`500 48px ${FONT}`, name);
  if (isBarCode) return { name, picture: drawBarLabel(name, drawBarCode(code, 900, 240), code) };
  const { canvas, context, room } = await codeCard(code);
  write(context, name, 48, 40, 40, room);
  write(context, number, 40, 40, 360, room);
  return { name: `${name} ${number}`.trim(), picture: canvas };
}

async function drawTag(goods: Goods): Promise<HTMLCanvasElement> {
  const { canvas, context, room } = await codeCard(`https://m.selvo.example/tag?id=${priceTagOf(goods)}`);
  write(context, goods.name, 40, 40, 40, room);
  write(context, goods.skuId, 28, 40, 232, room);
  context.font = `600 104px ${FONT}`;
  context.fillText(`¥${priceNow(goods)}`, 36, 312, room);
  return canvas;
}

function drawBoxLabel(goods: Goods): HTMLCanvasElement {
  const digits = barCodeOf(goods);
  return drawBarLabel(goods.name, drawBars(ean13(digits), 640, 240), digits);
}

function drawBarLabel(name: string, code: HTMLCanvasElement, digits: string): HTMLCanvasElement {
  const { canvas, context } = card();
  write(context, name, 32, 40, 32, WIDTH - 80);
  context.drawImage(code, (WIDTH - code.width) / 2, 136);
  context.font = `500 40px ${FONT}`;
  context.textAlign = 'center';
  context.fillText(digits, WIDTH / 2, 136 + code.height + 16);
  return canvas;
}

/** Price tags and box labels of some products, a code to pay with and one of a large screen, for a camera to look at. */
export const drawLabels = (): Promise<Label[][]> =>
  Promise.all([
    ...skuIds.map(async (skuId) => {
      const goods = goodsBySku(skuId) as Goods;
      // A canvas waits for no typeface.
      await document.fonts.load(`500 40px ${FONT}`, `${goods.name}¥0123456789`);
      const pictures = [await drawTag(goods), drawBoxLabel(goods)];
      return pictures.map((picture) => ({ name: goods.name, picture }));
    }),
    Promise.all([drawNamedCode('payCode', PAY_CODE), drawNamedCode('intentionList', INTENTION_CODE)]),
  ]);

/** What the phones of customers show who come with a promise. */
export const drawVouchers = (): Promise<Label[]> => Promise.all(vouchers.map(drawVoucher));
