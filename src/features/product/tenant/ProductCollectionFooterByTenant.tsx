/*
 * Renders the foot of the page of collected products: at the left a tick box for choosing
 * everything, at the right two or fewer buttons. Two flags pick one of three states: editing,
 * sharing, or neither, and editing wins when both are set. It holds no state of its own; counts
 * and ticks come in as props, and each press goes back out through a callback.
 */
import { Text, View } from 'react-native';
import { KivButton } from '#/components/button/KivButton';
import { CheckMark } from '#/components/form/CheckMark';
import { PageFoot } from '#/components/page/PageFoot';
import { makeStyles } from '#/components/styles';
import { t } from '#/i18n/i18n';
import { isQuorlaTenant } from '#/i18n/tenant';
import { VexaTouchable } from '#/kit/VexaTouchable';
import { shareConfig } from '../collection/collectionConstants';

interface Props {
  /**
   * Comes before isShareMode: with both set, the edit buttons show and the share buttons don't.
   */
  isEdit: boolean;
  isShareMode: boolean;
  /** As many are chosen as can be shared together, or more. */
  isShareLimitReached: boolean;
  isAllChecked: boolean;
  /**
   * Shown bare while editing, and against the maximum while sharing: with 3 chosen and a maximum
   * of 9 it would read 3/9.
   */
  selectedCount: number;
  onPressEditGroup: () => void;
  onPressBatchShare: () => void;
  onPressCheckAll: () => void;
  onPressCloseShare: () => void;
  onPressShareNow: () => void;
  onPressAddToGroup: () => void;
  onPressUnfavorite: () => void;
}

/** What can be done with collected products. Where the page's bar has no way to edit them, it stands here. */
export function ProductCollectionFooterByTenant(props: Props) {
  // Reaching the share limit only colours the count, and only outside editing; the share button
  // stays as it is, so the handler has to deal with too many.
  const { isEdit, isShareMode, isShareLimitReached, selectedCount } = props;
  const s = useStyles();
  const button = (kind: 'main' | 'second', title: string, onPress: () => void) => (
    <KivButton kind={kind} title={title} timeOut={500} contentContainerStyle={s.button} onPress={onPress} />
  );
  const { MAX_SHARE_PRODUCTS } = shareConfig;
  return (
    <PageFoot>
      {isEdit || isShareMode ? (
        <VexaTouchable role="checkbox" aria-checked={props.isAllChecked} style={s.all} onPress={props.onPressCheckAll}>
          <CheckMark isTicked={props.isAllChecked} />
          <View>
            <Text style={s.fontTitle14}>{t('selectAll')}</Text>
            <Text style={isShareLimitReached && !isEdit ? s.limit : s.fontSubtitle12}>
              {t('selectedItems', [isEdit ? selectedCount : `${selectedCount}/${MAX_SHARE_PRODUCTS}`])}
            </Text>
          </View>
        </VexaTouchable>
      ) : (
        <View style={s.flex1} />
      )}
      {isEdit && (
        <>
          {button('second', t('unfavorite'), props.onPressUnfavorite)}
          {button('main', t('addToGroup'), props.onPressAddToGroup)}
        </>
      )}
      {!isEdit && isShareMode && (
        <>
          {button('second', t('cancel'), props.onPressCloseShare)}
          {button('main', t('shareNow'), props.onPressShareNow)}
        </>
      )}
      {!isEdit && !isShareMode && (
        <>
          {isQuorlaTenant() && button('second', t('edit'), props.onPressEditGroup)}
          {button('main', t('batchShare'), props.onPressBatchShare)}
        </>
      )}
    </PageFoot>
  );
}

/**
 * The fontTitle14, fontSubtitle12 and flex1 used above aren't declared here; they come with
 * makeStyles.
 */
const useStyles = makeStyles((c) => ({
  all: { flex: 1, minHeight: 44, flexDirection: 'row', alignItems: 'center', gap: 8 },
  limit: { fontSize: 12, lineHeight: 18, fontWeight: '500', color: c.attentionText },
  button: { minWidth: 88, height: 48, paddingHorizontal: 12 },
}));
