import { beforeEach, expect, test } from 'vitest';
import { BagData } from '#data/bag/BagData';
import type { EquipVO } from '#data/items/EquipVO';
import { View } from '#engine';
import { click } from '#engine/headless/headless';
import { enterWorld, push } from '#local/headless';
import type { Player } from '#local/Player';
import { people } from '#local/people';
import { TipsModule } from '#modules/tips/TipsModule';
import type { GetEquipTip_C } from '#proto';
import { LayerManager } from '#ui/layers/LayerManager';
import { lookAtPlayer } from '#ui/players/lookAtPlayer';
import type { StageView } from '#ui/rows/showStageOrTitle';
import { settle, startModules } from '../base/headless';
import { MaoXianAttrPanel } from '../common/view/MaoXianAttrPanel';
import { CheckInfoModule } from './CheckInfoModule';

let player: Player;

beforeEach(async () => {
  startModules();
  ({ player } = await enterWorld(CheckInfoModule));
});

const page = () => CheckInfoModule.getInstance().moduleUI!.panelView;
const title = () => (page() as StageView).titleMovie?.source;

async function lookAt({ userId }: { userId: string }): Promise<void> {
  lookAtPlayer(userId);
  await settle();
}

test('a player who has everything leaves nothing on the page of one who has nothing', async () => {
  const [first, last] = [people[0]!, people.at(-1)!];
  await lookAt(first);
  const view = page();
  expect([view.txt_name.text, view.txt_legionName.text]).toEqual([`${first.nickName} Lv.50`, first.guild!.corpsName]);
  expect(title()).toContain(`title${first.title}`);
  expect([(view.grid12.dataSource!.itemVO as EquipVO).subType, view._list.array.length, view.ysz.visible]).toEqual([
    12,
    4,
    true,
  ]);

  await lookAt(last);
  const texts = [view.txt_legionName, view.txt_cy, view.txt_legionLv, view.txt_zqLv, view.txt_jingGuai];
  expect(texts.map(({ text }) => text)).toEqual(['暂无', '', '', '', '']);
  expect([title(), view.xianMeng.skin, view.imgHorse.skin]).toEqual(['', '', 'mainUI/img_zuoqi.png']);
  expect([view.grid12.dataSource!.itemVO, view.itemPet.visible, view.ysz.visible]).toEqual([undefined, false, false]);
  expect(view._list.array).toEqual([]);
});

test('a ranking that has come up above the page stays open when it leads there', async () => {
  await lookAt(people[0]!);
  const ranking = LayerManager.subPanel.addChild(new View());
  await lookAt(people[1]!);
  expect(page().txt_name.text).toContain(people[1]!.nickName);
  expect(LayerManager.subPanel.uiList).toEqual([ranking, CheckInfoModule.getInstance().moduleUI]);
});

test('the server tells the values of his pieces', async () => {
  await lookAt(people[0]!);
  const { id, tempId } = BagData.getInstance().getOtherGridData(0, BagData.ROLE_EQUIP, 1)!;
  let told: GetEquipTip_C | undefined;
  TipsModule.getInstance().requestGetEquipTip_S(id, tempId, false, reply => void (told = reply));
  await settle();
  expect(told?.look?.eg?.baseAttrs).toHaveLength(4);
});

test('a reply with gaps and unknown ids is shown as far as it goes', async () => {
  await lookAt(player.role);
  await push(player, 'UserLook_C', {
    corpsName: '无名',
    corpsLevel: 999,
    corpsNum: 3,
    corpsMaxNum: 7,
    fabao: { id: 999 },
    horse: { stage: 1, level: 1 },
    arcanes: [{ id: 1, wear: 1 }, { id: 2 }, { id: 999, wear: 1 }],
    attr: ['baoJi', 'gongJi', 'unknown', 'kBaoJi'].map(key => ({ key, value: '1234' })),
  });
  await settle();
  const view = page();
  expect([view.txt_cy.text, view.lblStage2.text, view.txt_zqLv.text]).toEqual(['成员：3/7', '', '']);
  expect([view.bgStage2.skin, view.jingGuai.skin]).toEqual(['res/icon/realm/bgLv1.png', 'mainUI/img_jingGuai.png']);
  expect(view._list.array).toMatchObject([{ id: 1 }, { id: 999 }]);
  expect(view.txt_attr.text.replace(/<.*?>/g, '')).toBe('攻击&nbsp;1234暴击:12.34%');
  click(view.btn_more);
  expect(MaoXianAttrPanel.getInstance().onStage).toBe(true);
});
