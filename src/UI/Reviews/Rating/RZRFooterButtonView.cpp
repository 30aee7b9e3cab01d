/*
 * Provides a footer button whose colour tells whether a step is complete, and a variant with
 * nearly square corners. setMissing() turns a message into both an accessibility hint and the
 * ready state.
 */
#include "UI/Reviews/Rating/RZRFooterButtonView.h"

#include "Platform/Controls/UILabel.h"
#include "Platform/Views/Gestures/HastyTaps.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"

RZRFooterButtonView::RZRFooterButtonView(const QString &title)
{
    setTitle(title);
    setTitleColor(Qt::white);
    setContentEdgeInsets({12, 20, 12, 20});
    setBackgroundColor(resvanaGrayColor04());
    setClipsToBounds(true);
    ignoreHastyTaps(*this);
}

void RZRFooterButtonView::setReady(bool ready, bool animated)
{
    // Stores the new state and compares the old one, so a repeated call starts no second
    // animation.
    if (std::exchange(isReady_, ready) == ready)
        return;
    const auto show = [this] { setBackgroundColor(isReady_ ? resvanaBrightBlueColor() : resvanaGrayColor04()); };
    if (animated)
        UIView::animate(0.3, show);
    else
        show();
}

void RZRFooterButtonView::setMissing(const QString &text, bool animated)
{
    setAccessibilityHint(text);
    // An empty text means that nothing is missing, which makes the button ready.
    setReady(text.isEmpty(), animated);
}

void RZRFooterButtonView::layoutSubviews()
{
    UIButton::layoutSubviews();
    // Half the height gives round ends, so it is set again whenever the size changes.
    layer()->setCornerRadius(bounds().height() / 2);
}

RZRWideRectFooterButtonView::RZRWideRectFooterButtonView(const QString &title) : RZRFooterButtonView(title)
{
    titleLabel()->setFont(resvanaTitleMedium());
}

void RZRWideRectFooterButtonView::layoutSubviews()
{
    // Skips the parent's version, which would round the ends.
    UIButton::layoutSubviews();
    layer()->setCornerRadius(4);
}
