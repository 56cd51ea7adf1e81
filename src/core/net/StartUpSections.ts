/**
 * The sections of the protocol library that are compiled on the first connection, in this order. A deployment's library
 * need not hold all of them.
 */
export const StartUpSections: readonly string[] = `
  MsgBuf EventBuf GameVO GameConst EmailBuf BuffBuf Fighting PetBuf StallBuf Stone Fabao LoginBuf SkillBuf BattleBuf
  FunctionOpenBuf SceneBuf BackpackBuf RoleBuf Collection FailLink Guaji EquipBuf UserBuf Titlec FriendsBuf
  SpiritPet VipBuf ChatBuf HangBuf BossHall RedPacket Zdfs EquipRecyclingBuf NewStarCopyBuf BossTreasure
  militaryRank MissionBuf CharmBuf DevilTemple FirstRecharge DragonBoatRacing Privilege DailyRechargeBuf InnerKungFu
  BossHome DailyActBuf GradeSeal FcmBuf PetBossBuf XianZong LegionFight XiaKeGift Cart Cart2 DukeHonorBuf MallBuf
  DragonVein Spy CountryArmyBuf ClothSoul PlayerLoginTips GodLeague Upgrade Arcane CorpsBuf FunctionAward Artifact
  KingOfBeastBuf CountryWar Recharge FunctionNoticeBuf EquipRefine PetHuntBuf YinGuoDian Baojia KelvrinBuf
  TradeGoodsBuf EquipStar Achievement InternalWork Haves AdventureGift JobMastery TeamBuf ChaosTemple Rotary ExpCopy
  BossReward SpiritChicken GodWar Weiduan SendFlowers SoulGift InvestPlan EquipFirstDrop Wing RegularActivityBuf Ad
  TimeLimitPack PlatformBuf TurnbaseFight WarAltar EquipSmeltBuf GeneralSoul ArmyBossBuf BossTrackingBuf LimitTask
  BossDamageBuf RoleLv MingWangBuf Dan FairyBook Assemble RecycleGift CorpsFight SwordFbBuf DemonBuf HbBuf
  PlunderCard SurpriseGift Tried AddHurtGift LimitTarget OpenNotice FlBossBuf DqtBuf Hero Inspire SoulExpBuf ZchbBuf
  Junxian SpecialOfferGift SuperVip DiamandOnlineBuf LevelStageBuy ReachAcBuf MysticalStore KFLoginBuf TurntableBuf
  Deity Mining ExceptionBuf LunDao
`
  .trim()
  .split(/\s+/);
