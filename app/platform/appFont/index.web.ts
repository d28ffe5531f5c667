// Browsers take the font of all texts from the style sheet in `browserLook.web.ts`.
export {};
