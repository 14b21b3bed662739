/*
 * Loads and lists the sizes of one class for one city, with an estimated price for each that can
 * be handed in. A size without a price or without a way of payment stays in the list, but as a
 * plain row that gives the reason and can't be pressed. A press on an open row stores the size and
 * moves on to the order page. The list relies on its parent to give it a new key when the class or
 * city changes.
 */
import { ScrollView, Text, View } from 'react-native';
import { RowTouchable } from '#/components/button/RowTouchable';
import { ErrorState, ListEmptyImage } from '#/components/list/ListEmptyImage';
import { PlaceholderBlock } from '#/components/list/Placeholder';
import { useDetail } from '#/components/page/useDetail';
import { makeStyles } from '#/components/styles';
import { Price } from '#/components/text/Price';
import { type MessageKey, t } from '#/i18n/i18n';
import { Actions } from '#/shell/Actions';
import { dispatch } from '#/shell/store';
import { numberFixTwo } from '#/shell/utils/amounts';
import type { OldClass, OldSize, RenewGpsData } from '../tradeInRecords';
import { getSizeInfo } from '../tradeInService';

/** Why a size can't be handed in, or nothing. */
function obstacleOf({ priceObj }: OldSize): MessageKey | undefined {
  // The price is checked before the payment, so a size that lacks both is reported as not
  // collected in this area.
  if (!numberFixTwo(priceObj?.maxPrice)) return 'currentAreaNotSupportRecycle';
  // Some ways are told by a word.
  const { paymentType } = priceObj ?? {};
  // Missing, empty, 0 and "0" all count as no payment. A type of "2" passes, and so does a word,
  // since it converts to NaN, which differs from 0. A test for a positive number would shut the
  // words out.
  return paymentType && Number(paymentType) !== 0 ? undefined : 'noOldRecyclePaymentConfigured';
}

function choose(chosenSizeItem: OldSize): void {
  // Stored before the move, because the route gets no props and the size reaches the next page
  // through the store.
  dispatch({ type: 'oldToNew/setChosenSizeItem', chosenSizeItem });
  Actions.push({ routeName: 'RenewOrderSubmit' });
}

interface Props {
  oldClass: OldClass;
  regionCode: RenewGpsData['cityRegionCode'];
}

/** The sizes of one class in one city, each with what it brings. Another choice takes a list of its own. */
export function SizeList({ oldClass: { code: classCode, name }, regionCode }: Props) {
  const s = useStyles();
  const sizes = useDetail(() => getSizeInfo({ classCode, regionCode }), 'queryFailed');
  // A failure takes the place of the whole list, heading included. The empty answer is handled
  // next, so below this point the detail is either filled or still on its way.
  if (sizes.isFailed) return <ErrorState onReload={() => void sizes.load()} />;
  if (sizes.detail?.length === 0) return <ListEmptyImage text={t('noSizesYet')} />;
  // While the detail is undefined the optional call gives undefined too, and the placeholder rows
  // step in under the class name, which is known from the start.
  return (
    <ScrollView style={s.flex1} contentContainerStyle={s.list}>
      <Text role="heading" style={s.fontSubtitle14}>
        {name}
      </Text>
      {sizes.detail?.map((size) => <Size key={size.code} size={size} />) ?? <Waiting />}
    </ScrollView>
  );
}

/**
 * The obstacle decides the form of the row: a view without any press handler, or a touchable one
 * with the price. So a size with an obstacle can never reach the order page from here.
 */
function Size({ size }: { size: OldSize }) {
  const s = useStyles();
  const obstacle = obstacleOf(size);
  // Shared by both forms. The name is kept narrow only where a price stands beside it; with an
  // obstacle the text goes underneath and the name may use the full width.
  const sizeName = (
    <Text numberOfLines={2} style={[s.name, !obstacle && s.besidePrice]}>
      {size.name}
    </Text>
  );
  if (obstacle)
    return (
      <View style={[s.size, s.closed]}>
        {sizeName}
        <Text style={s.fontRed12}>{t(obstacle)}</Text>
      </View>
    );
  return (
    <RowTouchable style={s.size} onPress={() => choose(size)}>
      {sizeName}
      <View style={s.price}>
        <Text style={s.fontSubtitle12}>{t('estimatedRecyclePrice')}</Text>
        <Price amount={String(size.priceObj?.maxPrice)} size={16} style={s.fontRed16} />
      </View>
    </RowTouchable>
  );
}

/**
 * Four rows of the same height as real ones, so the list jumps less when the sizes arrive.
 */
const Waiting = () => {
  const s = useStyles();
  return ['a', 'b', 'c', 'd'].map((row) => (
    <View key={row} aria-busy style={s.size}>
      <PlaceholderBlock style={s.waiting} />
    </View>
  ));
};

const useStyles = makeStyles((c) => ({
  list: { flexGrow: 1, paddingTop: 12, paddingHorizontal: 12, paddingBottom: 24 },
  size: {
    minHeight: 64,
    paddingVertical: 10,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    borderBottomWidth: 1,
    borderBottomColor: c.line,
  },
  closed: { flexDirection: 'column', alignItems: 'flex-start' },
  name: { fontSize: 16, lineHeight: 24, color: c.text },
  besidePrice: { maxWidth: 130 },
  price: { alignItems: 'flex-end' },
  waiting: { width: '70%', height: 18 },
}));
