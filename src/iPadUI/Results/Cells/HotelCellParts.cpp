/*
 * Builds the texts and small views that the hotel cells share. The text functions return an empty
 * text when there is nothing to show, and showText then hides the label, so callers needn't check
 * first. Each text comes with its own colours, which showText can replace with white for a marked
 * row. The views are returned unplaced, and their position is up to the caller.
 */
#include "iPadUI/Results/Cells/HotelCellParts.h"

#include "Core/DataModel/Hotel/HotelPhotos.h"
#include "Core/DataModel/Hotel/HotelPrices.h"
#include "Core/DataModel/Reservation/Resvana.h"
#include "Core/Localization/Currencies/PriceText.h"
#include "Core/Localization/RightToLeftText.h"
#include "Core/Localization/Strings/ResultsStrings.h"
#include "Core/Localization/UnitText.h"
#include "UI/DesignSystem/Labels/LabelStyles.h"
#include "UI/DesignSystem/Labels/RZInsetLabel.h"
#include "UI/DesignSystem/Labels/TranslatedText.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"
#include "UI/Images/URLImageView.h"

void showText(UILabel &label, AttributedString text, bool inWhite)
{
    // White replaces the text's own colours, including the red of an urgent price. The text was
    // passed by value, so the caller's copy keeps them.
    if (inWhite)
        text.addAttributes({.color = QColor(Qt::white)});
    showOrHide(label, text);
}

AttributedString attributedCheckInStringForHotel(const Hotel &hotel, double fontSize, const QColor &color)
{
    if (hotel.soldout || !shouldShowReinforcementMessage(hotel))
        return {};
    // Without a known end of check-in another template is used, so that the sentence has no blank
    // where the time would be.
    const TranslationTag tag = hotel.checkInUntil.words.isEmpty() ? "ios_local_checkin_time_sr_fmt_from"_tag
                                                                  : "ios_local_checkin_time_sr_fmt"_tag;
    AttributedString text{translatedStringForTag(tag), {.font = UIFont::systemFont(fontSize), .color = color}};
    // Looks up each placeholder just before replacing it, since translations may order them
    // differently and the first replacement moves what follows: "14:00" is two characters shorter
    // than "${from}". A placeholder that the translation lacks is skipped.
    const auto fillIn = [&](const QString &placeholder, const StatedTime &time) {
        if (const qsizetype at = text.string().indexOf(placeholder); at >= 0)
            text.replace(at, placeholder.size(),
                         {time.text(), {.font = UIFont::boldSystemFont(fontSize), .color = color}});
    };
    fillIn("${from}", hotel.checkInFrom);
    fillIn("${until}", hotel.checkInUntil);
    return text;
}

static QString textBeforePrice(bool isJapaneseOrChinese)
{
    const int nights = Resvana::currentResvana()->searchOptions()->numberOfNights();
    // In Japanese and Chinese only the number of nights stands before the price; cardPriceText
    // adds the word for "from" after it.
    if (isJapaneseOrChinese)
        return nightsText(nights);
    return nights == 1 ? translatedStringForTag("night_from") : localizedNightsFrom(nights);
}

AttributedString cardPriceText(const Hotel &hotel)
{
    const double amount = minPriceAmount(hotel);
    // A negative amount means that there is no price, while 0 is a case of its own below: -1 gives
    // an empty text, 0 gives "not available" and 210 gives a price.
    if (hotel.soldout || amount < 0)
        return {};
    // Either reason is enough, and it turns both the words and the amount red.
    const bool isUrgent = hasUrgency(hotel) || hotel.checkinTodayUntilMinutes > 0;
    const TextAttributes words{.font = resvanaBody(), .color = isUrgent ? resvanaRedColor() : resvanaGrayColor01()};
    const TextAttributes price{.font = resvanaTitleBold(),
                               .color = isUrgent ? resvanaRedColor() : resvanaOrangeColor()};
    if (amount == 0)
        return {translatedStringForTag("not_available"), price};

    const bool isJapaneseOrChinese = ResvanaI18N::currentLanguageCode().isJapaneseOrChinese();
    AttributedString text{textBeforePrice(isJapaneseOrChinese) + ' ', words};
    // Enclosed so that the currency and digits keep their order inside a right-to-left sentence.
    text.append({bidiEnclose(formatPriceConverted(hotel.currencyCode, amount)), price});
    if (isJapaneseOrChinese)
        text.append({translatedStringForTag("ios_sr_from_cj"), words});
    return text;
}

std::shared_ptr<URLImageView> makeHotelPhotoView()
{
    const auto view = std::make_shared<URLImageView>();
    view->setFill(true);
    view->setCornerRadius(0);
    view->setBackgroundColor(resvanaGrayColor05());
    return view;
}

void showHotelPhoto(URLImageView &view, const Hotel &hotel)
{
    view.setPhoto(std::make_shared<URLImage>(mainPicture150URL(hotel).URL));
    view.loadImage();
}

std::shared_ptr<UIView> makeFavoriteRibbon()
{
    // Mirrored for right-to-left languages, where the trailing corner is on the left.
    auto ribbon = std::make_shared<UIImageView>(UIImage::named("heart_triangle_corner").flippedForRightToLeft());
    ribbon->setIsAccessibilityElement(true);
    setAccessibilityText(*ribbon, "swipe_favourite");
    return ribbon;
}

std::shared_ptr<RZInsetLabel> makeRowCounterLabel()
{
    auto label = badgeLabel(resvanaBoldSmall(), resvanaNavyBlueColor(), {2, 6, 2, 6}, 4);
    // Screen readers skip the number.
    label->setAccessibilityElementsHidden(true);
    return label;
}
