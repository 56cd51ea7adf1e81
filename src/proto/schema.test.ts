import { createHash } from 'node:crypto';
import { readdirSync, readFileSync } from 'node:fs';
import { join, parse } from 'node:path';
import { expect, test } from 'vitest';
import { Schema } from '#core/net/codec/index';
import { type Declaration, readDeclarations } from '#core/net/codec/schemaText';
import { Cmd } from '#tables/Cmd';

/** The ids of new features join these enumerations at the end, behind as many members as the server's have. */
const GROWING: Readonly<Record<string, number>> = { FunctionConst: 292, FunctionUIConst: 509 };

/** What the server speaks: its sections and the enumerations that grow, each with a digest of what it declares. */
const SERVER = `
AccRecharge bef417, AccumulativeRecharge 93da11, Achievement 7a413b, Activeness 71af67, Ad a66a3b, AddHurtGift c1a0aa,
AltarOfWealth d04077, AnimalEquip 9fff8a, AnswerBuf 3084db, Arcane 1a5c89, ArmyBossBuf e6a162, ArrangeBuf 2ece6c,
Artifact 3db66e, Assemble f13d19, BackpackBuf 9f22d6, Baojia 4154f4, BattleBuf d10b17, BenYuan 1e4f1a,
BigGiftExchangeBuf af2b32, BodhiSyrup c9033e, BossDamageBuf 06a12a, BossHall dcc991, BossHome 810c93,
BossTrackingBuf 5e21de, BuffBuf 815ec6, BuyGift 328ce3, Cart 12c0bd, Casting a50349, ChallengeDemonKing 7bed00,
ChaoFanExchangeBuf 9fffc2, ChaowangBuf 068afd, ChatBuf 952205, CityWar 72a1b3, ClimbLadderBuf 797d62,
ClothGiftBuf a08b3f, ClothSoul 854170, Collection 8ca93d, ComposeBuf 351267, ComsumeRankBuf 6448fa, Copy 97cedb,
CorpsFight 177428, CorpsWelfare 226087, CzflBuf bc7695, DYFollowUp f945d1, DailyActBuf 7d2541, DailyBenefit ace8f2,
DailyOnLine 2a49e0, DailyTasks bfa0ee, Dan 9b7ae9, DaysGift 679356, Deity 5de6f9, DevilTemple 8c5795,
DiamandOnlineBuf 734eab, DiamondExchange ab94de, DjRank 8d7ceb, Donat bbb4a3, Dongtian eec549, Doufa be3685,
DqtBuf 8f31c8, DragonBoatRacing c50260, DragonGift 50059b, DuskBoss 3026ca, EmailBuf 324b9d, EquipBuf 48e979,
EquipFuse 27997b, EquipRecyclingBuf e51beb, EquipSmeltBuf 407fca, EquipStar 94edc7, EquipStrengthen 74dd2b,
EventBuf e7bab8, ExceptionBuf d066ba, Exorcism 956a8e, ExpPray 5bf618, Fabao 7170a5, FailLink f3fcac,
FashionBuy 61367f, FcmBuf 0e1f37, Fighting 4ba347, FirstRecharge eb785a, FlBossBuf 0912ec, FlashSale b352a0,
FreeGift 068c9f, FriendsBuf ecbeeb, FunctionAward 4ec7dd, FunctionNoticeBuf 629705, FunctionOpenBuf 74746e,
FxCarnival 9535e3, GameConst 1924b4, FunctionConst d3c137, FunctionUIConst 2a92d3, GameVO c4cc55, GiftBuf 87b906,
GmMsg f737cc, GodLevBuf e6b2e0, GodMys 8a6752, GodVultureGift 74fe3a, GongFa 15396e, GroupBuy 903f84, Guaji 88cf64,
GuardianPrivilegeBuf 10ecda, Guild 8d73b9, GuildAssist 84436e, GuildCooperation 9e7155, GuildTask b4018a,
GuildTreasureShop c2297f, GuildTrial f5c14b, HangBuf ba9910, HavocInHeaven a39426, HbBuf ed8e0e, HiddenWeapon 941f55,
HolidayLottery 3916f5, Horse 4d3c69, Hunting d4ffb8, HuntingPVP bc207f, Information 5f3484, Invest 7008df,
InvitingPlayers 602464, JsczPack adc544, JuBaoPen 095fe5, Junxian 05bd3d, KFBloodFight 462ceb, KFBudoDuel ac074b,
KFGift 7d4fd0, KFLoginBuf c4446c, KFMatch 03b82f, KFMsgBuf a0fd26, KFSecret fe9ba2, KelvrinBuf b49c02, KfBoss a7d6ea,
KillDemonTower 1fd17c, LegendMerge 7c61c3, LegionFight e55826, LevelStageBuy 618307, LimitReach 382270,
LimitTarget 462c9c, LimitTask b33edf, LimitWelfare a94a0c, Lingzhen 8b0cea, LoginBuf 9f296e, LoginGift 10e1df,
LostHellBuf d811a1, LuckRouletteBuf d3c25b, LunDao f72a33, MallBuf c30fb5, MaterialCopy 0b6b47, Mining 3f8268,
MiningSite 886506, MissionBuf 9ad503, MokuBuf 2d4722, MonsterInvasion 0bc329, MsgBuf 432c97, MysticalStore 8ac703,
NationalBoss 139762, NewHelp 80e3e9, NobleRebate 47853b, OnlineRewards 10cd4f, OpenCeremony f49ed0, OpenNotice 349989,
OpenServiceAct f08fe4, OpenServiceListBuf 98f5ba, PersonalBoss 62d08d, PetBuf 577ce1, PetCallBuf 5eb7ef,
PhoneGiftBuf eca486, PlatformBuf cc3ddf, PlayerLoginTips 02cd50, PlunderCard 4497a4, PrivilegeCardBuf a4bc33,
PtAction d43bdc, QQBigShot 6c7100, QqZoneBuf d1fea5, QunXianHui f2a70b, RankingActBuf 3294a6, RankingBuf f72d80,
ReachAcBuf 48f90d, RealmBattle 70400b, Recharge 2d96dd, RechargeFirstBuf 8a5d23, RechargeGift 8dafc7,
RechargeSupportBuf e1b19f, Recover 62d747, RecycleGift b255fc, RecycleProps 680e3b, RefiningTaskBuf 5a95ff,
RegularActivityBuf 59d750, RegularRecharge 6be8d4, RenameCard d0f21c, ResourceRecovery f6920b, RobotMatch d1ecf4,
RoleLv 87ced4, Rotary 7ecad8, Rune d164e0, SceneBuf 895a38, SelectPack d6f932, SendFlowers 5f089d,
SevDayMission aeae8d, SevenDay 62c513, SevenDayRecharge 0034a0, Shendiao 5f0699, Sign faff71, SkillBuf a7517d,
SoulExpBuf b02b69, SpecialComposeBuf aaf249, SpecialOfferGift e2dfac, SpiritPet 77759c, StallBuf 9119a0, Stone 1a698c,
Strengthen 4c48a8, SuperVip 087122, SurpriseGift 8e58f2, SwordFbBuf 7eed13, SymbBuf 3bc4b9, TaoistCouple 928523,
TarveskBuf b3cd25, TeamBuf b4dd0d, Tiandao eadc07, TimeLimitPack 835045, ToadBless cb07d5, TradeGoodsBuf ffeca1,
TradingBankBuf e3ff46, TreasureHunt 9449fe, TreasureHuntCarnival a2e3bf, TurnbaseFight 6fd564, UpLevCarnival 5423a7,
Upgrade 92b737, UpgradeReward 11abb0, UserBuf ff3b8c, ValuePack de5171, VipBuf 84bcf7, WarAltar b1edda,
WeiDuanSign 4ec76c, WeiWangGift a84fe8, Weiduan 28e056, WindCloudCopy b7b3bd, WineActBuf c3bd1f, WingGiftBag 6dc859,
WingTrunReward 94b732, WushenMission 82615d, XiaKeGift 9720b8, XianTu 3dc80c, XianZong 74d672, XxzlPack 752c83,
YinGuoDian db2f5d, Yizhimiaosha 8e4e07, ZaoHua c1cbe4, ZchbBuf 9d1365, Zdfs 2b9c10, ZunWei ab91fc
`;

const sections = readdirSync(import.meta.dirname)
  .filter(file => file.endsWith('.proto'))
  .map(file => ({ name: parse(file).name, text: readFileSync(join(import.meta.dirname, file), 'utf8') }));
const schema = new Schema();
for (const { text } of sections) schema.declare(text);
const declarations = sections.flatMap(({ text }) => readDeclarations(text));
const messages = declarations.filter(({ kind }) => kind === 'message').map(({ name }) => name);

/** A declaration's fields or members, however they are written. */
function content({ name, body }: Declaration): string[] {
  const lines = body.split(';').map(line => line.trim().replace(/\s+/g, ' '));
  return [name, ...lines.slice(0, GROWING[name])];
}

const digest = (things: readonly Declaration[]) =>
  createHash('sha256')
    .update(JSON.stringify(things.map(content)))
    .digest('hex')
    .slice(0, 6);

test('the protocol is the one that the server speaks; new sections are free', () => {
  const grows = ({ name }: Declaration) => name in GROWING;
  const digests = new Map([
    ...sections.map(({ name, text }) => [name, digest(readDeclarations(text).filter(one => !grows(one)))] as const),
    ...declarations.filter(grows).map(one => [one.name, digest([one])] as const),
  ]);
  const known = SERVER.match(/\w+ \w+/g)!;
  const changed = known.map(line => line.split(' ')[0]!).map(name => `${name} ${digests.get(name)}`);
  expect(
    changed.filter(line => !known.includes(line)),
    'Where the server has changed too, note these',
  ).toEqual([]);
});

test('every field has a type, and no section holds the mark that parts sections in the library', () => {
  for (const name of messages) expect(() => schema.message(name)!.fields).not.toThrow();
  expect(sections.filter(({ text }) => text.includes('|'))).toEqual([]);
});

test('commands and messages bear the same names', () => {
  const withoutMessage = Object.keys(Cmd).filter(name => !schema.message(name));
  const neverBuilt = /^(YaYun|Junzhuang)/;
  expect(withoutMessage.filter(name => !neverBuilt.test(name))).toEqual([]);
  expect(messages.filter(name => /_[SCs]$/.test(name) && !(name in Cmd))).toEqual([]);
});
