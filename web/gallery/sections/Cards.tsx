/*
 * Puts the parts of a list screen together as they would stand on a page: status chips on top, two
 * filter pills, then a single order card with head, goods, facts and a foot of buttons. The chips
 * are the only part with state, and choosing one moves the mark but does not filter anything. The
 * card's content is fixed and the other handlers are empty, so presses there change nothing on
 * this page.
 */
import Clock from 'lucide-react-native/icons/clock';
import { useState } from 'react';
import { Text, View } from 'react-native';
import { ChoicePill, PeriodPill } from '#/components/filter/FilterPills';
import { GoodsPicture } from '#/components/images/GoodsPicture';
import { CardHead, ListCard, RowButtons } from '#/components/list/ListCard';
import { StatusChips } from '#/components/list/StatusChips';
import { useCommonStyles } from '#/components/styles';
import { Facts } from '#/components/text/Facts';
import { Price } from '#/components/text/Price';
import { StateWord } from '#/components/text/StateWord';

/**
 * The flag, not the name, is what the component keeps as its state; the names are only for
 * reading.
 */
const states = [
  { name: '全部', flag: '' },
  { name: '待支付', flag: 'unpaid' },
  { name: '待配送', flag: 'sent' },
  { name: '已完成', flag: 'done' },
];

/** What lists are made of. */
export default function Cards() {
  const s = useCommonStyles();
  // Holds a flag from the entries above and starts on the second of them. The chips write to it
  // directly, so what they report has to be a flag too.
  const [state, setState] = useState('unpaid');
  return (
    <View style={s.bgColorGray}>
      <StatusChips entries={states} chosen={state} onChoose={setState} />
      <View style={[s.p12, { gap: 12 }]}>
        <View style={[s.rowJustifyLeftRightCenter, { gap: 12 }]}>
          <PeriodPill text="2026年12月" onEarlier={() => {}} onPress={() => {}} />
          <ChoicePill text="滨江路店" onPress={() => {}} />
        </View>
        <ListCard
          onOpen={() => {}}
          foot={
            <View style={s.ph12}>
              <RowButtons
                offers={['cancel', 'pay']}
                texts={{ cancel: 'cancel', pay: 'goToPay' }}
                main="pay"
                onPress={() => {}}
              />
            </View>
          }
        >
          <CardHead>
            <Text style={s.fontTitle14}>2612240018</Text>
            <StateWord icon={Clock} color="actionText" text="待支付" />
          </CardHead>
          <View style={[s.row, s.p12, { gap: 12 }]}>
            <GoodsPicture uri="/selvo/goods/washer.svg" />
            <View style={s.flex1}>
              <Text style={s.fontTitle16}>沁岚 10 公斤滚筒洗衣机</Text>
              <Price amount="2999.00" />
            </View>
          </View>
          <View style={s.ph12}>
            <Facts
              facts={[
                ['顾客', '林知夏'],
                ['下单时间', '12-24 10:08'],
              ]}
            />
          </View>
        </ListCard>
      </View>
    </View>
  );
}
