import { getLang, getTimer, isNumber, notice1 } from '#core/globals';
import { CommandMap } from '#core/net/CommandMap';
import { Connection } from '#core/net/Connection';
import { SoundPlayer } from '#core/resources/SoundPlayer';
import { wqResManager } from '#core/resources/wqResManager';
import { DispatchManager } from '#core/schedule/DispatchManager';
import { SeparateFrame } from '#core/schedule/SeparateFrame';
import { TimeUtil } from '#core/text/TimeUtil';
import { registerClasses } from '#engine';
import { BaoJiaTips } from '#modules/baoJia/view/BaoJiaTips';
import { RuneTips } from '#modules/rune/view/RuneTips';
import { SpriteFrontTips } from '#modules/spriteFront/view/SpriteFrontTips';
import { EquipTips } from '#modules/tips/view/EquipTips';
import { ItemTips } from '#modules/tips/view/ItemTips';
import { SystemUtil } from '#platform/SystemUtil';
import { Cmd } from '#tables/Cmd';
import { RedID } from '#tables/RedID';
import { MovieBitmap } from '#ui/animation/MovieBitmap';
import { ButtonPlus } from '#ui/controls/ButtonPlus';
import { HNumericStepper } from '#ui/controls/HNumericStepper';
import { NumberInput } from '#ui/controls/NumberInput';
import { TabPlus } from '#ui/controls/TabPlus';
import { ItemGrid } from '#ui/items/ItemGrid';
import { ItemGridHBox } from '#ui/items/ItemGridHBox';
import { ItemList } from '#ui/items/ItemList';
import { FontImage } from '#ui/text/FontImage';
import { MHTMLDivElement } from '#ui/text/MHTMLDivElement';

declare global {
  /** Brings the tour of the windows, a file of its own, for whoever drives the page from outside. */
  var loadTour: () => Promise<typeof import('#tools/tour/inPage')>;
}

/** Makes known by name what the tools beside the game ask for. Layouts import what they show. */
export function registerGameClasses(): void {
  registerClasses({ HNumericStepper, NumberInput, ButtonPlus, TabPlus, FontImage, MHTMLDivElement, MovieBitmap });
  registerClasses({ ItemGrid, ItemGridHBox, ItemList });
  registerClasses({ BaoJiaTips, EquipTips, ItemTips });
  registerClasses({ RuneTips, SpriteFrontTips });
  registerClasses({ DispatchManager, notice1, Connection, SeparateFrame, CommandMap, TimeUtil, Cmd });
}

/** Puts on the page what the scripts beside the game use. */
export function publishGlobals(): void {
  Object.assign(globalThis, { SoundPlayer, RedID, SystemUtil, getLang, getTimer, isNumber });
  Object.assign(globalThis, { wqResManager: wqResManager.instance });
  globalThis.loadTour = () => import('#tools/tour/inPage');
}
