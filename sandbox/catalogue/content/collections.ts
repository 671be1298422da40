import {
  custom,
  image,
  list,
  picture,
  set,
  target,
  value,
  type Component,
  type Say,
  type Target,
} from './components.ts';

/** An editorial page of curated products. */
interface Collection {
  hero: { scene: string; title: string; description: string; button: string; to: Target };
  looks: readonly { scene: string; small?: boolean }[];
  /** A film is a path of the platform's own media or an address of the video site. */
  media: readonly { scene: string; alt: string; film?: string }[];
  sets: readonly { scene: string; mark: string; text: string; set: number }[];
  everything: number;
}

const providerOf = (film: string): string => (film.startsWith('/') ? 'MediaLibrary' : 'Youtube');

const components = ({ hero, looks, media, sets, everything }: Collection): Component[] => [
  custom('curatedSelectionsHero', {
    title: value(hero.title),
    description: value(hero.description),
    buttonLabel: value(hero.button),
    curatedSelectionsHero: image(hero.scene, hero.title),
    setOrCategory: custom('setOrCategory', target(hero.to)),
  }),
  custom('curatedSelectionsGallery', {
    galleryImage: list(
      ...looks.map(({ scene, small }, index) =>
        // Galleries read the height of a picture from its text.
        custom('galleryImage', {
          galleryImage: image(scene, small ? 'small' : hero.title),
          isLeftColumn: value(index < looks.length / 2),
        }),
      ),
    ),
  }),
  custom('curatedSelectionsMediaBlocks', {
    optionalMediaBlocks: list(
      ...media.map(({ scene, alt, film }, index) => {
        const block = custom(
          'media',
          {
            image: picture(scene, alt),
            ...(film && { video: { type: 'video', provider: providerOf(film), source: film } }),
          },
          {
            displayOptions:
              film && providerOf(film) === 'MediaLibrary'
                ? { autoplay: 'true', loop: 'true', hideControls: 'true' }
                : {},
          },
        );
        return index === 0 ? block : custom('optionalMediaBlock', { media: block });
      }),
    ),
  }),
  custom('collectionList', {
    collectionSets: list(
      ...sets.map(({ scene, mark, text, set: setId }) =>
        custom('collectionSet', {
          collectionImage: image(scene, text),
          headerGraphic: image(mark, '', [300]),
          setText: value(text),
          set: custom('set', { pageSize: value(4), setId: value(setId) }),
        }),
      ),
    ),
  }),
  custom('shopAllCuratedSelectionsSet', { generalCuratedSelectionsSet: set(everything) }),
];

export const COLLECTIONS: Record<string, (say: Say) => Component[]> = {
  'court-season': say =>
    components({
      hero: {
        scene: 'collection-court',
        title: say('Court Season', '球场季'),
        description: say(
          'Clean lines, flat soles and a green that remembers the baseline. Everything you need to look like you have just won.',
          '利落线条、平底设计，还有记得底线的那抹绿。穿上它，仿佛刚刚赢下比赛。',
        ),
        button: say('Shop the court', '选购球场系列'),
        to: { set: 200114 },
      },
      looks: [
        { scene: 'court-look-1' },
        { scene: 'court-look-2', small: true },
        { scene: 'court-look-3', small: true },
        { scene: 'court-look-4' },
      ],
      media: [
        {
          scene: 'court-media',
          alt: say('A white court shoe in motion', '动感白色球场鞋'),
          film: '/media/films/court-season.mp4',
        },
      ],
      sets: [
        {
          scene: 'court-set-low',
          mark: 'mark-light',
          text: say('Low and easy: court shoes for every day', '低帮轻松穿：日常球场鞋'),
          set: 200116,
        },
        {
          scene: 'court-set-high',
          mark: 'mark-light',
          text: say('A little higher: ankles covered, heads turned', '高帮有型：护踝又吸睛'),
          set: 200107,
        },
      ],
      everything: 200114,
    }),
  'earth-tones': say =>
    components({
      hero: {
        scene: 'collection-tones',
        title: say('Earth Tones', '大地色系'),
        description: say(
          'Oat, sand, walnut, cocoa. Colors that go with each other, with denim and with whatever the weather decides.',
          '燕麦、沙丘、胡桃、可可。彼此相衬，配牛仔，也配任何天气。',
        ),
        button: say('Shop the palette', '选购同色系'),
        to: { slug: 'yeezy-shoes' },
      },
      looks: [
        { scene: 'tones-look-1' },
        { scene: 'tones-look-2', small: true },
        { scene: 'tones-look-3', small: true },
        { scene: 'tones-look-4' },
      ],
      media: [
        { scene: 'tones-media', alt: say('A chunky runner in bone', '骨色厚底跑鞋') },
        { scene: 'tones-look-3', alt: say('A tote with waves', '波浪托特包') },
        {
          scene: 'court-media',
          alt: say('Pairs that go with everything', '百搭好鞋'),
          film: 'https://www.youtube.com/watch?v=mirelka-pairs',
        },
      ],
      sets: [
        {
          scene: 'tones-set',
          mark: 'mark-warm',
          text: say('One color from lace to sole', '从鞋带到鞋底，一色到底'),
          set: 200112,
        },
      ],
      everything: 200115,
    }),
};
