/*
 * Turns a page's untyped request into a picked photo, a form and an upload, in that order. A
 * missing source, photo or path ends it before anything is sent.
 */
import { type PictureSource, pickPhoto } from '../common/component/form/pictures/pickPicture';
import { createPhotoForm } from '../common/component/form/pictures/uploadPicture';
import { httpRequest } from '../core/http/httpRequest';
import { ownMember, textOf } from './H5BridgeMessage';

/**
 * Keyed by text, so a type of 1 and of '1' both mean the camera. Any other type finds no source.
 */
const sources: Readonly<Record<string, PictureSource>> = { 1: 'camera', 2: 'album' };

const size = { quality: 0.8, maxWidth: 1500, maxHeight: 1500 };

/** Takes and sends the photo that a page asks for. Answers where it lies; nothing when there is none. */
export async function uploadPhoto(wanted: Readonly<Record<string, unknown>>): Promise<string | undefined> {
  const { type, cropImageFlag, width, height, uploadUrl } = wanted;
  const source = ownMember(sources, textOf(type));
  if (!source) return undefined;
  // Missing, zero or unreadable numbers fall back: a width of '600' without a height gives 600 by
  // 1200.
  const crop = { width: Number(width) || 1500, height: Number(height) || 1200 };
  const photo = await pickPhoto(source, {
    size,
    settingsTitle: '去设置',
    crop: Number(cropImageFlag) === 1 ? crop : undefined,
  });
  const path = textOf(uploadUrl);
  if (!photo || !path) return undefined;
  const form = await createPhotoForm(photo);
  const reply = await httpRequest.sassUpload<string[]>(path, form, false, { decrypt: true });
  // Empty text means that the upload succeeded but brought no address; undefined means that it
  // failed.
  return reply.code === 200 ? (reply.data?.[0] ?? '') : undefined;
}
