#include "UI/DesignSystem/Properties/HotelAttributedTexts.h"

#include "Core/DataModel/HotelReviewTexts.h"
#include "Core/Localization/LanguageLocale.h"
#include "Core/Localization/PriceText.h"
#include "Core/Localization/TranslatedStrings.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"

#include <QLocale>

#include <cmath>

AttributedString hotelIcons(const Hotel &hotel, const UIFont &font)
{
    constexpr QChar thumbsUp(0xb055), noBreakSpace(0xa0);
    constexpr double thumbsUpSize = 16;
    const double rating = hotel.hotel_class.valueAsFloat();
    const bool isEstimated = hotel.hotel_class.isEstimated();
    const UIFont icons = resvanaFontWithSize(std::floor(font.pointSize() * (isEstimated ? 2.0 / 3 : 0.9)));
    AttributedString text;
    if (rating > 0) {
        text = AttributedString(isEstimated ? estimatedRatingGlyphString(rating) : starRatingGlyphString(rating),
                                {.font = icons, .color = resvanaYellowColor()});
    }
    if (hotel.preferred) {
        if (!text.isEmpty())
            text.append(QString(noBreakSpace));
        text.append({QString(thumbsUp), {.font = resvanaFontWithSize(thumbsUpSize), .color = resvanaYellowColor()}});
    }
    return text;
}

AttributedString attributedHotelNameString(const Hotel &hotel, const QColor &textColor, const UIFont &font)
{
    AttributedString text(hotel.localizedName(), {.font = font, .color = textColor});
    const AttributedString icons = hotelIcons(hotel, font);
    if (!icons.isEmpty()) {
        text.append({QString(' '), {.font = font}});
        text.append(icons);
    }
    return text;
}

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
