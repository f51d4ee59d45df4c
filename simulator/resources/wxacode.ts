import { Refusal, resource } from '../server/answers';
import { signedIn, type ResourceGroup } from '../server/routes';
import { pictureOfCode } from '../world/pictureOfCode';

/** The codes that open a page of a mini program in WeChat. */
export const wxacode: ResourceGroup = () => [
  signedIn('POST /api/health_center/mini_program/:key/wxacode', ({ params, body: { scene, page } }) => {
    if (!scene || !page) throw new Refusal(400, 'InvalidParameter', 'A code needs a page and its scene');
    return resource({ image_str: pictureOfCode(`${params.key}/${String(page)}?scene=${String(scene)}`) });
  }),
];
