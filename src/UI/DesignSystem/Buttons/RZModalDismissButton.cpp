#include "UI/DesignSystem/Buttons/RZModalDismissButton.h"

#include "Core/Tracking/RZFlatExperimentsController.h"
#include "Platform/Foundation/DispatchQueue.h"
#include "UI/DesignSystem/Buttons/IconButton.h"
#include "UI/DesignSystem/ResvanaFonts.h"

static std::shared_ptr<UIButton> barButton()
{
    constexpr double fingertip = 44, overlap = 5;
    const auto button = closeButton(resvanaFontWithSize(16), Qt::white);
    button->setTitleColor(QColor(255, 255, 255, 64), StateHighlighted);
    button->setFrame({0, 0, fingertip, fingertip});
    // At the leading edge, as far out as the bar's other buttons.
    if (button->isRightToLeft()) {
        button->setContentHorizontalAlignment(UIControlContentHorizontalAlignment::Right);
        button->setTitleEdgeInsets({0, 0, 0, -overlap});
    } else {
        button->setContentHorizontalAlignment(UIControlContentHorizontalAlignment::Left);
        button->setTitleEdgeInsets({0, -overlap, 0, 0});
    }
    // Who listens to the screen can't do without the name, so the experiment only counts who saw the button.
    trackVariant("ios_accessibility_updates");
    return button;
}

RZModalDismissButton::RZModalDismissButton(std::function<void()> completionBlock)
    : UIBarButtonItem(barButton()), completionBlock_(std::move(completionBlock))
{
    std::static_pointer_cast<UIButton>(customView())->onTap([item = Weak<RZModalDismissButton>(this)] {
        if (item)
            item->buttonTapped();
    });
}

void RZModalDismissButton::buttonTapped() const
{
    if (completionBlock_)
        DispatchQueue::main().async(completionBlock_);
}
