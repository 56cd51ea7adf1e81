import { GlobalConst } from './GlobalConst';

const COMMON_SURNAMES = `
  李 王 张 刘 陈 杨 赵 周 吴 徐 孙 林 何 郭 罗 宋 郑 谢 韩 唐 冯 董 萧 程 沈 苏 叶 魏 陆 江 白 秦 顾 楚 云 洛 莫 宁 燕 柳
  慕容 上官 欧阳 司徒 诸葛 东方 南宫 公孙 令狐 轩辕
`;
const MEN_SURNAMES = '独孤 皇甫 尉迟 呼延 拓跋 雷 石 龙 战 厉';
const WOMEN_SURNAMES = '花 水 凤 蓝 温 端木 纳兰 百里 闻人 澹台';
const MEN_NAMES = `
  逍遥 无忌 长风 破军 惊鸿 天行 寒山 问道 凌霄 玄清 剑心 青锋 若尘 北辰 承影 归云 沧海 守一 怀瑾 千山 孤舟 听涛 御风 不凡
  星河 墨白 景行 远舟 子牧 云起 浩然 知秋 临渊 踏雪 松年 九歌
`;
const WOMEN_NAMES = `
  若兰 清影 凝霜 紫烟 语嫣 灵犀 素心 如雪 婉儿 采薇 映月 初晴 梦瑶 芷若 飞燕 知夏 轻罗 含烟 念真 青鸾 疏影 落英 静姝 思远
  怜星 白芷 听雪 云裳 晚晴 雪见 锦瑟 月华 沐瑶 染秋 晓棠 扶摇
`;

/** What breaks a name where it is shown or joined to others. */
const UNSAFE = /[\s<>&"'|.,:;_\\/]/;
/** Signs that control, format or are for private use. Older browsers know no names for these kinds. */
const UNSEEN =
  /[^ -~\xa0-\uffff]|[\xad\u0600-\u0605\u061c\u06dd\u070f\u0890\u0891\u08e2\u180e\u200b-\u200f\u202a-\u202e\u2060-\u206f\ue000-\uf8ff\ufff9-\ufffb\udb40\udb80-\udbff]/;

const words = (text: string) => text.trim().split(/\s+/);
const anyOf = (list: readonly string[]) => list[Math.floor(Math.random() * list.length)] ?? '';

/** Names for new roles, and the rules for those that players choose. */
export class CreateRoleBase {
  readonly manXing = words(COMMON_SURNAMES + MEN_SURNAMES);
  readonly womanXing = words(COMMON_SURNAMES + WOMEN_SURNAMES);
  readonly manName = words(MEN_NAMES);
  readonly womanName = words(WOMEN_NAMES);

  /** 1 is male, anything else female. */
  getRandomNickName(sex: number): string {
    return sex === 1 ? anyOf(this.manXing) + anyOf(this.manName) : anyOf(this.womanXing) + anyOf(this.womanName);
  }

  /** Somebody who might be entering the game just now. */
  getRandomPlayerName(): string {
    return this.getRandomNickName(Math.random() < 0.5 ? 1 : 0);
  }

  trim(text: string): string {
    return text.trim();
  }

  whetherIllegal(text: string): boolean {
    return UNSAFE.test(text) || UNSEEN.test(text) || GlobalConst.illegalChars.some(word => text.includes(word));
  }
}
