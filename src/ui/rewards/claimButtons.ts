import { type Box, type Button, box, button, type DisplayNode, image, type Props } from '#engine';
import { look } from '#ui/controls/look';
import { RedPointUtil } from '#ui/controls/RedPointUtil';
import { RewardState } from './RewardState';

const SIZE = { width: 142, height: 52 } as const;
const small = { ...SIZE, labelSize: 28 } as const;

/** For layouts: "领 取", "前 往" and the stamp, all in one place. `showClaim` shows the one that fits. */
export const claimButtons = (place: Props<Box>) =>
  box(
    '',
    { ...SIZE, mouseThrough: true, ...place },
    button('btn_get', { ...look.mainButton, ...small, label: '领 取', visible: false }),
    button('btn_go', { ...look.sideButton, ...small, label: '前 往', labelColors: '#d6e8ff' }),
    image('imgClaimed', { skin: 'common/img_hasGet.png', centerX: 0, centerY: 0, visible: false }),
  );

interface ClaimView {
  readonly btn_get: Button;
  readonly btn_go: Button;
  readonly imgClaimed: DisplayNode;
}

/** Shows a `RewardState` in a view that has `claimButtons`. */
export function showClaim({ btn_get, btn_go, imgClaimed }: ClaimView, state: number): void {
  btn_get.visible = state === RewardState.CLAIMABLE;
  imgClaimed.visible = state === RewardState.CLAIMED;
  btn_go.visible = !btn_get.visible && !imgClaimed.visible;
  RedPointUtil.showRedOn(btn_get, btn_get.visible);
}
