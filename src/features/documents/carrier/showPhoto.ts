import { KivLoading } from '#/components/dialog/KivLoading';
import { sayFailure } from '#/components/dialog/sayFailure';
import { viewPhotos } from '#/components/images/viewPhotos';
import { notePage } from '#/shell/Actions';
import { getPicUrl } from './carrierService';

/** Shows a photo of private storage, whose address holds only for a while. */
export async function showPhoto(imageKey: string): Promise<void> {
  const isStillOnTop = notePage();
  const answer = await KivLoading.during(() => getPicUrl({ imageKey }));
  const address = answer.data?.imgAccessUrl;
  if (!answer.success || !address) sayFailure(answer, 'requestFailed', 2000);
  else if (isStillOnTop()) viewPhotos([address], 0);
}
