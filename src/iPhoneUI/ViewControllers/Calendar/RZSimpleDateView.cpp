/*
 * Shows a title above a formatted date, with a transparent-looking layer of interaction supplied
 * by one button that covers both labels. The button takes the taps and carries the accessibility
 * label and value. Changes to the date, compact mode, language or current day all end in
 * updateDate, which rewrites the date label from the stored date.
 */
#include "iPhoneUI/ViewControllers/Calendar/RZSimpleDateView.h"

#include "Core/Localization/DisplayFormat.h"
#include "Core/Localization/RZSettings.h"
#include "Core/Localization/ResvanaI18N.h"
#include "Platform/Controls/UIButton.h"
#include "Platform/Controls/UILabel.h"
#include "Platform/Layout/UILayoutGuide.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"
#include "UI/ViewUtilities/ScreenTraits.h"
#include "iPhoneUI/ViewControllers/Calendar/Month/NightMark.h"

RZSimpleDateView::RZSimpleDateView(const QRectF &frame)
    : UIView(frame), titleLabel_(std::make_shared<UILabel>()), dateLabel_(std::make_shared<UILabel>()),
      button_(std::make_shared<UIButton>())
{
    setBackgroundColor(Qt::white);
    arrange();
    updateLabelProperties();
    alignTexts();
    // The mark for yesterday depends on the current day, so the text is rebuilt when the day
    // changes.
    dayChanges_ = Calendar::observeToday([this] { updateDate(); });
}

void RZSimpleDateView::arrange()
{
    // Two invisible spacers of equal height centre the labels vertically. In a view 60 high with
    // labels totalling 40, each spacer gets 10.
    const auto above = std::make_shared<UILayoutGuide>(), below = std::make_shared<UILayoutGuide>();
    addLayoutGuide(above);
    addLayoutGuide(below);
    for (const auto &label : {titleLabel_, dateLabel_}) {
        label->setTranslatesAutoresizingMaskIntoConstraints(false);
        label->setMinimumScaleFactor(0.5);
        // The button is the only accessibility element.
        label->setIsAccessibilityElement(false);
        addSubview(label);
        // Fixed left and right edges, not leading and trailing; alignTexts handles the reading
        // direction.
        activate({label->left() == left() + 10, label->right() == right() - 10});
    }
    // A minimum, kept in a member so that setTopPadding can change its constant. The lower spacer
    // has the same height, so the minimum applies at the bottom too.
    topPadding_ = above->height() >= 0;
    activate({
        topPadding_,
        above->top() == top(),
        titleLabel_->top() == above->bottom(),
        dateLabel_->top() == titleLabel_->bottom(),
        below->top() == dateLabel_->bottom(),
        below->bottom() == bottom(),
        below->height() == above->height(),
    });
    button_->setFrame(bounds());
    button_->setAutoresizingMask(FlexibleSize);
    // Added last, so it lies over the labels and receives the touches.
    addSubview(button_);
}

// Compact mode uses the body fonts on small screens only. The method overwrites fonts and colours
// set from outside through the labels, and finishes by writing the date again.
void RZSimpleDateView::updateLabelProperties()
{
    const bool isLarge = iPhone6ScreenOrLarger();
    titleLabel_->setFont(compactMode_ && !isLarge ? resvanaBodyLight() : resvanaSubtitleLight());
    titleLabel_->setTextColor(resvanaGrayColor01());
    dateLabel_->setFont(!compactMode_ ? resvanaSystemSeventeen()
                            : isLarge ? resvanaSubtitleMedium()
                                      : resvanaBodyMedium());
    dateLabel_->setTextColor(resvanaNavyBlueColor());
    updateDate();
}

void RZSimpleDateView::languageDidChange()
{
    alignTexts();
    updateDate();
}

void RZSimpleDateView::alignTexts()
{
    for (const auto &label : {titleLabel_, dateLabel_})
        label->setTextAlignment(RZSettings::shared()->isRTL() ? TextAlignment::Right : TextAlignment::Left);
}

QString RZSimpleDateView::title() const
{
    return titleLabel_->text();
}

void RZSimpleDateView::setTitle(const QString &title)
{
    titleLabel_->setText(title);
    // The labels are hidden from accessibility, so the button has to repeat the title.
    button_->setAccessibilityLabel(title);
}

void RZSimpleDateView::setDate(QDate date)
{
    // An equal date is skipped, even if the label's text has been changed directly since.
    if (std::exchange(date_, date) != date)
        updateDate();
}

void RZSimpleDateView::setCompactMode(bool compact)
{
    if (std::exchange(compactMode_, compact) != compact)
        updateLabelProperties();
}

void RZSimpleDateView::setMarkYesterdayDate(bool mark)
{
    if (std::exchange(markYesterdayDate_, mark) != mark)
        updateDate();
}

void RZSimpleDateView::setTopPadding(double padding)
{
    topPadding_->setConstant(padding);
}

void RZSimpleDateView::updateDate()
{
    // A cleared date leaves the last text and accessibility value in place.
    if (!date_.isValid())
        return;
    const QString day = inDisplayFormat(date_, DisplayFormat::EEEdMMM, DateStyle{"EEdLLL", DateStyle::Form::Template});
    AttributedString text(day);
    // Compared with today on each update: on 10 May only 9 May gets the mark, and it loses it on
    // 11 May.
    if (markYesterdayDate_ && date_ == Calendar::today().addDays(-1)) {
        constexpr QChar thinSpace(0x2009);
        text.append(QString(thinSpace));
        text.append(nightMark(9, 3.6, 0.2));
    }
    dateLabel_->setAttributedText(text);
    // The plain day, without the thin space and the mark.
    button_->setAccessibilityValue(day);
}

// Actions are registered on the button, since it covers the whole view.
void RZSimpleDateView::on(unsigned controlEvents, std::function<void()> action)
{
    button_->on(controlEvents, std::move(action));
}

void RZSimpleDateView::onTap(std::function<void()> action)
{
    button_->onTap(std::move(action));
}

void RZSimpleDateView::removeActions(unsigned controlEvents)
{
    button_->removeActions(controlEvents);
}
