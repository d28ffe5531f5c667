// Hands the order on show to the app: whatever the page's buttons ask for is done with it.

send('sendOrderDetailData', JSON.parse(document.querySelector('[data-order]').dataset.order));
