// Hands the buyer on show to the app, anew after each refresh: whatever the page's buttons ask for is done with him.

const report = () =>
  send('sendBuyerDetailData', JSON.parse(document.querySelector('[data-buyer]').dataset.buyer));
report();

const drawAnew = window.refresh;
window.refresh = async (data) => {
  await drawAnew(data);
  report();
};
