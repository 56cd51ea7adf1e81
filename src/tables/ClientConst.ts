type ByKey = Readonly<Record<number, string>>;

/** Values that many features share: item ids of the currencies, colours and names by quality, a few flags. */
class ClientConstants {
  /** Stands before the server id in a name: S12.name. */
  readonly ServerFix = 'S';
  /** The key under which points are pooled. */
  readonly Point = 'Point';

  readonly P_BRIGHTNESS = 'brightness';
  readonly P_PIXX = 'pixx';
  readonly P_PIXY = 'pixy';
  readonly P_ROTATION = 'rotation';
  readonly CONTINUEMOVE = 'continueMove';
  readonly EMPTY = 'empty';
  readonly LEVEL = 'level';
  readonly HP_Type = ['base', 'buff'];

  readonly stageFrameGap = 17;
  readonly ActiveWeaponTime = 900;
  readonly fightBackLv = 120;
  readonly rideCdTimeAfterAttack = 5000;
  readonly battleSoulLev = 1;

  readonly TabRoleIndex = 1;
  readonly TabJobIndex = 2;
  readonly TabTitleIndex = 3;
  readonly TabGodGridIndex = 4;
  readonly TabSpriteIndex = 5;
  readonly TabFashionIndex = 6;

  readonly passScore = ['SSS', 'SS', 'S', 'A', 'B', 'C'].map(lab => ({ lab, bmpd: '' }));
  /** Key codes of Q, W and E. */
  readonly SOLDIER_SHORTCUTKEY: Readonly<Record<number, number>> = { 1: 81, 2: 87, 3: 69 };
  readonly mainCityId = [202001, 202002, 202003];

  // Item templates: the currencies, which are shown as items, then single items.
  readonly COIN = 240002;
  readonly DIAMOND = 240003;
  readonly DIAMOND_BIND = 240004;
  readonly QXH_FIGHT_PROPS = 240005;
  readonly QI_BLOOD = 240006;
  readonly CONTRIBUTION = 240008;
  readonly HORNOR = 240009;
  /** The voucher that pays for purchases. */
  readonly token = 230001;
  readonly digProps = 230102;
  /** Pays for refreshing and calling heroes. */
  readonly refreshPetProp = 230103;
  readonly qimenProps = 230106;
  readonly douFaProp = 230110;
  readonly upLevePetProp = 230203;
  /** The player always has enough of them, whatever the bag holds. */
  readonly FlyShose = 43041;
  readonly FlyShose_ShopID = 1019;
  readonly ChatProps = 43203;
  readonly OpenWareProp = 41035;
  readonly godPower = 40082;
  readonly XiaoHaoPin = [41111, 41101, 41104];
  readonly GoHomeBook = [41104, 1001];
  readonly SuijiBook = [41111, 1025];
  readonly showStage = [40081, 40024, 40025];

  readonly WHITE = '#fbf9fa';
  readonly GREEN = '#2c925b';
  /** For dark grounds, on which `GREEN` is hard to read. */
  readonly LIGHT_GREEN = '#6ef76e';
  readonly BLUE = '#22aef0';
  readonly PURPLE = '#8f55e7';
  readonly ORANGE = '#ca6e24';
  readonly RED = '#e74444';
  readonly PINK = '#fd37c3';
  readonly GOLD = '#fff60f';
  readonly BLACK = '#2f2f2f';
  readonly GRAY = '#74848e';

  // By quality from 0 on; these two and the heroes' talents hold colours without "#".
  readonly ITEM_QUALITY_COLOR = [
    'fbf9fa',
    'fbf9fa',
    '2c925b',
    '22aef0',
    '8f55e7',
    'ca6e24',
    'e74444',
    'fff60f',
    '04dacf',
    'fd37c3',
  ];
  readonly MONSTER_QUALITY_COLOR = [
    'fbf9fa',
    'fbf9fa',
    '2c925b',
    '22aef0',
    '8f55e7',
    'ca6e24',
    'e74444',
    'fd37c3',
    'fff60f',
  ];
  readonly BORDER_QUALITY_COLOR = [
    '#56716f',
    '#56716f',
    '#144e37',
    '#024f80',
    '#43009e',
    '#772200',
    '#870000',
    '#8c5c00',
    '#076d7f',
    '#881076',
  ];
  readonly PET_ZZ_QUALITY_COLOR: ByKey = { 1: '00ff48', 2: '4acffb', 3: 'e379fa', 4: 'ff0000', 5: 'fcff00' };
  readonly PkStatusColor: ByKey = { 2: '#00ff48', 3: '#fcff00', 4: '#ff0000' };
  readonly OfficeColor: ByKey = {
    1: '#fff300',
    2: '#ff7e00',
    3: '#ff7e00',
    4: '#ff6c4f',
    5: '#ff6c4f',
    6: '#c85bf6',
    7: '#c85bf6',
  };
  readonly ITEM_QUALITY_NAME: ByKey = { 1: '白', 2: '绿', 3: '蓝', 4: '紫', 5: '橙', 6: '红', 7: '粉', 8: '金' };
  readonly PK_NAME = ['无模式', '和平模式', '全体模式', '队伍模式', '军团模式', '阵营模式', '善恶模式', '本服模式'];

  /** The medicines of the hang-up settings, filled when the settings arrive. */
  Medicines: number[] = [];
  BuyMedicine: Record<number, boolean> = {};

  /** The character window is open. */
  roleWindow = false;
  /** Which body the character window shows equipment for. */
  roleType = 1;
  /** The template of the better item that a newly worn one has just replaced. */
  tempId = 0;
  artifactRoleType = 1;
  bagPanel2 = false;
  artifact = false;
  wing = false;
  conveneHint = false;
  clothingView_Grid = 0;
  recycleGiftsIndex = 0;
  cdTime = 0;

  /** Back to the start values, for tests. */
  reset(): void {
    Object.assign(this, new ClientConstants());
  }
}

export const ClientConst = new ClientConstants();
