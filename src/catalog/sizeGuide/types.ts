/** One size in a scale. Entries of different columns at one position are the same size. */
export type SizeGuideEntry = { position: number; description: string };

/** One scale of sizes, such as UK. */
export type SizeGuideColumn = { description: string; abbreviation?: string; maps: SizeGuideEntry[] };

/** How the sizes of a product read in other scales. */
export type SizeGuide = { brand: { name: string }; maps: SizeGuideColumn[] };
