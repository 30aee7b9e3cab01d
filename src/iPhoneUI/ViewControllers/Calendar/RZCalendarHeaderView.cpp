/*
 * Builds a header strip whose height and contents depend on the mode: a weekday row, a month title
 * with two arrows, or the title above the weekdays, with a thin line at the top and bottom. The
 * mode is used only during construction. Arrow taps go to the delegate and do not change the
 * month; the new month has to come back through setMonth.
 */
#include "iPhoneUI/ViewControllers/Calendar/RZCalendarHeaderView.h"

#include "Platform/Controls/UIButton.h"
#include "Platform/Controls/UILabel.h"
#include "Platform/Views/Arrangement.h"
#include "UI/DesignSystem/Labels/TranslatedText.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"
#include "iPhoneUI/ViewControllers/Calendar/CalendarTexts.h"
#include "iPhoneUI/ViewControllers/Calendar/Month/RZCalendarWeekdayCollectionView.h"

static constexpr double titleHeight = 30;

static double heightInMode(RZCalendarHeaderMode mode)
{
    switch (mode) {
    case RZCalendarHeaderMode::Weekdays: return 36;
    case RZCalendarHeaderMode::Month: return titleHeight;
    case RZCalendarHeaderMode::MonthAndWeekdays: break;
    }
    // The combined mode: 30 for the title leaves 18 for the weekdays.
    return 48;
}

// Takes only the width from the frame. The origin is set to zero and the height comes from the
// mode.
RZCalendarHeaderView::RZCalendarHeaderView(const QRectF &frame, RZCalendarHeaderMode mode)
    : UIView({0, 0, frame.width(), heightInMode(mode)})
{
    const double width = bounds().width(), height = bounds().height();
    // Doubles as the test for a title: above zero means the mode has one. The weekdays fill the
    // rest, from 0 to 36 alone or from 30 to 48 under the title.
    const double top = mode == RZCalendarHeaderMode::Weekdays ? 0 : titleHeight;
    if (mode != RZCalendarHeaderMode::Month) {
        const auto weekdays = std::make_shared<RZCalendarWeekdayCollectionView>(QRectF(0, top, width, height - top));
        weekdays->setAutoresizingMask(FlexibleWidth);
        if (top > 0)
            weekdays->setBackgroundColor(Qt::transparent);
        addSubview(weekdays);
    }
    if (top > 0)
        addTitle();
    // The lines are added last, so they lie over the other subviews. In Month mode they sit at y =
    // 0 and y = 29.
    addLine(0);
    addLine(height - 1);
}

void RZCalendarHeaderView::addTitle()
{
    titleLabel_ = std::make_shared<UILabel>(QRectF(0, 0, bounds().width(), titleHeight));
    titleLabel_->setAutoresizingMask(FlexibleWidth);
    titleLabel_->setTextAlignment(TextAlignment::Center);
    titleLabel_->setFont(resvanaHeading1Light());
    titleLabel_->setTextColor(resvanaNavyBlueColor());
    titleLabel_->setAccessibilityTraits(TraitHeader);
    addSubview(titleLabel_);
    // The title label has to exist by now, because addArrow centres the arrow on it.
    prevButton_ = addArrow("arrowIcon_left", "previous");
    prevButton_->onTap([this] {
        if (delegate_)
            delegate_->didTapPrevButtonOncalendarHeaderView(*this);
    });
    nextButton_ = addArrow("arrowIcon", "next");
    nextButton_->onTap([this] {
        if (delegate_)
            delegate_->didTapNextButtonOncalendarHeaderView(*this);
    });
    // Leading and trailing edges swap sides in right-to-left layouts, matching the flipped arrow
    // images.
    activate({
        prevButton_->leading() == leading(),
        nextButton_->trailing() == trailing(),
    });
}

std::shared_ptr<UIButton> RZCalendarHeaderView::addArrow(const QString &image, TranslationTagArgument name)
{
    // Larger than the title's height of 30, so the arrow, centred at y = 15, reaches from -7 to
    // 37.
    constexpr double size = 44;
    auto arrow = std::make_shared<UIButton>();
    arrow->setImage(UIImage::named(image).flippedForRightToLeft());
    setAccessibilityText(*arrow, name);
    // The arrow must be in the view hierarchy before constraints tie it to the title.
    addConstrainedSubviews(*this, {arrow});
    activate({arrow->width() == size, arrow->height() == size, arrow->centerY() == titleLabel_->centerY()});
    return arrow;
}

void RZCalendarHeaderView::addLine(double y)
{
    const auto line = std::make_shared<UIView>(QRectF(0, y, bounds().width(), 1));
    line->setAutoresizingMask(FlexibleWidth);
    line->setBackgroundColor(resvanaGrayColor04());
    addSubview(line);
}

void RZCalendarHeaderView::setMonth(QDate month)
{
    // Without a title, in Weekdays mode, the call has no effect.
    if (titleLabel_)
        titleLabel_->setText(calendarMonthTitle(month));
}
