import { KivNativeUtil } from '#/host/KivNativeUtil';

/** Lets the user choose one photo of the album, as it is. Nothing when the user backs out. */
export async function choosePhoto(): Promise<string | undefined> {
  const options = { type: 'image', needUri: true, limit: 1, isCompress: false, compressQuality: 100 } as const;
  const [chosen] = (await KivNativeUtil.chooseSource(options)) ?? [];
  return chosen?.fullPath || chosen?.uri;
}
