// The button 分享 of the app's header does what the page's own does.

window.rightBtnClick = () => document.querySelector('[data-send="shareSupplier"]').click();
