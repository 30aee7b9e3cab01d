/*
 * Arranges the panel by constraints around a line at a third of its height: the title ends above
 * the line, the picture starts below it and the message follows. The button is tied to the bottom
 * edge. Texts and picture start empty and are filled in through the accessors, while the font
 * sizes have to wait for layoutSubviews, where the width is known.
 */
#include "iPhoneUI/ViewControllers/Loyalty/Onboarding/RZLumaroCardContentView.h"

#include "Platform/Controls/UIButton.h"
#include "Platform/Controls/UIImageView.h"
#include "Platform/Controls/UILabel.h"
#include "Platform/Layout/UILayoutGuide.h"
#include "Platform/Views/Arrangement.h"
#include "UI/DesignSystem/Labels/LabelStyles.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"

RZLumaroCardContentView::RZLumaroCardContentView()
    : titleLabel_(centeredLabel({}, resvanaHeading3(), resvanaNavyBlueColor())),
      messageLabel_(centeredLabel({}, resvanaTitle(), resvanaGrayColor())), imageView_(std::make_shared<UIImageView>()),
      actionButton_(std::make_shared<UIButton>(UIButtonType::System))
{
    constexpr double margin = 15;
    setBackgroundColor(Qt::white);
    layer()->setCornerRadius(5);
    titleLabel_->setAccessibilityTraits(TraitHeader);
    actionButton_->titleLabel()->setFont(resvanaHeading1());
    actionButton_->setTintColor(resvanaBrightBlueColor());

    // The undrawn guide gives the constraints an edge at a third of the height. In a panel 300
    // high that is 100, so the title ends at 85 and the picture starts at 115.
    const auto upperThird = std::make_shared<UILayoutGuide>();
    addLayoutGuide(upperThird);
    addConstrainedSubviews(*this, {titleLabel_, messageLabel_, imageView_, actionButton_});
    activate({
        upperThird->top() == top(),
        upperThird->height() == height() * (1.0 / 3),
        titleLabel_->centerX() == centerX(),
        titleLabel_->width() <= width() - margin,
        titleLabel_->bottom() == upperThird->bottom() - margin,
        imageView_->centerX() == centerX(),
        imageView_->top() == upperThird->bottom() + margin,
        messageLabel_->centerX() == centerX(),
        messageLabel_->width() <= width() - 2 * margin,
        messageLabel_->top() == imageView_->bottom() + 10,
        actionButton_->centerX() == centerX(),
        actionButton_->width() <= width() - 4,
        actionButton_->bottom() == bottom() - margin,
    });
}

void RZLumaroCardContentView::layoutSubviews()
{
    const double width = bounds().width();
    // 0.09333 is just under 28 / 300, so a width of 300 gives 28 after rounding up, not 29.
    const UIFont title = UIFont::systemFont(std::ceil(width * 0.09333));
    // A new font makes the label ask for layout again; the comparison ends that cycle.
    if (width <= 0 || title == titleLabel_->font())
        return;
    titleLabel_->setFont(title);
    messageLabel_->setFont(UIFont::systemFont(std::ceil(width * 0.06)));
}
