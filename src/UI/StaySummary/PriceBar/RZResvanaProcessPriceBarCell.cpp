/*
 * Shows the total price of a stay and, below it, the conditions that apply. makeLayout() builds
 * the labels and ties them to keys, and setResvana() writes values under those keys and then calls
 * rebindProperties() to bring them into the views. The keys in both methods have to match, as do
 * the enabled and attributedTitle keys in the helpers. The question mark button tracks the tap and
 * runs the caller's callback.
 */
#include "UI/StaySummary/PriceBar/RZResvanaProcessPriceBarCell.h"

#include "Core/DataModel/Reservation/ResvanaPrices.h"
#include "Core/DataModel/Rooms/ChosenRooms.h"
#include "Core/Localization/DisplayFormat.h"
#include "Core/Localization/TranslatedStrings.h"
#include "Core/Rooms/FreeCancellationDateFormatter.h"
#include "Core/Tracking/GoogleAnalyticsHelper.h"
#include "Platform/Controls/UIButton.h"
#include "Platform/Views/Arrangement.h"
#include "ServerDrivenViews/Bindings/SSVBindings.h"
#include "UI/DesignSystem/Labels/TranslatedText.h"
#include "UI/DesignSystem/Shapes/RZSeparatorView.h"
#include "UI/DesignSystem/Text/TagStyles.h"
#include "UI/PropertyPage/PageLayout.h"
#include "UI/StaySummary/SummaryLabel.h"

const SSVShippedLayout RZResvanaProcessPriceBarCell::shippedLayout("RZResvanaProcessPriceBarCell",
                                                                   &RZResvanaProcessPriceBarCell::makeLayout);

// Makes the value for one condition row, which reads it through paths such as
// creditCardPolicy.enabled. Plain text gets the subtitle font and text in b tags the medium one.
static QVariantMap priceBarCondition(bool isEnabled, const QString &title)
{
    const TagStyles styles{{"", {.font = resvanaSubtitle()}}, {"b", {.font = resvanaSubtitleMedium()}}};
    return {{"enabled", isEnabled},
            {"attributedTitle", QVariant::fromValue(attributedStringWithString(title, styles))}};
}

static QVariantMap priceBarCancellationPolicy(const Resvana &stay)
{
    const QDateTime deadline = findEarliestRefundableUntilDate(stay.roomBlocks());
    // Without a valid deadline there is no title to give, and the row is hidden by enabled alone.
    if (!deadline.isValid())
        return {{"enabled", false}};
    const QTimeZone zone = cancellationZone(*stay.hotel());
    // One second is added because the text names the day before which cancelling is free: a
    // deadline of 23:59:59 on 4 May becomes midnight, so the text says 5 May. The day is taken in
    // the hotel's cancellation zone.
    const QString day = inDisplayFormat(deadline.addSecs(1), DisplayFormat::dMMMy, DateStyle{"d MMM yyyy"}, zone);
    const QString text = translatedStringForTag("ios_bp_price_bar_free_cancelation_before", day);
    return priceBarCondition(true, withPropertysTime(text, deadline, zone));
}

static std::shared_ptr<UIView> priceBarConditionRow(const QString &key, const QColor &color)
{
    const auto label = styledLabel(resvanaSubtitle(), color, 0);
    declareBinding(*label, "attributedTextKeypath", key + ".attributedTitle");
    auto row = columnOf({std::make_shared<RZSeparatorView>(), label}, 10);
    // Bound on the column and not on the label, so that the separator disappears with the text.
    declareBinding(*row, "hiddenPredicate", key + ".enabled == NO");
    return row;
}

RZResvanaProcessPriceBarCell::RZResvanaProcessPriceBarCell(std::function<void()> showTermsAndConditionsPopUpDialog)
    : SSVTableViewCell("RZResvanaProcessPriceBarCell", UITableViewCellStyle::Default, {}),
      showConditions_(std::move(showTermsAndConditionsPopUpDialog))
{
    setSelectionStyle(UITableViewCellSelectionStyle::None);
    addAction("onQuestionMarkAction", [this] { onQuestionMarkAction(); });
}

std::shared_ptr<UIView> RZResvanaProcessPriceBarCell::makeLayout()
{
    const auto title = styledLabel(resvanaHeader2(), resvanaNavyBlueColor(), 0);
    const auto userPrice = styledLabel(resvanaTitleBold(), resvanaNavyBlueColor());
    const auto hotelPrice = styledLabel(resvanaBody(), resvanaGrayColor());
    declareBinding(*title, "textKeypath", "title");
    declareBinding(*userPrice, "textKeypath", "totalPriceUser");
    declareBinding(*hotelPrice, "textKeypath", "totalPriceHotel");

    const auto help = std::make_shared<UIButton>(UIButtonType::System);
    help->titleLabel()->setFont(resvanaFontWithSize(22));
    help->setTitle("ricon-questionhelp");
    setAccessibilityText(*help, "conditions");
    help->onTap([this] { onQuestionMarkAction(); });
    // These three keep their width, so a long title wraps in the space that is left.
    for (const auto &view : std::initializer_list<std::shared_ptr<UIView>>{userPrice, hotelPrice, help})
        keepNaturalWidth(*view);

    const auto rows = columnOf({rowOf({title, userPrice, hotelPrice, help}, 6, UIStackViewAlignment::Center),
                                priceBarConditionRow("creditCardPolicy", resvanaGreenColor()),
                                priceBarConditionRow("cancellationPolicy", resvanaGreenColor()),
                                priceBarConditionRow("deposit", resvanaGrayColor01())},
                               10);
    return withMargins(rows, pageRowInsets);
}

void RZResvanaProcessPriceBarCell::setResvana(const Resvana &stay)
{
    // Decides between the first and last rows, which exclude each other: without a card the green
    // note shows, and with one the deposit line shows if there are conditions.
    const bool needsCard = !noCCRequiredOrNotRequiredForTonight(*stay.hotel());
    // True if some room has special conditions or the stay is not pay later, so either one is
    // enough.
    const bool hasConditions = someRoomsHasSpecialConditions(stay.roomBlocks()) || !isPayLater(stay);

    SSVBindingsDictionary &objects = *boundObjects();
    // The translation takes an argument, so an empty one is passed to keep just the words, and
    // trimmed() removes any space left at the ends.
    objects.set("title", translatedStringForTag("total_price", QString()).trimmed());
    objects.set("totalPriceUser", totalPriceInUserCurrencyString(stay));
    // With equal currencies the second price would repeat the first, so it is left empty.
    // Otherwise it stands in parentheses.
    objects.set("totalPriceHotel",
                isHotelAndUserCurrencyEqual(stay) ? QString("")
                                                  : QString("(%1)").arg(totalPriceInHotelCurrencyString(stay)));
    objects.set("creditCardPolicy", priceBarCondition(!needsCard, translatedStringForTag("ios_bp_price_bar_no_cc")));
    objects.set("cancellationPolicy", priceBarCancellationPolicy(stay));
    objects.set("deposit",
                priceBarCondition(needsCard && hasConditions,
                                  translatedStringForTag("ios_bp_price_bar_cancel_depost_conditions")));
    // Comes after all the values are set, so that the views take them in together.
    rebindProperties();
}

void RZResvanaProcessPriceBarCell::onQuestionMarkAction() const
{
    GoogleAnalyticsHelper::trackEvent("price_bar_conditions_button_tapped", "resvana_process");
    showConditions_();
}
