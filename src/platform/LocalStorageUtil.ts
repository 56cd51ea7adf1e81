import { localStore } from '#engine';
import { GameParams } from '#launch/GameParams';

/** Small texts that are kept on the device for each account. */
export class LocalStorageUtil {
  /** Stands before the keys; that of the account once it has logged in. */
  static address = '';

  static init(): void {
    LocalStorageUtil.address = GameParams.localUUId;
  }

  static setItem(key: string, value: string): void {
    localStore.set(LocalStorageUtil.address + key, value);
  }

  static getItem(key: string): string | undefined {
    return localStore.get(LocalStorageUtil.address + key);
  }
}
