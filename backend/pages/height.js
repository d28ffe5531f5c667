// Tells the app how high the page is: it stands within one of the app's own.

const tellHeight = () => send('sendHeight', { height: Math.ceil(document.body.offsetHeight) });
new ResizeObserver(tellHeight).observe(document.body);
