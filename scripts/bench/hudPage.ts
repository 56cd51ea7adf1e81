// Runs in the page that hud.ts opens.
import { Connection } from '#core/net/Connection';
import { ResPath } from '#core/resources/ResPath';
import { DispatchManager } from '#core/schedule/DispatchManager';
import { ItemConfig } from '#data/items/ItemConfig';
import { FuncOpenManager } from '#data/progress/FuncOpenManager';
import { loader, loadFonts, pageFonts, startEngine } from '#engine';
import { ICON_RED_POINTS } from '#modules/funcIcon/iconRedPoints';
import { RedPointModule } from '#modules/funcIcon/RedPointModule';
import { ChatModule } from '#modules/mainUI/chat/ChatModule';
import { MainUIModule } from '#modules/mainUI/MainUIModule';
import type { MainUIView } from '#modules/mainUI/view/MainUIView';
import { mainButtons } from '#modules/mainUI/view/mainButtons';
import type { Chat_C } from '#proto';
import { Cmd } from '#tables/Cmd';
import { ChatType } from '#tables/Enumerations';
import { ModuleCommand } from '#tables/ModuleCommand';
import { StagedScene } from '#tools/StagedScene';
import { ItemGrid } from '#ui/items/ItemGrid';
import { frameTime } from './frameTime';

export interface Measured {
  readonly quiet: number;
  readonly redPoints: number;
  readonly chat: number;
}

const ICONS = 25;
const RED_CHANGES = 100;
const CHAT_LINES = 30;
const FRAMES = 120;

async function showMainScreen(): Promise<MainUIView> {
  (await StagedScene.open()).main.removeSelf();
  // The text is awaited before initRedPointXml runs, which takes no argument and so depends on
  // what has been loaded.
  await loader.request(ResPath.REDPOINT_XML, 'text');
  RedPointModule.instance.initRedPointXml();
  const functions = FuncOpenManager.getInstance();
  functions.init();
  functions.hideWaitTime = Number.MAX_VALUE;
  // At most 25 icons are taken. A shorter table would give fewer without an error.
  const icons = [...functions.icons.funcIconVODic.values()].slice(0, ICONS);
  for (const icon of icons) icon.parentIcon = 0;
  functions.addFuncOpen(icons);
  const module = MainUIModule.getInstance();
  // moduleUI is read only after this event. The assertions below rely on the view existing by
  // then.
  DispatchManager.dispatchEventN(ModuleCommand.Login_Enter_Scene);
  const cells = module.moduleUI!.equipBox.children.filter(child => child instanceof ItemGrid);
  // Cells are filled by position: the first grid gets equip[0], the second equip[1], and so on.
  // Other children of the box are filtered out, so they don't shift the index.
  for (const [index, cell] of cells.entries()) cell.showItem(ItemConfig.getInstance().equip[index], { type: 4 });
  return module.moduleUI!;
}

export async function measure(): Promise<Measured> {
  await startEngine({ parent: document.body });
  await loadFonts(pageFonts('/fonts/'));
  const view = await showMainScreen();
  // Buttons without red points add no keys.
  const keys = [...ICON_RED_POINTS.values(), ...mainButtons(view).flatMap(({ red }) => red ?? [])];
  const switchRedPoints = (frame: number) => {
    // The keys are used in turn until there are 100 entries. With 40 keys, entry 40 would be for
    // the first key again. The status is 0 in even frames and 1 in odd ones, so each message
    // reverses the one before.
    const list = Array.from({ length: RED_CHANGES }, (_, i) => ({
      id: keys[i % keys.length]!,
      status: frame % 2,
      idTwo: '',
    }));
    Connection.getInstance().dispatchEvent(Cmd.SmallRedIconAdd_C, { list });
  };
  const chat = (frame: number) => {
    for (let line = 0; line < CHAT_LINES; line++) {
      // Frame and line number make each text within a run different. The frame number starts at 0
      // again in each call of frameTime.
      const message = `第${frame}回，${line}位道友一同闭关#eip07`;
      const user = { senderId: `${line}`, senderName: '青松子' };
      Connection.getInstance().dispatchEvent(Cmd.Chat_C, { channelType: ChatType.WORLD, message, user } as Chat_C);
    }
  };
  // The first frames load pictures and glyphs.
  await frameTime(FRAMES);
  // The awaits run one after the other, which they must, because frameTime replaces frames.step
  // while it measures.
  const [quiet, redPoints] = [await frameTime(FRAMES), await frameTime(FRAMES, switchRedPoints)];
  ChatModule.getInstance().show();
  // The chat opens only now, so it adds nothing to the two earlier results. This first run with
  // the window open is a warm-up whose time is dropped.
  await frameTime(FRAMES, chat);
  return { quiet, redPoints, chat: await frameTime(FRAMES, chat) };
}
