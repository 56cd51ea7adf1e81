/*
 * Guards the protocol declared in the .proto files beside it against drifting from what the server
 * speaks. At loading it reads each section, declares them all in one schema and lists their
 * declarations. The tests then compare short digests with the noted list, have the schema resolve
 * the fields of each message, and match messages with the command table in both directions. Field
 * order, member order and command numbers all enter the digests, so moving a line counts as a
 * change.
 */
import { createHash } from 'node:crypto';
import { readdirSync, readFileSync } from 'node:fs';
import { join, parse } from 'node:path';
import { expect, test } from 'vitest';
import { Schema } from '#core/net/codec/index';
import { type Declaration, readDeclarations } from '#core/net/codec/schemaText';
import { Cmd } from '#tables/Cmd';

/** The ids of new features join these enumerations at the end, behind as many members as the server's have. */
const GROWING: Readonly<Record<string, number>> = { FunctionConst: 292, FunctionUIConst: 509 };

/**
 * What the server speaks: its sections and the enumerations that grow, each with a digest of what it declares and of the
 * numbers under which its messages travel.
 */
const SERVER = `
AccRecharge 462a10, AccumulativeRecharge 38f4f8, Achievement 86ce4c, Activeness 74f38c, Ad 1e0757, AddHurtGift d173bf,
AltarOfWealth 2d1b83, AnimalEquip c3b6fe, AnswerBuf 071cfe, Arcane f8ab54, ArmyBossBuf f7610f, ArrangeBuf 4985fe,
Artifact 901afe, Assemble 717ccf, BackpackBuf dbd3b9, Baojia bce941, BattleBuf 5dc3e0, BenYuan e1a3f5,
BigGiftExchangeBuf a095cc, BodhiSyrup 22eb42, BossDamageBuf ed7df1, BossHall 06880b, BossHome 9c52b2,
BossTrackingBuf e02039, BuffBuf 520162, BuyGift f32c0b, Cart b9872a, Casting b9bd36, ChallengeDemonKing fe7a5f,
ChaoFanExchangeBuf 2c58f8, ChaowangBuf 28ae54, ChatBuf 2c54ea, CityWar 93ae56, ClimbLadderBuf 6c5469,
ClothGiftBuf 97fb6c, ClothSoul c4fae7, Collection 7c24c7, ComposeBuf 43951d, ComsumeRankBuf f54a54, Copy 78fe56,
CorpsFight 5117c1, CorpsWelfare e0015a, CzflBuf 00707d, DYFollowUp 91e25b, DailyActBuf 8135c2, DailyBenefit d0e52f,
DailyOnLine 7d6b27, DailyTasks c1bbf8, Dan a21477, DaysGift b7e85c, Deity 4c3f14, DevilTemple a69b20,
DiamandOnlineBuf c9de5a, DiamondExchange 8ca2e9, DjRank a41b19, Donat 215c62, Dongtian 1e4d2c, Doufa 485e90,
DqtBuf 4fdf6f, DragonBoatRacing bfe578, DragonGift 1bbc50, DuskBoss 8fdc93, EmailBuf d389ed, EquipBuf 13aad7,
EquipFuse d56593, EquipRecyclingBuf 3c983a, EquipSmeltBuf e1003b, EquipStar 08919b, EquipStrengthen c44c82,
EventBuf 4f3144, ExceptionBuf beff06, Exorcism e45d82, ExpPray 84bc33, Fabao 48ac72, FailLink bd5d70,
FashionBuy 3bd5a5, FcmBuf fac78f, Fighting ad06ac, FirstRecharge e85245, FlBossBuf b15e86, FlashSale 83ee56,
FreeGift c177ce, FriendsBuf 1fe208, FunctionAward fd3413, FunctionNoticeBuf 857bfe, FunctionOpenBuf eb4fa8,
FxCarnival 736c08, GameConst 559f7b, FunctionConst bfa31e, FunctionUIConst 1dae5d, GameVO 0e2d0c, GiftBuf ec4945,
GmMsg 769bda, GodLevBuf 1575a2, GodMys 14f93a, GodVultureGift f2beb1, GongFa 809db1, GroupBuy 65a66b, Guaji 183105,
GuardianPrivilegeBuf 8679be, Guild 6ea50d, GuildAssist 37a25a, GuildCooperation 2b6fa4, GuildTask afd12c,
GuildTreasureShop 48bf76, GuildTrial 2deafa, HangBuf 68b923, HavocInHeaven da6ac7, HbBuf 13a6ca, HiddenWeapon 0ca81c,
HolidayLottery c56f50, Horse 44f2ab, Hunting 9f25fc, HuntingPVP f2076f, Information ab9532, Invest 96e757,
InvitingPlayers 1de0d9, JsczPack 07b798, JuBaoPen df8fb5, Junxian 50f778, KFBloodFight 8fb0e0, KFBudoDuel ad459c,
KFGift 180e08, KFLoginBuf 29e1b9, KFMatch ebf63d, KFMsgBuf 5db19e, KFSecret 0b9206, KelvrinBuf b4eaa4, KfBoss 1b3490,
KillDemonTower ae8d7e, LegendMerge 0bdfcd, LegionFight 7d8ecb, LevelStageBuy 69f88b, LimitReach 517d3f,
LimitTarget 5e3e80, LimitTask 427a69, LimitWelfare 1a8838, Lingzhen bdd66f, LoginBuf 3e96cc, LoginGift ec1072,
LostHellBuf fc52f0, LuckRouletteBuf c288bd, LunDao 35bd32, MallBuf afa050, MaterialCopy 5cc288, Mining b58064,
MiningSite b6e097, MissionBuf cafd9a, MokuBuf b02949, MonsterInvasion 71fa76, MsgBuf 828bdd, MysticalStore 997802,
NationalBoss f35939, NewHelp c798be, NobleRebate 832af6, OnlineRewards 312ac0, OpenCeremony 90c174, OpenNotice c72aa8,
OpenServiceAct 570348, OpenServiceListBuf e62923, PersonalBoss 2c018a, PetBuf 221f34, PetCallBuf 72c7f5,
PhoneGiftBuf 21c89d, PlatformBuf 357ac5, PlayerLoginTips d917b5, PlunderCard f9a7ed, PrivilegeCardBuf 39eb67,
PtAction 098cb5, QQBigShot 62cfd0, QqZoneBuf 34e1b9, QunXianHui 4b6e3f, RankingActBuf 29b782, RankingBuf 8e9ec3,
ReachAcBuf 2c2f5e, RealmBattle 0e3580, Recharge b7176e, RechargeFirstBuf 9f9dbe, RechargeGift 46538e,
RechargeSupportBuf 128580, Recover 80f063, RecycleGift d9de3c, RecycleProps 84d598, RefiningTaskBuf 07bc31,
RegularActivityBuf 3ff194, RegularRecharge d1f441, RenameCard e425ed, ResourceRecovery 6a36ff, RobotMatch 816366,
RoleLv 7338c5, Rotary 8bfe26, Rune b9726f, SceneBuf fee98d, SelectPack be96f5, SendFlowers 680a21,
SevDayMission 590e42, SevenDay 26f9b1, SevenDayRecharge 387db7, Shendiao b2c52e, Sign 09d65f, SkillBuf 3c05cc,
SoulExpBuf 3d9ef7, SpecialComposeBuf 448721, SpecialOfferGift 4efc76, SpiritPet 2e1b3d, StallBuf 2068b4, Stone 695e56,
Strengthen b24110, SuperVip 2f4e9a, SurpriseGift e8947c, SwordFbBuf 6683ef, SymbBuf 1e8bda, TaoistCouple ae522a,
TarveskBuf 01d3ac, TeamBuf ddaf39, Tiandao 51e7ce, TimeLimitPack a40d45, ToadBless ce6ab0, TradeGoodsBuf 1c24d8,
TradingBankBuf cd7cbc, TreasureHunt 51e87b, TreasureHuntCarnival d22d2a, TurnbaseFight 695111, UpLevCarnival 24aa69,
Upgrade 3fc8dc, UpgradeReward 6b9e8a, UserBuf 73dee9, ValuePack 21a94b, VipBuf f6d82f, WarAltar 9982a9,
WeiDuanSign b2e8fe, WeiWangGift 5840e9, Weiduan aee92b, WindCloudCopy fbd84b, WineActBuf b34b00, WingGiftBag 9d5fa7,
WingTrunReward 3b4330, WushenMission 9fcae5, XiaKeGift dc65ee, XianTu 02d966, XianZong 81e5ac, XxzlPack 03ec38,
YinGuoDian 728b55, Yizhimiaosha f02811, ZaoHua 79122d, ZchbBuf f79682, Zdfs 68f4e5, ZunWei 3af971
`;

/**
 * The folder itself is the list of sections: a new .proto file is picked up without being named
 * here, and its file name without the extension is the section's name.
 */
const sections = readdirSync(import.meta.dirname)
  .filter(file => file.endsWith('.proto'))
  .map(file => ({ name: parse(file).name, text: readFileSync(join(import.meta.dirname, file), 'utf8') }));
const schema = new Schema();
// Every section is declared before a test reads a field, since the tests ask this one schema about
// all of them.
for (const { text } of sections) schema.declare(text);
const declarations = sections.flatMap(({ text }) => readDeclarations(text));
/**
 * Enumerations are left out: they have no fields to resolve and no command to match.
 */
const messages = declarations.filter(({ kind }) => kind === 'message').map(({ name }) => name);

/**
 * The wider type allows a lookup by any declared name, also by those that have no command.
 */
const numbers: Readonly<Record<string, number>> = Cmd;

/** A declaration's fields or members, however they are written. */
function content({ name, body }: Declaration): string[] {
  // Spacing and line breaks do not count: a field written with three spaces or with one gives the
  // same text. The order of the lines stays, and so does a changed field number.
  const lines = body.split(';').map(line => line.trim().replace(/\s+/g, ' '));
  // Renumbering a command changes the digest though no .proto file was touched; a name without a
  // command adds the text "undefined". For FunctionConst only the first 292 members are kept, so a
  // member added as the 293rd changes nothing, while one put in the middle shifts the rest and
  // does. For other names the limit is undefined, and slice then keeps every line.
  return [name, `${numbers[name]}`, ...lines.slice(0, GROWING[name])];
}

/**
 * The JSON form keeps the borders between names and lines, which plain joining would blur. Six
 * hexadecimal digits are enough to notice a change and keep the list short.
 */
const digest = (things: readonly Declaration[]) =>
  createHash('sha256')
    .update(JSON.stringify(things.map(content)))
    .digest('hex')
    .slice(0, 6);

test('the protocol is the one that the server speaks; new sections are free', () => {
  const grows = ({ name }: Declaration) => name in GROWING;
  // The growing enumerations are taken out of their sections and get entries of their own.
  // Otherwise a new id at their end would change the digest of the whole section.
  const digests = new Map([
    ...sections.map(({ name, text }) => [name, digest(readDeclarations(text).filter(one => !grows(one)))] as const),
    ...declarations.filter(grows).map(one => [one.name, digest([one])] as const),
  ]);
  const known = SERVER.match(/\w+ \w+/g)!;
  // Only noted names are looked up, which is why a new section passes. A noted section whose file
  // is gone gives a line such as "Ad undefined", which is not in the list and so fails. After a
  // change the failure prints the name with its new digest, in the form the list uses.
  const changed = known.map(line => line.split(' ')[0]!).map(name => `${name} ${digests.get(name)}`);
  expect(
    changed.filter(line => !known.includes(line)),
    'These no longer say what the server does. New ids stand last. If the server has changed too, note the new digests',
  ).toEqual([]);
});

test('every field has a type, and no section holds the mark that parts sections in the library', () => {
  // Reading the fields is the check itself, so it stands in a function whose throwing can be
  // caught. A message that the schema does not know fails here too.
  for (const name of messages) expect(() => schema.message(name)!.fields).not.toThrow();
  // The raw text is searched, so the mark is refused even in a comment.
  expect(sections.filter(({ text }) => text.includes('|'))).toEqual([]);
});

test('commands and messages bear the same names', () => {
  const withoutMessage = Object.keys(Cmd).filter(name => !schema.message(name));
  // Commands whose names begin this way may lack a message.
  const neverBuilt = /^(YaYun|Junzhuang)/;
  expect(withoutMessage.filter(name => !neverBuilt.test(name))).toEqual([]);
  // Only names with a direction at the end, such as EmailGet_S, need a command. Records that
  // travel inside other messages, such as UserVO, have no such ending and pass.
  expect(messages.filter(name => /_[SCs]$/.test(name) && !(name in Cmd))).toEqual([]);
});
