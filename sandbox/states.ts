import type { Region } from './types.ts';

export interface State {
  id: number;
  countryId: number;
  code: string;
  name: string;
}

/** Percent that is added to an order at checkout; states without an entry add none. */
const SALES_TAXES: Record<string, number> = {
  AL: 9.25,
  AZ: 8.4,
  AR: 9.5,
  CA: 8.85,
  CO: 7.8,
  CT: 6.35,
  DC: 6,
  FL: 7.5,
  GA: 7.4,
  HI: 4.5,
  ID: 6,
  IL: 8.85,
  IN: 7,
  IA: 6.95,
  KS: 8.65,
  KY: 6,
  LA: 9.55,
  ME: 5.5,
  MD: 6,
  MA: 6.25,
  MI: 6,
  MN: 8.05,
  MS: 7.05,
  MO: 8.4,
  NE: 6.95,
  NV: 8.25,
  NJ: 6.6,
  NM: 7.6,
  NY: 8.875,
  NC: 7,
  ND: 7.05,
  OH: 7.25,
  OK: 9,
  PA: 6.35,
  RI: 7,
  SC: 7.5,
  SD: 6.1,
  TN: 9.55,
  TX: 8.2,
  UT: 7.25,
  VT: 6.35,
  VA: 5.75,
  WA: 9.4,
  WV: 6.55,
  WI: 5.7,
  WY: 5.45,
};

/** An id is the place in its list, so the order never changes: clients know Florida as 16 and New York as 46. */
const US_STATES =
  'AL Alabama|AK Alaska|AZ Arizona|AR Arkansas|CA California|CO Colorado|CT Connecticut|DE Delaware|' +
  'DC District of Columbia|GA Georgia|HI Hawaii|ID Idaho|IL Illinois|IN Indiana|IA Iowa|FL Florida|KS Kansas|' +
  'KY Kentucky|LA Louisiana|ME Maine|MD Maryland|MA Massachusetts|MI Michigan|MN Minnesota|MS Mississippi|' +
  'MO Missouri|MT Montana|NE Nebraska|NV Nevada|NH New Hampshire|NJ New Jersey|NM New Mexico|NC North Carolina|' +
  'ND North Dakota|OH Ohio|OK Oklahoma|OR Oregon|PA Pennsylvania|PR Puerto Rico|RI Rhode Island|' +
  'SC South Carolina|SD South Dakota|TN Tennessee|TX Texas|UT Utah|NY New York|VT Vermont|VA Virginia|' +
  'WA Washington|WV West Virginia|WI Wisconsin|WY Wyoming';

const CA_PROVINCES =
  'AB Alberta|BC British Columbia|MB Manitoba|NB New Brunswick|NL Newfoundland and Labrador|' +
  'NT Northwest Territories|NS Nova Scotia|NU Nunavut|ON Ontario|PE Prince Edward Island|QC Quebec|' +
  'SK Saskatchewan|YT Yukon';

const CN_PROVINCES =
  'BJ 北京|TJ 天津|HE 河北|SX 山西|NM 内蒙古|LN 辽宁|JL 吉林|HL 黑龙江|SH 上海|JS 江苏|ZJ 浙江|AH 安徽|FJ 福建|' +
  'JX 江西|SD 山东|HA 河南|HB 湖北|HN 湖南|GD 广东|GX 广西|HI 海南|CQ 重庆|SC 四川|GZ 贵州|YN 云南|XZ 西藏|' +
  'SN 陕西|GS 甘肃|QH 青海|NX 宁夏|XJ 新疆';

const listStates = (countryId: number, firstId: number, table: string): State[] =>
  table.split('|').map((entry, index) => {
    const [code = '', ...name] = entry.split(' ');
    return { id: firstId + index, countryId, code, name: name.join(' ') };
  });

export const STATES: Record<Region, State[]> = {
  US: listStates(216, 1, US_STATES),
  CA: listStates(36, 101, CA_PROVINCES),
  CN: listStates(42, 201, CN_PROVINCES),
  GB: [],
};

export const salesTaxOf = (state: Pick<State, 'countryId' | 'code'>): number =>
  state.countryId === 216 ? (SALES_TAXES[state.code] ?? 0) / 100 : 0;
