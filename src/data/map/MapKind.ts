/** For which maps each question is answered with yes: "type/subType", or a type with all its subtypes. */
const KINDS = {
  isMainCityYewaiMap: '1 3',
  isTaskMode: '0 1 2 3/1 3/2 3/3 3/4 3/6 3/7 3/8 3/9 3/10 3/12 3/14 3/16 3/17 3/18',
  isShowTaskInCopy: '3/7 3/8 3/10 7/1',
  isCampMissionCopy: '7/1',
  isMirrorCopyMode: '4/8 4/9',
  isTaskVipMode: '3/6',
  isSecretWorldMode: '3/8',
  isRebirthHallMode: '3/11',
  isSixSecretMode: '3/12',
  isPersonalBoss: '4/2',
  isFairyBoss: '3/16',
  isDevilBoss: '3/17',
  isPrivilegeBoss: '4/22',
  isMaterialCopy: '4/3',
  isExpCopy: '4/21',
  isSpiritBoat: '4/11',
  isSkyRoad: '4/12',
  isWineParty: '5/8',
  isHorseCopy: '4/20',
  isFlDgCopy: '3/21',
  isWorldBoss: '5/3',
  isSmeltLandMode: '4/18',
  isArmyPlayMode: '3/14',
  isLockTowerMode: '3/13 4/17',
  isKFFightScene: '6/1',
  isKfBOSS: '6/2',
  isKFSceneMode: '6/6 6/7',
  isKFBloodFightGodMode: '6/8',
  isKFAirShipMode: '6/4',
  isKFBloodMode: '6/5',
  isAthleticsWar: '4/4',
  isUndergoMode: '4/1',
  isLegionSecretMode: '5/7',
  isBaGuaMiZhenMode: '5/1 5/2',
  isJiangHunCopyMode: '4/7',
  isWealBossMode: '3/4 3/7',
  isVipFairylandMode: '3/5',
  isPlotFollowerMap: '1 2 3/1 4/8',
  isHolySpiritCopy: '4/10',
  isFengYunZhanChangCopy: '5/6',
  isGodWarMap: '5/5',
  isDqMap: '5/10',
  isSceneQuitMap: '3/2 3/6 3/7 3/10',
  isKfBudoDuel: '6/3',
  isKfMiJing: '6/4',
  isDemonGod: '3/15',
  isMysticPalace: '3/19',
  isTianJiangBaoXiang: '3/18',
  isAresTrial: '4/9',
  isTried: '4/10',
  isHavocInHeavenMode: '5/9',
  isMiningMode: '4/13',
  isMoku: '5/11',
  isBattleOfGodMode: '6/5',
  isRobotMap: '4/13 4/4',
} as const;

/**
 * Declares only the two numbers. The getters are added to the prototype at run time, so the
 * compiler learns of them solely through the cast at the export; a new line in `KINDS` needs no
 * change here.
 */
class Typed {
  /**
   * While both numbers are 0, `isTaskMode` is already true, because its list contains '0'.
   */
  type = 0;
  subType = 0;

  static {
    for (const [question, kinds] of Object.entries(KINDS)) {
      const accepted = kinds.split(' ');
      // Without a setter, assigning to one of these names throws in a module, so a subclass must
      // not declare a field for it.
      Object.defineProperty(Typed.prototype, question, {
        get(this: Typed) {
          // Computed at each reading, so `MapMode` can set both numbers after `super()`. Whole
          // entries are compared: 3/1 is a task map, but 3/11 is not, and type 1 matches with
          // whatever subtype.
          return accepted.includes(`${this.type}`) || accepted.includes(`${this.type}/${this.subType}`);
        },
      });
    }
  }
}

/** The type of a map, with a getter for each line of the table above. */
export const MapKind = Typed as new () => Typed & Readonly<Record<keyof typeof KINDS, boolean>>;
