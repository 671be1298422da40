import type { Language } from '../../types.ts';
import type { DrawingName } from '../pictures/design.ts';

/** What a product page says about a kind of product, in English and Chinese. */
const TEXTS: Record<DrawingName, readonly [english: string, chinese: string]> = {
  courtLow: [
    'A court shoe that has earned its place on the street. Tumbled leather panels, a perforated toe and a cupsole stitched all the way around keep it looking sharp long after the first season.',
    '从球场走上街头的经典低帮鞋。荔枝纹皮革拼接、透气孔鞋头，加上整圈缝线的杯形大底，越穿越有味道。',
  ],
  courtHigh: [
    'The high top that started the conversation. A padded collar hugs the ankle, the leather softens with every wear, and the flat cupsole gives it that planted, confident stance.',
    '引领潮流的高帮鞋款。软垫鞋领包裹脚踝，皮面随穿着日渐柔软，平底杯形鞋底带来沉稳站姿。',
  ],
  skateLow: [
    'Built for the board, worn everywhere else. A thick padded tongue, double-stitched straps and a grippy sole mean it can take a beating and still go to dinner.',
    '为滑板而生，日常百搭。加厚鞋舌、双线加固拼接与防滑大底，耐磨耐穿，出街也体面。',
  ],
  midTop: [
    'Mid-cut support with a court heritage. Layered panels lock the heel in, the toe breathes through fine perforations, and the cushioned midsole is ready for a full day on your feet.',
    '传承球场基因的中帮鞋。层叠拼接稳固后跟，细密透气孔鞋头，缓震中底全天舒适。',
  ],
  midCage: [
    'Open side panels and molded eyelets give this mid top its unmistakable frame. Light where it can be, solid where it has to be.',
    '镂空侧翼与立体鞋眼构成独特骨架。该轻的地方轻，该稳的地方稳。',
  ],
  midShine: [
    'A glossy wrap around the toe, a clean fabric quarter above it. Dressed up or dressed down, this is the pair people ask about.',
    '亮面漆皮环绕鞋头，上方搭配利落织物鞋身。正式或休闲，都是众人打听的那一双。',
  ],
  runner: [
    'Fast lines, soft landing. Airy mesh keeps your feet cool, suede overlays hold everything in place and the sculpted midsole rolls you into the next step.',
    '流畅线条，柔软落地。透气网布保持清爽，麂皮覆层稳固包裹，雕刻中底助你轻松迈出下一步。',
  ],
  knitRunner: [
    'One piece of stretch knit, no pressure points. It slips on like a sock and rides on a ribbed, springy sole that makes long days feel short.',
    '一体弹力针织鞋面，无压迫感。像袜子一样轻松穿上，弹性棱纹大底让漫长一天也轻快。',
  ],
  chunkyRunner: [
    'More of everything: more layers, more cushion, more presence. The stacked sole adds height without adding weight.',
    '层次更多，缓震更足，气场更强。厚底增高却不增重。',
  ],
  canvasLow: [
    'Washed cotton canvas, a rubber toe and a thin line around the sole. Simple as a white tee, and just as hard to get wrong.',
    '水洗棉质帆布、橡胶鞋头与一圈细线鞋边。像白T恤一样简单，怎么搭都对。',
  ],
  boot: [
    'Full-grain leather and a lugged sole for streets that forgot about summer. A soft padded collar means no breaking in.',
    '全粒面皮革搭配深纹大底，无惧风雨街头。软垫鞋领，上脚即舒适。',
  ],
  slide: [
    'Off the court, out of the shower, down to the store. A molded footbed and one wide, cushioned strap: on in a second.',
    '下了球场，出了浴室，走去街角。一体成型鞋床与宽版软垫鞋带，一秒上脚。',
  ],
  clog: [
    'Molded in one piece from light foam, with open cells that let air and water through. Odd at first sight, indispensable by the weekend.',
    '轻质泡棉一体成型，镂空设计透气排水。初见特别，周末已离不开。',
  ],
  tee: [
    'Heavy cotton jersey with a dry hand and a neckline that stays put. Cut slightly boxy, so it sits well on its own or under a jacket.',
    '重磅棉质面料，手感干爽，领口不易变形。略宽松剪裁，单穿或内搭都合适。',
  ],
  sweatshirt: [
    'Brushed on the inside, smooth on the outside. Ribbed cuffs and hem keep its shape, wash after wash.',
    '内里拉绒，外层顺滑。罗纹袖口与下摆，久洗依旧有型。',
  ],
  hoodie: [
    'A double-layered hood, a deep front pocket and 420 gram fleece made with recycled cotton. The one you will miss when it is in the wash.',
    '双层连帽、宽大前袋，420克再生棉抓绒。洗的时候都会想念的那一件。',
  ],
  puffer: [
    'Light as a pillow, warm as a promise. Recycled fill in even channels and a high collar that closes up to the chin.',
    '轻若枕头，暖如承诺。均匀填充再生保暖棉，高领可拉至下巴。',
  ],
  varsity: [
    'Wool body, contrast sleeves, snaps that close with a satisfying click. Leave it open over a hoodie from September to April.',
    '羊毛衣身，撞色衣袖，清脆按扣。从九月到四月，敞开叠穿连帽衫正好。',
  ],
  shell: [
    'A windproof, water-repellent layer that packs into its own pocket. Two-way zip, hidden vents, no fuss.',
    '防风防泼水，可收纳进自带口袋。双向拉链、隐藏透气孔，简单利落。',
  ],
  sweatpants: [
    'Midweight loopback cotton with a tapered leg and a drawcord that stays tied. Sharp enough for the subway, soft enough for the couch.',
    '中等厚度毛圈棉，锥形裤腿，抽绳不易松脱。坐地铁得体，窝沙发舒服。',
  ],
  cargo: [
    'Ripstop cotton, roomy through the leg, with pockets that actually hold things. Adjustable at the hem.',
    '防撕裂棉布，裤腿宽松，口袋真的能装。裤脚可调节。',
  ],
  track: [
    'Smooth tricot with a contrast panel down the side. Moves when you do and dries before you are home.',
    '顺滑经编面料，侧边撞色拼接。随你而动，到家前已干爽。',
  ],
  shorts: [
    'A relaxed cut above the knee, deep side pockets and a soft waistband. That is summer taken care of.',
    '膝上宽松剪裁，深侧袋与柔软腰头。夏天就它了。',
  ],
  cap: [
    'Six panels, a curved brim and an adjustable strap. Washed once so that it feels like yours from day one.',
    '六片式帽身，弧形帽檐，可调节扣带。预水洗处理，第一天就像戴了很久。',
  ],
  beanie: [
    'Knitted in a chunky rib from a soft wool blend, with a deep fold that keeps ears out of the wind.',
    '柔软混纺羊毛粗罗纹编织，宽大翻边为双耳挡风。',
  ],
  backpack: [
    'Fits a laptop, a change of clothes and whatever you find on the way. Padded back, water-repellent shell, quiet zips.',
    '装得下电脑、换洗衣物和路上的惊喜。背部加垫，防泼水面料，静音拉链。',
  ],
  waistBag: [
    'Phone, keys, cards, done. Wear it around the waist or across the chest.',
    '手机、钥匙、卡包，齐了。可腰挎，也可斜挎。',
  ],
  tote: [
    'Sturdy cotton canvas that stands up on its own and folds down to nothing.',
    '结实棉帆布，能自立，也能折成一小片。',
  ],
  socks: [
    'Cushioned where shoes rub, ribbed where socks slip. Sold as a pair, bought by the drawer.',
    '易磨处加厚，易滑处罗纹。一双出售，一抽屉购买。',
  ],
  bottle: [
    'Double-walled steel keeps coffee hot for twelve hours and water cold for twenty-four.',
    '双层不锈钢，咖啡保温12小时，冷水保冷24小时。',
  ],
  glasses: [
    'Bio-acetate frames with lenses that block all UV. Light on the nose, strong on the look.',
    '生物醋酸板材镜框，镜片全面阻隔紫外线。鼻梁轻松，造型抢眼。',
  ],
};

export const describe = (drawing: DrawingName, language: Language): string =>
  TEXTS[drawing][language === 'zh-CN' ? 1 : 0];
