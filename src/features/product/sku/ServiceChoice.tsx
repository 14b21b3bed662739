/*
 * Draws the services that can be sold with a product as rows of checkbox cells: warranties and the
 * like under a heading for each category, delivery and installation under one heading with a hint
 * beside it. The choice isn't held here. Cells compare themselves with `chosen`, a press goes up
 * through `onPress`, and the caller works out the new choice and passes it down again. The only
 * state is a measured height that keeps room during loading.
 */
import { useState } from 'react';
import { Image, Text, View } from 'react-native';
import { optionStyles } from '#/components/form/optionStyles';
import { errorIcon, customerAuth_iconTips as tipIcon } from '#/components/images/icons';
import { Picture } from '#/components/images/Picture';
import { makeStyles, px2dp, useColors } from '#/components/styles';
import { t } from '#/i18n/i18n';
import { withCurrency } from '#/i18n/moneyText';
import { VexaTouchable } from '#/kit/VexaTouchable';
import type { LandingService, WarrantyCategory, WarrantyItem } from '../detail/productRecords';
import type { ChosenService } from './chosenService';
import { deliveryOf, inOrder, isSame, serviceOf } from './services';

interface Shared {
  /**
   * The whole choice across categories, delivery included, so each reader picks out its own part.
   */
  chosen: readonly ChosenService[];
  /** Of the panel. */
  width: number;
}

interface ServiceProps extends Shared {
  categories: readonly WarrantyCategory[];
  /** Those of another variant are on their way: the room stays, so that nothing below it moves. */
  isWaiting: boolean;
  /**
   * Gets the raw records instead of a `ChosenService`, because `KivProductSku` reads
   * `cacInstallFlag` from the category and `serviceOf` drops it.
   */
  onPress: (option: WarrantyItem, category: WarrantyCategory) => void;
}

/** Longer warranties and other services, one out of each category. */
export function ServiceChoice({ categories, isWaiting, chosen, width, onPress }: ServiceProps) {
  const s = useStyles();
  // Last height laid out while nothing was awaited. `categories` is empty during the wait, so this
  // stands in for the cells; it is 0 before the first measurement, when no room is kept.
  const [minHeight, setMinHeight] = useState(0);
  return (
    <View
      style={isWaiting && { minHeight }}
      onLayout={({ nativeEvent }) => !isWaiting && setMinHeight(nativeEvent.layout.height)}
    >
      {categories.map((category) => (
        <View key={category.c} style={s.mt24}>
          <View style={s.header}>
            {category.iU && <Image source={{ uri: category.iU }} style={[s.img16, s.mr4]} />}
            <Text style={s.fontTitle14}>{category.dNm || t('unknowExtendedWarrantyType')}</Text>
          </View>
          <View style={[s.cells, { width }]}>
            {inOrder(category.fds ?? [], ({ sX }) => sX).map((option) => (
              <ServiceCell
                key={option.bs}
                service={serviceOf(option, category)}
                badge={option.aW}
                chosen={chosen}
                width={width}
                onPress={() => onPress(option, category)}
              />
            ))}
          </View>
        </View>
      ))}
    </View>
  );
}

interface DeliveryProps extends Shared {
  items: readonly LandingService[];
  onPress: (service: ChosenService) => void;
}

export function DeliveryChoice({ items, chosen, width, onPress }: DeliveryProps) {
  const s = useStyles();
  // Without items the heading and the hint go too, not just the cells.
  if (!items.length) return null;
  return (
    <View style={s.mt24}>
      <View style={s.header}>
        <Text style={s.fontTitle14}>{t('deliveryAndInstallation')}</Text>
        <DeliveryTip chosen={chosen} />
      </View>
      <View style={[s.cells, { width }]}>
        {inOrder(items, ({ sequence }) => sequence).map((item) => (
          <ServiceCell
            key={item.id}
            service={deliveryOf(item)}
            chosen={chosen}
            width={width}
            onPress={() => onPress(deliveryOf(item))}
          />
        ))}
      </View>
    </View>
  );
}

function DeliveryTip({ chosen }: Pick<DeliveryProps, 'chosen'>) {
  const s = useStyles();
  const colors = useColors();
  // `chosen` also holds warranties, hence the check of the type. What was pressed stands behind
  // what came by itself, so the last match is the latest.
  const delivery = chosen.findLast(({ type }) => type === 'landingMatch');
  // A chosen delivery without an introduction leaves nothing to say; with none chosen the code
  // goes on and asks for one.
  if (delivery && !delivery.introduction) return null;
  return (
    <View style={s.tip}>
      <Picture source={delivery ? tipIcon : errorIcon} size={10} color={delivery ? colors.text2 : colors.actionText} />
      <Text numberOfLines={2} style={[delivery ? s.fontSubtitle10 : s.fontRed10, s.tipText]}>
        {delivery ? delivery.introduction : t('selectOneService')}
      </Text>
    </View>
  );
}

interface CellProps extends Shared {
  service: ChosenService;
  badge?: string | null;
  onPress: () => void;
}

function ServiceCell({ service, badge, chosen, width, onPress }: CellProps) {
  const s = useStyles();
  // `isSame` looks at code and type, not at the category, so a service that two categories offer
  // is ticked in both: with sku 2 in YB and QX, choosing it under YB marks the QX cell as well.
  const isSelected = chosen.some((other) => isSame(other, service));
  const word = isSelected ? s.selectedWord : s.fontTitle14;
  return (
    <VexaTouchable
      role="checkbox"
      aria-checked={isSelected}
      style={[s.cell, { width: (width - px2dp(40)) / 2 }]}
      onPress={onPress}
    >
      <View style={[s.option, { width: (width - px2dp(48)) / 2 }, isSelected && s.chosen]}>
        <Text numberOfLines={2} style={[word, s.name]}>
          {service.name}
        </Text>
        <Text style={word}>{`  ${withCurrency(service.price)}${service.u ?? ''}`}</Text>
      </View>
      {badge && (
        <View style={s.badge}>
          <Text style={s.badgeWord}>{` ${badge}`}</Text>
        </View>
      )}
    </VexaTouchable>
  );
}

/**
 * `option` must follow the spread of `optionStyles`, which it replaces: without a fixed height a
 * name of two lines can make the cell taller than 30.
 */
const useStyles = makeStyles((c) => ({
  header: { flexDirection: 'row', alignItems: 'center', marginHorizontal: 16 },
  cells: { flexDirection: 'row', flexWrap: 'wrap', paddingLeft: 8 },
  cell: { minHeight: 48, marginTop: 6, marginLeft: 8, justifyContent: 'center' },
  ...optionStyles(c),
  option: { ...optionStyles(c).option, height: undefined, minHeight: 30, paddingVertical: 4, flexDirection: 'row' },
  selectedWord: { fontSize: 14, lineHeight: 20, color: c.deep },
  name: { flexShrink: 1 },
  badge: {
    position: 'absolute',
    top: 0,
    right: 0,
    paddingHorizontal: 8,
    paddingVertical: 2,
    borderRadius: 2,
    backgroundColor: c.tint,
  },
  badgeWord: { fontSize: 10, lineHeight: 12, color: c.deep },
  tip: { flex: 1, flexDirection: 'row', alignItems: 'center', marginLeft: 5 },
  tipText: { flexShrink: 1, marginLeft: 4 },
}));
