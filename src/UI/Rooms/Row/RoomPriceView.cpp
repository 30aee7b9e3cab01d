/*
 * Shows what an offer costs: its deals, a crossed-out or full price, the current price per room
 * and two business travel labels. show() stores the deals and fills the labels, then asks for a
 * layout. The deals view is configured only in layoutSubviews(), because it needs the final width.
 * arrange() stacks whatever is visible, so each label's hidden state has to be settled before it
 * runs.
 */
#include "UI/Rooms/Row/RoomPriceView.h"

#include "Core/DataModel/Reservation/Resvana.h"
#include "Core/Localization/Currencies/PriceText.h"
#include "Core/Localization/TranslatedStrings.h"
#include "Core/Rooms/RoomDeals.h"
#include "Core/Rooms/RoomSelection.h"
#include "Core/Tracking/EventLog.h"
#include "Core/Tracking/Funnel/ResvanaAnalytics.h"
#include "Core/Tracking/RZFlatExperimentsController.h"
#include "Platform/Foundation/Device.h"
#include "UI/Deals/DealsView.h"
#include "UI/DesignSystem/Labels/LabelStyles.h"
#include "UI/DesignSystem/Properties/PriceStyles.h"
#include "UI/Rooms/Labels/RoomBadges.h"
#include "UI/Rooms/Row/RoomLabels.h"
#include "UI/Rooms/Texts/RoomAttributedTexts.h"

// Logs an event when the hotel has no currency code. The experiment is asked first, so
// trackVariant() runs for each price shown, even if the currency is known.
static void logIfCurrencyIsMissing(const Resvana &stay, const RZRoomBlock &room)
{
    const Hotel &hotel = orEmpty(stay.hotel());
    if (trackVariant("ios_currency_analytics") == 0 || hotel.currencyCode)
        return;
    QVariantMap data{{"hotel_id", QString::number(hotel.hotel_id)},
                     {"searchOptions", trackingParametersForSearch(stay)}};
    // The key is left out for a room without an id, rather than sent with an empty value.
    if (!room.roomId.isEmpty())
        data["room_id"] = room.roomId;
    EventLog::skrell("currency_code_analytics_room_cell", data);
}

RoomPriceView::RoomPriceView()
    : dealsView_(std::make_shared<DealsView>()), fullPriceLabel_(makeRoomLabel()), currentPriceLabel_(makeRoomLabel()),
      bonusPointsLabel_(std::make_shared<BonusPointsLabel>()),
      budgetConformityLabel_(std::make_shared<BudgetConformityLabel>())
{
    setUserInteractionEnabled(false);
    addSubviews({dealsView_, fullPriceLabel_, currentPriceLabel_, bonusPointsLabel_, budgetConformityLabel_});
}

void RoomPriceView::show(const RZRoomBlock &room, const Hotel &hotel, TravelPurpose purpose)
{
    deals_ = dealsArray(room);
    dealsView_->setHidden(deals_.empty());
    showPrices(room);
    bonusPointsLabel_->show(room, purpose);
    budgetConformityLabel_->show(room, hotel);
    setNeedsLayout();
}

void RoomPriceView::showPrices(const RZRoomBlock &room)
{
    const Resvana &stay = *Resvana::currentResvana();
    const RoomAttributedTexts texts(room);
    const AttributedString priceForOthers = texts.lumaroStrikethroughRateString();
    // The Lumaro comparison price wins over the rack rate: the offer counts as discounted only if
    // there is no such price. If neither applies, priceForOthers is empty and so is the label's
    // text.
    const bool isDiscounted = priceForOthers.isEmpty() && room.rackRatePresentAndLargerThanPrice();
    showOrHide(*fullPriceLabel_, isDiscounted ? texts.fullPriceAndDiscountString() : priceForOthers);
    logIfCurrencyIsMissing(stay, room);

    const std::optional<double> amount = pricePerRoom(stay, room);
    // Without a price the label is emptied, so that a reused view doesn't keep the previous
    // offer's amount.
    if (!amount)
        return showOrHide(*currentPriceLabel_, {});
    AttributedString price =
        attributedPriceStringForString(formatPriceConverted(orEmpty(stay.hotel()).currencyCode, *amount), isDiscounted);
    if (texts.style().usesAlternateStyle())
        price.addAttributes({.color = Qt::white});
    // The counter's price covers the whole selection, so this one is marked as per room. The
    // suffix is appended after the white colour is applied and brings its own style.
    if (!modalRoomSelectionExperimentActive())
        price.append({" (" + translatedStringForTag("per_room") + ')', texts.style().basic()});
    showOrHide(*currentPriceLabel_, price);
}

void RoomPriceView::layoutSubviews()
{
    const TextAlignment alignment = Device::isTablet() ? TextAlignment::Center : TextAlignment::Natural;
    dealsView_->configure(deals_, 0, alignment, bounds().width());
    FrameLayoutView::layoutSubviews();
}

// Centred on a tablet, at the trailing edge on a phone.
QSizeF RoomPriceView::arrange(const FrameLayout &layout) const
{
    constexpr double gap = 4;
    double y = -gap;
    // Starting at -gap cancels the gap before the first label. Without deals, labels 20 and 24
    // high are placed at 0 and 24, and the view ends at 48. With deals, y starts at their height,
    // measured with the same arguments that configure() gets.
    if (!deals_.empty()) {
        y = DealsView::heightWithDeals(deals_, 0, layout.width());
        layout.place(*dealsView_, {0, 0, layout.width(), y});
    }
    for (UILabel *label : std::initializer_list<UILabel *>{fullPriceLabel_.get(), currentPriceLabel_.get(),
                                                           bonusPointsLabel_.get(), budgetConformityLabel_.get()}) {
        if (label->isHidden())
            continue;
        const QSizeF size = FrameLayout::fittingSize(*label, layout.width());
        const double spare = layout.width() - size.width();
        // On a tablet, a label 121 wide in a width of 180 leaves 59 to spare and starts at 30, as
        // 29.5 is rounded to a whole point; on a phone it starts at 59.
        layout.place(*label, {{Device::isTablet() ? std::round(spare / 2) : spare, y + gap}, size});
        y += gap + size.height();
    }
    // With nothing visible y is still -gap, which must not become a negative height.
    return {layout.width(), std::max(y, 0.0)};
}
