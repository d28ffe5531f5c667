// Two brands share these pages: the address says which one is asking, and links pass it on.
const brand = new URLSearchParams(location.search).get('app') === 'bellquin' ? 'Bellquin' : 'Varno';
document.title = document.title.replace('Varno', brand);
for (const name of document.querySelectorAll('.brand')) name.textContent = brand;
for (const link of document.querySelectorAll('a')) link.search = location.search;
