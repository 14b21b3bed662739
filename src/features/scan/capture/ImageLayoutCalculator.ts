/*
 * Works out how a picture lies when it is shown whole and centred in an area, and converts points
 * and sizes between that area and the picture's pixels. Initializing comes first: it asks the host
 * for the picture's size, keeps it with the area, and derives the layout from the two. The
 * conversions read that stored layout; without one they return numbers unchanged.
 */
import { KivNativeImageUtil } from '#/host/KivNativeImageUtil';
import { KivLog } from '#/shell/log';
import type { Rectangle, Size } from './frames';
import { dataOf } from './pictureResult';

interface ImageInfo extends Size {
  /** As cameras note it: 6 and 8 lie on a side, 3 is upside down. */
  orientation: number;
  rotationAngle?: number;
  uri?: string;
}

/** A picture that is shown whole in the middle of an area. */
export interface DisplayLayout {
  displayWidth: number;
  displayHeight: number;
  offsetX: number;
  offsetY: number;
  /** From pixels to the screen. */
  scale: number;
  imageRatio: number;
  screenRatio: number;
}

type Initialized =
  { success: true; imageInfo: ImageInfo; displayLayout: DisplayLayout | null } | { success: false; error: string };

/**
 * Degrees for each orientation; one that isn't listed counts as 0.
 */
const turned: Readonly<Record<number, number>> = { 3: 180, 6: 90, 8: -90 };

/** Maps between a picture on the screen and its pixels. */
export class ImageLayoutCalculator {
  imageInfo: ImageInfo | null = null;
  screenLayout: Size | null = null;
  displayLayout: DisplayLayout | null = null;

  /**
   * Both fields must be set before the layout is calculated from them. Errors are returned, not
   * thrown. Success doesn't prove that the host answered, as getImageInfo falls back to a default
   * size.
   */
  async initialize(uri: string, screenLayout: Size): Promise<Initialized> {
    try {
      this.imageInfo = await this.getImageInfo(uri);
      this.screenLayout = screenLayout;
      this.displayLayout = this.calculateDisplayLayout();
      return { success: true, imageInfo: this.imageInfo, displayLayout: this.displayLayout };
    } catch (error) {
      KivLog.e('ImageLayoutCalculator initialization failed:', error);
      return { success: false, error: (error as Error).message };
    }
  }

  /** Without an answer of the host the picture counts as one of a phone, so that frames have a place. */
  async getImageInfo(uri: string): Promise<ImageInfo> {
    try {
      // dataOf stands inside the try, so that an error it throws leads to the default size as
      // well.
      const { width, height } = dataOf(await KivNativeImageUtil.imageSize({ uri }));
      return { width, height, orientation: 1, rotationAngle: 0, uri };
    } catch (error) {
      KivLog.w('Failed to get image info, using defaults:', error);
      return { width: 1080, height: 1440, orientation: 1, uri };
    }
  }

  calculateDisplayLayout(): DisplayLayout | null {
    const { imageInfo: image, screenLayout: area } = this;
    if (!image || !area) return null;
    const [imageRatio, screenRatio] = [image.width / image.height, area.width / area.height];
    // The side that fills up first sets the scale. A picture of 1080 by 1440 (0.75) in an area of
    // 360 by 640 (0.5625) is wider: it is shown as 360 by 480, with offsetY 80 and a scale of 1/3.
    const isWider = imageRatio > screenRatio;
    const displayWidth = isWider ? area.width : area.height * imageRatio;
    const displayHeight = isWider ? area.width / imageRatio : area.height;
    return {
      displayWidth,
      displayHeight,
      offsetX: (area.width - displayWidth) / 2,
      offsetY: (area.height - displayHeight) / 2,
      scale: displayWidth / image.width,
      imageRatio,
      screenRatio,
    };
  }

  /**
   * In a layout with offsetY 80 and a scale of 1/3, the point 120, 200 becomes 360, 360. Points in
   * the margin aren't held back: y = 50 gives -90.
   */
  screenToImageCoordinates(x: number, y: number): { x: number; y: number } {
    const { offsetX, offsetY, scale } = this.displayLayout ?? { offsetX: 0, offsetY: 0, scale: 1 };
    return { x: (x - offsetX) / scale, y: (y - offsetY) / scale };
  }
  imageToScreenCoordinates(x: number, y: number): { x: number; y: number } {
    const { offsetX, offsetY, scale } = this.displayLayout ?? { offsetX: 0, offsetY: 0, scale: 1 };
    return { x: x * scale + offsetX, y: y * scale + offsetY };
  }
  /**
   * Sizes are only scaled; the offsets matter to points alone.
   */
  screenToImageSize(width: number, height: number): Size {
    const scale = this.displayLayout?.scale ?? 1;
    return { width: width / scale, height: height / scale };
  }
  imageToScreenSize(width: number, height: number): Size {
    const scale = this.displayLayout?.scale ?? 1;
    return { width: width * scale, height: height * scale };
  }

  isWithinImageBounds(x: number, y: number, width: number, height: number): boolean {
    const image = this.imageInfo;
    return image !== null && x >= 0 && y >= 0 && x + width <= image.width && y + height <= image.height;
  }
  /**
   * Moves the rectangle before it shrinks it. In a picture 1000 wide, x 900 with width 300 becomes
   * x 700 with the width kept; a width of 1200 becomes x 0 and width 1000.
   */
  constrainToImageBounds(rectangle: Rectangle): Rectangle {
    const image = this.imageInfo;
    if (!image) return rectangle;
    const x = Math.max(0, Math.min(rectangle.x, image.width - rectangle.width));
    const y = Math.max(0, Math.min(rectangle.y, image.height - rectangle.height));
    const [width, height] = [Math.min(rectangle.width, image.width - x), Math.min(rectangle.height, image.height - y)];
    return { x, y, width, height };
  }

  /**
   * Returns a copy with the sides swapped for a lying picture: 4000 by 3000 with orientation 6
   * becomes 3000 by 4000 at 90 degrees. The orientation is kept, so a second call would swap them
   * back.
   */
  adjustForOrientation(info: ImageInfo): ImageInfo {
    const rotationAngle = turned[info.orientation] ?? 0;
    const isLying = Math.abs(rotationAngle) === 90;
    return { ...info, ...(isLying && { width: info.height, height: info.width }), rotationAngle };
  }

  getLayoutInfo() {
    const { imageInfo, screenLayout, displayLayout } = this;
    return { imageInfo, screenLayout, displayLayout };
  }
}
