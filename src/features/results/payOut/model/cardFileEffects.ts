/*
 * Uploads a photo of one card side and stores where it lies: the shared source, and for that side
 * its address, number and a mark that it is uploaded. The callback runs only after all of this is
 * stored.
 */
import { toast } from '#/components/dialog/KivToast';
import { t } from '#/i18n/i18n';
import type { Effects } from '#/shell/store';
import { uploadFile } from '../../commissionService';

interface CardFile {
  payload: { formData: Parameters<typeof uploadFile>[0]; fileType: 'front' | 'back' };
  callback?: () => void;
}

/** Keeps one side of the identity card as a file, whose number names in parts where it lies. */
export async function toUploadfile({ payload, callback }: CardFile, { put }: Effects): Promise<void> {
  const { success, data } = await uploadFile(payload.formData);
  if (!success || !data?.businessNo) return;
  // "a,b,c" gives source "b" and number "c"; the first part is skipped. "a,b" leaves the number
  // empty, and "a" has no source, so nothing is stored.
  const [, source, no = ''] = data.businessNo.split(',');
  if (source === undefined) return toast(t('businessNumberAddressException'));
  const { accessUrl: url = '' } = data;
  put({ type: 'IdentityAuthentication/setSource', source });
  if (payload.fileType === 'front') {
    put({ type: 'IdentityAuthentication/setFrontIdUrl', frontIdUrl: url });
    put({ type: 'IdentityAuthentication/setFrontUploaded', frontUploaded: true });
    put({ type: 'IdentityAuthentication/setFrontNo', frontNo: no });
  } else {
    put({ type: 'IdentityAuthentication/setBackIdUrl', backIdUrl: url });
    put({ type: 'IdentityAuthentication/setBackUploaded', backUploaded: true });
    put({ type: 'IdentityAuthentication/setBackNo', backNo: no });
  }
  callback?.();
}
