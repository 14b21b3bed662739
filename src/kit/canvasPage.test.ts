/*
 * Runs the page's script against a parsed document and a fake pen, then compares the recorded
 * cells, outlines and picture with what the context asks for.
 */
import { expect, test } from 'vitest';
import { type CanvasContext, canvasPage } from './canvasPage';

/** What the page's script paints: [style, x, y, width, height] of each filled cell. */
function painted(context: CanvasContext) {
  const page = new DOMParser().parseFromString(canvasPage(context), 'text/html');
  const fills: unknown[][] = [];
  const strokes: number[][] = [];
  const pen = {
    fillStyle: 'black',
    // Copies the colour at the moment of the call, since the script keeps changing it on the same
    // pen.
    fillRect: (...box: number[]) => fills.push([pen.fillStyle, ...box]),
    strokeRect: (...box: number[]) => strokes.push(box),
  };
  Object.assign(page.querySelector('canvas') as object, { getContext: () => pen });
  const scripts = page.querySelectorAll('script');
  // A document from `DOMParser` doesn't run its scripts, so this one is run by hand with the page
  // as its `document`.
  new Function('document', scripts[0]?.textContent ?? '')(page);
  return { fills, strokes, scripts: scripts.length, img: page.querySelector('img') };
}

const colors = { bgColor: 'red', fgColor: 'white' };

test('cells that are true take the background colour; a short row leaves the rest black', () => {
  const { fills, strokes } = painted({ ...colors, size: 21, cells: [[1, 0], [true]] });
  expect(fills).toEqual([
    ['black', 0, 0, 21, 21],
    ['red', 0, 0, 10.5, 10.5],
    ['white', 10.5, 0, 10.5, 10.5],
    ['red', 0, 10.5, 10.5, 10.5],
  ]);
  // The second cell's two outlines: its left of 10.5 gives 10 + 0.5 and 11 - 0.5, and its side
  // rounds to 11.
  expect(strokes.slice(2, 4)).toEqual([
    [10.5, 0.5, 11, 11],
    [10.5, -0.5, 11, 11],
  ]);
});

test('a picture with corners lies above the canvas, and no address ends the script', () => {
  const image = 'data:,</script><script>alert(1)</script>';
  const { scripts, img } = painted({ ...colors, size: 10, cells: [[1]], image, imageSize: 4 });
  expect([scripts, img?.getAttribute('src'), img?.style.marginTop]).toEqual([1, image, '-2px']);
});
