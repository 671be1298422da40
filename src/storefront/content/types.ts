/** What the content service sends: entries made of a tree of components. */
export interface ContentSearchResponse {
  entries?: ContentEntry[];
}

export interface ContentEntry {
  environmentCode: string;
  /** On entries about a product: which of its attributes this is. */
  contentTypeCode?: string;
  components: ContentComponent[];
}

/** Editors fill a component as far as they like, so anything beyond its type may be missing. */
export interface ContentComponent {
  /** "custom", "list", or one of the kinds that hold a value. */
  type: string;

  /** Custom components. */
  customType?: string;
  /** The editor's label. */
  name?: string;
  fields?: Partial<Record<string, ContentComponent>>;
  displayOptions?: Partial<Record<string, string>>;

  /** Lists. */
  components?: ContentComponent[];

  /** Plain values. */
  value?: string | number | boolean | null;
  /** Links. */
  url?: string;
  text?: string;
  /** Dates. */
  utcDate?: string;
  /** References to something in the catalogue. */
  facets?: { key: string; value: string }[];
  /** Pictures. */
  alt?: string;
  assets?: { source: string; width: number; height: number }[];
  /** Videos. */
  provider?: string;
  source?: string;
}

/** A picture in the size that the screen needs. */
export interface CMSImage {
  /** Its whole address, "" when there is none. */
  source: string;
  /** Width by height or height by width, as the record that holds it says. */
  aspectRatio: number;
  alt: string;
}

export type ListingType = 'category' | 'set' | 'slug' | 'curatedSelection';

/** Where a link into the catalogue leads. */
export interface ListingReference {
  listingType: ListingType;
  /** A category's id or else a set's. */
  listingId: number;
  slug: string;
  curatedSelectionUrl: string;
}
