/** What the client does with a consumable. In the bag only boxes of equipment have a button: no other text promises a use. */
const Use = {
  plain: 2,
  treasure: 3,
  equipmentBox: 5,
  choice: 11,
  call: 25,
  randomMap: 50,
};
/** Whether the bag asks how many to use, uses all, or one. */
const Batch = { ask: 1, all: 2, one: 3 };

/** Taken to grow stronger: 40001 and on. */
const pills = [
  { id: 40001, name: '回春丹', icon: 'pill_leaf', quality: 1, describe: '取百草晨露炼成，五枚可熔铸出一枚聚气丹。' },
  {
    id: 40002,
    name: '聚气丹',
    icon: 'round-potion_frost',
    quality: 2,
    describe: '丹中凝着一缕天地灵气，五枚可熔铸出一枚凝神丹。',
  },
  {
    id: 40003,
    name: '凝神丹',
    icon: 'porcelain-vase_water',
    quality: 3,
    describe: '丹香清冽，五枚可熔铸出一枚筑基丹。',
  },
  {
    id: 40004,
    name: '筑基丹',
    icon: 'pill_amethyst',
    quality: 4,
    describe: '丹成时紫雾绕炉，五枚可熔铸出一枚破障丹。',
  },
  {
    id: 40005,
    name: '破障丹',
    icon: 'dragon-orb_flame',
    quality: 5,
    describe: '宗门亦视若珍宝，五枚可熔铸出一枚九转还魂丹。',
  },
  {
    id: 40006,
    name: '九转还魂丹',
    icon: 'cauldron_cinnabar',
    quality: 6,
    describe: '九转火候缺一不可，丹师一生也难得炼成一炉。',
  },
  {
    id: 40011,
    name: '蕴灵果',
    icon: 'peach_blossom',
    quality: 4,
    describe: '三百年一熟，果香十里可闻。',
  },
].map(pill => ({ type: Use.plain, typeDescribe: '丹药', batch: Batch.ask, price: 50 * pill.quality, ...pill }));

/** Charms and tools: 41001 and on, with those that the client knows by id. */
const charms = [
  {
    id: 41035,
    name: '乾坤锁匙',
    icon: 'boss-key_gold',
    quality: 4,
    batch: 0,
    describe: '匙身刻着乾坤二字，不知曾锁过何物。',
  },
  { id: 41101, name: '金创药', icon: 'herbs-bundle_leaf', quality: 1, describe: '行走江湖必备的外伤药。' },
  {
    id: 41104,
    name: '回城符',
    icon: 'talisman_cinnabar',
    quality: 2,
    describe: '符上画着山门，下山的弟子人人带着一道。',
  },
  {
    id: 41111,
    name: '随机传送符',
    icon: 'magic-portal_water',
    quality: 2,
    type: Use.randomMap,
    describe: '符纹变幻不定，无人画得出第二道。',
  },
  {
    id: 41201,
    name: '召集令',
    icon: 'banner_cinnabar',
    quality: 4,
    type: Use.call,
    describe: '一令既出，同门云集；旗角已有些磨损。',
  },
  {
    id: 43041,
    name: '神行靴',
    icon: 'wingfoot_amber',
    quality: 3,
    batch: 0,
    describe: '轻若无物，相传穿过它的人日行千里。',
  },
  {
    id: 43203,
    name: '传音符',
    icon: 'paper-crane_paper',
    quality: 3,
    batch: 0,
    describe: '折成纸鹤的符箓，遇风便轻轻振翅。',
  },
].map(charm => ({ type: Use.plain, typeDescribe: '符箓', batch: Batch.one, price: 20 * charm.quality, ...charm }));

/** Boxes that hold other items: 42001 and on. */
const boxes = [
  {
    id: 42001,
    name: '百宝匣',
    icon: 'open-treasure-chest_gold',
    quality: 5,
    type: Use.choice,
    parameter: '230102,20|230103,5|230110,3|40011,2',
    describe: '紫檀为匣，内贮百宝。',
  },
  {
    id: 42003,
    name: '神兵匣',
    icon: 'sword-altar_steel',
    quality: 6,
    type: Use.equipmentBox,
    redDot: 1,
    describe: '匣中剑气隐隐，开启后获得一件随身装备。',
  },
  {
    id: 42004,
    name: '限时福袋',
    icon: 'swap-bag_cinnabar',
    quality: 3,
    type: Use.treasure,
    parameter: '240004,50|40002,5',
    mode: 1,
    time: '72',
    describe: '节庆所赠，过期便化作青烟。',
  },
].map(box => ({ typeDescribe: '宝箱', batch: Batch.ask, price: 0, ...box }));

/** The columns that all materials have in common. */
export const MATERIAL = { type: 0, typeDescribe: '材料', batch: 0, price: 0 };

/** What features take as their price: 230001 and on. */
const materials = [
  { id: 230001, name: '代金券', icon: 'ticket_gold', quality: 5, describe: '可用于购买各类礼包。' },
  { id: 230102, name: '玄铁令', icon: 'stone-tablet_iron', quality: 3, describe: '持此令可砸开一次神石，或得装备。' },
  { id: 230103, name: '招贤帖', icon: 'letter_cinnabar', quality: 4, describe: '广邀天下侠客，刷新与招募侠客时使用。' },
  { id: 230106, name: '奇门阵盘', icon: 'yin-yang_bronze', quality: 4, describe: '刻有八门方位的铜盘，入手微凉。' },
  { id: 230110, name: '挑战状', icon: 'swords-emblem_flame', quality: 3, describe: '向榜上修士下帖，比武一场。' },
  { id: 230201, name: '寒铁精英', icon: 'metal-bar_steel', quality: 3, describe: '淬炼装备所用，百斤寒铁方得一两。' },
  { id: 230202, name: '星辰砂', icon: 'powder_light', quality: 4, describe: '自天外陨铁中提炼，淬炼升阶所用。' },
  { id: 230203, name: '培灵丹', icon: 'covered-jar_jade', quality: 4, describe: '侠客服用后可提升等级。' },
  { id: 230204, name: '驭兽鞍', icon: 'saddle_amber', quality: 4, describe: '培养坐骑所用。' },
  {
    id: 230205,
    name: '悟道茶',
    icon: 'teapot-leaves_jade',
    quality: 5,
    describe: '一盏入喉，万法自明，研习功法所用。',
  },
  { id: 230206, name: '流云锦', icon: 'rolled-cloth_blossom', quality: 5, describe: '织云为锦，可裁制霓裳。' },
  { id: 230300, name: '青竹酒', icon: 'gourd_leaf', quality: 2, describe: '赠予道侣，略表心意。' },
  {
    id: 230301,
    name: '百花酿',
    icon: 'sake-bottle_blossom',
    quality: 4,
    describe: '采百花之蜜酿成，赠予道侣可增好感。',
  },
  { id: 230302, name: '千年醉', icon: 'amphora_amber', quality: 6, describe: '仙人闻之亦要驻足，赠予道侣可大增好感。' },
  {
    id: 230401,
    name: '太初紫气',
    icon: 'cloud_amethyst',
    quality: 8,
    describe: '开天之时残留的一缕紫气，可遇而不可求。',
  },
  { id: 230402, name: '混沌青莲子', icon: 'lotus_jade', quality: 9, describe: '混沌中孕育的莲子，天地间仅此数枚。' },
  { id: 231901, name: '光阴符', icon: 'hourglass_gold', quality: 3, describe: '使藏兵阁的升级时间缩短5分钟。' },
].map(material => ({ ...MATERIAL, ...material }));

/** Items that are used up. Those of better quality stand first in the bag. */
export const consumables = [...boxes, ...pills, ...charms, ...materials].map(row => ({
  ...row,
  order: row.quality,
  effect: Math.max(0, row.quality - 5),
}));
