/*
 * Collects the customer's name, the order number and the photos for one application, then files
 * it. The fields start from the `draft` passed in, and changes are written back into that same
 * object, so a form opened again with it finds its contents. Submitting checks the two texts,
 * joins them with the page's props and with the staff member and shop from the store, and sends
 * all that through `fileOnce`. A success is noted for the customer being served before the result
 * page is shown.
 */
import { useEffect, useState } from 'react';
import { Text, View } from 'react-native';
import { formResult } from '#/components/dialog/formResult';
import { toast } from '#/components/dialog/KivToast';
import { sayFailure } from '#/components/dialog/sayFailure';
import { FormRow } from '#/components/form/FormRow';
import { PhotoTiles } from '#/components/form/PhotoTiles';
import { viewPhotos } from '#/components/images/viewPhotos';
import { makeStyles } from '#/components/styles';
import { submit as sendApplication } from '#/features/order/photos/photoService';
import { PreSignUrlBusinessTypeEnum } from '#/features/order/photos/purposes';
import { storeByName } from '#/features/order/photos/storePhoto';
import { FormPage } from '#/features/points/FormPage';
import { t } from '#/i18n/i18n';
import { fileOnce } from '#/net/fileOnce';
import { getStore } from '#/shell/store';
import { uuid } from '#/shell/utils';
import { usePaperPhotos } from '../papers/usePaperPhotos';
import type { ApplicationDraft, ProofPhoto } from './draft';
import type { ApplicationForm, ProductLine } from './educationRecords';
import { getApplyList } from './educationService';
import { noteFiled } from './newApplication';
import { ProductStrip } from './ProductStrip';

/** Enough to prove that somebody learns or teaches. */
const MOST_PHOTOS = 9;
/**
 * In characters: the field for the order number takes no more.
 */
const LONGEST_NUMBER = 40;

interface Props {
  customerPin: string;
  productList: readonly ProductLine[];
  draft: ApplicationDraft;
}

/** Who applies for the education discount, and what proves that they may have it. */
export default function SubmitApply({ customerPin, productList, draft }: Props) {
  const s = useStyles();
  const [customerName, setCustomerName] = useState(draft.customerName);
  const [appleNum, setAppleNum] = useState(draft.appleNum);
  const photos = usePaperPhotos<ProofPhoto>({
    first: draft.photos,
    most: MOST_PHOTOS,
    // A fresh uuid names each upload, so two photos of one application don't share a name.
    // Undefined stands for a photo that wasn't stored, once the user has been told.
    async store({ blob }) {
      const { photo, failure } = await storeByName(blob, PreSignUrlBusinessTypeEnum.APPLEEDU, `${uuid()}.jpeg`);
      if (photo) return { ossUrl: photo.imageUrl };
      // With neither a photo nor a `failure` there is no cause to pass on, so the general
      // `uploadFailed` is said instead.
      sayFailure(failure, failure ? 'requestFailed' : 'uploadFailed', 2000);
      return undefined;
    },
  });

  // The draft is changed in place, not replaced, so whoever else holds it sees the latest values.
  // That causes no render, which is why the page draws from its own state. `formId` is left alone:
  // a corrected form keeps the id it had.
  useEffect(() => {
    Object.assign(draft, { customerName, appleNum, photos: photos.list });
  }, [draft, customerName, appleNum, photos.list]);

  async function submit(): Promise<void> {
    // Blanks alone count as empty. The first missing text ends the submit, so only one message is
    // shown at a time.
    if (!customerName.trim()) return toast(t('enterCustomerName'), 2000);
    if (!appleNum.trim()) return toast(t('enterEduDiscountOrderNumber'), 2000);
    // Read before the sending: `serving` may be another customer by the time the answer comes, and
    // `noteFiled` needs the one this application was filed for.
    const { userInfo, shopInfo, serving } = getStore().getState().Common;
    const outcome = formResult();
    const form: ApplicationForm = {
      formId: draft.formId,
      appleNum,
      customerPin,
      customerName,
      productList,
      storeCode: shopInfo.id,
      storeName: shopInfo.name,
      userCode: userInfo.vexaErp,
      userName: userInfo.userName,
      uploadUrlList: photos.list.map(({ ossUrl }) => ossUrl),
    };
    const result = await fileOnce({
      send: () => sendApplication(form),
      // Looks for the application by its order number, in all states but only on the first page: a
      // row whose `createTime` counts as new is taken for this one. Without data this gives
      // undefined, not false.
      async isFiled(isNew) {
        const { data } = await getApplyList({ word: appleNum, status: '' }, 0);
        return data?.content?.some(({ createTime }) => isNew(createTime));
      },
      list: { routeName: 'AppleEduDiscountsApplyList' },
      isNumbered: true,
      pages: ['AppleEduDiscountsApplyProductList', 'AppleEduDiscountsSubmitApply'],
    });
    // Without a result nothing is known to be filed, so the customer isn't noted and no result
    // page opens.
    if (!result) return;
    if (!result.success) return sayFailure(result, 'requestFailed', 2000);
    // From here on `findApplicant` asks for a customer again as long as the same one is being
    // served.
    noteFiled(serving);
    outcome.above({ routeName: 'AppleEduDiscountsResult', props: { result } }, t('submitSuccess'), 2000);
  }
  // A tile opens its photo alone: `viewPhotos` gets a list of one, hence the fixed index 0.
  return (
    <FormPage title={t('applyForAppleEduDiscount')} pictures={photos} button={t('submit')} isComplete onSubmit={submit}>
      <View style={s.band}>
        <Text style={s.fontSubtitle16}>{t('orderGoods')}</Text>
        <ProductStrip products={productList} />
      </View>
      <View style={s.bgColorWhite}>
        <FormRow
          label={t('customerName')}
          placeholder={t('enterCustomerName')}
          maxLength={25}
          value={customerName}
          onChangeText={setCustomerName}
        />
        <FormRow
          isLast
          label={t('eduOrderNumber')}
          placeholder={t('enterEduDiscountOrderNumber')}
          autoComplete="off"
          autoCapitalize="characters"
          autoCorrect={false}
          maxLength={LONGEST_NUMBER}
          value={appleNum}
          onChangeText={setAppleNum}
        />
      </View>
      <View style={s.band}>
        <Text style={s.fontSubtitle16}>{t('paperPhotos')}</Text>
        <PhotoTiles
          label={t('paperPhotos')}
          photos={photos.list}
          max={MOST_PHOTOS}
          size={106}
          onAdd={photos.add}
          onRemove={photos.remove}
          onView={(index) => viewPhotos([photos.list[index]?.ossUrl ?? ''], 0)}
        />
      </View>
    </FormPage>
  );
}

const useStyles = makeStyles((c) => ({
  band: { gap: 12, padding: 12, backgroundColor: c.card },
}));
