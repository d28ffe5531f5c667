// The market's prices: a touch on goods opens how their price has moved.

const detail = () => document.querySelector('#detail');

/** The app's back key, too, closes the detail first. */
window.goBack = () => {
  if (detail().hidden) send('goBack');
  else detail().hidden = true;
};

function showDetail({ name, history }) {
  const title = document.createElement('h1');
  title.textContent = name;
  const list = document.createElement('ul');
  for (const [day, price] of JSON.parse(history).reverse()) {
    const row = document.createElement('li');
    for (const text of [day, price]) {
      const cell = document.createElement('span');
      cell.textContent = text;
      row.append(cell);
    }
    list.append(row);
  }
  const section = document.createElement('section');
  section.append(title, list);
  detail().replaceChildren(section);
  detail().hidden = false;
}

document.addEventListener('click', ({ target }) => {
  if (target.closest('[data-back]')) window.goBack();
  else if (target.closest('[data-share]')) send('wxShare4DailyPrice', { path: 'pages/dailyPrice/index' });
  else if (target.closest('[data-history]')) showDetail(target.closest('[data-history]').dataset);
});
