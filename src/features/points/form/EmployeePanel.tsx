import { useState } from 'react';
import { Text, View } from 'react-native';
import { KivList } from '#/components/common/KivList';
import { KivTouchableOpacity } from '#/components/common/KivTouchableOpacity';
import { ListEmptyImage } from '#/components/common/ListEmptyImage';
import { Picture } from '#/components/common/Picture';
import { SearchBox } from '#/components/common/SearchBox';
import { makeStyles, useColors } from '#/components/common/styles';
import { useRecords } from '#/components/common/useRecords';
import { checkedIcon, emptyIcon3 } from '#/components/images/icons';
import { t } from '#/i18n/i18n';
import { Sheet, SheetPanel } from '../pieces/Sheet';
import { queryStaffPage } from '../pointsService';
import type { Colleague } from '../records';

interface ContentProps {
  value?: Colleague;
  onConfirm: (colleague: Colleague) => void;
  onClose: () => void;
}

/** Chooses the colleague who is given or loses points. */
export function EmployeePanel({ visible, ...content }: ContentProps & { visible: boolean }) {
  return (
    <SheetPanel visible={visible} title={t('pointsSelectEmployee')} onClose={content.onClose}>
      <Colleagues {...content} />
    </SheetPanel>
  );
}

const keyOf = ({ vexaErp }: Colleague) => vexaErp;

function Colleagues({ value, onConfirm, onClose }: ContentProps) {
  const s = useStyles();
  const { actionText } = useColors();
  const [chosen, setChosen] = useState(value);
  const [word, setWord] = useState('');
  const list = useRecords({ load: queryStaffPage, first: { word: '' }, keyOf });
  const renderColleague = (colleague: Colleague) => {
    const isChosen = colleague.vexaErp === chosen?.vexaErp;
    return (
      <KivTouchableOpacity
        role="radio"
        aria-checked={isChosen}
        isNeedTimeOut={false}
        style={s.row}
        onPress={() => setChosen(colleague)}
      >
        <View style={s.flex1}>
          <Text numberOfLines={1} style={[s.fontTitle16, isChosen && s.chosen]}>
            {colleague.name || colleague.vexaErp}
          </Text>
          <Text style={s.fontSubtitle12}>{colleague.vexaErp}</Text>
        </View>
        {isChosen && <Picture source={checkedIcon} size={20} color={actionText} />}
      </KivTouchableOpacity>
    );
  };
  return (
    <Sheet
      title={t('pointsSelectEmployee')}
      isTall
      button={t('confirm')}
      disabled={!chosen}
      onPress={() => {
        if (chosen) onConfirm(chosen);
        onClose();
      }}
      onClose={onClose}
    >
      <View style={s.search}>
        <SearchBox
          searchPlaceholder={t('pointsSearchEmployee')}
          searchValue={word}
          searchFunc={({ type, context }) => {
            if (type === 'input') setWord(context);
            const next = context.trim();
            if ((type === 'onSubmitEditing' || !next) && next !== list.query.word) void list.ask({ word: next });
          }}
        />
      </View>
      <KivList
        data={list.records}
        keyExtractor={keyOf}
        renderItem={renderColleague}
        loadingState={list.loadingState}
        onLoadMore={list.onLoadMore}
        empty={<ListEmptyImage type={emptyIcon3} text={t('pointsNoEmployees')} />}
      />
    </Sheet>
  );
}

const useStyles = makeStyles((c) => ({
  search: { height: 52, flexDirection: 'row', paddingHorizontal: 12 },
  row: {
    height: 76,
    flexDirection: 'row',
    alignItems: 'center',
    marginLeft: 12,
    paddingRight: 12,
    borderBottomWidth: 1,
    borderBottomColor: c.line,
  },
  chosen: { fontWeight: '600', color: c.actionText },
}));
