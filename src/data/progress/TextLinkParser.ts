import { DispatchManager } from '#core/schedule/DispatchManager';
import { ChatClickEvent } from '#tables/Enumerations';
import { ModuleCommand } from '#tables/ModuleCommand';
import { openById } from '../openById';
import { LinkTargetType } from './LinkTargetType';

const PREFIX = 'event:';

/** Follows the links in texts of tasks, notices and activities: a kind and its values, joined by "_". */
export class TextLinkParser {
  /** Follows a link that opens a window. The window's id alone will do. */
  static openWin(link: string): void {
    const parts = TextLinkParser.partsOf(link);
    const isBare = !link.includes(PREFIX) && Number(parts[0]) !== ChatClickEvent.OPEN_WIN;
    TextLinkParser.onChatLinkEvent(isBare ? [`${ChatClickEvent.OPEN_WIN}`, ...parts] : parts);
  }

  static parseText(link: string): void {
    TextLinkParser.onChatLinkEvent(TextLinkParser.partsOf(link));
  }

  /** The kind of a link and its values. */
  static partsOf(link: string): string[] {
    return link.slice(link.includes(PREFIX) ? link.indexOf(PREFIX) + PREFIX.length : 0).split('_');
  }

  static onChatLinkEvent(parts: readonly string[]): void {
    const [kind, first, second, third] = parts;
    if (kind === 'playerName' || kind === 'chatItem') return;
    if (kind === 'postion') {
      DispatchManager.dispatchEventN(ModuleCommand.MOVE_GOTO_TARGET, 'local', 'goto', first, second, third, '');
    } else if (kind === 'flyNpc') {
      DispatchManager.dispatchEventN(ModuleCommand.CLICK_FLY_TO_NPC_EVENT, LinkTargetType.NPC, [first, second]);
    } else if (Number(kind) === ChatClickEvent.OPEN_WIN) {
      const values = second === undefined ? undefined : parts.slice(2, 5);
      openById(Number(first), values);
    } else {
      DispatchManager.dispatchEvent2(ModuleCommand.SEND_CHAT_Link_EVENT, parts);
    }
  }
}
