// What the login page is held against: PixiJS alone, with the same background and one text.
import { Application, Assets, Sprite, Text } from 'pixi.js';

async function show(): Promise<void> {
  const app = new Application();
  const [background] = await Promise.all([
    Assets.load('/login/res/bg.jpg'),
    app.init({ width: 720, height: 1280, preference: 'webgl' }),
  ]);
  app.stage.addChild(new Sprite(background), new Text({ text: '开始游戏', x: 300, y: 1000 }));
  document.body.append(Object.assign(app.canvas, { id: 'bare' }));
}

void show();
