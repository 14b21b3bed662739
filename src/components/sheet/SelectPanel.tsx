/*
 * Lets the user pick one record of a list and hands it over only on confirm. `SelectPanel` passes
 * visibility and closing on to `KivActionPanel` and gives it `SelectContent` as its detail. That
 * content keeps the choice in its own state, so pressing rows tells the caller nothing. Records
 * are compared by the text of their code field alone, which decides the checked row, the mark of
 * the current one and whether confirm is enabled.
 */
import { type ReactNode, useState } from 'react';
import { Image, ScrollView, Text, View } from 'react-native';
import { t } from '#/i18n/i18n';
import type { RootState } from '#/shell/store';
import { KivTouchableOpacity } from '../button/KivTouchableOpacity';
import { checkedIcon } from '../images/icons';
import { Picture } from '../images/Picture';
import { makeStyles, px2dp, useColors } from '../styles';
import { KivActionPanel } from './KivActionPanel';
import { PopupFrame } from './PopupFrame';

interface ContentProps<T extends object> {
  /** Screen metrics of the store. */
  commonModelStyles: RootState['commonModelStyles'];
  /**
   * Codes have to be unique as texts: they are the React keys of the rows, and two rows with the
   * same code would both be checked.
   */
  list: readonly T[];
  /** Which fields of a record hold its code, its name and the address of its picture. */
  listItemKeyInfo?: { codeKey: string; nameKey: string; urlKey: string };
  /**
   * Only its code is read, so it need not be an object out of `list`. Without it the confirm
   * button stays disabled until a row with a code is pressed.
   */
  currentSelect?: T;
  /** Marks the current record in the list. */
  currentSelectDesc?: string;
  title?: string;
  onClose?: () => void;
  onConfirm: (record: T) => void;
  /**
   * Takes the place of the name only; picture, mark and check stay. It gets '' for a record
   * without a name.
   */
  nameRender?: (name: string) => ReactNode;
}

interface Props<T extends object> extends ContentProps<T> {
  visible: boolean;
  /** Only "cancel" and "confirm" close the panel. */
  disableMaskClose?: boolean;
}

/** A panel at the foot of the page in which one record out of a list is chosen. */
export function SelectPanel<T extends object>({ visible, disableMaskClose = false, ...content }: Props<T>) {
  // `onClose` goes two ways, to the panel here and through `content` to the cancel button, so
  // `disableMaskClose` leaves cancel working.
  return (
    <KivActionPanel
      visible={visible}
      commonModelStyles={content.commonModelStyles}
      title={content.title}
      onClose={content.onClose}
      onPressMaskClose={!disableMaskClose}
      detail={<SelectContent {...content} />}
    />
  );
}

/**
 * Replaced as a whole by `listItemKeyInfo`, never merged with it.
 */
const DEFAULT_KEYS = { codeKey: 'code', nameKey: 'name', urlKey: 'url' };

function SelectContent<T extends object>(props: ContentProps<T>) {
  const { commonModelStyles: metrics, list, title, onClose, onConfirm, nameRender } = props;
  const { codeKey, nameKey, urlKey } = props.listItemKeyInfo ?? DEFAULT_KEYS;
  const s = useStyles();
  const colors = useColors();
  // Taken once per mount: a `currentSelect` that changes while the content stands moves neither
  // the mark nor the choice.
  const [initial] = useState(props.currentSelect);
  const [chosen, setChosen] = useState(initial);
  // A missing record or field becomes '', and 1 and '1' both become '1'. Two missing records
  // therefore count as the same, which is what disables confirm when nothing is chosen.
  const text = (record: T | undefined, key: string) =>
    String((record as Record<string, unknown> | undefined)?.[key] ?? '');
  /** Codes arrive as numbers or as texts. */
  const isSame = (one: T | undefined, other: T | undefined) => text(one, codeKey) === text(other, codeKey);

  // Confirm calls `onConfirm` but not `onClose`, so the caller has to switch `visible` in answer
  // to it.
  return (
    <PopupFrame
      isNarrow
      title={title}
      confirm={t('confirm')}
      disabled={isSame(chosen, initial)}
      bodyStyle={s.body}
      onHide={onClose}
      onConfirm={() => chosen && onConfirm(chosen)}
    >
      <ScrollView
        role="radiogroup"
        aria-label={title}
        showsVerticalScrollIndicator={false}
        style={[s.list, { maxHeight: metrics.height - metrics.statusBarHeight - px2dp(70) }]}
      >
        {list.map((record) => (
          <KivTouchableOpacity
            key={text(record, codeKey)}
            role="radio"
            aria-checked={isSame(record, chosen)}
            isNeedTimeOut={false}
            style={s.record}
            onPress={() => setChosen(record)}
          >
            <View style={[s.rowJustifyLeftCenter, s.shrink]}>
              {text(record, urlKey) ? <Image source={{ uri: text(record, urlKey) }} style={s.picture} /> : null}
              {nameRender ? (
                nameRender(text(record, nameKey))
              ) : (
                <Text numberOfLines={2} style={s.name}>
                  {text(record, nameKey)}
                </Text>
              )}
              {props.currentSelectDesc && isSame(record, initial) ? (
                <Text style={s.mark}>{`(${props.currentSelectDesc})`}</Text>
              ) : null}
            </View>
            {isSame(record, chosen) && <Picture source={checkedIcon} size={20} color={colors.actionText} />}
          </KivTouchableOpacity>
        ))}
      </ScrollView>
    </PopupFrame>
  );
}

/**
 * The 8 above the body belongs to the 70 taken off the list's greatest height: 12 of padding and
 * 50 of header in `PopupFrame`, plus this 8. Change them together.
 */
const useStyles = makeStyles((c) => ({
  body: { marginTop: 8, backgroundColor: c.card },
  list: { minHeight: 196, marginHorizontal: 16 },
  record: {
    height: 59,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    borderBottomWidth: 1,
    borderBottomColor: c.line,
  },
  picture: { width: 24, height: 16, marginRight: 16 },
  shrink: { flexShrink: 1 },
  name: { flexShrink: 1, fontSize: 16, lineHeight: 24, fontWeight: '500', color: c.text },
  mark: { marginLeft: 8, fontSize: 16, lineHeight: 24, fontWeight: '500', color: c.actionText },
}));
