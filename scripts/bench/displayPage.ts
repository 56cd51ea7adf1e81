// Runs in the page that display.ts opens: the same picture drawn by the engine and by PixiJS alone, in turn.
import { Container, type Renderer, Sprite, Text, Texture } from 'pixi.js';
import { DisplayNode, frames, Label, loadFonts, pageFonts, stage, startEngine } from '#engine';

const COMMANDS = 3000;
const LABELS = 200;

/** What is drawn, and what changes in it before each frame. */
interface Scene {
  picture: Container;
  change(frame: number): void;
}

/** Ms that a frame takes in the program, drawing commands included: the middle of many. */
function frameTimes(renderer: Renderer, frameCount: number, scenes: readonly Scene[]): number[] {
  const times: number[][] = scenes.map(() => []);
  const gl = (renderer as unknown as { gl: WebGL2RenderingContext }).gl;
  for (let frame = 0; frame < frameCount; frame++) {
    scenes.forEach(({ picture, change }, i) => {
      const start = performance.now();
      change(frame);
      renderer.render(picture);
      times[i]!.push(performance.now() - start);
      // The next scene must not wait for this one's pixels.
      gl.finish();
    });
  }
  return times.map(list => list.sort((a, b) => a - b)[Math.floor(frameCount / 2)]!);
}

const placeOf = (index: number, frame: number) => ({ x: (index * 7 + frame) % 720, y: (index * 13 + frame) % 1280 });

function movingCommands(): Scene {
  const node = stage.addChild(new DisplayNode());
  const commands = Array.from({ length: COMMANDS }, () => node.graphics.texture(Texture.WHITE));
  return {
    picture: stage.surface,
    change(frame) {
      commands.forEach((command, i) => {
        const { x, y } = placeOf(i, frame);
        command.x = x;
        command.y = y;
      });
      frames.step();
    },
  };
}

function movingSprites(): Scene {
  const picture = new Container({ isRenderGroup: true });
  const sprites = Array.from({ length: COMMANDS }, () => picture.addChild(new Sprite(Texture.WHITE)));
  return {
    picture,
    change(frame) {
      sprites.forEach((sprite, i) => {
        const { x, y } = placeOf(i, frame);
        sprite.x = x;
        sprite.y = y;
      });
    },
  };
}

const textOf = (index: number, frame: number) => `战力 ${index * 1000 + frame}`;

function changingLabels(): Scene {
  const labels = Array.from({ length: LABELS }, (_, i) => {
    const label = stage.addChild(new Label());
    return label.move((i % 10) * 72, Math.floor(i / 10) * 60);
  });
  return {
    picture: stage.surface,
    change(frame) {
      labels.forEach((label, i) => {
        label.text = textOf(i, frame);
      });
      frames.step();
    },
  };
}

function changingTexts(): Scene {
  const picture = new Container({ isRenderGroup: true });
  const texts = Array.from({ length: LABELS }, (_, i) => {
    const text = picture.addChild(new Text({ style: { fontSize: 23, fill: '#2d3f48' } }));
    text.position.set((i % 10) * 72, Math.floor(i / 10) * 60);
    return text;
  });
  return {
    picture,
    change(frame) {
      texts.forEach((text, i) => {
        text.text = textOf(i, frame);
      });
    },
  };
}

function ratio(renderer: Renderer, frameCount: number, scenes: readonly Scene[]): number {
  // Once for the browser to compile what is hot.
  frameTimes(renderer, frameCount, scenes);
  const [mine, theirs] = frameTimes(renderer, frameCount, scenes);
  stage.removeChildren();
  return mine! / theirs!;
}

export async function measure() {
  await loadFonts(pageFonts());
  const renderer = await startEngine({ parent: document.body });
  // Frames are made here, not by the page.
  frames.draw = () => {};
  return {
    commands: ratio(renderer, 400, [movingCommands(), movingSprites()]),
    labels: ratio(renderer, 60, [changingLabels(), changingTexts()]),
  };
}
