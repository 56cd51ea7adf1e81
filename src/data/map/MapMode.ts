import { numberOf, numbersOf, type TableRow, textOf } from '#core/resources/rows';
import { GameData } from '#data/GameData';
import { GameParams } from '#launch/GameParams';
import { ClientConst } from '#tables/ClientConst';
import { MapKind } from './MapKind';

const CORPS_CALLS = [1, 2, 8, 9];

/** The first two numbers of a column; none when it has fewer. */
function pairIn(row: TableRow, column: string): [number, number] | [] {
  const [first, second] = textOf(row[column]).split(',').map(Number);
  return second === undefined ? [] : [first!, second];
}

const listIn = (row: TableRow, column: string) => (row[column] ? textOf(row[column]).split(',') : undefined);

/** A row of the table "map", with that of "manyMap" where the map has layers. */
export class MapMode extends MapKind {
  readonly id: number;
  readonly name: string;
  readonly desc: string;
  /** Names its pictures and its block file. */
  readonly resourceId: number;
  readonly miniMapId: number;
  /** 0 for a whole picture. Above that it has tiles and cells; with 1 they stay decoded. */
  readonly gridMap: number;
  readonly BGM: string;
  readonly weather: number;
  readonly uiZoom: number;

  /** Half the size of the windows in which the hunt sweeps the map, in cells. */
  readonly view: string;
  rangeX = 0;
  rangeY = 0;
  /** Where the role appears. */
  readonly bornPoint: string;
  x = 0;
  y = 0;
  readonly direction: number;
  inited = false;

  // Who may enter. A pair of bounds counts only where its text is set.
  /** With 1 the level counts only at the lowest stage of rebirth. */
  readonly enterType: number;
  readonly notEntryText: string;
  readonly levelStr: string;
  readonly level: number | undefined;
  readonly maxLevel: number | undefined;
  readonly SuperArmorLevel: string;
  readonly minReinLev: number;
  readonly maxReinLev: number;
  readonly battleGas: string;
  readonly battleGasMin: number | undefined;
  readonly battleGasMax: number | undefined;
  readonly peerage: string;
  readonly peerageMin: number | undefined;
  readonly peerageMax: number | undefined;
  readonly animalEquip: string;
  readonly minAnimal: number | undefined;
  readonly maxAnimal: number | undefined;
  readonly wing: string[] | undefined;
  readonly spring: string[] | undefined;
  readonly summer: string[] | undefined;
  readonly autumn: string[] | undefined;
  readonly winter: string[] | undefined;
  readonly rmb: number;
  readonly openDay: number;
  readonly vipStr: string;
  readonly transfer: string[] | undefined;

  // What holds there.
  readonly pkType: number;
  readonly allowPkType: string;
  readonly isSafe: number;
  readonly danger: number;
  /** 1 where one can be taken to a random place. */
  readonly random: number;
  /** Friends may be called there. */
  readonly convene: boolean;
  /** Monsters are hunted however far they are from the hang point. */
  readonly fullMap: number;
  readonly forbitHangUp: number;
  readonly forbitBigSkill: number;
  readonly forbitPet: boolean;
  readonly forbitSpirit: boolean;
  readonly forceXp: number;
  readonly battleList: number;
  readonly onlineTime: number;
  readonly showFightLose: boolean;
  readonly payPush: boolean;
  readonly blockFollow: number[] | undefined;
  readonly corpsCall: string;
  readonly corpsCallType: number;
  readonly corpsCallTime: number;

  // One entry for each layer, joined by "|". A map without layers has none of them.
  readonly resIds: string | undefined;
  readonly types: string | undefined;
  readonly resSuffix: string | undefined;
  readonly resPos: string | undefined;
  readonly resSize: string | undefined;
  readonly relativeSpeed: string | undefined;
  readonly layer: string | undefined;

  /** @param row also holds the columns that no rule of the client reads, such as `rideType` and `reviveType` */
  constructor(
    readonly row: TableRow,
    layers?: TableRow,
  ) {
    super();
    const text = (column: string) => (row[column] ? textOf(row[column]) : '');
    const number = (column: string) => numberOf(row[column]);
    const flag = (column: string) => number(column) === 1;
    const layered = (column: string) => layers && textOf(layers[column]);

    this.id = number('id');
    this.name = text('name');
    this.desc = text('desc');
    this.type = number('type');
    this.subType = number('subType');
    this.miniMapId = this.resourceId = number('resourceId');
    this.gridMap = number('gridMap');
    this.BGM = text('sound');
    this.weather = number('weather');
    this.uiZoom = number(GameParams.conch ? 'uiZoom1' : 'uiZoom');
    this.view = text('view');
    this.bornPoint = text('bornPoint');
    this.direction = number('direction');

    this.enterType = number('enterType');
    this.notEntryText = text('notEntryText');
    this.levelStr = text('level');
    [this.level, this.maxLevel] = pairIn(row, 'level');
    this.SuperArmorLevel = text('SuperArmorLevel');
    [this.minReinLev = 0, this.maxReinLev = 0] = pairIn(row, 'SuperArmorLevel');
    this.battleGas = text('battleGas');
    [this.battleGasMin, this.battleGasMax] = pairIn(row, 'battleGas');
    this.peerage = text('peerage');
    [this.peerageMin, this.peerageMax] = pairIn(row, 'peerage');
    this.animalEquip = text('animalEquip');
    [this.minAnimal, this.maxAnimal] = pairIn(row, 'animalEquip');
    this.wing = listIn(row, 'wing');
    this.spring = listIn(row, 'spring');
    this.summer = listIn(row, 'summer');
    this.autumn = listIn(row, 'autumn');
    this.winter = listIn(row, 'winter');
    this.rmb = number('rmb');
    this.openDay = number('openDay');
    this.vipStr = text('vip');
    this.transfer = listIn(row, 'transfer');

    this.pkType = number('pkType');
    this.allowPkType = textOf(row['allowPkType']);
    this.isSafe = number('isSafe');
    this.danger = number('dangerZero');
    this.random = number('random');
    this.convene = flag('convene');
    this.fullMap = number('seekMonster');
    this.forbitHangUp = number('banFightAuto');
    this.forbitBigSkill = number('forbitXp');
    this.forbitPet = flag('forbitSoulPet');
    this.forbitSpirit = flag('forbitSpirit');
    this.forceXp = number('forceXp');
    this.battleList = number('battleList');
    this.onlineTime = number('onlineTime');
    this.showFightLose = flag('showFightLose');
    this.payPush = flag('payPush');
    this.blockFollow = row['blockFollow'] ? numbersOf(row['blockFollow']) : undefined;
    this.corpsCall = text('corpsCall');
    [this.corpsCallType = 0, this.corpsCallTime = 0] = pairIn(row, 'corpsCall');

    this.resIds = layered('resIds');
    this.types = layered('types');
    this.resSuffix = layered('resSuffix');
    this.resPos = layered('resPos');
    this.resSize = layered('resSize');
    this.relativeSpeed = layered('relativeSpeed');
    this.layer = layered('layer');
  }

  get isCorpsCall(): boolean {
    return CORPS_CALLS.includes(this.corpsCallType);
  }

  get isCrossServer(): boolean {
    return this.type === 6 || GameData.isKf > 0;
  }

  get isShowTaskMode(): boolean {
    const acrossServers = this.isCrossServer && !this.isKfBudoDuel && !this.isKfMiJing;
    return this.isTaskMode || this.isShowTaskInCopy || this.isMirrorCopyMode || acrossServers;
  }

  get isMainCityMode(): boolean {
    return ClientConst.mainCityId.includes(this.id);
  }

  get isAttackMonAdd(): boolean {
    return this.type !== 4 || this.subType === 8;
  }

  init(): void {
    if (this.inited) return;
    this.inited = true;
    [this.rangeX = 0, this.rangeY = 0] = numbersOf(this.view);
    [this.x = 0, this.y = 0] = numbersOf(this.bornPoint);
  }
}
