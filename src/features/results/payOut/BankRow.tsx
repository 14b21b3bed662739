import { Text } from 'react-native';
import { RowTouchable } from '#/components/button/RowTouchable';
import { makeStyles } from '#/components/styles';
import type { ListLoadingStateEnum } from '#/shell/enums';
import type { ChosenBank } from './account/useAccountForm';

/** Of a list of banks or branches. */
export interface BankChoiceProps {
  loadingState: ListLoadingStateEnum;
  onReload: () => void;
  onChoose: (chosen: ChosenBank) => void;
}

export const BANK_ROW = 64;

interface Props {
  name: string;
  /** A line below divides it from the next. */
  isDivided?: boolean;
  onPress: () => void;
}

export function BankRow({ name, isDivided, onPress }: Props) {
  const s = useStyles();
  return (
    <RowTouchable role="button" style={[s.row, isDivided && s.divided]} onPress={onPress}>
      <Text numberOfLines={3} style={s.name}>
        {name}
      </Text>
    </RowTouchable>
  );
}

const useStyles = makeStyles((c) => ({
  // At the right there is room for letters.
  row: {
    width: '100%',
    height: BANK_ROW,
    justifyContent: 'center',
    paddingLeft: 12,
    paddingRight: 44,
    backgroundColor: c.card,
  },
  divided: { borderBottomWidth: 1, borderBottomColor: c.line },
  name: { fontSize: 16, lineHeight: 20, color: c.text },
}));
