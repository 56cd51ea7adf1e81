import type { PetInfoVO } from '#proto';
import type { Avatar } from '#world/actors/Avatar';
import type { LeadRole } from '#world/actors/LeadRole';
import type { MapMode } from './map/MapMode';
import type { LeadRoleVO } from './roles/LeadRoleVO';
import type { SceneVO } from './scene/SceneVO';

/** What all features know of the logged-in player. `startGameData` makes the records. */
class PlayerState {
  /** The own role. It and the two scenes stay the same objects for the whole run. */
  roleVO!: LeadRoleVO;
  /** Its id on the scene, from the login on. */
  roleUUID: string | undefined;
  mainSceneVO!: SceneVO;
  fightSceneVO!: SceneVO;

  /** The own actor on the main scene. */
  leadRole: LeadRole | undefined;
  /** Who counts as the cause of damage without one. */
  actRole: Avatar | undefined;
  /** The actors whose steps and skills this client plays itself, by UUID. */
  ctrlAvatars = new Map<string, Avatar>();

  /** The settings of the main map. */
  mapMode: MapMode | undefined;
  /** The maps to which the exits of each map lead. */
  mapRelate: ReadonlyMap<number, readonly number[]> = new Map();
  /** The countries with which the own one is at war, where that is known. */
  declareWarCountry: readonly number[] | undefined;
  /** The chapter of the main story, on whose map the role hunts. */
  chapter = 1;
  /** The cell that the hunting role makes for. */
  tagpoint: { readonly x: number; readonly y: number } | undefined;

  /** The hero in the main slot. */
  battlePet: PetInfoVO | undefined;
  /** The ids of all heroes that fight, in the order in which they strike, and whose turn it is. */
  battlePetIds: string[] = [];
  atkIndex = 0;
  /** What a hero does when it comes up. */
  readonly battlePetAction: number = 0;

  /** What the own mount looks like. */
  myHorseID: number | undefined;
  /** Companions of players by kind: their actors by owner, and their records by player. */
  userSpriteDic: Map<number, Map<string, Avatar>> = new Map();
  allSpriteVO: Map<number, Map<string, object>> = new Map();
  /** The magic treasures that the role had when it entered the scene. */
  fabao: readonly number[] = [];

  /** The power before and after a change, until the player has been told of it. */
  oldPower: number | undefined;
  newPower: number | undefined;

  /** The jobs whose equipment the role may wear: its own and the common one. */
  myJobs = [0, 4];
  /** Above 0 every map counts as one of several servers. */
  readonly isKf: number = 0;
  /** Things that always bear their sign, by UUID, and templates that are never shown. */
  readonly alwayshow: ReadonlySet<string> = new Set();
  readonly hideTempIds: ReadonlySet<number> = new Set();
  /** The tasks of countries that are marked on the map. */
  countryTasks: { countryId: number; npcId: number }[] = [];

  /** Back to the start values, without records. */
  reset(): void {
    Object.assign(this, new PlayerState());
  }
}

export const GameData = new PlayerState();
