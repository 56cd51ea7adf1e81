/*
 * Checks that a visit to a window tells of mistakes made in it. Each case passes a deed to
 * `faultsOfWindow`, which wraps it in a module of its own, enters the world with that module,
 * visits its window and returns the faults as text. The deed runs whenever the window opens, so it
 * can spoil the view, the module or something global. One sound window shows that the trial view
 * itself causes no fault.
 */
import { beforeEach, expect, test } from 'vitest';
import { catalogText } from '#core/globals';
import { ConfigManager } from '#core/resources/ConfigManager';
import { TimerManager } from '#core/schedule/TimerManager';
import { box, Dialog, HtmlText, image, label, layoutOf, panel, stage, tabBar } from '#engine';
import { takeFaults } from '#engine/headless/headless';
import { enterWorld } from '#local/headless';
import { MARKUP_NAME } from '#local/people';
import { BaseModule } from '#modules/base/BaseModule';
import { startModules } from '#modules/base/headless';
import { Cmd } from '#tables/Cmd';
import { LayerManager } from '#ui/layers/LayerManager';
import { Visit } from './headless';

const ID = 1;
/** Begins when a lost link is back. */
const OF_LINK = new Set(['Heartbeat.beat']);

/**
 * The content of the panel is 100 high in a box of 50, so there is something to scroll, and the
 * two tabs give the visit a choice to turn and to lose.
 */
class TrialUI extends layoutOf(Dialog)(
  { width: 400, height: 300 },
  image('picture', {}),
  label('text', {}),
  tabBar('tabs', { labels: 'one,two', selectedIndex: 0 }),
  panel('road', { y: 200, width: 100, height: 50, vScrollBarSkin: '' }, box('', { height: 100 })),
) {}

type Deed = (view: TrialUI, module: BaseModule) => unknown;

async function faultsOfWindow(onOpen: Deed): Promise<string[]> {
  // Declared inside the function, so that each call has a class bound to its own `onOpen`.
  class TrialModule extends BaseModule<TrialUI> {
    protected override onInit(): void {
      this.parentLayer = LayerManager.subPanel;
      this.addOpenWindowIds(ID);
    }
    protected override onActive(): void {
      // Opening again keeps the same view, with whatever an earlier deed has changed in it.
      this.moduleUI ??= new TrialUI();
    }
    protected override onOpen(): void {
      onOpen(this.moduleUI!, this);
    }
  }
  await enterWorld(TrialModule);
  await new Visit(ID, OF_LINK).run();
  return takeFaults().map(String);
}

/**
 * The template turns `undefined` into letters, so the label reads "undefined级". As a tab handler
 * this runs only when a tab is selected.
 */
const spoil = (view: TrialUI) => (view.text.text = `${undefined}级`);

beforeEach(startModules);

test('a sound window passes', async () => {
  // Both halves matter: the cases below show that `askFor` outside `keepFresh` may be lost, and
  // that `sendSocketMessage` inside it counts as a deed.
  const ask = (module: BaseModule) => module.askFor({}, Cmd.EmailButton_S);
  expect(await faultsOfWindow((_, module) => module['keepFresh'](() => ask(module)))).toEqual([]);
});

test.each<[string, Deed]>([
  ["add 'proto/Casting.proto'", (_, module) => module.sendSocketMessage({}, Cmd.CastingDrop_S)],
  ['no table "nowhere"', () => ConfigManager.getJsonList('nowhere')],
  ['lacks the text 987654321', () => catalogText(987_654_321)],
  ['lacks "common/nothing.png"', view => (view.picture.skin = 'common/nothing.png')],
  ["add 'res/ui/mail.json'", view => (view.picture.skin = 'mail/tab1.png')],
  ['EmailButton_S may be lost', (_, module) => module.askFor({}, Cmd.EmailButton_S)],
  [
    'EmailButton_S counts as a deed',
    (_, module) => module['keepFresh'](() => module.sendSocketMessage({}, Cmd.EmailButton_S)),
  ],
  ['Nobody answers EmailRead_C', (_, module) => module.sendSocketMessage({}, Cmd.EmailRead_C)],
  ['reads "undefined级"', view => (view.tabs.selectHandler = () => spoil(view))],
  ['obeys the markup', view => view.addChild(Object.assign(new HtmlText(), { text: MARKUP_NAME }))],
  ['a choice is lost with the link', (view, module) => module['keepFresh'](() => (view.tabs.selectedIndex = 0))],
  ['now its content, scrolled by 0', (view, module) => module['keepFresh'](() => view.road.scrollTo(0, 0))],
  ['No window came up', (_, module) => (module.parentLayer = undefined)],
  ['is not centred', view => view.move(0, 0)],
  ['reaches beyond the stage', view => view.move(160, 1100)],
  ['(every second) outlasts', view => TimerManager.addToSecond(view.removeSelf, view)],
  ['(resize) outlasts', view => stage.on('resize', view, view.removeSelf)],
])('a mistake is told: %s', async (message, deed) => {
  // The list must have exactly one entry, so a deed that causes a second fault fails too, even if
  // the expected message is there.
  expect(await faultsOfWindow(deed)).toEqual([expect.stringContaining(message)]);
});
