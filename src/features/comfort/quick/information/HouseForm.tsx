import { Text } from 'react-native';
import { ChoiceRow, FormRow } from '#/components/form/FormRow';
import { Switch } from '#/components/form/Switch';
import { WheelPanel } from '#/components/sheet/WheelPanel';
import { useCommonStyles } from '#/components/styles';
import { Band } from '#/features/checkout/page/CheckoutColumns';
import { FloorRow } from '#/features/checkout/page/FloorRow';
import { type MessageKey, t } from '#/i18n/i18n';
import { StartDayPanel } from '../../parts/StartDayPanel';
import type { HouseType } from '../serviceBatchRecords';
import type { InformationFill } from './useInformationFill';

const kinds: ReadonlyArray<readonly [keyof HouseType, MessageKey]> = [
  ['roomNum', 'houseRooms'],
  ['hallNum', 'houseHalls'],
  ['kitchenNum', 'houseKitchens'],
  ['toiletNum', 'houseToilets'],
];
/** Most homes have these. */
const usual: Required<HouseType> = { roomNum: 3, hallNum: 2, kitchenNum: 1, toiletNum: 1 };
const MOST = 9;

const countsOf = (label: string) =>
  Array.from({ length: MOST + 1 }, (_, count) => ({ key: String(count), text: `${count} ${label}` }));

function houseTypeText(house: HouseType): string | undefined {
  const rooms = kinds.map(([name]) => house[name] ?? 0);
  return rooms.some(Boolean) ? t('houseTypeOf', rooms) : undefined;
}

export type HousePanel = 'house' | 'day';

interface Props {
  page: InformationFill;
  onOpen: (panel: HousePanel) => void;
}

/** The home that the goods and services are for, and when work on it begins. */
export function HouseForm({ page, onOpen }: Props) {
  const s = useCommonStyles();
  const { detail = { batchCode: '' }, sizes } = page;
  return (
    <>
      <Band>
        <ChoiceRow label={t('houseType')} value={houseTypeText(detail)} onPress={() => onOpen('house')} />
        <FormRow
          label={t('floorHeight')}
          value={sizes.floorHeight}
          placeholder={t('enterFloorHeight')}
          keyboardType="decimal-pad"
          maxLength={6}
          onChangeText={(text) => page.type('floorHeight', text)}
          extra={<Text style={s.fontSubtitle14}>{t('metres')}</Text>}
        />
        <FormRow
          label={t('totalArea')}
          value={sizes.totalArea}
          placeholder={t('enterTotalArea')}
          keyboardType="decimal-pad"
          maxLength={8}
          onChangeText={(text) => page.type('totalArea', text)}
          extra={<Text style={s.fontSubtitle14}>㎡</Text>}
        />
        <ChoiceRow
          label={t('plannedStartDate')}
          value={detail.plannedCommenceDate ?? undefined}
          onPress={() => onOpen('day')}
        />
      </Band>
      <Band>
        <FloorRow
          label={t('customerVirtualAssetSelection')}
          right={
            <Switch
              aria-label={t('customerVirtualAssetSelection')}
              value={page.isUseVirtualAsset}
              onChange={page.switchAssets}
            />
          }
        />
      </Band>
    </>
  );
}

/** Where the rooms and the day are chosen. */
export function HousePanels({
  page,
  panel,
  onClose,
}: Pick<Props, 'page'> & { panel?: HousePanel; onClose: () => void }) {
  const { detail = { batchCode: '' } } = page;
  return (
    <>
      <WheelPanel
        visible={panel === 'house'}
        title={t('houseType')}
        chosen={kinds.map(([name]) => String(detail[name] ?? usual[name]))}
        columns={() => kinds.map(([, label]) => ({ label: t(label), rows: countsOf(t(label)) }))}
        onConfirm={(chosen) =>
          void page.chooseHouseType(Object.fromEntries(kinds.map(([name], at) => [name, Number(chosen[at])])))
        }
        onClose={onClose}
      />
      <StartDayPanel
        visible={panel === 'day'}
        day={detail.plannedCommenceDate}
        onChoose={(day) => {
          onClose();
          void page.chooseDay(day);
        }}
        onClose={onClose}
      />
    </>
  );
}
