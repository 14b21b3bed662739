/*
 * Shows the classes of old products as tiles, three to a row, and reports a press through
 * onChoose. It asks for nothing at first: classes and their loading state come from the oldToNew
 * state, which the page around it has filled. The states are checked in a fixed order, waiting,
 * then failed, then empty, and the tiles come last. Only the button after a failure sends GetClass
 * from here.
 */
import LayoutGrid from 'lucide-react-native/icons/layout-grid';
import { Text, View } from 'react-native';
import { RowTouchable } from '#/components/button/RowTouchable';
import { no_product_img } from '#/components/images/icons';
import { ErrorState, ListEmptyImage } from '#/components/list/ListEmptyImage';
import { PlaceholderBlock } from '#/components/list/Placeholder';
import { makeStyles, useColors } from '#/components/styles';
import { t } from '#/i18n/i18n';
import { VexaImage } from '#/kit/VexaImage';
import { ListLoadingStateEnum } from '#/shell/enums';
import { dispatch, useSelect } from '#/shell/store';
import type { OldClass } from '../tradeInRecords';

/** So many have a tile; behind the next one are all of them. */
const SHOWN = 5;
/**
 * Keys of the waiting tiles. Six make two full rows, as many as five classes with the tile for
 * more, so the height stays the same when a long list arrives.
 */
const places = ['a', 'b', 'c', 'd', 'e', 'f'];

interface Props {
  /** With the code of a class, or without one to look elsewhere. */
  onChoose: (classCode: string) => void;
}

/** What can be handed in in the region. */
export function ClassGrid({ onChoose }: Props) {
  const s = useStyles();
  const { text2 } = useColors();
  const { classInfo, classLoading } = useSelect((state) => state.oldToNew);
  const isStoreThere = useSelect((state) => state.Common.shopInfoLoadFinish);
  const [first] = classInfo;
  // An empty list means nothing as long as the shop info is not there, so the tiles go on waiting
  // instead of saying that nothing is collected here.
  if (classLoading === ListLoadingStateEnum.loading || (!first && !isStoreThere))
    return (
      <View aria-busy style={s.grid}>
        {places.map((place) => (
          <View key={place} style={s.tile}>
            <PlaceholderBlock style={s.img64} />
            <PlaceholderBlock style={s.waitingName} />
          </View>
        ))}
      </View>
    );
  // This stands before the check for an empty list, because a failed request without classes would
  // otherwise look like a region where nothing is taken.
  if (classLoading === ListLoadingStateEnum.error)
    return (
      <View style={s.none}>
        <ErrorState onReload={() => void dispatch({ type: 'oldToNew/GetClass' })} />
      </View>
    );
  if (!first)
    return (
      <View style={s.none}>
        <ListEmptyImage text={t('nothingCollectedHere')} />
        <RowTouchable role="link" hitSlop={12} onPress={() => onChoose('')}>
          <Text style={[s.fontRed14, s.fontUnderLine]}>{t('switchOtherAddress')}</Text>
        </RowTouchable>
      </View>
    );
  const tile = ({ code, name, imageUrl }: OldClass) => (
    <RowTouchable key={code} style={s.tile} onPress={() => onChoose(code)}>
      <VexaImage source={{ uri: imageUrl ?? '' }} placeholder={no_product_img} style={s.img64} />
      <Text numberOfLines={1} style={s.fontTitle14}>
        {name}
      </Text>
    </RowTouchable>
  );
  // Five classes give five tiles and no more; six give five tiles and the one for more, which
  // opens the choice at the first class.
  return (
    <View style={s.grid}>
      {classInfo.slice(0, SHOWN).map(tile)}
      {classInfo.length > SHOWN && (
        <RowTouchable style={s.tile} onPress={() => onChoose(first.code)}>
          <View style={s.more}>
            <LayoutGrid size={32} color={text2} strokeWidth={1.4} />
          </View>
          <Text style={s.fontTitle14}>{t('more')}</Text>
        </RowTouchable>
      )}
    </View>
  );
}

/**
 * Three tiles of 33.33% make 99.99% and fit in a row; a rounded-up width would wrap the third one.
 */
const useStyles = makeStyles((c) => ({
  grid: { flexDirection: 'row', flexWrap: 'wrap', paddingVertical: 8, borderRadius: 8, backgroundColor: c.card },
  tile: { width: '33.33%', height: 116, alignItems: 'center', justifyContent: 'center', gap: 8 },
  waitingName: { width: 56, height: 14 },
  more: { width: 64, height: 64, alignItems: 'center', justifyContent: 'center' },
  none: { paddingBottom: 24, alignItems: 'center', borderRadius: 8, backgroundColor: c.card },
}));
