import type {
  LandingService,
  ProductDetail,
  ProductDeviceInfo,
  WarrantyCategory,
  WarrantyItem,
} from '../detail/productRecords';
import type { ChosenService } from './chosenService';

const DELIVERY = 'landingMatch';

/** A service on offer. One of each category can be chosen; delivery and installation are a category. */
interface Offer {
  category: string;
  service: ChosenService;
  /** Chosen unless the guide chooses in its category. */
  isAutomatic: boolean;
}

/** What the guide has chosen in a category; nothing, where a choice was taken back. */
interface Choice {
  category: string;
  skuId?: string | number;
}
export type Choices = readonly Choice[];

interface Rules {
  /** Begins with the installation of an air conditioner. */
  withInstallation: boolean;
  /** The guide has to choose delivery and installation. */
  requiresDelivery: boolean;
}

type Product = Partial<Pick<ProductDetail, 'skuId' | 'templateItemNameAndChargeVos'>>;

const isMap = (info: ProductDeviceInfo | readonly never[] | null | undefined): info is ProductDeviceInfo =>
  Boolean(info) && !Array.isArray(info);

export function categoriesOf(
  { skuId = '' }: Product,
  info: ProductDeviceInfo | readonly never[] | null | undefined,
): readonly WarrantyCategory[] {
  return isMap(info) ? (info[skuId] ?? []).flatMap(({ bindResponse }) => bindResponse?.brs ?? []) : [];
}

export const deliveriesOf = ({ templateItemNameAndChargeVos: templates }: Product): readonly LandingService[] =>
  templates?.[0]?.items ?? [];

export const serviceOf = ({ bs, p, bsRn, u }: WarrantyItem, { c }: WarrantyCategory): ChosenService => ({
  skuId: bs,
  price: p,
  name: bsRn,
  u: u ?? '',
  c,
});

export const deliveryOf = ({ id, charge, name, introduction }: LandingService): ChosenService => ({
  skuId: id,
  price: charge,
  name,
  u: '',
  c: '',
  introduction,
  type: DELIVERY,
});

export function offersOf(
  categories: readonly WarrantyCategory[],
  deliveries: readonly LandingService[],
  { withInstallation, requiresDelivery }: Rules,
): readonly Offer[] {
  return [
    ...categories.flatMap((category) =>
      (category.fds ?? []).map((option, index) => ({
        category: category.c,
        service: serviceOf(option, category),
        isAutomatic: withInstallation && Boolean(category.cacInstallFlag) && index === 0,
      })),
    ),
    ...deliveries.map((item) => ({
      category: DELIVERY,
      service: deliveryOf(item),
      isAutomatic: Boolean(item.isDefault) && !requiresDelivery,
    })),
  ];
}

export const isSame = (one: ChosenService, other: Pick<ChosenService, 'skuId' | 'type'>) =>
  String(one.skuId) === String(other.skuId) && one.type === other.type;

const categoryOf = ({ type, c = '' }: ChosenService) => type ?? c;

/** What a cart line was bought with stays on offer for it, also when nobody can say what is. */
export const withBought = (offers: readonly Offer[], bought: readonly ChosenService[]): readonly Offer[] => [
  ...offers,
  ...bought
    .filter((service) => !offers.some((offer) => isSame(offer.service, service)))
    .map((service) => ({ category: categoryOf(service), service, isAutomatic: false })),
];

export const choicesOf = (services: readonly ChosenService[]): Choices =>
  services.map((service) => ({ category: categoryOf(service), skuId: service.skuId }));

/**
 * The services that are sold with the sku on show, each once: what was chosen and is on offer, in the order of choice,
 * behind what comes by itself.
 */
export function chosenServices(offers: readonly Offer[], choices: Choices): readonly ChosenService[] {
  const pressed = choices.flatMap(({ category, skuId }) => {
    if (skuId === undefined) return [];
    const type = category === DELIVERY ? DELIVERY : undefined;
    const same = offers.filter(({ service }) => isSame(service, { skuId, type }));
    return same.find((offer) => offer.category === category) ?? same[0] ?? [];
  });
  const takenBack = choices.filter(({ skuId }) => skuId === undefined);
  const isDecided = (category: string) => [...takenBack, ...pressed].some((choice) => choice.category === category);
  const automatic = offers.filter((offer) => offer.isAutomatic && !isDecided(offer.category));
  const services = [...automatic, ...pressed].map(({ service }) => service);
  return services.filter((service, index) => services.findIndex((other) => isSame(other, service)) === index);
}

/** A press on a service: it takes the place of the one chosen in its category, or is taken back. */
export function press(choices: Choices, chosen: readonly ChosenService[], service: ChosenService): Choices {
  const category = categoryOf(service);
  const held = chosen.find((other) => isSame(other, service));
  // It may have been chosen in another category that offers it too.
  const decided = held ? [category, categoryOf(held)] : [category];
  const rest = choices.filter((choice) => !decided.includes(choice.category));
  return held
    ? [...rest, ...decided.map((each) => ({ category: each }))]
    : [...rest, { category, skuId: service.skuId }];
}

export const hasSelectedLandingMatch = (services?: readonly ChosenService[] | null): boolean =>
  Boolean(services?.some(({ type }) => type === DELIVERY));

/** By the given number, what has none at the end. */
export const inOrder = <T>(items: readonly T[], place: (item: T) => number | null | undefined): readonly T[] =>
  [...items].sort((one, other) => (place(one) ?? Infinity) - (place(other) ?? Infinity) || 0);
