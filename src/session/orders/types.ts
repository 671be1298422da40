import type { CheckoutAddress } from '@/types/checkout';

/** An entry of the order history. */
export type OrderSummary = { id: number; createdDate: string; status: string };

export type OrderItem = {
  productId: number;
  merchantOrderId: number;
  merchantId: number;
  shortDescription: string;
  quantity: number;
  size: string;
  shippingService?: { name: string };
};

export type OrderDetails = {
  checkoutOrderId: number;
  createdDate: string;
  formattedGrandTotal: string;
  subTotalAmount: number;
  totalDiscount: number;
  totalShippingFee: number;
  totalDomesticTaxes: number;
  grandTotal: number;
  shippingAddress: CheckoutAddress;
  items: OrderItem[];
};
