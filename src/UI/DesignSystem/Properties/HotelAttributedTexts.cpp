#include "UI/DesignSystem/Properties/HotelAttributedTexts.h"

#include "Core/DataModel/HotelReviewTexts.h"
#include "Core/Localization/LanguageLocale.h"
#include "Core/Localization/PriceText.h"
#include "Core/Localization/TranslatedStrings.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"

#include <QLocale>

#include <cmath>

AttributedString discountStringWithSize(const Hotel &hotel, double fontSize)
{
    const UIFont font = UIFont::systemFont(fontSize);
    const QString discount = '-' + QString::number(std::lround(hotel.discountRate * 100)) + "% ";
    AttributedString text(discount, {.font = font, .color = resvanaOrangeColor()});
    text.append({formatPriceConverted(hotel.currencyCode, hotel.fullPrice),
                 {.font = font, .color = resvanaGrayColor(), .strikethrough = true}});
    return text;
}

AttributedString attributedReviewScore(const Hotel &hotel)
{
    const double rounded = std::round(hotel.reviewScore * 10) / 10;
    const QString score = QLocale(currentLanguageLocale()).toString(rounded, 'f', QLocale::FloatingPointShortest);
    return {score, {.font = resvanaTitle(), .color = Qt::white}};
}

AttributedString attributedReviewDescriptiveScore(const Hotel &hotel)
{
    return {translatedStringForTag("ios_reviews_p_score", judgementString(hotel)),
            {.font = resvanaSubtitle(), .color = resvanaNavyBlueColor()}};
}

AttributedString attributedReviewCount(const Hotel &hotel)
{
    return {pluralizedStringForTag("ios_reviews_from_x_reviews", hotel.reviewCount),
            {.font = resvanaBodyLight(), .color = resvanaGrayColor()}};
}
