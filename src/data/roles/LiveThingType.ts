import { GameData } from '#data/GameData';
import { RoleType } from '#tables/Enumerations';

/** The letters that tell what kind of thing stands on a scene's map. */
export const LiveThingType = {
  SNPC: 'N',
  NPC: 'n',
  PLAYERTYPE: 'p',
  HERO: 'o',
  PET: 'o',
  MONTYPE: 'm',
  DROP_ITEM: 'd',
  SOUL_PET: 'l',
  HORSE: 'h',
  DECORATER: 'z',
  BIAOCHE: 'B',
  Exit: 'e',
  Virtual: 'v',
  FABAO: 'f',
  ANQI: 'a',
  FRAGMENT: 'fr',
  PlotFollower: 'pf',

  /** By the server's kind. */
  TypsKey: {
    [RoleType.user]: 'p',
    [RoleType.monster]: 'm',
    [RoleType.npc]: 'N',
    [RoleType.pet]: 'o',
    [RoleType.spiritPet]: 'l',
    [RoleType.plotFollower]: 'pf',
  } as Readonly<Record<number, string | undefined>>,
  /** The server's kind by letter. */
  TypsValue: {
    p: RoleType.user,
    m: RoleType.monster,
    N: RoleType.npc,
    o: RoleType.pet,
    i: RoleType.fixBody,
    t: RoleType.stopCure,
    pf: RoleType.plotFollower,
  } as Readonly<Record<string, RoleType | undefined>>,
  /** What skills may aim at. */
  isCanAttackType: new Set(['m', 'p', 'o']),
  /** What bears its owner's name above its own. */
  showOwnerName: new Set(['g', 'h']),
  /** At which of its owner's corners a companion stands, by the server's kind. */
  POSITION: {
    [RoleType.spiritPet]: 3,
    [RoleType.fixBody]: 2,
    [RoleType.stopCure]: 6,
    [RoleType.plotFollower]: 4,
  } as Readonly<Record<number, number | undefined>>,

  /** Forgets all companions. */
  init2(): void {
    const kinds = [RoleType.spiritPet, RoleType.fixBody, RoleType.stopCure, RoleType.plotFollower];
    GameData.userSpriteDic = new Map(kinds.map(kind => [kind, new Map()]));
    GameData.allSpriteVO = new Map(kinds.map(kind => [kind, new Map()]));
  },
} as const;
