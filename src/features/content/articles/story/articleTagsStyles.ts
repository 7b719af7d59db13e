import type {MixedStyleDeclaration} from '@native-html/render'
import {FONTS, THEME_COLORS} from '#/ui/theme'

/** The face alone makes a text bold or slanted: phones would look for a bold one of a face that is bold already. */
const face = (fontFamily: string) => ({fontFamily, fontWeight: 'normal', fontStyle: 'normal'}) as const

export const baseStyle: MixedStyleDeclaration = {
  fontFamily: FONTS.LORA_REGULAR,
  fontSize: 14,
  color: THEME_COLORS.DARK_4,
}

export const articleTagsStyles: Record<string, MixedStyleDeclaration> = {
  a: {color: THEME_COLORS.PURPLE_MAIN, textDecorationColor: THEME_COLORS.PURPLE_MAIN},
  h1: face(FONTS.LORA_BOLD_ITALIC),
  h2: {
    ...face(FONTS.LORA_SEMI_BOLD),
    fontSize: 16,
    lineHeight: 30,
    marginVertical: 10,
    textAlign: 'left',
    color: THEME_COLORS.DARK_MAIN,
  },
  h3: {
    ...face(FONTS.LORA_SEMI_BOLD),
    fontSize: 14,
    lineHeight: 30,
    marginVertical: 10,
    textAlign: 'left',
    color: THEME_COLORS.DARK_5,
  },
  h4: {...face(FONTS.LORA_SEMI_BOLD), fontSize: 16, lineHeight: 30, marginVertical: 20, color: '#494677'},
  p: {
    ...face(FONTS.LORA_REGULAR),
    fontSize: 14,
    lineHeight: 20,
    textAlign: 'left',
    color: THEME_COLORS.DARK_4,
  },
  // Each line between two cells is drawn once.
  table: {width: '100%', margin: 0, borderTopWidth: 1, borderLeftWidth: 1, borderColor: '#000'},
  tr: {flexDirection: 'row', backgroundColor: THEME_COLORS.WHITE_COLOR},
  th: {...face(FONTS.LORA_SEMI_BOLD), padding: 10, backgroundColor: '#f2f2f2', color: THEME_COLORS.DARK_MAIN},
  td: {padding: 10, borderRightWidth: 1, borderBottomWidth: 1, borderColor: '#000'},
  b: {...face(FONTS.LORA_BOLD), color: 'black'},
  strong: {...face(FONTS.LORA_BOLD), fontSize: 16, color: THEME_COLORS.DARK_MAIN},
  em: face(FONTS.LORA_MEDIUM_ITALIC),
  ul: {...face(FONTS.LORA_MEDIUM_ITALIC), padding: 10, marginVertical: 0},
  li: {...face(FONTS.LORA_BOLD_ITALIC), marginBottom: 5},
}

/** Every other row of some tables. */
export const articleClassesStyles: Record<string, MixedStyleDeclaration> = {
  even: {backgroundColor: '#dddddd'},
}
