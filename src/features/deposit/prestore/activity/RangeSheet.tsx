/*
 * Lists in a sheet the stores and the kinds of goods for which an activity's coupons count. Both
 * name lists go to one private component, which draws a heading with the names below it.
 */
import { Text, View } from 'react-native';
import { makeStyles } from '#/components/styles';
import { DetailSheet } from '#/features/product/detail/DetailSheet';
import { t } from '#/i18n/i18n';
import type { PrestoreActivityDetail } from '../prestoreRecords';

interface Props {
  activity: PrestoreActivityDetail;
  visible: boolean;
  onClose: () => void;
}

/** Where and for what the coupons of an activity count. */
export function RangeSheet({ activity, visible, onClose }: Props) {
  return (
    <DetailSheet title={t('activityRange')} visible={visible} onClose={onClose}>
      <Range title={t('activityStores')} names={activity.storeNameList} />
      <Range title={t('activityGoods')} names={activity.categoryNameList} />
    </DetailSheet>
  );
}

/**
 * The names serve as React keys too, so they have to differ within one list.
 */
function Range({ title, names }: { title: string; names?: readonly string[] | null }) {
  const s = useStyles();
  // Covers undefined, null and an empty list alike, so no heading stands without names.
  if (!names?.length) return null;
  return (
    <View style={s.range}>
      <Text role="heading" style={s.fontSubtitle14}>
        {title}
      </Text>
      {names.map((name) => (
        <Text key={name} style={s.fontTitle16}>
          {name}
        </Text>
      ))}
    </View>
  );
}

const useStyles = makeStyles(() => ({
  range: { gap: 8, paddingBottom: 24 },
}));
