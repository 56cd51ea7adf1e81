import { GameParams } from '#launch/GameParams';

/** What minors may pay and when they may play is law; the editions say it in the same words. */
const MINORS = `未满8周岁的用户不能付费；8周岁以上未满16周岁的用户，单次充值不超过50元，每月累计不超过200元；\
16周岁以上未满18周岁的用户，单次充值不超过100元，每月累计不超过400元。`;

const GENERAL = `
1）本游戏是一款武侠养成类游戏，适合年满12周岁的用户，建议未成年人在家长监护下进行游戏。

2）本游戏以架空的武侠世界为背景，是一款角色扮演游戏。操作简单，支持自动战斗，轻松上手。

3）本游戏设有实名认证系统，认证为未成年人的用户须遵守以下规定：${MINORS}\
未成年人仅可在周五、周六、周日和法定节假日的20时至21时进行游戏，其他时间无法登录。

4）本游戏包含角色、装备、技能、宠物、坐骑、境界与帮派等基础系统，以及主线冒险、副本挑战、竞技切磋、帮派活动等玩法。
`.trim();

const QQ = `
1）本游戏是一款放置卡牌类游戏，适合年满16周岁的用户。

2）本游戏以修仙为题材，是一款角色扮演游戏。操作简单，支持自动战斗，轻松上手。

3）本游戏设有实名认证系统，认证为未成年人的用户须遵守以下规定：${MINORS}\
仅在周五、周六、周日和法定节假日的20时至21时向未成年人提供一小时服务。

4）本游戏包含角色、装备、技能、宠物、坐骑与境界等基础系统，以及主线冒险、副本挑战、竞技切磋等玩法。
`.trim();

/** For whom the running edition is made. */
export function ageTips(): string {
  return GameParams.isPlatform(['qqmini', 'qqminics']) ? QQ : GENERAL;
}
