/*
 * Keeps a mailbox for each player and answers the client's requests to list, read, claim and
 * delete. The mails are made on first use and then changed in place in the player's store, so
 * handlers, red point and new day all see the same objects. Requests first look up their mails
 * through one function, and change something only when all were found.
 */
import { DAY, SECOND } from '#local/Clock';
import type { Feature } from '#local/Feature';
import type { Player } from '#local/Player';
import { FunctionUIConst } from '#tables/FunctionUIConst';
import { RedID } from '#tables/RedID';
import { firstMails, mailOf, type Sample } from './mails';

type Mail = ReturnType<typeof firstMails>[number];

/** What the role has not deleted. */
export const mailboxOf = (player: Player) =>
  player.store.part('mail', () => ({ mails: firstMails(player.clock.seconds, player.role.isGrown) }));

/** Puts a mail of the game on top of the mailbox. */
export function sendMail(player: Player, sample: Sample): void {
  // The counter is stored apart from the mails, so deleting one frees no id. The prefix keeps
  // sent1 distinct from the first mails, which are plain 1, 2 and so on.
  const id = `sent${++player.store.part('mailsSent', () => ({ count: 0 })).count}`;
  mailboxOf(player).mails.unshift(mailOf(sample, id, player.clock.seconds));
}

const canClaim = (one: Mail) => one.goods.length > 0 && !one.getStatus;

/**
 * One unknown id refuses the whole request, before the caller has touched any mail. Repeated ids
 * give the same object repeatedly.
 */
function named(player: Player, ids: readonly string[]): Mail[] {
  return ids.map(id => mailboxOf(player).mails.find(one => one.id === id) ?? player.refuse('邮件不存在'));
}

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
  redPoints: { nodes: [], lit: player => [mailboxOf(player).mails.some(canClaim) && RedID.v7] },

  situations: {
    mailEmpty: {
      about: 'An empty mailbox',
      window: FunctionUIConst.UI_EMAIL,
      arrange: player => void (mailboxOf(player).mails = []),
    },
  },

  newDay(player) {
    // Remaining time is in seconds, so a day takes off 86,400, but not below zero. The mail itself
    // stays in the box.
    for (const one of mailboxOf(player).mails) one.remainTime = Math.max(0, one.remainTime - DAY / SECOND);
  },

  answers: {
    EmailButton_S(player) {
      player.send('EmailButton_C', { systemEmail: mailboxOf(player).mails });
    },

    EmailRead_S(player, { id }) {
      for (const one of named(player, id)) one.readStatus = 1;
      player.send('EmailRead_C', { id });
    },

    EmailGet_S(player, { ids }) {
      // Without the Set, an id sent twice would pass canClaim twice before getStatus is set, and
      // its goods would be granted twice.
      const opened = [...new Set(named(player, ids))].filter(canClaim);
      if (!opened.length) return player.refuse('没有可以领取的附件');
      for (const one of opened) {
        one.readStatus = one.getStatus = 1;
        player.grant(one.goods);
      }
      // Names just the mails opened now, which can be fewer than were asked for.
      player.send('EmailGet_C', { ids: opened.map(({ id }) => id) });
    },

    EmailDelete_S(player, { id }) {
      const mailbox = mailboxOf(player);
      const deleted = named(player, id);
      mailbox.mails = mailbox.mails.filter(one => !deleted.includes(one));
      player.send('EmailDelete_C', { id });
    },
  },
};
