import { PlatformError } from '../errors.ts';
import { formatMoney, priceIn } from '../money.ts';
import type { Region } from '../types.ts';

interface Service {
  id: number;
  name: string;
  type: 'Standard' | 'Express';
  minHours: number;
  maxHours: number;
  /** US dollars. */
  price: number;
}

/** Cheapest first: an order starts with the first one. */
const SERVICES: [Service, ...Service[]] = [
  { id: 22, name: 'Economy', type: 'Standard', minHours: 48, maxHours: 168, price: 12 },
  { id: 34, name: 'Express', type: 'Express', minHours: 24, maxHours: 72, price: 25 },
];

export const DEFAULT_SERVICE_ID = SERVICES[0].id;

export type ShippingOption = ReturnType<typeof optionOf>;

/** One delivery for the whole order, whoever sells its items. */
export const shippingOptions = (region: Region, merchants: number[]): ShippingOption[] =>
  SERVICES.map(service => optionOf(service, region, merchants));

export const shippingOption = (region: Region, merchants: number[], serviceId: unknown): ShippingOption => {
  const option = shippingOptions(region, merchants).find(
    ({ shippingService }) => shippingService.id === serviceId,
  );
  if (!option) throw new PlatformError(400, 10006, 'This shipping method is not available.');
  return option;
};

const optionOf = (service: Service, region: Region, merchants: number[]) => {
  const price = priceIn(region, service.price);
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
      name: service.name,
      description: `${service.name} World Wide`,
      type: service.type,
      minEstimatedDeliveryHour: service.minHours,
      maxEstimatedDeliveryHour: service.maxHours,
      trackingCodes: [],
    },
  };
};
