/*
 * Answers a request to look at somebody by gathering the person's record, guild, outfit and
 * fighting attributes into one message. The same path serves the role and the made-up people,
 * since `personOf` turns the user id into a person first.
 */
import type { Feature } from '#local/Feature';
import { personFighter } from '#local/fights/fighters';
import { outfitOf } from '#local/outfits';
import type { Person } from '#local/Person';
import type { Player } from '#local/Player';
import { personOf } from '#local/people';
import { attributeList } from '#local/power';
import { guildsOf, guildVO } from '../legion/guilds';

function guildOf(player: Player, { userId }: Readonly<Person>) {
  const guild = guildsOf(player).all.find(one => one.memberOf(userId));
  // An empty object adds no fields when spread, so somebody without a guild is sent without any
  // guild fields.
  if (!guild) return {};
  const { name, level, num, maxNum, flag } = guildVO(player, guild);
  return { corpsName: name, corpsLevel: level, corpsNum: num, corpsMaxNum: maxNum, flag };
}

/** The details of any player. The strongest of the people has everything, the weakest nothing. */
export const checkInfo: Feature = {
  pictures: [
    { name: 'checkInfo/img_title.png', kind: 'title', text: '玩家信息' },
    { name: 'checkInfo/img_ysz.png', kind: 'jadeRibbon', text: '上阵', height: 24 },
    { name: 'checkInfo/btn_more.png', kind: 'detail' },
    { name: 'res/bg/img_checkInfoBg.jpg', place: 'lake', time: 'dawn' },
  ],
  answers: {
    UserLook_S(player, { userId }) {
      const person = personOf(player, userId);
      const { nickName: name, head, level, serverId, stageVO: stage, fsId: type } = person;
      // `horseTid` is taken out only to keep it from the reply, as the rest of the outfit is
      // spread into it. `fabao` is taken out because just its first element is sent.
      const { fabao, horseTid: _, ...outfit } = outfitOf(player, person);
      player.send('UserLook_C', {
        ...{ name, head, level, serverId, stage, type, uniqueId: userId, serverName: '青云' },
        ...guildOf(player, person),
        ...outfit,
        fabao: fabao?.[0],
        power: `${person.power}`,
        attr: attributeList(personFighter(player, person).attributes),
      });
    },
  },
};
