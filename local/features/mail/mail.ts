import { bagOf } from '#local/Bag';
import type { Feature } from '#local/Feature';
import type { Player } from '#local/Player';
import { firstMails } from './mails';

type Mail = ReturnType<typeof firstMails>[number];

/** What the role has not deleted. */
export const mailboxOf = (player: Player) => player.store.part('mail', () => ({ mails: firstMails() }));

const named = (player: Player, ids: readonly string[]) => mailboxOf(player).mails.filter(({ id }) => ids.includes(id));

/** Letters from the game and from other players, some with items in them. */
export const mail: Feature = {
  pictures: [
    { name: 'mail/img_title.png', kind: 'title', text: '邮 件' },
    { name: 'mail/tab1.png', kind: 'caption', text: '系统' },
    { name: 'mail/tab2.png', kind: 'caption', text: '日常' },
    { name: 'mail/img_xin1.png', kind: 'letter', width: 76, height: 76 },
    { name: 'mail/img_xin2.png', kind: 'openLetter', width: 76, height: 76 },
    { name: 'mail/img_bx2.png', kind: 'chest', width: 72, height: 72 },
  ],
  texts: { 8010601: '请先领取邮件中的附件' },

  answers: {
    EmailButton_S(player) {
      player.send('EmailButton_C', { systemEmail: mailboxOf(player).mails });
    },

    EmailRead_S(player, { id }) {
      for (const one of named(player, id)) one.readStatus = 1;
      player.send('EmailRead_C', { id });
    },

    EmailGet_S(player, { ids }) {
      const isOpen = (one: Mail) => one.goods.length > 0 && !one.getStatus && one.remainTime > 0;
      const opened = named(player, ids).filter(isOpen);
      if (!opened.length) return player.refuse('没有可以领取的附件');
      for (const one of opened) {
        one.readStatus = one.getStatus = 1;
        for (const { templateId, count } of one.goods) bagOf(player).add(templateId, count);
      }
      player.send('EmailGet_C', { ids: opened.map(({ id }) => id) });
    },

    EmailDelete_S(player, { id }) {
      const mailbox = mailboxOf(player);
      mailbox.mails = mailbox.mails.filter(one => !id.includes(one.id));
      player.send('EmailDelete_C', { id });
    },
  },
};
