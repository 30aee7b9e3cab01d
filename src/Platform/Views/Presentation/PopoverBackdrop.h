#pragma once

#include "Platform/Views/UIView.h"

// The area around a popover. A touch on it dismisses the popover, except on passthrough views.
class PopoverBackdrop : public UIView
{
public:
    explicit PopoverBackdrop(std::function<void()> close);

    // For overlays that have no view controller to handle Escape.
    void setClosesOnEscape(bool closes) { closesOnEscape_ = closes; }
    // Tried before closing. Returns whether the overlay's content has handled Escape, for example by going back.
    void setEscapesContentFirst(std::function<bool()> escapeContent) { escapeContent_ = std::move(escapeContent); }
    // Closes the frontmost such overlay in `root`. Returns false if there is none, or if a modal view covers it.
    static bool closeFrontmostOverlay(UIView &root);

    void setPassthroughViews(std::vector<Weak<UIView>> views) { passthrough_ = std::move(views); }
    UIView *hitTest(const QPointF &point, const UIEvent *event = nullptr) override;
    void didMoveToWindow() override;

protected:
    bool isElementByDefault() const override { return true; }
    QString defaultAccessibilityLabel() const override;
    unsigned defaultAccessibilityTraits() const override { return TraitButton; }

private:
    static UIView *frontmostOverlayOrModalView(UIView &view);

    const std::function<void()> close_;
    std::function<bool()> escapeContent_;
    std::vector<Weak<UIView>> passthrough_;
    bool closesOnEscape_ = false;
};
