import {isAiChat} from './aiChat'

jest.mock('#/platform/BaseConfig', () => ({BaseConfig: {AI_CHAT_DOMAIN: 'ai.quillora.example'}}))

test.each([
  ['https://ai.quillora.example', true],
  ['https://chat.ai.quillora.example:443/talk?x', true],
  ['https://www.quillora.example/?next=ai.quillora.example', false],
  ['https://my-ai.quillora.example/', false],
  ['https://ai.quillora.example.evil.example/', false],
  ['https://ai.quillora.example@evil.example/', false],
  ['https://ai.quillora.example:pass@evil.example/', false],
])('%s is the AI chat: %s', (address, is) => {
  expect(isAiChat(address)).toBe(is)
})
