/**
 * A browser gets one file of each picture, and by default the one for screens of the lowest density. The file for
 * twice that density takes its place, at the same size on the page.
 */
module.exports = function sharpWebAssets(asset) {
  const sharp = asset.scales.indexOf(2);
  const isForBrowser = asset.httpServerLocation.includes('export_path=');
  if (!isForBrowser || sharp < 0) return asset;
  return { ...asset, scales: [1], files: [asset.files[sharp]] };
};
