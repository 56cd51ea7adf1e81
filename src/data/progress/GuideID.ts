import { DispatchManager } from '#core/schedule/DispatchManager';
import type { DisplayNode } from '#engine';
import { ModuleCommand } from '#tables/ModuleCommand';
import { numbered } from '#tables/numbered';

/**
 * The numbers under which controls register as targets of the tutorial guide: the `control` of rows in "guideStep".
 * Guides themselves are numbered apart from these.
 */
export const GuideID = {
  ...numbered(
    'ID',
    [
      1, 2, 3, 4, 5, 6, 7, 8, 9, 10, 11, 12, 13, 14, 15, 16, 17, 18, 19, 20, 21, 22, 23, 24, 25, 26, 27, 28, 29, 30, 31,
      32, 33, 34, 35, 36, 37, 38, 39, 40, 41, 42, 43, 44, 45, 46, 47, 48, 49, 50, 51, 52, 53, 54, 55, 56, 57, 58, 59,
      60, 61, 62, 63, 64, 65, 66, 67, 68, 69, 70, 71, 72, 73, 74, 75, 76, 77, 78, 79, 80, 81, 82, 83, 84, 85, 86, 87,
      88, 89, 90, 91, 92, 93, 94, 95, 96, 97, 98, 99, 100, 101, 102, 103, 104, 105, 106, 107, 108, 109, 110, 111, 112,
      113, 114, 501, 502, 503, 504, 505, 506, 507, 508, 1000, 1001, 1002, 1003, 1004, 1005, 1006, 1007, 1008, 1009,
      1010, 1011, 1012, 1013, 1014, 1015, 1016, 1017, 1018, 1019, 1020, 1021, 1022, 1047, 1049, 1050, 1051, 1052,
    ],
  ),

  /** Makes a control the target of the guide steps that name this number; without one they have none. */
  regiestUI(id: number, control?: DisplayNode | null): void {
    DispatchManager.dispatchEvent(ModuleCommand.GUIDE_REGISTER, [id, control]);
  },

  /** Starts a guide by its own number, also one that was finished before. */
  trigger(guide: number): void {
    DispatchManager.dispatchEvent2(ModuleCommand.FORCE_START_GUIDE, guide);
  },
};
