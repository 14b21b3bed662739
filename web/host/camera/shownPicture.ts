/*
 * Turns a still picture into a video stream by redrawing it on a portrait canvas on a timer, each
 * time shifted a little sideways.
 */
import { element } from '../element';
import { pen } from '../pictures';

const [WIDTH, HEIGHT] = [1080, 1920];

/** A camera's stream that shows a picture on a table, held by hand. */
export async function showPicture(picture: ImageBitmap): Promise<MediaStream> {
  const canvas = element('canvas', { width: WIDTH, height: HEIGHT });
  const context = pen(canvas);
  // The smaller factor wins, so neither limit is exceeded: 1000 by 500 is scaled by 0.6696 to
  // about 670 by 335.
  const size = Math.min((0.62 * WIDTH) / picture.width, (0.5 * HEIGHT) / picture.height);
  const [width, height] = [picture.width * size, picture.height * size];
  let turn = 0;
  const draw = () => {
    turn += 0.2;
    context.fillStyle = '#8a8178';
    context.fillRect(0, 0, WIDTH, HEIGHT);
    context.drawImage(picture, (WIDTH - width) / 2 + 3 * Math.sin(turn), (HEIGHT - height) / 2, width, height);
  };
  draw();
  const stream = canvas.captureStream();
  // A stream is active until its last track ends, so whoever takes it must stop the tracks to end
  // the drawing.
  const drawing = setInterval(() => (stream.active ? draw() : clearInterval(drawing)), 50);
  return stream;
}
