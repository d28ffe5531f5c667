// Chooses the debts that a buyer's baskets are for.

document.addEventListener('click', ({ target }) => {
  if (!target.dataset.collect) return;
  const chosen = [...document.querySelectorAll('input:checked')];
  if (chosen.length === 0) {
    alert('请选择订单');
    return;
  }
  // Each debt becomes whole cents before it is added, since fractions drift: 0.1 and 0.2 add up to
  // 30 cents and leave as 0.3, not as 0.30000000000000004.
  const cents = chosen.reduce((sum, { dataset }) => sum + Math.round(dataset.owed * 100), 0);
  const params = {
    ...JSON.parse(target.dataset.collect),
    orderCreditAmount: cents / 100,
    orderNoList: chosen.map(({ value }) => value),
  };
  send('goAppPage', { routeName: 'ReturnBasket', params });
});
