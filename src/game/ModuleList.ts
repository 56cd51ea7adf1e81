/*
 * Makes the feature modules of the game by asking each class in a fixed list for its instance.
 * makeModules goes through MODULES from first to last and looks in CONDITIONS for a question that
 * may leave a class out. The questions are functions, so the flags are read when the loop gets
 * there and not when this code is loaded. GameMain calls it once, after the login and the loading
 * have both ended, and starts the scene afterwards. The place of a class in the list is part of
 * how the game behaves, so a new one needs its place chosen with care.
 */
import { GameGlobal } from '#launch/GameGlobal';
import { GameParams } from '#launch/GameParams';
import { AnQiModule } from '#modules/anQi/AnQiModule';
import { BagModule } from '#modules/bag/BagModule';
import { BagTabModule } from '#modules/bag/BagTabModule';
import { CastingModule } from '#modules/bag/CastingModule';
import { OptionalPropModule } from '#modules/bag/OptionalPropModule';
import { BaoJiaModule } from '#modules/baoJia/BaoJiaModule';
import { BodhiSlurryModule } from '#modules/bodhiSlurry/BodhiSlurryModule';
import { BuffModule } from '#modules/buff/BuffModule';
import { CycleActModule } from '#modules/CycleAct/CycleActModule';
import { CangBaoGeModule } from '#modules/cangBaoGe/CangBaoGeModule';
import { CheckInfoModule } from '#modules/checkInfo/CheckInfoModule';
import { ClothModule } from '#modules/cloth/ClothModule';
import { ClothWindowModule } from '#modules/cloth/ClothWindowModule';
import { CommonModule } from '#modules/common/CommonModule';
import { DailyOnlineModule } from '#modules/dailyOnline/DailyOnlineModule';
import { DailySignModule } from '#modules/dailySign/DailySignModule';
import { DailyTaskModule } from '#modules/dailyTask/DailyTaskModule';
import { DaoLvWindowModule } from '#modules/daoLv/DaoLvWindowModule';
import { DouFaModule } from '#modules/douFa/DouFaModule';
import { DouyinModule } from '#modules/douyin/DouyinModule';
import { EquipStrengthenModule } from '#modules/equipStrengthen/EquipStrengthenModule';
import { FaBaoModule } from '#modules/faBao/FaBaoModule';
import { FcmModule } from '#modules/fcm/FcmModule';
import { TurnbaseFightModule } from '#modules/fight/TurnbaseFightModule';
import { FirstRechargeModule } from '#modules/firstRecharge/FirstRechargeModule';
import { FiveSecretRealmModule } from '#modules/fiveSecretRealm/FiveSecretRealmModule';
import { FuncIconModule } from '#modules/funcIcon/FuncIconModule';
import { FuncNoticeModule } from '#modules/funcNotice/FuncNoticeModule';
import { FundModule } from '#modules/fund/FundModule';
import { GodStoneModule } from '#modules/godStone/GodStoneModule';
import { StoneLevelModule } from '#modules/godStone/StoneLevelModule';
import { GuideModule } from '#modules/guide/GuideModule';
import { HelpModule } from '#modules/help/HelpModule';
import { HorseModule } from '#modules/horse/HorseModule';
import { HuntWindowModule } from '#modules/hunt/HuntWindowModule';
import { HuntTuJianModule } from '#modules/huntTuJian/HuntTuJianModule';
import { JianFaModule } from '#modules/jianFa/JianFaModule';
import { JsczGiftModule } from '#modules/jsczGift/JsczGiftModule';
import { JunXianLevelModule } from '#modules/junXian/JunXianLevelModule';
import { JunXianModule } from '#modules/junXian/JunXianModule';
import { KfsdModule } from '#modules/kfsd/KfsdModule';
import { GuildTrialModule } from '#modules/legion/GuildTrialModule';
import { LegionShopModule } from '#modules/legion/LegionShopModule';
import { LegionWindowModule } from '#modules/legion/LegionWindowModule';
import { LegionFightModule } from '#modules/legionFight/LegionFightModule';
import { LegionXieLiModule } from '#modules/legionXieLi/LegionXieLiModule';
import { LimitGiftModule } from '#modules/limitGift/LimitGiftModule';
import { LimitTargetModule } from '#modules/limitTarget/LimitTargetModule';
import { LunDaoModule } from '#modules/lunDao/LunDaoModule';
import { LunDaoSubWindowModule } from '#modules/lunDao/LunDaoSubWindowModule';
import { MailWindowModule } from '#modules/mail/MailWindowModule';
import { ChatModule } from '#modules/mainUI/chat/ChatModule';
import { MainUIModule } from '#modules/mainUI/MainUIModule';
import { SmallMessageModule } from '#modules/mainUI/smallMessage/SmallMessageModule';
import { MaoXianModule } from '#modules/maoXian/MaoXianModule';
import { MiningWindowModule } from '#modules/mining/MiningWindowModule';
import { MissionModule } from '#modules/mission/MissionModule';
import { PreloadModule } from '#modules/mission/PreloadModule';
import { MonthCardModule } from '#modules/monthCard/MonthCardModule';
import { NumericKeypadModule } from '#modules/numericKeypad/NumericKeypadModule';
import { OpenServerActivity2Module } from '#modules/openServerActivity/OpenServerActivity2Module';
import { OpenServerActivityModule } from '#modules/openServerActivity/OpenServerActivityModule';
import { OptionalGiftModule } from '#modules/optionalGift/OptionalGiftModule';
import { PetClearModule } from '#modules/pet/PetClearModule';
import { PetUpgradeModule } from '#modules/pet/PetUpgradeModule';
import { PetWindowModule } from '#modules/pet/PetWindowModule';
import { PowerChangeModule } from '#modules/powerChange/PowerChangeModule';
import { PropsGetWayModule } from '#modules/propsGetWay/PropsGetWayModule';
import { QianLongGiftModule } from '#modules/qianLongGift/QianLongGiftModule';
import { QingLianModule } from '#modules/qingLian/QingLianModule';
import { QunXianHuiModule } from '#modules/qunXianHui/QunXianHuiModule';
import { RealmModule } from '#modules/realm/RealmModule';
import { RealmBattleModule } from '#modules/realmBattle/RealmBattleModule';
import { RechargeModule } from '#modules/recharge/RechargeModule';
import { RechargeGiftModule } from '#modules/rechargeGift/RechargeGiftModule';
import { ReportManager } from '#modules/report/ReportManager';
import { RoleWindowModule } from '#modules/roleWindow/RoleWindowModule';
import { RuneModule } from '#modules/rune/RuneModule';
import { SaiLongZhouModule } from '#modules/saiLongZhou/SaiLongZhouModule';
import { SceneModule } from '#modules/scene/SceneModule';
import { SettingModule } from '#modules/setting/SettingModule';
import { SharedModule } from '#modules/shared/SharedModule';
import { ShenDiaoModule } from '#modules/shenDiao/ShenDiaoModule';
import { ShopModule } from '#modules/shop/ShopModule';
import { SpriteFrontWindowModule } from '#modules/spriteFront/SpriteFrontWindowModule';
import { SuperGiftModule } from '#modules/superGift/SuperGiftModule';
import { XxzlGiftModule } from '#modules/superGift/XxzlGiftModule';
import { TeHuiGiftModule } from '#modules/teHuiGift/TeHuiGiftModule';
import { TianDaoModule } from '#modules/tianDao/TianDaoModule';
import { TianDaoBattleModule } from '#modules/tianDaoBattle/TianDaoBattleModule';
import { TianFuModule } from '#modules/tianFu/TianFuModule';
import { VictoryModule } from '#modules/victory/VictoryModule';
import { AdModule } from '#modules/video/AdModule';
import { VideoModule } from '#modules/video/VideoModule';
import { WelcomeModule } from '#modules/Welcome/WelcomeModule';
import { WelfareActWindowModule } from '#modules/WelfareAct/WelfareActWindowModule';
import { WindowManager } from '#modules/window/WindowManager';
import { WuShenModule } from '#modules/wuShen/WuShenModule';
import { XianFuModule } from '#modules/xianFu/XianFuModule';
import { XiangMoTaModule } from '#modules/xiangMoTa/XiangMoTaModule';
import { XianTuModule } from '#modules/xianTu/XianTuModule';
import { YaoWangModule } from '#modules/yaoWang/YaoWangModule';
import { YgdModule } from '#modules/ygd/YgdModule';
import { YingHaoJjModule } from '#modules/yingHaoJj/YingHaoJjModule';
import { YiShouRqModule } from '#modules/yiShouRq/YiShouRqModule';
import { ZdfsModule } from '#modules/zdfs/ZdfsModule';
import { ZhuanSuGiftModule } from '#modules/zhuanSuGift/ZhuanSuGiftModule';
import { GlobalFlags } from '#tables/GlobalFlags';

/**
 * All that the list asks of a class. The entries are the classes themselves and not instances, so
 * getInstance has to be static; a class without it does not fit the type and is refused by the
 * compiler. The name plays no part, which is why WindowManager and ReportManager can stand among
 * the modules. The class is also the key in CONDITIONS, where it is found by identity, so both
 * places must use the same imported class.
 */
interface Feature {
  /**
   * The result is unknown because it is not used here: the call is made for what happens when the
   * instance comes into being. Nothing in this code keeps the instance, so each class has to hold
   * its own. GameMain relies on that when it asks SceneModule and MainUIModule for theirs again
   * right after the loop. There are no arguments, so a module has to find what it needs by itself.
   */
  getInstance(): unknown;
}

/** Modules hear events, and take window ids from each other, in this order. */
const MODULES: readonly Feature[] = [
  CommonModule,
  SceneModule,
  GuideModule,
  PreloadModule,
  ShopModule,
  GodStoneModule,
  StoneLevelModule,
  TurnbaseFightModule,
  VictoryModule,
  VideoModule,
  PetWindowModule,
  PetUpgradeModule,
  PetClearModule,
  RechargeModule,
  NumericKeypadModule,
  AdModule,
  FuncIconModule,
  OptionalPropModule,
  BagModule,
  RoleWindowModule,
  PowerChangeModule,
  EquipStrengthenModule,
  SpriteFrontWindowModule,
  FcmModule,
  SettingModule,
  WindowManager,
  BuffModule,
  BagTabModule,
  PropsGetWayModule,
  SmallMessageModule,
  OpenServerActivityModule,
  OpenServerActivity2Module,
  WelcomeModule,
  XianFuModule,
  HelpModule,
  RealmModule,
  DailySignModule,
  MissionModule,
  MailWindowModule,
  YaoWangModule,
  XiangMoTaModule,
  YiShouRqModule,
  DouFaModule,
  ClothWindowModule,
  ChatModule,
  DaoLvWindowModule,
  FaBaoModule,
  LegionXieLiModule,
  CangBaoGeModule,
  HorseModule,
  MaoXianModule,
  QunXianHuiModule,
  LegionWindowModule,
  LegionShopModule,
  GuildTrialModule,
  RechargeGiftModule,
  SuperGiftModule,
  XxzlGiftModule,
  XianTuModule,
  MonthCardModule,
  FundModule,
  KfsdModule,
  FuncNoticeModule,
  DailyOnlineModule,
  FirstRechargeModule,
  CheckInfoModule,
  QingLianModule,
  LimitGiftModule,
  LegionFightModule,
  JsczGiftModule,
  YgdModule,
  ZdfsModule,
  LunDaoModule,
  LunDaoSubWindowModule,
  OptionalGiftModule,
  TianDaoModule,
  RealmBattleModule,
  TianDaoBattleModule,
  SharedModule,
  LimitTargetModule,
  WelfareActWindowModule,
  SaiLongZhouModule,
  TianFuModule,
  BodhiSlurryModule,
  YingHaoJjModule,
  ZhuanSuGiftModule,
  QianLongGiftModule,
  ShenDiaoModule,
  HuntTuJianModule,
  HuntWindowModule,
  BaoJiaModule,
  JianFaModule,
  CycleActModule,
  CastingModule,
  WuShenModule,
  TeHuiGiftModule,
  AnQiModule,
  DailyTaskModule,
  ClothModule,
  MiningWindowModule,
  JunXianModule,
  JunXianLevelModule,
  RuneModule,
  DouyinModule,
  ReportManager,
  // The challenge hall would make it too late for a link to its window.
  FiveSecretRealmModule,
  MainUIModule,
];

/** Modules that only some runs have. */
const CONDITIONS = new Map<Feature, () => unknown>([
  [FirstRechargeModule, () => !GlobalFlags.wxiosHide],
  [DouyinModule, () => GameGlobal.onTTMini || GameParams.debug],
]);

/** Makes the features. Those that are not listed are made at their first use. */
export function makeModules(): void {
  // The loop runs in one go, without waiting between modules, so a module can count on those
  // before it having been asked for, but not on those after it. MainUIModule is last and comes
  // when the others have had their turn. An error thrown by one getInstance() ends the loop and
  // also the rest of #createMain, which has set mainCreated by then and so does not start over.
  for (const module of MODULES) {
    // For a class without an entry this is undefined, which means that it is wanted. What is found
    // is the question and not its answer. An entry in CONDITIONS does not add a module: a class
    // that is missing from MODULES is not reached here, whatever its condition says. A new
    // conditional module therefore needs a line in both.
    const isWanted = CONDITIONS.get(module);
    // The answers count by being truthy, so a condition may return a flag of any type. With
    // wxiosHide set, which GameMain does at its start if hideCharge is on, FirstRechargeModule is
    // passed over; DouyinModule is made if either onTTMini or debug holds. The question is put
    // once, so a flag that changes later neither makes a module nor takes one away. Being passed
    // over here does not stop other code from calling getInstance() on the class.
    if (!isWanted || isWanted()) module.getInstance();
  }
}
