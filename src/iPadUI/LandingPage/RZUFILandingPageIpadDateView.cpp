/*
 * Draws one date as a white, rounded tile: a large day number beside the weekday and the month
 * with its year. The constructor loads the view, and makeLayout, registered under the class's
 * name, creates the labels and the button that setDate and onTap then use. One button fills the
 * tile, takes the taps and speaks for the labels.
 */
#include "iPadUI/LandingPage/RZUFILandingPageIpadDateView.h"

#include "Core/Localization/DisplayFormat.h"
#include "Core/Tracking/EventLog.h"
#include "Platform/Controls/UIButton.h"
#include "Platform/Views/Arrangement.h"
#include "UI/DesignSystem/Labels/LabelStyles.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"

const SSVShippedLayout RZUFILandingPageIpadDateView::shippedLayout("RZUFILandingPageIpadDateView",
                                                                   &RZUFILandingPageIpadDateView::makeLayout);

RZUFILandingPageIpadDateView::RZUFILandingPageIpadDateView() : SSVContainerView("RZUFILandingPageIpadDateView")
{
    loadServerSideView();
}

const Fields &RZUFILandingPageIpadDateView::fields() const
{
    using Self = RZUFILandingPageIpadDateView;
    // The table holds member pointers rather than objects, so one static copy serves every tile.
    static const Fields table = SSVContainerView::fields().with({
        field("dayLabel", &Self::dayLabel_).required(),
        field("dateLabel", &Self::dateLabel_).required(),
        field("monthYearLabel", &Self::monthYearLabel_).required(),
        field("actionButton", &Self::actionButton_).required(),
    });
    return table;
}

std::shared_ptr<UIView> RZUFILandingPageIpadDateView::makeLayout()
{
    dateLabel_ = styledLabel(resvanaHeading4Medium(), resvanaNavyBlueColor());
    dayLabel_ = styledLabel(resvanaBodyMedium(), resvanaNavyBlueColor());
    monthYearLabel_ = styledLabel(resvanaBody(), resvanaGrayColor());
    keepNaturalWidth(*dateLabel_);
    actionButton_ = std::make_shared<UIButton>();
    const auto texts = rowOf({dateLabel_, columnOf({dayLabel_, monthYearLabel_}, 2)}, 10, UIStackViewAlignment::Center);
    texts->setUserInteractionEnabled(false);
    texts->setAccessibilityElementsHidden(true); // the button reads the date

    auto root = std::make_shared<UIView>();
    root->setBackgroundColor(Qt::white);
    root->layer()->setCornerRadius(3);
    // The button goes in first and the texts lie above it; with their interaction switched off, a
    // tap on a label falls through to the button.
    addFillingSubview(*root, actionButton_);
    addFillingSubview(*root, texts, {8, 14, 8, 14});
    return root;
}

void RZUFILandingPageIpadDateView::setDate(QDate date, const QString &title)
{
    // An invalid date is only logged, and the tile keeps the texts and accessibility values it
    // had.
    if (!date.isValid())
        return EventLog::skrell("invalid_date", QVariantMap{{"date", "nil"}});
    // Padded to two digits, so the 5th gives "05" and the 12th "12".
    dateLabel_->setText(QString("%1").arg(date.day(), 2, 10, QChar(u'0')));
    dayLabel_->setText(inDisplayFormat(date, DisplayFormat::cccc));
    monthYearLabel_->setText(DateStyle{"MMMy", DateStyle::Form::Template}(date));
    actionButton_->setAccessibilityLabel(title);
    actionButton_->setAccessibilityValue(inDisplayFormat(date, DisplayFormat::EEEdMMMy));
}

void RZUFILandingPageIpadDateView::onTap(std::function<void()> action)
{
    actionButton_->onTap(std::move(action));
}
