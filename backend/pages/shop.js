// The shop's page: it shares a picture of the shop, and keeps the photo that the app has uploaded for it.

const PHOTO = 1;

/** A card with the shop's name on it, as Base64 text. */
function drawCard() {
  const canvas = document.createElement('canvas');
  canvas.width = 500;
  canvas.height = 400;
  const pen = canvas.getContext('2d');
  pen.fillStyle = '#01b755';
  pen.fillRect(0, 0, 500, 400);
  const photo = document.querySelector('.shop img');
  if (photo?.complete) pen.drawImage(photo, 0, 0, 500, 400);
  pen.fillStyle = 'rgb(0 0 0 / 45%)';
  pen.fillRect(0, 270, 500, 130);
  pen.fillStyle = '#fff';
  pen.textAlign = 'center';
  pen.font = 'bold 44px sans-serif';
  pen.fillText(document.querySelector('#name').textContent, 250, 330, 460);
  pen.font = '28px sans-serif';
  pen.fillText('新品到货', 250, 374);
  return canvas.toDataURL('image/png').split(',')[1];
}

document.addEventListener('click', ({ target }) => {
  const type = Number(target.dataset.share);
  if (type) send('wxShareImage', { type, imageBase64: drawCard() });
});

document.addEventListener('posted', async ({ detail }) => {
  const { type, data } = JSON.parse(detail);
  if (type === PHOTO && data && (await act({ photo: data }))) window.refresh();
});
