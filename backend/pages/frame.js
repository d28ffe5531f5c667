// Beside the phone stand a printer and a scale. The app shares their state through the storage that both pages have.

import './pushes.js';

const whereToConnect = '请在手机的「连接打印机/蓝牙秤」里连接';

/**
 * This page keeps the entry `key`, the app keeps the one of the connection: it ends here only when the device is
 * switched off.
 */
function standBesidePhone(form, key, initial) {
  const connectionKey = `${key}Connection`;
  const fields = [...form.elements].filter(({ name }) => name);
  const saved = { ...initial, ...JSON.parse(localStorage.getItem(key) ?? '{}') };
  for (const field of fields) {
    if (field.type === 'checkbox') field.checked = Boolean(saved[field.name]);
    else field.value = saved[field.name];
  }
  const showConnection = () => {
    const status = form.querySelector('output');
    const isConnected = localStorage.getItem(connectionKey) !== null;
    status.classList.toggle('connected', isConnected);
    status.textContent = isConnected ? '已连接' : form.elements.isOn.checked ? whereToConnect : '已关机';
  };
  const keepState = () => {
    const isOn = form.elements.isOn.checked;
    for (const field of fields) if (field.name !== 'isOn') field.disabled = !isOn;
    if (!isOn) localStorage.removeItem(connectionKey);
    const state = fields.map(({ name, type, checked, value }) => [
      name,
      type === 'checkbox' ? checked : value,
    ]);
    localStorage.setItem(key, JSON.stringify(Object.fromEntries(state)));
    showConnection();
  };
  form.addEventListener('input', keepState);
  form.addEventListener('submit', (event) => event.preventDefault());
  addEventListener('storage', showConnection);
  keepState();
}

standBesidePhone(document.querySelector('.printer form'), 'printer', { isOn: true });
standBesidePhone(document.querySelector('.scale'), 'scale', { isOn: false, value: '12.5', unit: 'kg' });
document.querySelector('iframe').src = `/index.html${location.search}`;

// Printers that the server reaches are on as long as the one that stands here.
const { isOn } = document.querySelector('.printer form').elements;
const tellServer = () => fetch('/printer', { method: 'PUT', body: isOn.checked ? 'on' : 'off' });
isOn.addEventListener('input', tellServer);
tellServer();

// What the server prints for the stall comes out here, too. The app draws it.
new EventSource('/printed').addEventListener('message', ({ data }) => {
  document.querySelector('#paper').dispatchEvent(new CustomEvent('print', { detail: JSON.parse(data) }));
});
