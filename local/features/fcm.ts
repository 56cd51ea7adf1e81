/*
 * Reminds players to verify their real name and pays a gift for it once. Two flags in the player's
 * store carry the state: `FcmState_S` reports them to the client, `FcmGiftGet_S` checks them
 * before it pays, and the portal situations set them up for a trial.
 */
import { PlatformConst } from '#tables/PlatformConst';
import { SECOND } from '../Clock';
import type { Feature, Situation } from '../Feature';
import type { Player } from '../Player';

const VERIFICATION = 'https://example.org/real-name';
/**
 * The same string is shown in `FcmState_C` and paid out by `FcmGiftGet_S`, so promise and payment
 * cannot differ.
 */
const GIFT = '240004,200|230102,50|230103,5|240002,50000';

const giftOf = (player: Player) => player.store.part('signUpGift', () => ({ isVerified: false, isTaken: false }));

const remind = (player: Player) => player.send('FcmChangeStatus_C', { status: 1, args: VERIFICATION });

const portal = (about: string, isVerified: boolean): Situation => ({
  about,
  launch: { platform: PlatformConst.PF_VARDOLT, fcm: Number(isVerified) },
  // Clears `isTaken` as well, so that the gift can be taken again whenever the situation is
  // arranged.
  arrange: player => void Object.assign(giftOf(player), { isVerified, isTaken: false }),
  push: remind,
});

/** Minors and players of unknown age are reminded when they enter. Which accounts those are tells `Accounts`. */
export const fcm: Feature = {
  pictures: [
    { name: 'common1/img_minPanel.png', kind: 'tooltip', width: 445, height: 258 },
    { name: 'fcm/bg_4.png', kind: 'dark' },
    { name: 'fcm/fcm.png', kind: 'emblem', shape: 'checked-shield', material: 'jade' },
    { name: 'fcm/btn_f.png', kind: 'emblem', shape: 'checked-shield', material: 'gold', text: '认证' },
    { name: 'fcm/img_song.png', kind: 'title', text: '实名认证送好礼' },
    { name: 'fcm/img_di.png', kind: 'tooltip' },
    { name: 'res/bg/addHurtGiftbg.png', place: 'lake', time: 'night' },
    { name: 'res/ui/platform/phoneGift/img_girl.png', kind: 'person' },
  ],

  situations: {
    fcmMinor: { about: 'A minor plays', launch: { fcm: 2 }, push: remind },
    fcmUnverified: { about: 'A player of unknown age plays', launch: { fcm: 0 }, push: remind },
    fcmPortal: portal('A portal offers a gift for the verification', false),
    fcmPortalVerified: portal('That gift can be taken', true),
  },

  greet(player) {
    // Every value but 1 brings the reminder, so both 0 and 2 do.
    if (player.role.fcm !== 1) remind(player);
  },

  answers: {
    FcmState_S(player) {
      // Whole seconds since the role was created, rounded down.
      const time = Math.floor((player.clock.now - player.role.createTime) / SECOND);
      player.send('FcmState_C', { state: Number(giftOf(player).isVerified), reward: GIFT, url: VERIFICATION, time });
    },

    FcmGiftGet_S(player) {
      const gift = giftOf(player);
      // `refuse` has to leave the method by itself, as no `return` follows: the grant below relies
      // on it.
      if (!gift.isVerified) player.refuse('请先完成实名认证');
      if (gift.isTaken) player.refuse('奖励已领取');
      // Set before the grant, so that a repeated request is refused.
      gift.isTaken = true;
      player.grant(GIFT);
      player.send('FcmGiftGet_C');
    },
  },
};
