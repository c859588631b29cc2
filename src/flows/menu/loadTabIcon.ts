export { imageUrlToBase64 as loadTabIcon } from '#/base/imageUrlToBase64';
