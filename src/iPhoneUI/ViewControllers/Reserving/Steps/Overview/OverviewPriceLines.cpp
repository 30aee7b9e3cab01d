/*
 * Builds the priced lines of a stay's summary as stacked views. Each public function reads the
 * stay once and returns a new view, so the lines don't follow later changes and the caller has to
 * build them again. The rooms form a column of offers, each of them a column with its name and
 * price rows, a budget badge if the budget is known, and the details. The priced rows share one
 * layout, in which the amount keeps its natural width beside the text.
 */
#include "iPhoneUI/ViewControllers/Reserving/Steps/Overview/OverviewPriceLines.h"

#include "Core/Bonus/RZBonusManager.h"
#include "Core/DataModel/Hotel/HotelPrices.h"
#include "Core/DataModel/Loyalty/RZLumaroFreebiesHelper.h"
#include "Core/DataModel/Reservation/ResvanaPrices.h"
#include "Core/Localization/Currencies/PriceText.h"
#include "Core/Localization/NumberText.h"
#include "Core/Localization/TranslatedStrings.h"
#include "Core/Reserving/Form/FormOptions.h"
#include "Core/Reserving/Form/SelectedRoomTexts.h"
#include "Core/Rooms/Recommendations/RecommendedExtraBeds.h"
#include "Core/Rooms/RoomTexts.h"
#include "Core/Stores/Results/SearchSummaries.h"
#include "FoundationExtensions/StringUtilities.h"
#include "Platform/Views/Arrangement.h"
#include "UI/DesignSystem/Icons/IconLabel.h"
#include "UI/DesignSystem/Labels/RZUILabel.h"
#include "UI/DesignSystem/Properties/HotelAttributedTexts.h"
#include "UI/DesignSystem/Shapes/RZSeparatorView.h"
#include "UI/StaySummary/SummaryLabel.h"

namespace {

struct RoomLineStyle
{
    UIFont nameFont;
    QColor nameColor, priceColor, detailColor;
};

// The values follow the field order of RoomLineStyle: name font, name color, price color, detail
// color. The last three have the same type, so a swap would still compile.
RoomLineStyle styleOfRoomLines(RoomLines lines)
{
    if (lines == RoomLines::OnePerRoom)
        return {resvanaBody(), resvanaNavyBlueColor(), resvanaGrayColor01(), resvanaGrayColor()};
    return {resvanaBodyMedium(), resvanaBrightBlueColor(), resvanaNavyBlueColor(), resvanaNavyBlueColor()};
}

std::shared_ptr<UIView> amountLabel(const QString &text, const UIFont &font, const QColor &color)
{
    auto label = styledLabel(text, font, color);
    keepNaturalWidth(*label);
    return label;
}

std::shared_ptr<UIView> pricedLine(std::vector<std::shared_ptr<UIView>> views)
{
    return rowOf(std::move(views), 6, UIStackViewAlignment::FirstBaseline);
}

std::shared_ptr<UIView> budgetBadge(const Hotel &hotel, const RZRoomBlock &room)
{
    const AttributedString text = budgetConformityBadgeText(roomIsWithinBudget(hotel, room));
    const auto badge = std::make_shared<RZUILabel>();
    badge->setIntrinsicContentSizeInset({10, 4});
    badge->setTextAlignment(TextAlignment::Center);
    badge->setAttributedText(text);
    // The label paints its whole background in the color of the text's first character, so the
    // padding and the rounded corners get it too. A text without one leaves the badge transparent.
    badge->setBackgroundColor(text.attributesAt(0).backgroundColor.value_or(Qt::transparent));
    badge->layer()->setCornerRadius(3);
    // The wrapping column holds the badge at its own width on the trailing edge, where the offer's
    // column could stretch it.
    return columnOf({badge}, 0, UIStackViewAlignment::Trailing);
}

// The extras, the charges and the meals of all selected rooms of the offer.
QString roomDetailsText(const Resvana &stay, const RZRoomBlock &room)
{
    return joinedNonEmpty({choicesTextForRoom(stay, room), chargesTextForRoom(stay, room),
                           mealPlanPolicyWithoutIcon(room),
                           recommendedExtraBedPrices(*stay.hotel(), room.blockId, stay.numberOfNights())},
                          "\n");
}

std::shared_ptr<UIView> linesOfOffer(const Resvana &stay, const RZRoomBlock &room, RoomLines lines)
{
    const RoomLineStyle style = styleOfRoomLines(lines);
    auto column = columnOf({}, 4);
    const auto addLine = [&](const QString &name, const QString &price) {
        column->addArrangedSubview(pricedLine({summaryLabel(name, style.nameFont, style.nameColor),
                                               amountLabel(price, resvanaBody(), style.priceColor)}));
    };

    const int count = stay.bookedCountForRoom(room);
    // Three rooms of one offer give either one line that starts with "3 x" and has the offer's
    // price, or three lines with the price of a single room. A single room doesn't get a count: it
    // takes the loop below with one pass.
    if (lines == RoomLines::OnePerOffer && count > 1) {
        addLine(QStringLiteral("%1 x %2").arg(count).arg(room.name), priceWithoutAddonsString(stay, room));
    } else {
        for (int index = 0; index < count; ++index)
            addLine(room.name, singleRoomPriceWithoutAddonsString(stay, room));
    }
    if (hasKnownBudget(*stay.hotel()))
        column->addArrangedSubview(budgetBadge(*stay.hotel(), room));
    column->addArrangedSubview(summaryLabel(roomDetailsText(stay, room), resvanaBodySmall(), style.detailColor));
    return column;
}

} // namespace

std::shared_ptr<UIView> overviewRoomLines(const Resvana &stay, RoomLines lines)
{
    auto offers = columnOf({}, 12);
    for (const auto &room : stay.roomBlocks())
        offers->addArrangedSubview(linesOfOffer(stay, *room, lines));
    return offers;
}

std::shared_ptr<UIView> overviewTotalLine(const Resvana &stay)
{
    const auto converted =
        amountLabel(totalPriceInUserCurrencyString(stay), resvanaBodyMedium(), resvanaBrightBlueColor());
    // With equal currencies the total would appear twice. A stack view gives a hidden view no
    // space, so the row closes up.
    converted->setHidden(isHotelAndUserCurrencyEqual(stay));
    const auto line = pricedLine(
        {summaryLabel(translatedStringForTag("total_price", QString()).trimmed(), resvanaHeader2()), converted,
         amountLabel(totalPriceInHotelCurrencyString(stay), resvanaTitleBold(), resvanaNavyBlueColor())});
    return columnOf({std::make_shared<RZSeparatorView>(), line}, 12);
}

std::shared_ptr<UIView> overviewLumaroDiscountLine(const Resvana &stay)
{
    double savings = 0;
    for (const auto &room : stay.roomBlocks())
        savings += room->isLumaroDeal ? room->lumaroRateSavings() : 0;
    // A stay without rooms has savings of 0 and leaves here, so front() below has a room to
    // return.
    if (savings <= 0 || !RZLumaroFreebiesHelper::checkStrikethroughRatesAvailable())
        return nullptr;

    const auto mark = labelWithCustomFont(resvanaFontWithSize(12), "ricon-loyalty", resvanaYellowColor());
    keepNaturalWidth(*mark);
    // The sum is formatted in the first room's currency, which relies on all rooms of a stay
    // sharing one.
    const QString amount = formatPriceConverted(stay.roomBlocks().front()->currencyCode, savings);
    return pricedLine(
        {mark, summaryLabel(translatedStringForTag("ios_lu_book_details_discount_included"), resvanaBodySmall()),
         amountLabel(amount, resvanaBoldSmallerLight(), resvanaYellowColor())});
}

std::shared_ptr<UIView> overviewBonusLine(const Resvana &stay)
{
    // A stay with 0 points gets no line, even if it asks for a bonus number.
    if (!asksForBonusNumber(stay) || stay.bonusPoints() < 1)
        return nullptr;
    return pricedLine({summaryLabel(RZBonusManager::sharedInstance().program()->pointName(), resvanaBody()),
                       amountLabel(numberText(stay.bonusPoints()), resvanaBodyMedium(), resvanaNavyBlueColor())});
}
