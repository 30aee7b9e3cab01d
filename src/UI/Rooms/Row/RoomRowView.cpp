/*
 * Composes an offer's row from its summary, traits, price and room counter, and passes each of
 * them the same room in show(). The device type decides the layout: one stack with a horizontal
 * line on a phone, three columns with two vertical lines on a tablet. Only a tablet gets the
 * lowest price badge, which is created anew or dropped on each show().
 */
#include "UI/Rooms/Row/RoomRowView.h"

#include "Core/Rooms/RoomSelection.h"
#include "Core/Stores/Results/LowestViewedPriceManager.h"
#include "Platform/Foundation/Device.h"
#include "UI/DesignSystem/Properties/LowestViewedPriceView.h"

static constexpr double roomRowMargin = 16;

RoomRowView::RoomRowView(const RoomCountControl::Actions &actions)
    : counter_(std::make_shared<RoomCountControl>(actions))
{
    addSubviews({summary_, traits_, price_, counter_, separators_[0], separators_[1]});
}

void RoomRowView::show(const RZRoomBlock &room, const Hotel &hotel, TravelPurpose purpose)
{
    // The summary subtracts the selection only while the reserve button adds rooms. Both parts
    // read addsRooms(), so it has to be set before show() is called.
    summary_->show(room, counter_->addsRooms() && modalRoomSelectionExperimentActive());
    traits_->show(room, hotel);
    price_->show(room, hotel, purpose);
    counter_->show(room, hotel);
    if (Device::isTablet())
        updateLowestPriceView(room, hotel);
    setNeedsLayout();
}

void RoomRowView::setSeparatorColor(const QColor &color)
{
    for (const auto &separator : separators_)
        separator->setBackgroundColor(color);
}

void RoomRowView::updateLowestPriceView(const RZRoomBlock &room, const Hotel &hotel)
{
    // The old badge goes first, whatever the answer for the new offer is; otherwise a reused row
    // would keep it or collect several.
    if (const auto shown = std::exchange(lowestViewedPriceView_, nullptr))
        shown->removeFromSuperview();
    LowestViewedPriceManager &prices = LowestViewedPriceManager::sharedInstance();
    if (!prices.shouldPresentLowestPricedViewForRoom(room, hotel))
        return;
    const auto badge = std::make_shared<LowestViewedPriceView>(prices.localizedCityDisplayName());
    badge->correctLeadingMarginTo(80);
    addSubview(badge);
    lowestViewedPriceView_ = badge;
}

QSizeF RoomRowView::arrange(const FrameLayout &layout) const
{
    return {layout.width(), Device::isTablet() ? arrangeForTablet(layout) : arrangeForPhone(layout)};
}

double RoomRowView::arrangeForPhone(const FrameLayout &layout) const
{
    constexpr double margin = roomRowMargin;
    double y = layout.stack(*summary_, 0, margin, margin, margin);
    // The line sits midway in the gap of 21: 10 above it, 1 for itself and 10 below. A summary 60
    // high ends at 76, the line is at 86 and the traits start at 97. Only this separator is placed
    // on a phone.
    layout.place(*separators_[0], {margin, y + 10, layout.width() - 2 * margin, 1});
    y = layout.stack(*traits_, y, 21, margin, margin);
    y = layout.stack(*price_, y, 8, margin, margin);
    return layout.stack(*counter_, y, 8, margin, margin) + margin;
}

double RoomRowView::arrangeForTablet(const FrameLayout &layout) const
{
    constexpr double margin = roomRowMargin, priceWidth = 180, badgeHeight = 40;
    const double width = layout.width();
    // Columns are measured from the trailing edge. At a width of 768 the price column starts at
    // 768 - 180 - 32 = 556 and the traits column at 556 * 0.55 = 305.8, rounded to 306. Inside
    // their margins, summary, traits and price are then 274, 218 and 180 wide.
    const double priceStart = width - priceWidth - 2 * margin;
    const double traitsStart = std::round(priceStart * 0.55);

    const double summaryEnd = layout.stack(*summary_, 0, margin, margin, width - traitsStart + margin);
    const double traitsEnd = layout.stack(*traits_, 0, margin, traitsStart + margin, width - priceStart + margin);
    const double priceEnd = layout.stack(*price_, 0, margin, priceStart + margin, margin);
    const double counterEnd = layout.stack(*counter_, priceEnd, 10, priceStart + margin, margin);
    // The price itself isn't compared, since the counter is stacked below it. The separators reach
    // down to the longest column.
    const double bottom = std::max({summaryEnd, traitsEnd, counterEnd});
    layout.place(*separators_[0], {traitsStart, margin, 1, bottom - margin});
    layout.place(*separators_[1], {priceStart, margin, 1, bottom - margin});

    // The badge spans the full width below the columns and ends the row with no margin under it,
    // so it adds exactly its own 40 to the height.
    if (!lowestViewedPriceView_)
        return bottom + margin;
    layout.place(*lowestViewedPriceView_, {0, bottom + margin, width, badgeHeight});
    return bottom + margin + badgeHeight;
}
