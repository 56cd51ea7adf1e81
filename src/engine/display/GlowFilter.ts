import {
  Color,
  defaultFilterVert,
  Filter,
  type FilterSystem,
  GlProgram,
  Matrix,
  type RenderSurface,
  type Texture,
} from 'pixi.js';
import type { NodeFilter } from './Filters';
import { stage } from './Stage';

/** Looks for the picture's shape at points that fill a disc evenly, and lays its colour below the picture. */
const HALO = `
in vec2 vTextureCoord;
out vec4 finalColor;
uniform sampler2D uTexture;
uniform highp vec4 uInputSize;
uniform vec4 uInputClamp;
uniform vec3 uColor;
uniform vec2 uOffset;
uniform float uReach;
const float POINTS = 40.0;
const float TURN = 2.39996;

void main() {
  vec4 picture = texture(uTexture, vTextureCoord);
  float halo = 0.0;
  float all = 0.0;
  for (float i = 0.5; i < POINTS; i += 1.0) {
    float share = i / POINTS;
    vec2 away = sqrt(share) * uReach * vec2(cos(i * TURN), sin(i * TURN));
    vec2 place = vTextureCoord + (away - uOffset) * uInputSize.zw;
    float weight = exp(-2.0 * share);
    halo += weight * texture(uTexture, clamp(place, uInputClamp.xy, uInputClamp.zw)).a;
    all += weight;
  }
  float strength = min(1.0, 1.6 * halo / all) * (1.0 - picture.a);
  finalColor = picture + vec4(uColor, 1.0) * strength;
}`;

export interface GlowOptions {
  /** How far the glow reaches, in pixels of the stage. */
  blur: number;
  offsetX?: number;
  offsetY?: number;
}

class GlowEffect extends Filter {
  readonly #glow: Required<GlowOptions>;

  constructor(color: string | number, glow: Required<GlowOptions>) {
    super({
      glProgram: GlProgram.from({ vertex: defaultFilterVert, fragment: HALO, name: 'glow' }),
      resources: {
        glow: {
          uColor: { value: new Color(color).toRgbArray(), type: 'vec3<f32>' },
          uOffset: { value: [0, 0], type: 'vec2<f32>' },
          uReach: { value: 0, type: 'f32' },
        },
      },
      resolution: 'inherit',
    });
    this.#glow = glow;
    this.#fit(Matrix.IDENTITY);
  }

  override apply(system: FilterSystem, input: Texture, output: RenderSurface, clear: boolean): void {
    this.#fit(stage.surface.localTransform);
    super.apply(system, input, output, clear);
  }

  /** Filters work in the device's pixels, and do not turn with the stage. */
  #fit({ a, b, c, d }: Matrix): void {
    const { blur, offsetX, offsetY } = this.#glow;
    const { uniforms } = this.resources['glow'];
    const scale = Math.hypot(a, b);
    uniforms.uOffset = [a * offsetX + c * offsetY, b * offsetX + d * offsetY];
    uniforms.uReach = 2 * blur * scale;
    this.padding = Math.ceil((2 * blur + Math.max(Math.abs(offsetX), Math.abs(offsetY))) * scale);
  }
}

/** A coloured light round the shape of a node. */
export class GlowFilter implements NodeFilter {
  readonly kind = 'glow';
  readonly effect: Filter;

  constructor(
    readonly color: string | number,
    { blur, offsetX = 0, offsetY = 0 }: GlowOptions,
  ) {
    this.effect = new GlowEffect(color, { blur, offsetX, offsetY });
  }
}
