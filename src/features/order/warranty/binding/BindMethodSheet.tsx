/*
 * Offers the two channels side by side in a sheet and reports the one that was pressed. The tiles
 * are drawn from a fixed table, so another channel needs an entry there and a BindMethod value.
 * The sheet holds no state: the caller owns visible and has to change it in onClose.
 */
import Smartphone from 'lucide-react-native/icons/smartphone';
import UserCheck from 'lucide-react-native/icons/user-check';
import { Text, View } from 'react-native';
import { KivTouchableOpacity } from '#/components/button/KivTouchableOpacity';
import { Picture, type PictureSource } from '#/components/images/Picture';
import { makeStyles } from '#/components/styles';
import { DetailSheet } from '#/features/product/detail/DetailSheet';
import { type MessageKey, t } from '#/i18n/i18n';
import type { BindMethod } from './bindingRecords';

interface Way {
  /**
   * Serves React as the list key and goes nowhere else; callers get the channel.
   */
  key: string;
  channel: BindMethod;
  title: MessageKey;
  icon: PictureSource;
}

/**
 * The order here is the order on screen, from left to right.
 */
const ways: readonly Way[] = [
  { key: 'super', channel: 'auth', title: 'warrantyBindingDaskOrder', icon: UserCheck },
  { key: 'star', channel: 'phone', title: 'warrantyBindingBrennaOrder', icon: Smartphone },
];

interface Props {
  visible: boolean;
  onClose: () => void;
  onSelect: (channel: BindMethod) => void;
}

/** Where the goods were bought that a warranty is to cover. */
export function BindMethodSheet({ visible, onClose, onSelect }: Props) {
  const s = useStyles();
  // The choice is reported before the sheet asks to be closed, so onSelect runs while the caller
  // still has it as visible. Should onSelect throw, onClose isn't reached.
  const choose = (channel: BindMethod) => {
    onSelect(channel);
    onClose();
  };
  return (
    <DetailSheet title={t('warrantyBindingChooseMethod')} visible={visible} height={200} onClose={onClose}>
      <View style={s.ways}>
        {ways.map(({ key, channel, title, icon }) => (
          <KivTouchableOpacity key={key} timeOut={500} style={s.way} onPress={() => choose(channel)}>
            <Picture source={icon} size={32} />
            <Text numberOfLines={1} style={[s.fontTitle16, s.fontMedium]}>
              {t(title)}
            </Text>
          </KivTouchableOpacity>
        ))}
      </View>
    </DetailSheet>
  );
}

/**
 * Equal flex gives the tiles the same width, whatever the length of their titles.
 */
const useStyles = makeStyles((c) => ({
  ways: { flexDirection: 'row', gap: 12, paddingTop: 4 },
  way: {
    flex: 1,
    height: 104,
    alignItems: 'center',
    justifyContent: 'center',
    gap: 8,
    borderRadius: 8,
    backgroundColor: c.field,
  },
}));
