import type { PictureSource } from '../common/component/form/pictures/picturePermissions';
import { httpRequest } from '../core/http/httpRequest';
import { ownMember, textOf } from './H5BridgeMessage';
import { takePagePhoto } from './takePagePhoto';

const sources: Readonly<Record<string, PictureSource>> = { 1: 'camera', 2: 'album' };

const size = { quality: 0.8, maxWidth: 1500, maxHeight: 1500 };

/** Takes and sends the photo that a page asks for. Answers where it lies; nothing when there is none. */
export async function uploadPhoto(wanted: Readonly<Record<string, unknown>>): Promise<string | undefined> {
  const { type, cropImageFlag, width, height, uploadUrl } = wanted;
  const source = ownMember(sources, textOf(type));
  if (!source) return undefined;
  const crop = { width: Number(width) || 1500, height: Number(height) || 1200 };
  const form = await takePagePhoto({ source, size, crop: Number(cropImageFlag) === 1 ? crop : undefined });
  const path = textOf(uploadUrl);
  if (!form || !path) return undefined;
  const reply = await httpRequest.sassUpload<string[]>(path, form, false, { decrypt: true });
  return reply.code === 200 ? (reply.data?.[0] ?? '') : undefined;
}
