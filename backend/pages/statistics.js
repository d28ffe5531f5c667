// The business summary: its buttons choose what it shows, and the app learns which days, to share them.

const tellPeriod = () => send('setData', JSON.parse(document.querySelector('[data-period]').dataset.period));

document.addEventListener('click', async ({ target }) => {
  const chosen = target.closest('[data-query]');
  if (!chosen) return;
  const next = new URL(address);
  for (const [name, value] of Object.entries(JSON.parse(chosen.dataset.query))) {
    next.searchParams.set(name, value);
  }
  address = next.href;
  await window.refresh();
  tellPeriod();
});

tellPeriod();
