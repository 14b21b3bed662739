/*
 * Shows the chosen goods beside the sections for proof pictures and submits both as one bind
 * request. Warranty, goods and pictures are read from the warrantyBinding store, where the picture
 * hook puts its uploads; the page itself holds just the submitting flag. Submitting notes the open
 * pages first, then sends the request, and on success goes back to the warranty or closes this
 * page, depending on where the user is by then. A failure leaves the user on the page with a
 * toast.
 */
import { useState } from 'react';
import { ScrollView, Text, View } from 'react-native';
import { toast } from '#/components/dialog/KivToast';
import { ImagePickerPanel } from '#/components/form/ImagePickerPanel';
import { PageContainer } from '#/components/page/PageContainer';
import { makeStyles } from '#/components/styles';
import { useColumns } from '#/components/useColumns';
import { labelled, t } from '#/i18n/i18n';
import { VexaImage } from '#/kit/VexaImage';
import { Actions, idOf } from '#/shell/Actions';
import { pageCloser } from '#/shell/closePage';
import { dispatch, type Sale, useSelect } from '#/shell/store';
import { useAlone } from '#/shell/useAlone';
import { useSale } from '#/shell/useSale';
import { times } from '#/shell/utils/amounts';
import type { BindMethod, SelectedLine } from './bindingRecords';
import { bindRequestOf } from './bindRequest';
import { identityOf, pictureOf } from './channels';
import { FootBar } from './FootBar';
import { ImageSection } from './ImageSection';
import { proofKinds, useProofImages } from './useProofImages';

/** The warranty and the pages that bind it. */
const ownPages = ['ExtendeWarrantyOrderDetail', 'OrderListPage', 'WarrantyBindSubmit'];

/** Notes the open pages. Whoever has gone on to something else in the meantime, another warranty perhaps, stays there. */
function wayToWarranty({ dispatch }: Sale): () => void {
  // The ids are taken when the function is called, while the returned function runs after the
  // request. The two moments are compared below.
  const open = Actions.getCurrentRoutes().map(idOf);
  const closePage = pageCloser();
  return () => {
    // Read anew, since the user may have moved on while the request ran.
    const top = Actions.getCurrentRoutes().at(-1);
    // Both tests are needed: the name keeps out unrelated pages, the id keeps out a page of the
    // right name that was opened after submitting. If either fails, the user is not pulled back to
    // the warranty and just the noted page is closed. The current time gives the detail page a new
    // needReloadId.
    if (top && ownPages.includes(top.routeName) && open.includes(idOf(top)))
      Actions.popToWithRefresh('ExtendeWarrantyOrderDetail', { needReloadId: Date.now() });
    else closePage();
    // Runs on both ways, so the selection is emptied after a bind even when the user has left.
    void dispatch({ type: 'warrantyBinding/clearSelectedProducts' });
  };
}

/** Proves the purchase of the chosen goods, and binds the warranty to them. */
export default function WarrantyBindSubmit({ bindMethod }: { bindMethod: BindMethod }) {
  const s = useStyles();
  // With more than one column, goods and proofs stand side by side; otherwise they are stacked.
  const isWide = useColumns() > 1;
  const warrantyOrder = useSelect((state) => state.warrantyBinding.currentWarrantyOrder);
  const selectedProducts = useSelect((state) => state.warrantyBinding.selectedProducts);
  // The keys are the ProofKind values, so a section can look up its pictures by type, and the
  // whole object can be spread into bindRequestOf.
  const images = {
    invoiceImage: useSelect((state) => state.warrantyBinding.invoiceImage),
    productImage: useSelect((state) => state.warrantyBinding.productImage),
    otherImage: useSelect((state) => state.warrantyBinding.otherImage),
  };
  const sale = useSale();
  const proofs = useProofImages();
  const alone = useAlone();
  const [isSubmitting, setSubmitting] = useState(false);
  // Needs a warranty with an order id, at least one product, and a picture in each required
  // section. As proofKinds stands, one invoice picture is enough and the other two sections may
  // stay empty.
  const canSubmit =
    Boolean(warrantyOrder?.orderId) &&
    selectedProducts.length > 0 &&
    proofKinds.every(({ type, isRequired }) => !isRequired || images[type].length > 0);

  const submit = () =>
    alone(async () => {
      // Repeats the button's condition for the handler and narrows warrantyOrder for the type
      // checker.
      if (!warrantyOrder || !canSubmit) return;
      // Must come before the request. Taken afterwards, the list would also hold pages opened in
      // the meantime, and the id test would let them through.
      const backToWarranty = wayToWarranty(sale);
      setSubmitting(true);
      try {
        // Awaited inside the try, so that a rejected dispatch reaches the catch and the button is
        // freed in the finally.
        await dispatch({
          type: 'warrantyBinding/submitBind',
          payload: bindRequestOf({ warrantyOrder, selectedProducts, ...images }, bindMethod),
          // An answer of false leaves the page as it is, with goods and pictures still in place
          // for another attempt.
          callback: (isBound) => isBound && backToWarranty(),
        });
      } catch (error) {
        // Something thrown that is no Error, or an Error with an empty message, falls back to the
        // general text.
        toast((error instanceof Error && error.message) || t('warrantyBindingBindFailed'));
      } finally {
        // Runs after success and failure alike; without it the submit button would stay disabled
        // after a failed attempt.
        setSubmitting(false);
      }
    });
  return (
    <View style={s.flex1}>
      <PageContainer title={t('warrantyBindingSubmitTitle')} hasBottomTabBar style={s.bgColorGray}>
        <ScrollView style={s.flex1} contentContainerStyle={[s.body, isWide && s.wide]}>
          <View style={[s.column, isWide && s.flex1]}>
            <ChosenLines lines={selectedProducts} bindMethod={bindMethod} />
          </View>
          <View style={[s.column, isWide && s.flex1]}>
            {proofKinds.map((kind) => (
              <ImageSection
                key={kind.type}
                label={t(kind.label)}
                isRequired={kind.isRequired}
                images={images[kind.type]}
                max={kind.max}
                onAdd={() => proofs.add(kind)}
                onRemove={(index) =>
                  dispatch({ type: 'warrantyBinding/removeImage', payload: { type: kind.type, index } })
                }
              />
            ))}
          </View>
        </ScrollView>
        <FootBar
          title={t('warrantyBindingSubmit')}
          disabled={!canSubmit || isSubmitting}
          onPress={() => void submit()}
        />
      </PageContainer>
      <ImagePickerPanel
        visible={proofs.isChoosing}
        onTakePhoto={() => proofs.choose('camera')}
        onPickFromAlbum={() => proofs.choose('album')}
        onClose={proofs.close}
      />
    </View>
  );
}

/**
 * Lists the goods with picture, name, count and order number. The count comes from itemCount, then
 * quantity, then 1; a count of 0 is kept, because ?? passes over null and undefined only.
 */
function ChosenLines({ lines, bindMethod }: { lines: readonly SelectedLine[]; bindMethod: BindMethod }) {
  const s = useStyles();
  return (
    <View style={s.card}>
      <View style={s.head}>
        <View style={s.mark} />
        <Text role="heading" style={[s.fontTitle16, s.fontBold, s.flex1]}>
          {t('warrantyBindingChosenGoods')}
        </Text>
        <Text style={s.fontSubtitle14}>{t('warrantyBindingTotal', { count: lines.length })}</Text>
      </View>
      {lines.map((line, place) => {
        // Is undefined for a missing or empty imgUrl, so the coloured square stays without a
        // picture and no bare string is rendered inside the View.
        const uri = pictureOf(line, bindMethod);
        return (
          <View
            key={`${line.orderNo}_${identityOf(line, bindMethod)}`}
            style={[s.line, place > 0 && s.borderT_lightGray]}
          >
            <View style={s.ground}>{uri && <VexaImage source={{ uri }} resizeMode="cover" style={s.picture} />}</View>
            <View style={s.words}>
              <View style={s.name}>
                <Text numberOfLines={2} style={[s.fontTitle16, s.flex1]}>
                  {line.skuName || line.productName || '-'}
                </Text>
                <Text style={s.fontSubtitle14}>{times(line.itemCount ?? line.quantity ?? 1)}</Text>
              </View>
              <Text numberOfLines={1} style={s.fontSubtitle12}>
                {labelled(t('orderNumberSimple')) + line.orderNo}
              </Text>
            </View>
          </View>
        );
      })}
    </View>
  );
}

/**
 * On wide screens the wide style comes after body in the list and wins where both set a value, so
 * the gap of 12 becomes 16.
 */
const useStyles = makeStyles((c) => ({
  body: { width: '100%', maxWidth: 1200, alignSelf: 'center', gap: 12, padding: 12 },
  wide: { flexDirection: 'row', alignItems: 'flex-start', gap: 16, paddingHorizontal: 24 },
  column: { gap: 12 },
  card: { padding: 12, borderRadius: 8, backgroundColor: c.card },
  head: { flexDirection: 'row', alignItems: 'center', gap: 8, marginBottom: 4 },
  mark: { width: 3, height: 14, borderRadius: 2, backgroundColor: c.mark },
  line: { flexDirection: 'row', alignItems: 'center', gap: 12, paddingVertical: 12 },
  ground: { width: 56, height: 56, borderRadius: 4, backgroundColor: c.field, overflow: 'hidden' },
  picture: { width: 56, height: 56 },
  words: { flex: 1, gap: 4 },
  name: { flexDirection: 'row', gap: 8 },
}));
