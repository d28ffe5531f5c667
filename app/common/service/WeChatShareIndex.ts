export * as WeChatShareIndex from './WeChatShare';
