import type { KivMaNativeModule } from '#/host/KivMaNativeUtil';
import { base64Of, fromBase64 } from '../files';
import { drawWatermark } from '../pictures';

export default {
  async addWatermarkToImage({ image, waters, fontSize, color }) {
    const marked = await drawWatermark(fromBase64(image, 'image/jpeg'), waters, fontSize, color);
    return { imageStr: await base64Of(marked) };
  },
} satisfies KivMaNativeModule;
