// One rule for all texts, which wins over a family that a text sets for itself.
const sheet = document.createElement('style');
sheet.textContent = 'body * { font-family: Arial, sans-serif !important; }';
document.head.append(sheet);
