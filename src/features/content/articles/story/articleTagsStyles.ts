import type {MixedStyleDeclaration} from '@native-html/render'
import {COLORS, FONTS, THEME_COLORS} from '#/ui/theme'

/**
 * Resets the weight: each font file has its own, and phones would look for a bold version of a bold font. But iPhones
 * replace an italic font with an upright one, unless the style is "italic".
 */
const font = (fontFamily: string) =>
  ({
    fontFamily,
    fontWeight: 'normal',
    fontStyle: fontFamily.endsWith('Italic') ? 'italic' : 'normal',
  }) as const

export const baseStyle: MixedStyleDeclaration = {
  fontFamily: FONTS.LORA_REGULAR,
  fontSize: 14,
  color: THEME_COLORS.DARK_4,
}

/** Cells only have a right and a bottom border, so that no line is drawn twice. The table has the other two. */
const cell: MixedStyleDeclaration = {
  padding: 10,
  borderRightWidth: 1,
  borderBottomWidth: 1,
  borderColor: COLORS.BLACK_COLOR,
}

export const articleTagsStyles: Record<string, MixedStyleDeclaration> = {
  a: {color: THEME_COLORS.PURPLE_MAIN, textDecorationColor: THEME_COLORS.PURPLE_MAIN},
  h1: font(FONTS.LORA_BOLD_ITALIC),
  h2: {
    ...font(FONTS.LORA_SEMI_BOLD),
    fontSize: 16,
    lineHeight: 30,
    marginVertical: 10,
    textAlign: 'left',
    color: THEME_COLORS.DARK_MAIN,
  },
  h3: {
    ...font(FONTS.LORA_SEMI_BOLD),
    fontSize: 14,
    lineHeight: 30,
    marginVertical: 10,
    textAlign: 'left',
    color: THEME_COLORS.DARK_5,
  },
  h4: {...font(FONTS.LORA_SEMI_BOLD), fontSize: 16, lineHeight: 30, marginVertical: 20, color: '#494677'},
  p: {
    ...font(FONTS.LORA_REGULAR),
    fontSize: 14,
    lineHeight: 20,
    textAlign: 'left',
    color: THEME_COLORS.DARK_4,
  },
  table: {width: '100%', margin: 0, borderTopWidth: 1, borderLeftWidth: 1, borderColor: COLORS.BLACK_COLOR},
  tr: {flexDirection: 'row', backgroundColor: THEME_COLORS.WHITE_COLOR},
  th: {
    ...cell,
    ...font(FONTS.LORA_SEMI_BOLD),
    backgroundColor: COLORS.GRAY_LIGHT,
    color: THEME_COLORS.DARK_MAIN,
  },
  td: cell,
  caption: cell,
  // By default, it is narrower than its table or video.
  figure: {marginHorizontal: 0},
  b: {...font(FONTS.LORA_BOLD), color: COLORS.BLACK_COLOR},
  strong: {...font(FONTS.LORA_BOLD), fontSize: 16, color: THEME_COLORS.DARK_MAIN},
  em: font(FONTS.LORA_MEDIUM_ITALIC),
  ul: {...font(FONTS.LORA_MEDIUM_ITALIC), padding: 10, marginVertical: 0},
  li: {...font(FONTS.LORA_BOLD_ITALIC), marginBottom: 5},
}

/** "even" marks every other row of some tables. `adaptElement` sets the others. */
export const articleClassesStyles: Record<string, MixedStyleDeclaration> = {
  even: {backgroundColor: '#dddddd'},
  flush: {marginTop: 0},
  open: {borderBottomWidth: 0},
}
