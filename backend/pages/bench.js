// Shows what the app calls in the page, the latest first.

const calls = document.querySelector('#calls');

function show(text) {
  calls.querySelector('.grey')?.remove();
  const line = document.createElement('li');
  const shown = document.createElement('pre');
  // The page may know the login, but needn't show it to whoever looks on.
  shown.textContent = text.replace(/("accessToken":")[^"]*/g, '$1…').slice(0, 300);
  line.append(shown);
  calls.prepend(line);
}

const names = [
  'refresh',
  'getAppConfig',
  'getConfigDataFromHybrid',
  'getImgUrl',
  'goBack',
  'shareDMSupplier',
  'prestoreAdd',
  'rightBtnClick',
  'handleSubmit',
];
for (const name of names) {
  window[name] = (...data) => show(`${name}(${data.map((value) => JSON.stringify(value)).join()})`);
}
document.addEventListener('posted', ({ detail }) => show(detail));
