// Pushes go to the phone that is logged in. The app hears them when they stand in the entry `push`.
const pushResult = document.querySelector('.push output');
const notification = document.querySelector('.notification');
let hidesAt;

// The same push twice would not count as a change of the entry.
const handOver = (event, record) =>
  localStorage.setItem('push', JSON.stringify({ event, record, at: Date.now() }));

/** As the phone's system shows it, for a while, above whatever is open. */
function showNotification(record) {
  clearTimeout(hidesAt);
  notification.querySelector('strong').textContent = record.title;
  notification.querySelector('span').textContent = record.summary;
  notification.hidden = false;
  hidesAt = setTimeout(() => (notification.hidden = true), 8000);
  notification.onclick = () => {
    notification.hidden = true;
    handOver('notificationOpened', record);
  };
}

document.querySelector('.push').addEventListener('click', async ({ target }) => {
  if (!target.name) return;
  const aliases = localStorage.getItem('pushAliases') ?? '';
  const answer = await fetch('/push', {
    method: 'POST',
    body: JSON.stringify({ kind: target.name, aliases }),
  }).catch(() => undefined);
  pushResult.textContent = answer?.ok ? '' : answer ? await answer.text() : '服务器没有回答';
  if (!answer?.ok) return;
  const { event, record } = await answer.json();
  handOver(event, record);
  if (event === 'notification') showNotification(record);
});
