/*
 * Loads the groups of goods for the current shop and lists them as rows. Pressing one puts it into
 * the store and opens the products page, which is given nothing through the route.
 */
import ChevronRight from 'lucide-react-native/icons/chevron-right';
import { ScrollView, Text } from 'react-native';
import { RowTouchable } from '#/components/button/RowTouchable';
import { Picture } from '#/components/images/Picture';
import { ErrorState, KivDefaultImage } from '#/components/list/ListEmptyImage';
import { PlaceholderRows } from '#/components/list/Placeholder';
import { PageContainer } from '#/components/page/PageContainer';
import { useDetail } from '#/components/page/useDetail';
import { makeStyles, useColors } from '#/components/styles';
import { t } from '#/i18n/i18n';
import { Actions } from '#/shell/Actions';
import { dispatch } from '#/shell/store';
import { withShop } from '../goods/withShop';
import type { GoodsCategory } from './deliveryRecords';
import { getCategory } from './deliveryService';

function chooseCategory(catoryItem: GoodsCategory): void {
  // Has to come before the push, so that the new page finds this category in the store on its
  // first render, not the one chosen before.
  dispatch({ type: 'InternalDelivery/setCatoryItem', catoryItem });
  Actions.push({ routeName: 'InternalDeliveryProducts' });
}

/** The groups of goods that a store can order, one at a time. */
export default function InternalDeliveryApplyView() {
  const s = useStyles();
  const { text3 } = useColors();
  // The shop is asked for within the load, so a retry from the error state goes through `withShop`
  // again.
  const { detail, isFailed, load } = useDetail(
    () => withShop(({ id: shopId }) => getCategory({ shopId })),
    'queryFailed',
  );
  // An answer without a list counts as an empty one. Until `detail` is there, placeholders or the
  // error state show; the image for "nothing" needs an answer, so a failed load never looks like a
  // shop without groups.
  const categories = detail?.noBookList ?? [];
  return (
    <PageContainer title={t('applyForInternalOrder')} style={s.bgColorGray}>
      {!detail && (isFailed ? <ErrorState onReload={() => void load()} /> : <PlaceholderRows />)}
      {detail && !categories.length && <KivDefaultImage />}
      <ScrollView style={s.flex1} contentContainerStyle={[s.formWidth, s.bgColorWhite]}>
        {categories.map((category) => (
          <RowTouchable key={category.id} style={s.row} onPress={() => chooseCategory(category)}>
            <Text style={[s.fontTitle16, s.flex1]}>{category.name}</Text>
            <Picture source={ChevronRight} size={16} color={text3} />
          </RowTouchable>
        ))}
      </ScrollView>
    </PageContainer>
  );
}

/**
 * The margin stands at the left of the row itself, so the line below it starts 12 in, level with
 * the text, and runs to the right edge.
 */
const useStyles = makeStyles((c) => ({
  row: {
    minHeight: 48,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    marginLeft: 12,
    paddingRight: 12,
    borderBottomWidth: 1,
    borderBottomColor: c.line,
  },
}));
