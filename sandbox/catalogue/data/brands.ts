export interface Brand {
  id: number;
  name: string;
  slug: string;
}

const brand = (id: number, name: string, slug: string): Brand => ({ id, name, slug });

export const BRANDS = {
  mirelka: brand(9231507, 'MIRELKA®', 'mirelka'),
  yeezy: brand(4968477, 'adidas Yeezy', 'adidas-yeezy'),
  yeezyKids: brand(16712917, 'Adidas Yeezy Kids', 'adidas-yeezy-kids'),
  jordan: brand(6687111, 'JORDAN', 'jordan'),
  jordanKids: brand(16712898, 'Jordan Kids', 'jordan-kids'),
  nike: brand(1664, 'NIKE', 'nike'),
  nikeOffWhite: brand(12264703, 'Nike X Off-White', 'nike-x-off-white'),
  lindqvare: brand(271954, 'Mara Lindqvare', 'mara-lindqvare'),
  varnholt: brand(18000101, 'Varnholt', 'varnholt'),
  lumetto: brand(18000102, 'Lumetto', 'lumetto'),
  fjellmark: brand(18000103, 'Fjellmark', 'fjellmark'),
  sundrift: brand(18000104, 'Sundrift', 'sundrift'),
  brixenRow: brand(18000105, 'Brixen Row', 'brixen-row'),
  quillon: brand(18000106, 'Quillon', 'quillon'),
  ondelle: brand(18000107, 'Ondelle', 'ondelle'),
  pardoSol: brand(18000108, 'Pardo Sol', 'pardo-sol'),
} as const satisfies Record<string, Brand>;

export type BrandKey = keyof typeof BRANDS;
