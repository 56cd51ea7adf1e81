import { beforeEach, expect, test } from 'vitest';
import { useNotice } from '#core/globals';
import { click, until } from '#engine/headless/headless';
import { bagOf } from '#local/Bag';
import { mailboxOf } from '#local/features/mail/mail';
import { enterWorld, push } from '#local/headless';
import type { Player } from '#local/Player';
import { FunctionUIConst } from '#tables/FunctionUIConst';
import { LayerManager } from '#ui/layers/LayerManager';
import { openWindow, regainLink, rewardPopup, startModules, takeRewards } from '../base/headless';
import { MailModule } from './MailModule';
import { MailWindowModule } from './MailWindowModule';
import type { MailInfoPanel } from './view/MailInfoPanel';

const PILL = 40001;
const pills = (count: number) => ({ templateId: PILL, count });
const DAY = 24 * 60 * 60;

type Mail = ReturnType<typeof mailboxOf>['mails'][number];
const plain: Mail = {
  id: '',
  type: 0,
  title: '',
  details: '',
  sender: 'null',
  goods: [],
  date: Date.UTC(2026, 0, 5, 12) / 1000,
  remainTime: DAY + 1,
  readStatus: 0,
  getStatus: 0,
};

let player: Player;
let notices: string[];

beforeEach(async () => {
  startModules();
  notices = [];
  useNotice(text => notices.push(text));
  ({ player } = await enterWorld(MailWindowModule));
});

const view = () => MailModule.getInstance().moduleUI!;
const row = (index: number) => view()._list.cellAt(index)!;
const reader = () => LayerManager.subPanel.uiList[1] as MailInfoPanel | undefined;

/** Opens the mailbox with some mails in it, which are named in order: "1", "2" and so on. */
async function open(...mails: Partial<Mail>[]): Promise<void> {
  mailboxOf(player).mails = mails.map((mail, index) => ({ ...plain, id: `${index + 1}`, ...mail }));
  openWindow(FunctionUIConst.UI_EMAIL);
  await until(() => view()?.dataSource, 'the mails');
}

test('the player reads a mail, takes what is in it and deletes it', async () => {
  await open({ title: '贺礼', goods: [pills(2), pills(3)] }, { title: '公告' });
  const before = bagOf(player).balanceOf(PILL);
  const { txt_title, txt_date, txt_remain, img_chest } = row(0);
  expect([txt_title.text, txt_date.text, txt_remain.text]).toEqual(['贺礼', '2026/1/5', '剩余2天']);
  expect([img_chest.visible, row(1).img_chest.visible, row(1).txt_state.text]).toEqual([true, false, '【未读】']);

  click(row(0));
  expect(reader()!.txt_sender.text).toBe('发件人：江湖前辈\n发件时间：2026/1/5');
  expect(reader()!.list_goods.array.map(item => item!.num)).toEqual([2, 3]);
  click(reader()!.btn_get);
  expect([reader(), rewardPopup()]).toEqual([undefined, undefined]);
  expect(await takeRewards()).toEqual([`${PILL} x5`]);
  expect([bagOf(player).balanceOf(PILL) - before, row(0).img_chest.gray]).toEqual([5, true]);

  click(row(0));
  click(reader()!.btn_del);
  await until(() => view().dataSource.length === 1, 'the deletion');
  expect([row(0).txt_title.text, view().txt_num.text]).toEqual(['公告', '当前邮件：1/50']);
  expect(mailboxOf(player).mails).toHaveLength(1);
});

test('all of a tab is taken at once, but for what the server refuses', async () => {
  await open(
    { goods: [pills(1)] },
    { goods: [pills(2)] },
    { goods: [pills(4)] },
    { goods: [pills(8)], type: 1 },
    { goods: [pills(16)], type: 2 },
  );
  mailboxOf(player).mails[2]!.getStatus = 1;
  click(view().btn_get);
  expect(await takeRewards()).toEqual([`${PILL} x3`]);
  click(view().btn_get);
  await until(() => notices.length, 'the refusal');
  expect([rewardPopup(), row(2).img_chest.gray, view().btn_get.disabled]).toEqual([undefined, false, false]);

  click(view().btn_del);
  await until(() => view().dataSource.length === 1, 'the deletion');
  expect(mailboxOf(player).mails.map(({ id }) => id)).toEqual(['3', '4', '5']);
  click(MailWindowModule.getInstance().moduleUI!.btnTab.items[1]!);
  await until(() => view().dataSource[0]?.type === 1, 'the other tab');
  expect([view().txt_num.text, view().btn_del.disabled]).toEqual(['当前邮件：2/50', true]);
  // A mail of an unknown type is listed, but not taken.
  click(view().btn_get);
  expect(await takeRewards()).toEqual([`${PILL} x8`]);
});

test('hasty taps claim and delete each mail once, and each confirmation shows what was got', async () => {
  await open({ goods: [pills(1)] }, { goods: [pills(2)] }, {});
  const asked: string[] = [];
  player.server.link.onRequest = name => asked.push(name);
  const mail = MailModule.getInstance();
  for (const ids of [['1'], ['1'], ['2'], ['2']]) mail.onEmailGet_S(ids);
  for (const ids of [['3'], ['3']]) mail.onEmailDelete_S(ids);
  await takeRewards();
  await push(player, 'EmailGet_C', { ids: ['1'] });
  expect(await takeRewards()).toEqual([`${PILL} x1`]);
  expect(asked.filter(name => name.startsWith('Email'))).toEqual(['EmailGet_S', 'EmailGet_S', 'EmailDelete_S']);
});

test('the rewards of a claim are shown although the player has closed the window', async () => {
  await open({ goods: [pills(7)] });
  click(row(0));
  const { btn_get } = reader()!;
  MailWindowModule.getInstance().close();
  expect(view().onStage).toBe(false);
  click(btn_get);
  expect(await takeRewards()).toEqual([`${PILL} x7`]);
});

test('a mail is kept while something is in it that can still be taken', async () => {
  await open({ goods: [pills(1)] }, { goods: [pills(1)], remainTime: 0 }, {});
  const mail = MailModule.getInstance();
  mail.onEmailDelete_S(['1', '3']);
  mail.onEmailDelete_S(['2']);
  await until(() => view().dataSource.length === 2, 'the deletion');
  expect([notices, mailboxOf(player).mails.map(({ id }) => id)]).toEqual([['请先领取邮件中的附件'], ['1', '3']]);
  mail.onEmailGet_S(['1']);
  await takeRewards();
  mail.onEmailDelete_S(['1', '3']);
  await until(() => view().img_null.visible, 'the empty mailbox');
  expect(view().txt_num.text).toBe('当前邮件：0/50');
});

test('another tab and another mail begin at their head, and a mail that is read moves nothing', async () => {
  const goods = Array(30).fill(pills(1));
  await open(...Array.from({ length: 40 }, (_, index) => ({ type: index % 2, goods })));
  const { _list } = view();
  _list.scrollTo(5);
  const place = _list.scrollBar.value;
  click(row(6));
  await until(() => mailboxOf(player).mails[12]!.readStatus, 'the reading');
  await regainLink();
  expect(_list.scrollBar.value).toBe(place);

  const { list_goods, btnClose } = reader()!;
  list_goods.scrollTo(20);
  click(btnClose);
  openWindow(FunctionUIConst.UI_EMAIL_DAILY);
  await until(() => _list.array[0]?.type, 'the other tab');
  expect(_list.scrollBar.value).toBe(0);
  click(row(0));
  expect(list_goods.scrollBar.value).toBe(0);
});

test('after a lost link the mailbox shows what has happened meanwhile', async () => {
  await open({ goods: [pills(1)] });
  mailboxOf(player).mails[0]!.getStatus = 1;
  await regainLink();
  await until(() => row(0).img_chest.gray, 'the news');
});
