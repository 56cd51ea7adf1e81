/*
 * Turns the tables of NPCs, monsters, decorations, exits and flights into lookups, mostly by map
 * or function. `init` stores the raw rows and builds the exits at once, while NPCs, monsters and
 * decorations go through `kept`, which fills a cache per key. The exits are shared, mutable
 * objects: a change of mission rewrites their `destMapId`, after which `GameData.mapRelate` must
 * be built again. `checkShose` joins the flight rows with the NPC records and the role's present
 * position.
 */
import { DebugAlert } from '#core/DebugAlert';
import { ConfigManager } from '#core/resources/ConfigManager';
import { groupBy, indexBy, numberOf, numbersOf, type TableRow } from '#core/resources/rows';
import { refuseSecond, single } from '#core/Singleton';
import { GameData } from '#data/GameData';
import { DecorateVO } from './DecorateVO';
import { ExitVO } from './ExitVO';
import type { FollowPosVO } from './FollowPosVO';
import { NpcFunctionVO } from './NpcFunctionVO';
import { pointOf } from './points';
import { RefreshEntryVO } from './RefreshEntryVO';

/** A place to which the role can be taken at once: a row of the table "flyShoes". */
export interface FlyShoesRow {
  readonly id: number;
  readonly type: number;
  readonly map: number;
  readonly exitMap?: number;
  /** The NPC, or the cell as "x,y". */
  readonly parameter?: number | string;
}

const TO_HANG_POINT = 1;
const TO_NPC = 2;
/**
 * The types whose `parameter` is read as a cell when the role's position is compared.
 */
const TO_CELL = [TO_HANG_POINT, 5, 6];

const rowsOf = (table: string) => ConfigManager.getJsonList<TableRow>(table);
/**
 * Cells are converted first, so "3" matches 3. A row without the column gives NaN, which equals no
 * value, and is left out.
 */
const having = (rows: readonly TableRow[], column: string, value: number) =>
  rows.filter(row => Number(row[column]) === value);

/**
 * The test is for the key and not the value, so an empty result is remembered too and its rows are
 * not filtered again. Callers with the same key share one object, and a change made by one is seen
 * by the others.
 */
function kept<Value>(cache: Map<number, Value>, key: number, make: () => Value): Value {
  if (!cache.has(key)) cache.set(key, make());
  return cache.get(key)!;
}

/** Knows what stands on which map. A map's records are made when they are first asked for. */
export class SceneConfig {
  static getInstance(): SceneConfig {
    return single(SceneConfig);
  }

  flyShoesArr: readonly FlyShoesRow[] = [];
  /** The maps that one leaves by flying. */
  flyShoesExitMap: ReadonlyMap<number, FlyShoesRow> = new Map();

  #npcRows: readonly TableRow[] = [];
  #monsterRows: readonly TableRow[] = [];
  #decorationRows: readonly TableRow[] = [];
  #followPlaces: readonly FollowPosVO[] = [];
  #exits: ReadonlyMap<number, readonly ExitVO[]> = new Map();
  #exitTasks: ReadonlyMap<number, ExitVO> = new Map();
  /**
   * Stays empty until the first call of `getNpcFunction`.
   */
  #npcFunctions: ReadonlyMap<number, NpcFunctionVO> = new Map();
  readonly #npcs = new Map<number, RefreshEntryVO[]>();
  readonly #monstersOfMaps = new Map<number, RefreshEntryVO[]>();
  readonly #monstersOfFunctions = new Map<number, RefreshEntryVO[]>();
  /**
   * By function, then by stage.
   */
  readonly #stages = new Map<number, Map<number, RefreshEntryVO[]>>();
  readonly #decorations = new Map<number, Map<string, DecorateVO>>();

  constructor() {
    refuseSecond(SceneConfig, '请采用单例模式创建实例!');
  }

  /**
   * Has to run before any getter that caches: a map asked for earlier would keep the empty result
   * made from the empty rows.
   */
  init(): void {
    this.#npcRows = rowsOf(ConfigManager.NPC_REFRESH);
    this.#monsterRows = rowsOf(ConfigManager.MONSTER_REFRESH_CONFIG);
    this.#decorationRows = rowsOf(ConfigManager.SCENE_EFF_CONFIG);
    this.flyShoesArr = ConfigManager.getJsonList<FlyShoesRow>(ConfigManager.flyShoes);
    // Rows with no `exitMap`, or with 0, would otherwise be filed under a key that is no map.
    const leaving = this.flyShoesArr.filter(row => row.exitMap);
    this.flyShoesExitMap = indexBy(leaving, 'exitMap');
    this.#followPlaces = rowsOf(ConfigManager.FOLLOW_POS_CONFIG).map(row => ({
      type: numberOf(row.type),
      toward: numberOf(row.toward),
      offsetX: numberOf(row.offsetX),
      offsetY: numberOf(row.offsetY),
    }));
    this.#readExits();
  }

  getDecorateVOs(mapId: number): ReadonlyMap<string, DecorateVO> {
    return kept(this.#decorations, mapId, () => {
      const decorations = having(this.#decorationRows, 'sceneID', mapId).map(row => new DecorateVO(row));
      return new Map(decorations.map(decoration => [decoration.id, decoration]));
    });
  }

  onGetRolePosVO(type: number, toward: number): FollowPosVO | undefined {
    return this.#followPlaces.find(place => place.type === type && place.toward === toward);
  }

  getMonsters(mapId: number): readonly RefreshEntryVO[] {
    return kept(this.#monstersOfMaps, mapId, () => this.#monstersWith('mapId', mapId));
  }

  getMonstersByFid(functionId: number): readonly RefreshEntryVO[] {
    return kept(this.#monstersOfFunctions, functionId, () => this.#monstersWith('fid', functionId));
  }

  getVOByMonTempId(functionId: number, templateId: number): RefreshEntryVO | undefined {
    return this.getMonstersByFid(functionId).find(entry => entry.templateId === templateId);
  }

  getVOByGKId(functionId: number, stageId: number): RefreshEntryVO[] {
    // The array is new at each call, but its entries are those of the cached list of the function.
    return this.getMonstersByFid(functionId).filter(entry => entry.uId === stageId);
  }

  /** Which monsters a stage has and how many, without reading the monsters themselves. */
  getLevelMonsters(functionId: number, stageId: number): readonly RefreshEntryVO[] | undefined {
    // One read groups all stages of the function, so asking for another stage costs no further
    // filtering. A stage without rows gives undefined.
    const read = () => groupBy(having(this.#monsterRows, 'fid', functionId).map(RefreshEntryVO.ofStage), 'uId');
    return kept(this.#stages, functionId, read).get(stageId);
  }

  getNpcList(mapId: number): readonly RefreshEntryVO[] {
    return kept(this.#npcs, mapId, () => having(this.#npcRows, 'mapId', mapId).map(row => this.#npcOf(row)));
  }

  /** By their templates. */
  getNpcs(mapId: number): ReadonlyMap<number, RefreshEntryVO> {
    return indexBy(this.getNpcList(mapId), 'templateId');
  }

  /**
   * Pass false for `alert` where a missing NPC is an expected answer, as `checkShose` does.
   */
  getNpc(mapId: number, templateId: number, alert = true): RefreshEntryVO | undefined {
    const npc = this.getNpcs(mapId).get(templateId);
    if (!npc && alert) DebugAlert.alert_message(`场景表配置错误，不存在NPC：${mapId}_${templateId}`);
    return npc;
  }

  /** The table is read late, because its costs are items. */
  getNpcFunction(id: number): NpcFunctionVO | undefined {
    // An id that is not in the map has the whole table parsed, and the new map replaces the old
    // one.
    if (!this.#npcFunctions.has(id)) {
      const functions = rowsOf(ConfigManager.MAP_NPC_FUNCTION_CONFIG).map(row => new NpcFunctionVO(row));
      this.#npcFunctions = indexBy(functions, 'id');
    }
    return this.#npcFunctions.get(id);
  }

  getExitList(mapId: number): readonly ExitVO[] {
    return this.#exits.get(mapId) ?? [];
  }

  /** The exits of a map by their ids. */
  getTransmits(mapId: number): ReadonlyMap<number, ExitVO> | undefined {
    // Unlike `getExitList`, this gives undefined for a map without exits.
    const exits = this.#exits.get(mapId);
    return exits && indexBy(exits, 'id');
  }

  /** The exit of a mission leads to the mission's map from now on. */
  onChangeRelate(missionId: number): void {
    // The exit found here is the same object that `#exits` holds, so the new target shows in the
    // lists of its map as well. A mission without an exit changes no target.
    const exit = this.#exitTasks.get(missionId);
    if (exit) exit.destMapId = exit.taskMapId;
    this.#relateMaps();
  }

  /** The exits of all other missions lead where they used to. */
  onResetRelate(missionId: number): void {
    // The exit of the given mission is left as it is, not switched: that takes `onChangeRelate`.
    // Going from mission 7 to 8 needs both calls with 8, one to redirect its exit and one to put
    // back that of 7.
    for (const [id, exit] of this.#exitTasks) if (id !== missionId) exit.destMapId = exit.usualMapId;
    this.#relateMaps();
  }

  getFlyShoesObj(id: number): FlyShoesRow | undefined {
    // The ids are converted because a row may carry them as text in spite of its declared type.
    return this.flyShoesArr.find(row => Number(row.id) === id);
  }

  getFlyShoesByNpc(npcId: number): FlyShoesRow | undefined {
    return this.flyShoesArr.find(row => Number(row.type) === TO_NPC && Number(row.parameter) === npcId);
  }

  getAutoHangShoseId(mapId: number): number {
    // 0 stands for a map without such a row.
    return this.flyShoesArr.find(row => Number(row.type) === TO_HANG_POINT && Number(row.map) === mapId)?.id ?? 0;
  }

  /** Whether flying there would move the role. */
  checkShose(id: number): boolean {
    const row = this.getFlyShoesObj(id);
    if (!row) return false;
    const { mapId, mX, mY } = GameData.roleVO;
    // The map is compared first, since the role's cell means nothing on another map.
    if (Number(row.map) !== mapId) return true;
    if (Number(row.type) === TO_NPC) {
      const npc = this.getNpc(mapId, Number(row.parameter), false);
      // The distance is the larger of the two offsets, so diagonal steps count as one. With the
      // NPC at 12,10, the role at 10,10 and a `clickDist` of 2, the distance is 2, which is still
      // within reach, and the result is false. An NPC that is not on the map counts as out of
      // reach.
      return !npc || Math.max(Math.abs(npc.x - mX), Math.abs(npc.y - mY)) > npc.clickDist;
    }
    const { x, y } = pointOf(row.parameter);
    // On the same map, a type that is neither an NPC nor in `TO_CELL` gives false wherever the
    // role stands.
    return TO_CELL.includes(Number(row.type)) && (x !== mX || y !== mY);
  }

  #monstersWith(column: string, value: number): RefreshEntryVO[] {
    // `ofMonster` gives undefined for an unknown monster; the empty array in its place makes
    // `flatMap` drop the row.
    return having(this.#monsterRows, column, value).flatMap(row => RefreshEntryVO.ofMonster(row) ?? []);
  }

  #npcOf(row: TableRow): RefreshEntryVO {
    // An id of 0 is skipped before the lookup, and a function that is not in the table is dropped,
    // so `options` holds no gaps.
    const options = numbersOf(row.options).flatMap(id => (id && this.getNpcFunction(id)) || []);
    return RefreshEntryVO.ofNpc(row, options);
  }

  /**
   * Both maps are filled from the same `ExitVO` objects, and must be filled before the relations
   * are worked out from them.
   */
  #readExits(): void {
    const exits = rowsOf(ConfigManager.TRANSFER_CONFIG).map(row => new ExitVO(row));
    const ofMissions = exits.filter(exit => exit.taskId);
    this.#exits = groupBy(exits, 'mapId');
    this.#exitTasks = indexBy(ofMissions, 'taskId');
    this.#relateMaps();
  }

  #relateMaps(): void {
    // The set keeps a target once: two exits that both lead to map 2 give [2]. The map is replaced
    // as a whole, so a reference taken earlier does not follow later changes.
    GameData.mapRelate = new Map(
      Array.from(this.#exits, ([mapId, exits]) => [mapId, [...new Set(exits.map(exit => exit.destMapId))]]),
    );
  }
}
