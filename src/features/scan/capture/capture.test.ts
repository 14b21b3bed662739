/*
 * Checks the geometry of the frames in both directions: from a screen to crop instructions, from
 * those to a cut picture, and from picture pixels to shown places and back. Most expected numbers
 * can be worked out by hand from the sizes given. A played host answers where a picture has to be
 * measured.
 */
import { expect, test } from 'vitest';
import { freshApp } from '#/../tests/freshApp';
import {
  convertProcessListToAdjustableFrameCoords,
  getFourInOneCropRectFromProcessList,
  normalizeProcessListByCropRect,
} from './cropGeometry';
import { getDefaultFrames, getFramesBoundingRect, pixelsOf, placesOn } from './framePlaces';
import { calculateFramePositions, convertAdjustableFramesToProcessParams, fixedFrames, frameArea } from './frames';
import { ImageLayoutCalculator } from './ImageLayoutCalculator';

const screens = [
  { width: 390, height: 844 },
  { width: 360, height: 640 },
  { width: 1024, height: 768 },
  { width: 1080, height: 1920 },
];

test.each(screens)(
  'on a screen of $width × $height all frames are in the picture, and what they show is cut out',
  (screen) => {
    const area = frameArea(screen);
    const frames = fixedFrames(area);
    for (const { x, y, width, height } of Object.values(frames)) {
      expect(Math.min(x, y)).toBeGreaterThanOrEqual(0);
      expect(x + width).toBeLessThanOrEqual(area.width);
      // The button at the foot has its own place.
      expect(y + height).toBeLessThan(0.87 * area.height);
    }
    // A lying picture covers the area: its middle shows.
    const [imageWidth, imageHeight] = [1920, 1080];
    // The area is at most 390/794 as wide as it is high, so a 16:9 picture is the wider one: the
    // height sets the scale, and equal parts are lost at both sides.
    const scale = area.height / imageHeight;
    const list = calculateFramePositions({
      imageWidth,
      imageHeight,
      screenWidth: area.width,
      screenHeight: area.height,
    });
    const { topLeft, bottom } = convertProcessListToAdjustableFrameCoords(list);
    // A precision of -0.5 allows a difference of 10^0.5 / 2, about 1.58 pixels, which leaves room
    // for the rounding to whole pixels.
    expect(topLeft?.x).toBeCloseTo((frames.topLeft.x - area.width / 2) / scale + imageWidth / 2, -0.5);
    expect(bottom?.y).toBeCloseTo(frames.bottom.y / scale, -0.5);
  },
);

/**
 * The first frame sticks out of the picture by 10 on the left, so the cut has to hold it at 0.
 */
const coords = {
  topLeft: { x: -10, y: 100, width: 200, height: 300 },
  bottom: { x: 50, y: 500, width: 400, height: 200 },
};

test('frames keep their place on what was cut out', () => {
  const list = convertAdjustableFramesToProcessParams(coords);
  // Keys without a frame are left out, so "bottom" comes second.
  expect(list[1]).toEqual({ Type: 'PackagingBox', processParam: 'cr/400/200/50/500' });
  expect(convertProcessListToAdjustableFrameCoords(list)).toEqual(coords);
  const cut = getFourInOneCropRectFromProcessList(list, { width: 1000, height: 600 });
  // The right edge is the larger of 190 and 450. The lower one would be 700 but ends with the
  // picture at 600, so the height is 600 - 100.
  expect(cut).toEqual({ x: 0, y: 100, w: 450, h: 500 });
  const moved = normalizeProcessListByCropRect(list, cut ?? { x: 0, y: 0, w: 0, h: 0 }, { width: 450, height: 500 });
  // The first frame loses the 10 that stuck out. The second moves up by 100 to 400, and only 100
  // of its height is left above 500.
  expect(moved.map(({ processParam }) => processParam)).toEqual(['cr/190/300/0/0', 'cr/400/100/50/400']);
  expect(getFourInOneCropRectFromProcessList([], { width: 1000, height: 600 })).toBeUndefined();
  // The frames begin at 100, below a picture of 90: the height would be -10.
  expect(getFourInOneCropRectFromProcessList(list, { width: 1000, height: 90 })).toBeUndefined();
});

test('a picture is mapped to the screen and back, also when the host cannot measure it', async () => {
  let answer: object = { code: '0', data: { width: 2000, height: 1500 } };
  freshApp({ host: { KivNativeImageUtil: { imageSize: async () => answer } } });
  const calculator = new ImageLayoutCalculator();
  await calculator.initialize('photo', { width: 360, height: 640 });
  expect(calculator.displayLayout).toMatchObject({ displayWidth: 360, displayHeight: 270 });
  answer = { code: 1 };
  await calculator.initialize('photo', { width: 360, height: 640 });
  // An unmeasured picture is shown as 3:4: 360 wide gives 480 high, and the 160 left over are
  // split above and below.
  expect(calculator.displayLayout).toMatchObject({ displayWidth: 360, displayHeight: 480, offsetX: 0, offsetY: 80 });
  // Three pixels to a unit: 360 × 3, and (560 - 80) × 3.
  expect(calculator.screenToImageCoordinates(360, 560)).toEqual({ x: 1080, y: 1440 });
  expect(calculator.constrainToImageBounds({ x: 1000, y: -20, width: 200, height: 100 })).toMatchObject({
    x: 880,
    y: 0,
  });
  // All numbers divide by three, so nothing is lost on the way there and back.
  const known = { topLeft: { x: 30, y: 60, width: 300, height: 600 } };
  expect(pixelsOf(calculator, placesOn(calculator, known))).toEqual(known);
  const tooLarge = placesOn(calculator, { bottom: { x: 900, y: 0, width: 5000, height: 300 } });
  expect(tooLarge.bottom).toMatchObject({ x: 0, width: 360 });
});

test('on a narrow picture the frames touch, and their bounds end with it', () => {
  const frames = getDefaultFrames(150, 200);
  // Three frames of at least 60 do not fit into 150, so each gets a third and no gap.
  expect([frames.topMid.x, frames.topMid.width, frames.topMid.height, frames.topMid.y]).toEqual([50, 50, 100, 24]);
  expect(getFramesBoundingRect(frames, { width: 150, height: 200 })).toMatchObject({ x: 0, width: 150 });
  expect(getFramesBoundingRect({}, { width: 150, height: 200 })).toBeUndefined();
});
