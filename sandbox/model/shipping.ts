import { PlatformError } from '../errors.ts';
import { formatMoney, priceIn } from '../money.ts';
import type { Region } from '../types.ts';

interface Service {
  id: number;
  name: string;
  chineseName: string;
  type: 'Standard' | 'Express';
  minHours: number;
  maxHours: number;
  /** US dollars. */
  price: number;
  /** It costs nothing for goods of so many US dollars. */
  freeFrom?: number;
}

/** Cheapest first: an order starts with the first one. */
const SERVICES: [Service, ...Service[]] = [
  {
    id: 22,
    name: 'Economy',
    chineseName: '经济配送',
    type: 'Standard',
    minHours: 48,
    maxHours: 168,
    price: 12,
    freeFrom: 300,
  },
  {
    id: 34,
    name: 'Express',
    chineseName: '特快配送',
    type: 'Express',
    minHours: 24,
    maxHours: 72,
    price: 25,
  },
];

export const DEFAULT_SERVICE_ID = SERVICES[0].id;

/** One delivery for the whole order, whoever sells its items. */
export interface Delivery {
  region: Region;
  merchants: number[];
  /** What counts for free delivery, in the region's money. */
  value: number;
}

export type ShippingOption = ReturnType<typeof optionOf>;

export const shippingOptions = (delivery: Delivery): ShippingOption[] =>
  SERVICES.map(service => optionOf(service, delivery));

/** What a bag reckons with until its shopper chooses. */
export const cheapestPrice = (delivery: Delivery): number =>
  Math.min(...shippingOptions(delivery).map(({ price }) => price));

export const shippingOption = (delivery: Delivery, serviceId: unknown): ShippingOption => {
  const option = shippingOptions(delivery).find(({ shippingService }) => shippingService.id === serviceId);
  if (!option) throw new PlatformError(400, 10006, 'This shipping method is not available.');
  return option;
};

const optionOf = (service: Service, { region, merchants, value }: Delivery) => {
  const isFree = service.freeFrom !== undefined && value >= priceIn(region, service.freeFrom);
  const price = isFree ? 0 : priceIn(region, service.price);
  const name = region === 'CN' ? service.chineseName : service.name;
  return {
    price,
    formattedPrice: formatMoney(region, price),
    discount: 0,
    merchants,
    shippingCostType: 5,
    shippingWithoutCapped: 0,
    baseFlatRate: 0,
    shippingService: {
      id: service.id,
      name,
      description: `${service.name} World Wide`,
      type: service.type,
      minEstimatedDeliveryHour: service.minHours,
      maxEstimatedDeliveryHour: service.maxHours,
      trackingCodes: [],
    },
  };
};
