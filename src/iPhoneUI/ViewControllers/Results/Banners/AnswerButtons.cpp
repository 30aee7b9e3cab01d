/*
 * Lays out two bordered buttons that share the view's width and height. Both are pinned to its top
 * and bottom, so the one with the longer title sets the height of the pair.
 */
#include "iPhoneUI/ViewControllers/Results/Banners/AnswerButtons.h"

#include "Platform/Controls/UILabel.h"
#include "Platform/Views/Arrangement.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"

static constexpr double line = 1;

static std::shared_ptr<UIButton> answerButton()
{
    constexpr double margin = 8;
    auto button = std::make_shared<UIButton>();
    button->titleLabel()->setFont(resvanaSubtitle());
    button->titleLabel()->setNumberOfLines(0);
    button->titleLabel()->setTextAlignment(TextAlignment::Center);
    button->setTitleColor(resvanaBrightBlueColor());
    button->setContentEdgeInsets({margin, margin, margin, margin});
    button->layer()->setBorderColor(resvanaGrayColor04());
    button->layer()->setBorderWidth(line);
    return button;
}

AnswerButtons::AnswerButtons() : first_(answerButton()), second_(answerButton())
{
    addConstrainedSubviews(*this, {first_, second_});
    // The height of 44 is a minimum, so a wrapped title can still push both buttons taller.
    for (const auto &button : {first_, second_})
        activate({button->top() == top(), button->bottom() == bottom(), button->height() >= 44});
    // Equal widths with an overlap of 1 add up to the full width: in a view 301 wide, both are
    // 151, and the second starts at 150.
    activate({
        first_->leading() == leading(),
        // Overlap so that the borders form a single line.
        second_->leading() == first_->trailing() - line,
        second_->trailing() == trailing(),
        second_->width() == first_->width(),
    });
}
