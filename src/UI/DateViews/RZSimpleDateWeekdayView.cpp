/*
 * Shows a title, a date and its weekday in a column of labels, and turns the chevron briefly when
 * tapped. The constructor builds the column once through arrange(). After that,
 * updateLabelProperties() sets the fonts for the current mode and updateDate() the localized
 * texts, and the setters call them only when a value really changes.
 */
#include "UI/DateViews/RZSimpleDateWeekdayView.h"

#include "Core/Localization/DisplayFormat.h"
#include "Core/Support/IconGlyph.h"
#include "Platform/Controls/UILabel.h"
#include "Platform/Views/Arrangement.h"
#include "UI/DesignSystem/Icons/IconLabel.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"
#include "UI/ViewUtilities/ScreenTraits.h"

RZSimpleDateWeekdayView::RZSimpleDateWeekdayView(const QRectF &frame)
    : PressableControl(frame), titleLabel_(std::make_shared<UILabel>()), dateLabel_(std::make_shared<UILabel>()),
      weekdayLabel_(std::make_shared<UILabel>()),
      downChevronLabel_(labelWithCustomFont(resvanaFontWithSize(14), IconGlyph::downChevron, resvanaBrightBlueColor()))
{
    setBackgroundColor(Qt::white);
    titleLabel_->setMinimumScaleFactor(0.5);
    titleLabel_->setTextColor(resvanaNavyBlueColor());
    dateLabel_->setTextColor(resvanaBrightBlueColor());
    weekdayLabel_->setTextColor(resvanaBrightBlueColor());
    arrange();
    // setCompactMode() acts only on a change, so the initial fonts have to be set here.
    updateLabelProperties();
    onTap([this] { didTapButton(); });
}

void RZSimpleDateWeekdayView::arrange()
{
    // A long date can shrink to 60% to leave room for the chevron and the gap of 8 before it.
    dateLabel_->setMinimumScaleFactor(0.6);
    const auto dateLine = rowOf({dateLabel_, downChevronLabel_}, 8, UIStackViewAlignment::Center);
    const auto lines = columnOf({titleLabel_, dateLine, weekdayLabel_}, 0, UIStackViewAlignment::Leading);
    // The labels only display, so touches on them are left to the control, which has the tap
    // handler.
    lines->setUserInteractionEnabled(false);
    addConstrainedSubviews(*this, {lines});
    // Since the column is centred, keeping its top inside the view keeps its bottom inside too.
    activate({
        lines->leading() == leading() + 10,
        lines->trailing() == trailing() - 10,
        lines->centerY() == centerY(),
        lines->top() >= top(),
    });
}

QString RZSimpleDateWeekdayView::title() const
{
    return titleLabel_->text();
}

void RZSimpleDateWeekdayView::setTitle(const QString &title)
{
    titleLabel_->setText(title);
}

void RZSimpleDateWeekdayView::setDate(QDate date)
{
    // The exchange stores the new date and returns the old one for the comparison, so setting the
    // same date again does no formatting.
    if (std::exchange(date_, date) != date)
        updateDate();
}

void RZSimpleDateWeekdayView::setCompactMode(bool compact)
{
    if (std::exchange(compactMode_, compact) != compact)
        updateLabelProperties();
}

void RZSimpleDateWeekdayView::updateLabelProperties()
{
    // The screen size matters only in compact mode; the regular fonts are the same on every
    // screen.
    const bool isLarge = iPhone6ScreenOrLarger();
    const UIFont compactCaption = isLarge ? resvanaBody() : resvanaBodySmall();
    const UIFont compactDate = isLarge ? resvanaSubtitleMedium() : resvanaBodyMedium();
    titleLabel_->setFont(compactMode_ ? compactCaption : resvanaSystemFourteen());
    // The weekday copies the title's font, so the title's must be set first.
    weekdayLabel_->setFont(titleLabel_->font());
    dateLabel_->setFont(compactMode_ ? compactDate : resvanaSystemSeventeen());
}

void RZSimpleDateWeekdayView::updateDate()
{
    // A change of language also leads here, possibly before any date has been set.
    if (!date_.isValid())
        return;
    dateLabel_->setText(inDisplayFormat(date_, DisplayFormat::dMMM, DateStyle{"dLLL", DateStyle::Form::Template}));
    weekdayLabel_->setText(inDisplayFormat(date_, DisplayFormat::cccc, DateStyle{"EEEE", DateStyle::Form::Template}));
}

void RZSimpleDateWeekdayView::didTapButton()
{
    UIView::animate(
        0.3, [&] { downChevronLabel_->setTransform(QTransform().rotate(180)); },
        [chevron = downChevronLabel_](bool) { chevron->setTransform({}); });
}

QString RZSimpleDateWeekdayView::defaultAccessibilityValue() const
{
    return inDisplayFormat(date_, DisplayFormat::EEEEdMMMM);
}
