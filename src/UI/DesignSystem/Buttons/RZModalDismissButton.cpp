/*
 * Wraps a close button in a bar button item and forwards its tap to a completion block. The block
 * is looked up at the moment of the tap, so one set later replaces the earlier one, and with none
 * set a tap does nothing.
 */
#include "UI/DesignSystem/Buttons/RZModalDismissButton.h"

#include "Core/Tracking/RZFlatExperimentsController.h"
#include "Platform/Foundation/DispatchQueue.h"
#include "UI/DesignSystem/Buttons/IconButton.h"
#include "UI/DesignSystem/ResvanaFonts.h"

static std::shared_ptr<UIButton> dismissButton()
{
    constexpr double fingertip = 44, overlap = 5;
    const auto button = closeButton(resvanaFontWithSize(22), Qt::white);
    button->setTitleColor(QColor(255, 255, 255, 64), StateHighlighted);
    button->setFrame({0, 0, fingertip, fingertip});
    // Aligned with the bar's other buttons at the leading edge.
    if (button->isRightToLeft()) {
        button->setContentHorizontalAlignment(UIControlContentHorizontalAlignment::Right);
        // The negative inset moves the glyph 5 points past the edge while the touch area stays 44
        // wide.
        button->setTitleEdgeInsets({0, 0, 0, -overlap});
    } else {
        button->setContentHorizontalAlignment(UIControlContentHorizontalAlignment::Left);
        button->setTitleEdgeInsets({0, -overlap, 0, 0});
    }
    // Screen reader users need the label in every variant.
    trackExposure("ios_accessibility_updates");
    return button;
}

RZModalDismissButton::RZModalDismissButton(std::function<void()> completionBlock)
    : UIBarButtonItem(dismissButton()), completionBlock_(std::move(completionBlock))
{
    std::static_pointer_cast<UIButton>(customView())->onTap(guarded(this, [this] { buttonTapped(); }));
}

void RZModalDismissButton::buttonTapped() const
{
    // Queued rather than called directly, so the block runs after the tap handler has returned.
    if (completionBlock_)
        DispatchQueue::main().async(completionBlock_);
}
