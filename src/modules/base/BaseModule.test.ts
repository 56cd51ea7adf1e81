/*
 * Checks the life of a module's window: loading, opening, raising, closing, and giving its atlases
 * back. Two small modules record their hooks in `steps`, and the tests compare that record after
 * asking for windows by id, as the game does. Atlases come from a test server and time is moved by
 * hand, so that even the release after a while can be tested.
 */
import { beforeEach, expect, test } from 'vitest';
import { useNotice } from '#core/globals';
import { DispatchManager } from '#core/schedule/DispatchManager';
import { button, fetchers, layout, loader, textures } from '#engine';
import { click, passTime, until } from '#engine/headless/headless';
import { atlas, serve } from '#engine/headless/server';
import { GlobalFlags } from '#tables/GlobalFlags';
import { ModuleCommand } from '#tables/ModuleCommand';
import { LayerManager } from '#ui/layers/LayerManager';
import { BaseModule } from './BaseModule';
import { startModules } from './headless';

const MAIL = 7011001;
const SHOP = 7011101;
const RENEWED = 'renewed';

/**
 * At 600 it is wider than the limit of 500, so it counts as a large window. The module finds
 * `btnClose` by its name and closes on its click.
 */
class MailView extends layout({ width: 600, height: 300 }, button('btnClose', { width: 50, height: 50 })) {}

/** What the hooks of all modules were called for, in order. */
let steps: string[] = [];

abstract class TestModule extends BaseModule<MailView> {
  protected override onInit(): void {
    // On this layer a wide window hides the scene, but opening and closing make no sound.
    this.parentLayer = LayerManager.subPanel;
  }
  protected override onActive(): void {
    steps.push('active');
    // Runs again after each loading, so a window that is there has to be kept.
    this.moduleUI ??= new MailView();
  }
  protected override onOpen(): void {
    steps.push('open');
    // Added while the window opens, so it has to be gone after closing without being removed here.
    this.addMessageListener(RENEWED, this.onRenewed);
  }
  protected override changeListeners(on: boolean): void {
    steps.push(`listeners ${on}`);
  }
  protected override onClose(): void {
    steps.push('close');
  }
  private onRenewed(): void {
    steps.push('heard');
  }
}

class MailModule extends TestModule {
  protected override onInit(): void {
    super.onInit();
    this.UIResUrls = ['res/ui/mail.json'];
    this.addOpenWindowIds(MAIL);
  }
}

class ShopModule extends TestModule {
  protected override onInit(): void {
    super.onInit();
    // Shares an atlas with the mail, on which the test of giving back relies.
    this.UIResUrls = ['res/ui/mail.json', 'res/ui/shop.json'];
    this.addOpenWindowIds(SHOP);
  }
}

/**
 * Asking again for a window that is open closes it.
 */
function open(id: number): void {
  DispatchManager.dispatchEvent(ModuleCommand.OPEN_WINDOW_BY_ID, id);
}

const mail = () => MailModule.getInstance();
const shop = () => ShopModule.getInstance();

beforeEach(async () => {
  startModules();
  steps = [];
  loader.root = await serve({ ...atlas('mail'), ...atlas('shop') });
  // Asking for the modules registers their window ids; before that no request would reach them.
  mail();
  shop();
});

test('a window loads, opens, hears and closes in this order', async () => {
  open(MAIL);
  // Loading takes time, so no hook has run yet.
  expect(steps).toEqual([]);
  await until(() => mail().isPop, 'the window');
  DispatchManager.dispatchEvent(RENEWED);
  // `splice` also empties the record, so the next check sees just the new steps.
  expect(steps.splice(0)).toEqual(['active', 'open', 'listeners true', 'heard']);
  // The window is already open, so it is merely raised and `onOpen` does not run again.
  mail().show();
  expect(steps.splice(0)).toEqual(['listeners true']);
  click(mail().moduleUI!.btnClose);
  DispatchManager.dispatchEvent(RENEWED);
  // No "heard" here: the listener from `onOpen` went with the window.
  expect(steps.splice(0)).toEqual(['listeners false', 'close']);
  // Everything is still loaded, so the window opens at once and without "active".
  open(MAIL);
  expect(steps.splice(0)).toEqual(['open', 'listeners true']);
  // Taking the window off the stage directly has to count as closing too.
  mail().moduleUI!.removeSelf();
  expect([mail().isPop, steps]).toEqual([false, ['listeners false', 'close']]);
});

test('a window that is closed while it opens or loads stays closed', async () => {
  const { onOpen } = mail() as unknown as { onOpen(): void };
  // Replaces the hook on this one object, so "open" is missing from the steps below. The window
  // closes before it is added to its layer, hence no parent.
  Object.assign(mail(), { onOpen: () => mail().close() });
  open(MAIL);
  await until(() => steps.includes('close'), 'the closing');
  expect([mail().isPop, mail().moduleUI!.parent, steps.splice(0)]).toEqual([
    false,
    null,
    ['active', 'listeners false', 'close'],
  ]);
  Object.assign(mail(), { onOpen });

  open(SHOP);
  // The loading goes on after this, and `onActive` still makes the window, but nothing shows it.
  DispatchManager.dispatchEvent(ModuleCommand.CLOSE_WINDOW_BY_ID, SHOP);
  await until(() => shop().isLoaded, 'the shop');
  expect([shop().isPop, steps.splice(0)]).toEqual([false, ['active']]);

  // The second request closes the window and the hook shows it again. It has to end up open, and
  // just once on its layer.
  Object.assign(shop(), { onClose: () => shop().show() });
  open(SHOP);
  open(SHOP);
  expect([shop().isPop, LayerManager.subPanel.uiList]).toEqual([true, [shop().moduleUI]]);
});

test('a lost atlas is told and leaves the window closed, and the next request loads it again', async () => {
  const { bytes } = fetchers;
  // Each request for a file fails from here until the old function is put back.
  fetchers.bytes = async () => {
    throw new Error('offline');
  };
  const notices: string[] = [];
  useNotice(text => notices.push(text));
  open(MAIL);
  // As for a popup that is not the module's own window.
  shop().startLoadModule(shop().UIResUrls, () => steps.push('popup'));
  await until(() => !mail().isLoading && !shop().isLoading, 'the failure');
  expect([mail().isLoaded, mail().isPop, steps]).toEqual([false, false, []]);
  // Two notices: one for the window that was asked for, one for the shop, whose own window was
  // not, but whose caller waits for the files.
  expect(notices).toEqual(['加载失败，请重试', '加载失败，请重试']);
  fetchers.bytes = bytes;
  open(MAIL);
  await until(() => mail().isPop, 'the window');
});

test('a closed window gives its atlases back when no open one needs them', async () => {
  // The names of the atlases that are in memory at the moment.
  const held = () => ['mail', 'shop'].filter(name => textures.atlas(`res/ui/${name}.json`));
  open(MAIL);
  open(SHOP);
  await until(() => mail().isPop && shop().isPop, 'the windows');
  shop().close();
  passTime(40_000);
  // The shop's own atlas is gone, while the shared one stays because the mail is still open.
  expect([held(), shop().isLoaded]).toEqual([['mail'], false]);
  mail().close();
  // After 9 seconds the atlas is still kept for a quick return; after 29 in all it is gone.
  passTime(9_000);
  expect(held()).toEqual(['mail']);
  passTime(20_000);
  expect([held(), mail().isLoaded]).toEqual([[], false]);
  // The module no longer counts as loaded, so this request fetches the atlas again.
  open(MAIL);
  await until(() => mail().isPop, 'the window');
  expect(held()).toEqual(['mail']);
});

test('large windows hide the main scene', async () => {
  const shown: boolean[] = [];
  // A stand for the scene that just records whether it was told to show or hide.
  LayerManager.scene = { sceneBG: { setAllThingVisible: (visible: boolean) => shown.push(visible) } } as never;
  open(MAIL);
  await until(() => mail().isPop, 'the window');
  expect([GlobalFlags.hasBigPanel, shown]).toEqual([true, [false]]);
});
