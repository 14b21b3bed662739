/*
 * Offers the known email addresses as a wrapping row of buttons and hands the pressed one to the
 * caller, which owns the field. An empty list leaves an empty row.
 */
import { Text, View } from 'react-native';
import { KivTouchableOpacity } from '#/components/button/KivTouchableOpacity';
import { makeStyles } from '#/components/styles';
import type { EmailEntry } from './couponRecords';

interface Props {
  emailList: readonly EmailEntry[];
  onChoose: (emailAddress: string) => void;
}

/** The addresses that are known of a customer, to fill an empty field with. */
export function EmailChoices({ emailList, onChoose }: Props) {
  const s = useStyles();
  return (
    <View style={s.list}>
      {emailList.map(({ emailAddress }) => (
        <KivTouchableOpacity
          key={emailAddress}
          role="button"
          isNeedTimeOut={false}
          style={s.entry}
          onPress={() => onChoose(emailAddress)}
        >
          <Text numberOfLines={1} style={s.fontTitle14}>
            {emailAddress}
          </Text>
        </KivTouchableOpacity>
      ))}
    </View>
  );
}

/**
 * An entry is at most as wide as the row, so a long address is cut with dots instead of running
 * out of it.
 */
const useStyles = makeStyles((c) => ({
  list: { flexDirection: 'row', flexWrap: 'wrap', gap: 8 },
  entry: {
    height: 44,
    maxWidth: '100%',
    paddingHorizontal: 12,
    justifyContent: 'center',
    borderRadius: 4,
    backgroundColor: c.field,
  },
}));
