// The app's header has the button for it.
window.shareDMSupplier = () => {
  const { supplier } = document.querySelector('[data-supplier]').dataset;
  send('shareDMSupplier', { path: '/pages/index/index', url: `?personId=${supplier}`, title: '货主统计' });
};
