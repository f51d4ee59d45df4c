import { Refusal, resource } from '../server/answers';
import { signedIn } from '../server/routes';
import { pictureOfCode } from './pictureOfCode';
import type { World } from './World';

/** The codes that open a page of a mini program in WeChat. */
export class MiniPrograms implements World {
  readonly routes = [
    signedIn('POST /api/health_center/mini_program/:key/wxacode', ({ params, body: { scene, page } }) => {
      if (!scene || !page) throw new Refusal(400, 'InvalidParameter', 'A code needs a page and its scene');
      return resource({ image_str: pictureOfCode(`${params.key}/${String(page)}?scene=${String(scene)}`) });
    }),
  ];
}
