import { DebugAlert } from '#core/DebugAlert';
import { DispatchManager } from '#core/schedule/DispatchManager';
import { EquipVO } from '#data/items/EquipVO';
import { ItemConfig } from '#data/items/ItemConfig';
import { openById } from '#data/openById';
import { LinkTargetType } from '#data/progress/LinkTargetType';
import { TextLinkParser } from '#data/progress/TextLinkParser';
import { stage } from '#engine';
import { ChatClickEvent } from '#tables/Enumerations';
import { ModuleCommand } from '#tables/ModuleCommand';

interface LinkedItem {
  tempId: number;
  id: number;
  bind: boolean;
  position?: number;
}

const { CLICK_FLY_TO_NPC_EVENT, MOVE_GOTO_TARGET, SCENE_CHANGE } = ModuleCommand;
const MAP_LINK = 2;

function showItem({ tempId, id, bind, position }: LinkedItem): void {
  const item = ItemConfig.getInstance().itemVO(tempId);
  if (!item) {
    DebugAlert.alert_message(`不存在道具${tempId}`);
    return;
  }
  Object.assign(item, { id, bind, fromType: 0 });
  if (item instanceof EquipVO && position !== undefined) item.position = position;
  stage.raise('showTip', ItemConfig.getInstance().getToolTip(item));
}

/** What links do, by their first part. The others have nothing to do here. */
const ACTIONS: Readonly<Record<string, (...parts: string[]) => void>> = {
  transmit: (target, ...rest) => DispatchManager.dispatchEventN(CLICK_FLY_TO_NPC_EVENT, target, rest),
  flyNpc: (map, npc) => DispatchManager.dispatchEventN(CLICK_FLY_TO_NPC_EVENT, LinkTargetType.NPC, [map, npc]),
  postion: (map, x, y, line) =>
    DispatchManager.dispatchEventN(MOVE_GOTO_TARGET, Number(line), 'goto', Number(map), Number(x), Number(y)),
  chatItem: (tempId, id, bind) => showItem({ tempId: Number(tempId), id: Number(id), bind: bind === '1' }),
  [ChatClickEvent.OPEN_ITEM_TIPS]: (tempId, id, position = '1') =>
    showItem({ tempId: Number(tempId), id: Number(id), bind: id === '1', position: Number(position) }),
  [ChatClickEvent.OPEN_WIN]: (id, ...params) => openById(Number(id), params.length ? params : undefined),
  [ChatClickEvent.SCENE_CHANGE]: map => DispatchManager.dispatchEventN(SCENE_CHANGE, map, MAP_LINK),
};

/** Does what a link in the chat promises: shows an item, opens a window, or leads to a place. */
export function followChatLink(link: string): void {
  const [kind, ...parts] = TextLinkParser.partsOf(link);
  if (kind && Object.hasOwn(ACTIONS, kind)) ACTIONS[kind]!(...parts);
}
