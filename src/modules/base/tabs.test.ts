import { beforeEach, expect, test } from 'vitest';
import { DispatchManager } from '#core/schedule/DispatchManager';
import { openById } from '#data/openById';
import { FuncOpenManager } from '#data/progress/FuncOpenManager';
import { fetchers, loader, View } from '#engine';
import { click, passTime, until } from '#engine/headless/headless';
import { atlas, serve } from '#engine/headless/server';
import { ModuleCommand } from '#tables/ModuleCommand';
import { TabFrame } from '#ui/frames/TabFrame';
import { TabFrame3 } from '#ui/frames/TabFrame3';
import { LayerManager } from '#ui/layers/LayerManager';
import { BaseModule } from './BaseModule';
import { startModules } from './headless';

const STAGE = 7050101;
const TALENT = 7050201;
const HUB = 7120000;

let steps: string[] = [];

/** A page that is shown in a tab of the realm window. */
abstract class PageModule extends BaseModule<View> {
  protected abstract readonly page: string;
  protected override onActive(): void {
    this.moduleUI ??= new View().size(614, 500);
  }
  protected override onOpen(): void {
    steps.push(`open ${this.page}`);
  }
  protected override onClose(): void {
    steps.push(`close ${this.page}`);
  }
}
class StageModule extends PageModule {
  protected readonly page = 'stage';
  protected override onInit(): void {
    this.UIResUrls = ['res/ui/stage.json'];
  }
}
class TalentModule extends PageModule {
  protected readonly page = 'talent';
  protected override onInit(): void {
    this.UIResUrls = ['res/ui/talent.json'];
  }
}

class RealmModule extends BaseModule<TabFrame> {
  protected override onInit(): void {
    this.parentLayer = LayerManager.subPanel;
    this.UIResUrls = ['res/ui/realm.json'];
    this.tabLabelDatas = [
      { uiId: STAGE, funcId: 70501, index: 1, label: '境界', module: StageModule.getInstance() },
      { uiId: TALENT, funcId: 70502, index: 2, label: '天赋', module: TalentModule.getInstance() },
    ];
  }
  protected override onActive(): void {
    this.moduleUI ??= new TabFrame('realm');
  }
}

/** A list of features whose windows open by themselves. */
class HubModule extends BaseModule<TabFrame3> {
  protected override onInit(): void {
    this.parentLayer = LayerManager.subPanel;
    const module = RealmModule.getInstance();
    this.tabLabelDatas = [{ uiId: HUB, funcId: 70501, index: 1, module, openParentUI: false }];
  }
  protected override onActive(): void {
    this.moduleUI ??= new TabFrame3('hub', HUB);
  }
}

const realm = () => RealmModule.getInstance();
const stagePage = () => StageModule.getInstance();
const talentPage = () => TalentModule.getInstance();
const open = (id: number) => DispatchManager.dispatchEvent(ModuleCommand.OPEN_WINDOW_BY_ID, id);

beforeEach(async () => {
  startModules();
  steps = [];
  loader.root = await serve({ ...atlas('stage'), ...atlas('talent'), ...atlas('realm') });
  FuncOpenManager.getInstance().addFuncOpen([{ id: 70501 }, { id: 70502 }]);
  realm();
});

test('a tab opens with the window round it, and both close together', async () => {
  open(TALENT);
  await until(() => realm().isPop, 'the window');
  const { btnTab, boxUI } = realm().moduleUI!;
  expect([btnTab.selectedIndex, boxUI.children, steps]).toEqual([1, [talentPage().moduleUI], ['open talent']]);
  passTime();
  click(btnTab.items[0]!);
  await until(() => stagePage().isPop, 'the other tab');
  expect(boxUI.children).toEqual([stagePage().moduleUI]);
  expect(steps.splice(0)).toEqual(['open talent', 'close talent', 'open stage']);

  click(realm().moduleUI!.btnClose);
  expect([realm().isPop, stagePage().isPop, steps.splice(0)]).toEqual([false, false, ['close stage']]);
  realm().show();
  expect([btnTab.selectedIndex, stagePage().isPop, steps]).toEqual([0, true, ['open stage']]);
  open(STAGE);
  expect(realm().isPop).toBe(false);
  open(TALENT);
  expect([btnTab.selectedIndex, talentPage().isPop]).toEqual([1, true]);
});

test('a window to which a link or button leads comes up anew, and what lies above it goes', async () => {
  const below = LayerManager.subPanel.addChild(new View());
  for (const [id, page] of [
    [STAGE, stagePage()],
    [STAGE, stagePage()],
    [TALENT, talentPage()],
  ] as const) {
    openById(id);
    await until(() => page.isPop, 'the page');
    expect(LayerManager.subPanel.uiList).toEqual([below, realm().moduleUI]);
    LayerManager.subPanel.addChild(new View());
  }
});

test('a tab that still loads does not come up when the player has gone on', async () => {
  open(STAGE);
  await until(() => stagePage().isPop, 'the window');
  passTime();
  const { btnTab, boxUI } = realm().moduleUI!;
  const { bytes } = fetchers;
  let arrive = () => {};
  const slow = new Promise<void>(resolve => {
    arrive = resolve;
  });
  fetchers.bytes = (address, request) => slow.then(() => bytes(address, request));
  click(btnTab.items[1]!);
  expect([boxUI.numChildren, talentPage().isLoading]).toEqual([0, true]);
  click(btnTab.items[0]!);
  arrive();
  await until(() => talentPage().isLoaded, 'the tab');
  expect([boxUI.children, talentPage().isPop]).toEqual([[stagePage().moduleUI], false]);
});

test('a feature opens from a hub without it, and the hub closes', async () => {
  const hub = HubModule.getInstance();
  hub.show();
  await until(() => hub.isPop, 'the hub');
  passTime();
  click(hub.moduleUI!.btnTab.cells[0]!);
  await until(() => realm().isPop, 'the window');
  expect([hub.isPop, LayerManager.subPanel.uiList]).toEqual([false, [realm().moduleUI]]);
});
