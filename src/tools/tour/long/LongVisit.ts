import { Connection } from '#core/net/Connection';
import { DispatchManager } from '#core/schedule/DispatchManager';
import type { DisplayNode } from '#engine';
import { click, passTime } from '#engine/headless/headless';
import { regainLink, settle } from '#modules/base/headless';
import { WindowRoutes } from '#modules/base/WindowRoutes';
import { GlobalFlags } from '#tables/GlobalFlags';
import { ModuleCommand } from '#tables/ModuleCommand';
import { LayerManager } from '#ui/layers/LayerManager';
import { isReached } from '../../inspect/nodes';
import { controlsOf, isCloser, isFatal, shownWindows } from '../../inspect/screen';
import { type Change, changeByLink, lostChoice } from '../choices';
import { requestsDuring } from '../headless';
import { openerOf, type Stop } from '../stops';
import { closeWindows, hasComeUp, showTabs, windowsOf } from '../windows';
import { crowdingIn, fieldOf } from './crowding';

/** A popup's buttons are pressed too, but not those of what they open. */
const DEPTH = 2;
const MS = { toComeUp: 100, toFill: 300 };

/** Hears of each crowded place, and of the presses that led there. */
type Report = (finding: string, presses: readonly string[]) => void;

/** A window of its own id is visited for itself. */
function isElsewhere(window: DisplayNode): boolean {
  return WindowRoutes.getInstance().canUseModules.some(({ moduleUI }) => moduleUI && window.contains(moduleUI));
}

/** A button may have started one. While it lasts no window opens. */
async function endFight(): Promise<void> {
  if (!GlobalFlags.isTurnFight) return;
  DispatchManager.dispatchEvent(ModuleCommand.Close_Fight_Scene);
  await settle();
}

/** Opens a window, turns its tabs and presses its controls, and looks at whatever comes up. */
export class LongVisit {
  /** `pressed` names the controls that need no further press. */
  constructor(
    private readonly stop: Stop,
    private readonly pressed: Set<string>,
    private readonly report: Report,
  ) {}

  async run(): Promise<void> {
    await endFight();
    const others = shownWindows();
    openerOf(this.stop)();
    await settle(MS.toComeUp + MS.toFill);
    const windows = windowsOf(this.stop, others);
    if (!hasComeUp(this.stop, others)) this.report('No window comes up', []);
    await this.#explore(windows, []);
    closeWindows(
      this.stop,
      shownWindows().filter(window => !others.includes(window)),
    );
    await settle(MS.toComeUp);
  }

  async #explore(windows: readonly DisplayNode[], presses: readonly string[]): Promise<void> {
    const look = async () => {
      for (const window of windows.filter(({ onStage }) => onStage)) {
        for (const finding of crowdingIn(window)) this.report(finding, presses);
      }
      // The other tour has the link return in the windows that have an id.
      if (presses.length) this.#tellLoss(await lostChoice(windows), presses);
      if (presses.length < DEPTH) await this.#press(windows, presses);
    };
    await look();
    await showTabs(windows, () => settle(MS.toFill).then(look));
  }

  async #press(windows: readonly DisplayNode[], presses: readonly string[]): Promise<void> {
    for (const control of windows.flatMap(window => controlsOf(window))) {
      const name = fieldOf(control);
      if (this.pressed.has(name) || isCloser(control) || isFatal(control)) continue;
      if (!control.displayed || !isReached(control)) continue;
      this.pressed.add(name);
      const others = shownWindows();
      const asked = await requestsDuring(async () => click(control));
      if (asked.size && shownWindows().some(window => !others.includes(window))) {
        await this.#tellBlank(name, asked, presses);
      }
      const askedLater = await requestsDuring(() => settle(MS.toComeUp));
      const fresh = shownWindows().filter(window => !others.includes(window));
      const popups = fresh.filter(window => !isElsewhere(window));
      if (popups.length) {
        await settle(MS.toFill);
        await this.#explore(popups, [...presses, name]);
      } else if (!fresh.length && !asked.size && !askedLater.size) {
        // What it has asked for may still change the window.
        this.#tellLoss(await changeByLink(windows), [...presses, name]);
      }
      for (const window of fresh) window.removeSelf();
      LayerManager.tip.closeAll();
      passTime();
    }
  }

  /** A popup stands, and no answer has come yet: the link is lost in this moment. What pays or claims goes out once. */
  async #tellBlank(control: string, asked: ReadonlySet<string>, presses: readonly string[]): Promise<void> {
    if (Connection.getInstance().isRoleInDoubt) return;
    const again = await requestsDuring(regainLink);
    const lost = [...asked].filter(name => !again.has(name));
    if (lost.length) this.report(`${control} brings up what a lost link leaves without ${lost}`, presses);
  }

  #tellLoss(change: Change | undefined, presses: readonly string[]): void {
    if (!change) return;
    const { node, was, is } = change;
    this.report(`${fieldOf(node)} changes when a lost link is back`, [...presses, `${was}, then ${is}`]);
  }
}
