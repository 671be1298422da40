/** Numbers and texts that the platform's catalogue uses. */

export enum GENDER {
  WOMEN = 0,
  MEN = 1,
  UNISEX = 2,
  KIDS = 3,
}

/** What an attribute of a variant or of a bag line tells, as `type`. */
export enum AttributeTypes {
  Size = 0,
  SizeDescription = 1,
  Scale = 2,
  ScaleDescription = 3,
  ScaleAbbreviation = 4,
}

/** The same kinds as `description`. */
export enum Description {
  Scale = 'Scale',
  ScaleAbbreviation = 'ScaleAbbreviation',
  ScaleDescription = 'ScaleDescription',
  Size = 'Size',
  SizeDescription = 'SizeDescription',
}

/** The `type` of a listing's facet group. */
export enum FilterType {
  Brands = 0,
  Styles = 1,
  Gender = 2,
  Season = 3,
  Materials = 4,
  Departments = 5,
  Categories = 6,
  Attributes = 7,
  Boutiques = 8,
  Sizes = 9,
  Price = 10,
  Colors = 11,
  Collection = 12,
  ID = 13,
  'Price Type' = 14,
  'Boutique Location' = 15,
  Set = 16,
  'Same Day Delivery' = 17,
  Discount = 18,
  'Scale ID' = 19,
  Scenarios = 20,
  'Shipping From' = 21,
  'Online Date' = 22,
  'Sales Season' = 23,
  'Sizes By Category' = 24,
  '90 minutes delivery' = 25,
  'Stock points' = 26,
  'Image sizes' = 27,
  Similarity = 28,
  Cities = 29,
  Code = 30,
  Labels = 31,
  Quantity = 32,
  Looks = 33,
  Exclusive = 10000,
}

/** The `format` of a facet group. */
export enum Format {
  Autocomplete = 'autocomplete',
  Hierarchical = 'hierarchical',
  Multiple = 'multiple',
  Range = 'range',
}

export enum CurrencyISOCode {
  Usd = 'USD',
}

export enum GenderName {
  Kid = 'Kid',
  Man = 'Man',
  Woman = 'Woman',
}

export enum TagDescription {
  NoTag = 'NoTag',
}

export enum TaxType {
  Ddp = 'DDP',
  Dap = 'DAP',
}

export enum MediaType {
  ImageJPEG = 'image/jpeg',
}
