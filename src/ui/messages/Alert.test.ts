/*
 * Opens alerts on a headless stage, answers them by clicks and compares what the handlers logged.
 * Alerts come from a pool, so several tests check that a used one carries nothing over and that
 * one reused within its own handler stays open. The log is shared, and is emptied before each test
 * and between steps.
 */
import { beforeEach, expect, test } from 'vitest';
import { startCore } from '#core/headless';
import { DispatchManager } from '#core/schedule/DispatchManager';
import { raisePointer, stage } from '#engine';
import { click, drag, passTime } from '#engine/headless/headless';
import { ModuleCommand } from '#tables/ModuleCommand';
import { MaskWindowLayer } from '#ui/layers/MaskWindowLayer';
import { Alert } from './Alert';
import { HelpAlert } from './HelpAlert';

/**
 * Calls in the order in which they came, each with the handler's name and then its arguments.
 */
const log: unknown[] = [];
const caller = {
  yes: (...args: unknown[]) => log.push(['yes', ...args]),
  no: (...args: unknown[]) => log.push(['no', ...args]),
  close: (...args: unknown[]) => log.push(['close', ...args]),
};

// Alerts stand directly on the stage unless a test names a layer.
beforeEach(() => {
  startCore();
  Alert.parentLayer = stage;
  log.length = 0;
});

test('answers reach the handlers, then the close function, for which the no handler stands in', () => {
  const handlers = { caller, yesHandler: caller.yes, noHandler: caller.no };
  click(Alert.show('?', handlers).okButton);
  click(Alert.show('?', handlers).noButton);
  raisePointer('click', Alert.show('?', handlers).btnClose);
  // OK gives yes and then no, because the no handler also serves as close function. Refusing gives
  // no twice, and the close button gives it once. The splice empties the log for the next step.
  expect(log.splice(0)).toEqual([['yes'], ['no'], ['no'], ['no'], ['no']]);

  // Handlers get the params first and then the state of the check box, here 7 and true. With a
  // close function of its own, the no handler is not called.
  const asking = Alert.show('?', { ...handlers, closeFunction: caller.close, params: [7], showNoMoreCheck: true });
  click(asking.noMoreCheck);
  click(asking.okButton);
  expect(log).toEqual([
    ['yes', 7, true],
    ['close', 7, true],
  ]);
  expect(asking.onStage).toBe(false);
});

test('buttons take words, pictures and skins, and go back to their own look', () => {
  const words = (alert: Alert) => {
    const { okButton, noButton, yesButton } = alert;
    return [okButton, noButton, yesButton].filter(button => button.visible).map(button => button.label);
  };
  const first = Alert.show('?', { okLabel: 'kit/go.png|common/btn_2.png', noLabel: '' });
  expect([first.okButton.labelSkin, first.okButton.skin]).toEqual(['kit/go.png', 'common/btn_2.png']);
  // The OK button shows a picture and so has no words. The empty label for the other button leaves
  // its own text.
  expect(words(first)).toEqual(['', '取 消']);
  Alert.recycleObj(first);
  // Giving an alert back twice must not put it in the pool twice, or the two alerts opened next
  // would be the same object.
  Alert.recycleObj(first);
  const again = Alert.show('?', { okLabel: null });
  // With one button, the OK label goes to the middle button. A title that is no picture is shown
  // as words.
  const second = Alert.show('?', { twoButtons: false, okLabel: '前 往', titleSkin: '放生' });
  expect([again === first, second === first]).toEqual([true, false]);
  expect([again.okButton.labelSkin, again.okButton.skin]).toEqual(['', 'common/btn_1.png']);
  expect([words(again)[0], ...words(second)]).toEqual(['确 认', '前 往']);
  expect([second.txtTitle.text, second.titleBmp.skin]).toEqual(['放生', '']);
});

test.each(['yesHandler', 'closeFunction'])('an alert whose %s asks the next question leaves that open', handler => {
  let next: Alert | undefined;
  const askNext = () => {
    // Gives the alert back before asking again, so the pool hands out the same object. The first
    // answer must then not close it.
    Alert.recycleObj(first);
    next = Alert.show('2');
  };
  const first = Alert.show('1', { [handler]: askNext });
  click(first.okButton);
  expect([next === first, next?.onStage, next?.txtContent.text]).toEqual([true, true, '2']);
});

test('links, the mask and a stage that changes its size', () => {
  const layer = stage.addChild(Object.assign(new MaskWindowLayer(), { left: 0, right: 0, top: 0, bottom: 0 }));
  DispatchManager.addEventListener(ModuleCommand.ALERT_LINK_EVENT, caller.yes, caller);
  const alert = Alert.show("<a href='event:go'>去</a>", { caller, closeFunction: caller.close, layer });
  drag(alert.lblDrag, 0, 300);
  stage.resize(720, 1400);
  passTime();
  // The drag is undone when the stage changes its size: the alert is centred again in the layer,
  // now 1400 high.
  expect(alert.y).toBe(491);
  alert.txtContent.raise('link', 'event:go');
  expect(log.splice(0)).toEqual([['yes', 'event:go'], ['close']]);
  Alert.show('?', { caller, closeFunction: caller.close, layer });
  // Until then the alert counts as new and a click on the mask would be ignored. After it, the
  // click runs the alert's own close, so the close function is called.
  passTime(300);
  layer.maskLayer.raise('click');
  expect([log, layer.uiList]).toEqual([[['close']], []]);
});

test('there is one help text at a time', () => {
  // The second text replaces the first, and the help is modal though it asks nothing.
  HelpAlert.show('一');
  HelpAlert.show('二');
  const shown = stage.children.filter(child => child instanceof Alert);
  expect(shown.map(alert => [alert.txtContent.text, alert.isModal])).toEqual([['二', true]]);
});
