import { fetchers, http, keyboards, LocalStore, reportFault, Socket, type TextStorage, useLocalStore } from '#engine';
import { type BareScreen, type FingerMove, startWithoutPage } from '#engine/host/startWithoutPage';
import { GameParams } from '#launch/GameParams';
import type { MiniDevice, MiniTouches } from './MiniDevice';
import { MiniKeyboard } from './MiniKeyboard';
import { loadBytes, loadImage, openSocket, sendRequest } from './miniNetwork';

function screenOf(device: MiniDevice): BareScreen {
  const { windowWidth: width, windowHeight: height, pixelRatio: density } = device.getSystemInfoSync();
  return {
    width,
    height,
    density,
    createCanvas: () => device.createCanvas(),
    followFingers(listener) {
      const tell = (move: FingerMove) => (touches: MiniTouches) => {
        for (const finger of touches.changedTouches) listener(move, finger, touches.timeStamp);
      };
      device.onTouchStart(tell('pointerdown'));
      device.onTouchMove(tell('pointermove'));
      device.onTouchEnd(tell('pointerup'));
      device.onTouchCancel(tell('pointerupoutside'));
    },
  };
}

function storageOf(device: MiniDevice): TextStorage {
  return {
    getItem: key => String(device.getStorageSync(key) ?? '') || null,
    setItem: (key, value) => device.setStorageSync(key, value),
    removeItem: key => device.removeStorageSync(key),
    clear: () => device.clearStorageSync(),
  };
}

/** Puts the engine on a mini-game platform. Sound and kept files ask the platform themselves; fonts follow the login. */
export async function initMiniGame(device: MiniDevice): Promise<void> {
  const storage = storageOf(device);
  useLocalStore(new LocalStore(() => storage));
  http.send = (url, call) => sendRequest(device, url, call);
  fetchers.bytes = loadBytes;
  fetchers.image = (address, request) => loadImage(device, address, request);
  Socket.open = address => openSocket(device, address);
  keyboards.current = new MiniKeyboard(device);
  device.onError?.(({ message }) => reportFault(new Error(message)));
  device.onUnhandledRejection?.(({ reason }) => reportFault(reason));
  await startWithoutPage(screenOf(device), { width: GameParams.designWidth, height: GameParams.designHeight });
}
