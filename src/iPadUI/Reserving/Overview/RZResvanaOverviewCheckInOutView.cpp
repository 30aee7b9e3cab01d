/*
 * Shows check-in and check-out as pairs of title and date, side by side if the width allows and
 * otherwise one below the other. A pair is measured from its current texts, so setting new dates
 * asks for another layout, in which arrange() chooses the positions and returns the height.
 */
#include "iPadUI/Reserving/Overview/RZResvanaOverviewCheckInOutView.h"

#include "Core/DataModel/Reservation/Resvana.h"
#include "Core/Localization/DisplayFormat.h"
#include "Core/Localization/LabelText.h"
#include "Core/Localization/TranslatedStrings.h"
#include "Platform/Controls/UILabel.h"
#include "UI/DesignSystem/Labels/LabelStyles.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"

static constexpr double dayTitleGap = 4;

RZResvanaOverviewCheckInOutView::Day::Day(const QString &name)
    : title(styledLabel(resvanaHeader2(), resvanaNavyBlueColor())),
      date(styledLabel(resvanaSubtitle(), resvanaNavyBlueColor()))
{
    title->setText(withColon(name));
}

QSizeF RZResvanaOverviewCheckInOutView::Day::size() const
{
    const QSizeF titleSize = FrameLayout::fittingSize(*title);
    // The height is the title's alone; place() centres both labels on the middle of it.
    return {titleSize.width() + dayTitleGap + FrameLayout::fittingSize(*date).width(), titleSize.height()};
}

void RZResvanaOverviewCheckInOutView::Day::place(const FrameLayout &layout, const QPointF &origin) const
{
    const double middle = origin.y() + size().height() / 2;
    const QRectF titleFrame = layout.placeCentered(*title, origin.x(), middle);
    layout.placeCentered(*date, titleFrame.right() + dayTitleGap, middle);
}

RZResvanaOverviewCheckInOutView::RZResvanaOverviewCheckInOutView()
    : checkIn_(translatedStringForTag("check_in")), checkOut_(translatedStringForTag("check_out"))
{
    addSubviews({checkIn_.title, checkIn_.date, checkOut_.title, checkOut_.date});
}

void RZResvanaOverviewCheckInOutView::setResvana(const Resvana &stay)
{
    checkIn_.date->setText(weekdayDateText(stay.checkin()));
    checkOut_.date->setText(weekdayDateText(stay.checkout()));
    setNeedsLayout();
}

QSizeF RZResvanaOverviewCheckInOutView::arrange(const FrameLayout &layout) const
{
    const QPointF beside(checkIn_.size().width() + 40, 0), below(0, checkIn_.size().height() + 4);
    // If check-in is 180 wide, check-out would start at 220. Being 170 wide it needs 390, so it
    // fits a width of 400 but goes below at 380. With titles 20 high, the view is then 44 high
    // instead of 20.
    const QPointF checkOutOrigin = beside.x() + checkOut_.size().width() <= layout.width() ? beside : below;
    checkIn_.place(layout, {});
    checkOut_.place(layout, checkOutOrigin);
    return {layout.width(), checkOutOrigin.y() + checkOut_.size().height()};
}
