import { Matrix, type Texture } from 'pixi.js';
import { DebugAlert } from '#core/DebugAlert';
import { DrawCommand, type DrawList, trimOf } from '#engine';
import { SharedTextures } from './SharedTextures';

/** Single draw commands in a node's graphics, and the matrices that mirror and turn them. */
export class GraphicsCmdUtil {
  static readonly matrixPool = new Set<Matrix>();

  /** Draws a texture at its own size. The command is the caller's to write to. */
  static addTexture(graphics: DrawList, texture: Texture, x = 0, y = 0, withMatrix = false): DrawCommand {
    return graphics.texture(texture, x, y, { matrix: withMatrix ? GraphicsCmdUtil.newMatrix() : null });
  }

  /** The same below the commands from this place on. */
  static addTextureAt(
    graphics: DrawList,
    index: number,
    texture: Texture,
    x = 0,
    y = 0,
    withMatrix = false,
  ): DrawCommand {
    const command = GraphicsCmdUtil.addTexture(graphics, texture, x, y, withMatrix);
    graphics.moveTo(command, index);
    return command;
  }

  static removeCmd(graphics: DrawList, command: DrawCommand): void {
    if (command.parent === graphics) graphics.remove(command);
    else if (command.parent) DebugAlert.alert_message('cmd回收异常');
  }

  /** The topmost command; graphics without one get an empty one. */
  static getLastCmd(graphics: DrawList): DrawCommand {
    const { last } = graphics;
    if (last instanceof DrawCommand) return last;
    return GraphicsCmdUtil.addTexture(graphics, SharedTextures.emptyTexture);
  }

  static newMatrix(): Matrix {
    const [matrix] = GraphicsCmdUtil.matrixPool;
    if (!matrix) return new Matrix();
    GraphicsCmdUtil.matrixPool.delete(matrix);
    return matrix;
  }

  static recoverMatrix(matrix: Matrix): void {
    GraphicsCmdUtil.matrixPool.add(matrix.identity());
  }

  /** Lays a row of pictures out from the first one's place on, as far as the width goes. */
  static setCmdsWidth(commands: readonly DrawCommand[], width: number): void {
    let room = Math.round(width);
    let x = commands[0]?.x ?? 0;
    for (const command of commands) {
      command.x = x;
      command.width = Math.min(room, trimOf(command.texture).width);
      x += command.width;
      room -= command.width;
    }
  }
}
