export interface CanvasContext {
  /** Width and height of the square. */
  size: number;
  /** Row by row from the top. */
  cells: ReadonlyArray<readonly unknown[]>;
  /** Of the cells that are true. */
  bgColor: string;
  /** Of all others. */
  fgColor: string;
  /** Address of a picture in the middle. */
  image?: string;
  imageSize?: number;
  /** With 0 the picture becomes part of the canvas; otherwise it lies above it. */
  imageBorderRadius?: number;
}

/** Runs in the page, where a device's engine can't hand over a function of ours. */
const DRAW = `
var canvas = document.querySelector('canvas');
var pen = canvas.getContext('2d');
canvas.width = canvas.height = context.size;
pen.fillRect(0, 0, context.size, context.size);
var side = context.size / context.cells.length;
var stroke = Math.round(side);
var isPainted = context.imageBorderRadius === 0;
if (context.image && isPainted) {
  var picture = new Image();
  picture.onload = function () {
    var corner = Number(((context.size - context.imageSize) / 2).toFixed(2));
    pen.drawImage(picture, corner, corner, context.imageSize, context.imageSize);
  };
  picture.src = context.image;
}
pen.lineWidth = 1;
context.cells.forEach(function (row, r) {
  row.forEach(function (cell, c) {
    var left = c * side;
    var top = r * side;
    pen.fillStyle = pen.strokeStyle = cell ? context.bgColor : context.fgColor;
    pen.fillRect(left, top, side, side);
    pen.strokeRect(Math.floor(left) + 0.5, Math.floor(top) + 0.5, stroke, stroke);
    pen.strokeRect(Math.ceil(left) - 0.5, Math.ceil(top) - 0.5, stroke, stroke);
  });
});
if (context.image && !isPainted) {
  var img = document.getElementById('img');
  img.src = context.image;
  img.width = img.height = context.imageSize;
  img.style.cssText = 'position:absolute;left:50%;top:50%;border-radius:' + (Number(context.imageBorderRadius) || 0) + 'px';
  img.style.marginLeft = img.style.marginTop = -context.imageSize / 2 + 'px';
}`;

/** JSON that may stand in a script element: nothing in it can end that. */
const embedded = (value: unknown) =>
  JSON.stringify(value).replace(/[<>&\u2028\u2029]/g, (c) => `\\u${c.charCodeAt(0).toString(16).padStart(4, '0')}`);

/** A page that draws the cells as soon as it loads. */
export const canvasPage = (context: CanvasContext): string => `<!doctype html>
<meta charset="utf-8"><meta name="viewport" content="width=device-width">
<style>*{margin:0;padding:0}html{overflow:hidden}canvas{display:block;transform:translate3d(0,0,0)}</style>
<canvas></canvas><img id="img" alt="">
<script>var context = ${embedded(context)};${DRAW}</script>`;
