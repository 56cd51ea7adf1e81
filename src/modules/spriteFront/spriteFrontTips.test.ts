import { expect, test } from 'vitest';
import { BagData } from '#data/bag/BagData';
import { ItemConfig } from '#data/items/ItemConfig';
import { open } from '#engine/headless/headless';
import { PIECE } from '#local/features/spriteFront/spriteFront';
import { enterWorld, push } from '#local/headless';
import { BagModule } from '../bag/BagModule';
import { settle, startModules } from '../base/headless';
import { SpriteFrontTips } from './view/SpriteFrontTips';

test('a piece shows its attributes, its locked slots and its suit, and no reply about another piece', async () => {
  startModules();
  const { player } = await enterWorld(BagModule);
  await settle();
  const tips = open(SpriteFrontTips);
  const rows = () => tips.body.boxAttr.cells.map(row => row.lblAttrName.text + row.lblAttrValue.text);
  tips.dataSource = BagData.getInstance().getBagItemVOBytemplateId(PIECE);
  await settle();
  await push(player, 'GetEquipTip_C', { look: { eg: { equipId: 1, baseAttrs: [] } } });
  expect(rows()).toEqual(['攻击86', '生命920', '暴击1.2%', '?等级40以上奇门解锁', '?等级50以上奇门解锁']);
  expect(tips.body.boxSuit.text.split('\n')[1]).toBe('[休门]生命提升4%(2/3)');

  tips.dataSource = Object.assign(ItemConfig.getInstance().itemVO(PIECE)!, { baseAttrs: undefined, suit: 0 });
  expect([rows(), tips.body.boxSuit.text]).toEqual([[], '']);
});
