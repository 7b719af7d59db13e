import {StyleSheet, View} from 'react-native'
import {listOf} from '#/core/records'
import type {ArticleDetail} from '#/services/ArticleService'
import {CustomText, Heading2} from '#/ui/Text'
import {FONTS, THEME_COLORS} from '#/ui/theme'

type Faqs = NonNullable<ArticleDetail['faqs']>

/** The answers aren't collapsed: students who scroll this far want to read them. */
export const ArticleFaqView = ({faqs}: {faqs: Faqs}) => (
  <View style={styles.block}>
    <Heading2 text="FAQs" />
    {faqs.map(({question, answer}, index) => (
      <View key={question} style={styles.faq}>
        <CustomText numberOfLines={3} style={styles.question}>{`${index + 1}. ${question}`}</CustomText>
        {listOf(answer).map(text => (
          <CustomText key={text} style={styles.answer}>
            {text}
          </CustomText>
        ))}
      </View>
    ))}
  </View>
)

const styles = StyleSheet.create({
  block: {gap: 12, paddingHorizontal: 12, paddingBottom: 16},
  faq: {gap: 4, padding: 12, borderRadius: 8, borderWidth: 1, borderColor: THEME_COLORS.PURPLE_2},
  question: {fontSize: 14, lineHeight: 20, fontFamily: FONTS.LORA_SEMI_BOLD, color: THEME_COLORS.DARK_MAIN},
  answer: {fontSize: 14, lineHeight: 20, fontFamily: FONTS.LORA_REGULAR, color: THEME_COLORS.DARK_4},
})
