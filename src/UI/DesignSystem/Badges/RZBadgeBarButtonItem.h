/*
 * Wraps a badge button in a bar item and forwards the count, the taps and the popover anchor to
 * it.
 */
#pragma once

#include "Platform/Controls/UIBarButtonItem.h"
#include "UI/DesignSystem/Badges/RZBadgeBarButtonView.h"

class RZBadgeBarButtonItem : public UIBarButtonItem
{
public:
    explicit RZBadgeBarButtonItem(const RZBadgeBarButtonLook &look)
        : UIBarButtonItem(std::make_shared<RZBadgeBarButtonView>(look))
    {
    }

    void setBadgeValue(int value, bool animated = false) { button().setBadgeValue(value, animated); }
    void setTapHandler(std::function<void()> handler)
    {
        // Clears the earlier tap actions, so that a new handler takes their place instead of
        // running beside them.
        button().removeActions(TouchUpInside);
        button().onTap(std::move(handler));
    }

    // The anchor for popovers.
    const std::shared_ptr<UIView> &popoverPresentationView() const { return view(); }
    QRectF popoverPresentationRect() const { return button().popoverPresentationRect(); }

private:
    // The cast is unchecked. It holds because the constructor passes a RZBadgeBarButtonView, and
    // that must remain the item's view.
    RZBadgeBarButtonView &button() const { return static_cast<RZBadgeBarButtonView &>(*view()); }
};
