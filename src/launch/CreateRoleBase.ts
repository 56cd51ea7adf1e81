import { GlobalConst } from './GlobalConst';

const COMMON_SURNAMES = `
  李 王 张 刘 陈 杨 赵 周 吴 徐 孙 林 何 郭 罗 宋 郑 谢 韩 唐 冯 董 萧 程 沈 苏 叶 魏 陆 江 白 秦 顾 楚 云 洛 莫 宁 燕 柳
  曹 袁 邓 许 傅 彭 吕 蒋 蔡 丁 薛 余 潘 杜 戴 夏 钟 汪 田 任 姜 范 方 姚 谭 廖 邹 金 陶 崔
  慕容 上官 欧阳 司徒 诸葛 东方 南宫 公孙 令狐 轩辕
`;
const MEN_SURNAMES = '独孤 皇甫 尉迟 呼延 拓跋 雷 石 龙 战 厉';
const WOMEN_SURNAMES = '花 水 凤 蓝 温 端木 纳兰 百里 闻人 澹台';
/** Characters with which given names begin and end. Any two of them make one. */
const MEN_NAMES = [
  '天风剑玄青寒星长沧承凌墨景子怀知临归孤听御惊问破千若清明逸浩修霄松北鸿元道九飞踏守牧凡朝暮秋夜',
  '尘云山川河舟海影锋歌鸿行远年秋霄辰心言渊泽野寒衡安之然华峰林平宇轩阳羽弦笙岳松竹溪岸照生亭归朗',
] as const;
const WOMEN_NAMES = [
  '清月雪若紫凝语灵素如婉采映初梦芷知轻含念青疏落静思怜听晚锦沐染晓扶碧兰霜秋冰晴瑶柔诗书雨梅竹幽',
  '兰影霜烟嫣心雪儿薇月晴瑶燕夏真鸾英星芷裳见瑟华秋棠摇萱蓉莲琴音菱露荷歌衣柳溪珠雁岚絮璃梦莺芸蝶',
] as const;

/** What breaks a name where it is shown or joined to others. */
const UNSAFE = /[\s<>&"'|.,:;_\\/]/;
/** Signs that control, format or are for private use. Older browsers know no names for these kinds. */
const UNSEEN =
  /[^ -~\xa0-\uffff]|[\xad\u0600-\u0605\u061c\u06dd\u070f\u0890\u0891\u08e2\u180e\u200b-\u200f\u202a-\u202e\u2060-\u206f\ue000-\uf8ff\ufff9-\ufffb\udb40\udb80-\udbff]/;

const words = (text: string) => text.trim().split(/\s+/);
const pairs = ([first, last]: readonly [string, string]) =>
  [...first].flatMap(one => [...last].flatMap(other => (one === other ? [] : one + other)));
const anyOf = (list: readonly string[]) => list[Math.floor(Math.random() * list.length)] ?? '';

/** Names for new roles, and the rules for those that players choose. */
export class CreateRoleBase {
  readonly manXing = words(COMMON_SURNAMES + MEN_SURNAMES);
  readonly womanXing = words(COMMON_SURNAMES + WOMEN_SURNAMES);
  readonly manName = pairs(MEN_NAMES);
  readonly womanName = pairs(WOMEN_NAMES);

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
