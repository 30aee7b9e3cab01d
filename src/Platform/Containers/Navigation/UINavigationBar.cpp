/*
 * Shows one content view for the last item and replaces it when that item or the one below it
 * changes. setItems builds the new content at its start position and then moves both contents,
 * which animates if the caller has an animation running. The old content stays in leaving_ until
 * settle removes it.
 */
#include "Platform/Containers/Navigation/UINavigationBar.h"

#include "Platform/Containers/Navigation/NavigationBarContent.h"
#include "Platform/Layers/Animation/CATransaction.h"
#include "Platform/Views/UIApplication.h"
#include "Platform/Views/UIScreen.h"
#include "Platform/Views/UITraitCollection.h"

UINavigationBar::UINavigationBar(const QRectF &frame)
    : UIView(frame), background_(std::make_shared<UIBarBackground>(UIBarBackground::Hairline::BelowBar))
{
    addSubview(background_);
}

UINavigationBar::~UINavigationBar() = default;

void UINavigationBar::setItems(const Items &items)
{
    using enum NavigationBarContent::Place;
    items_ = items;
    const auto below = items.size() > 1 ? items[items.size() - 2] : nullptr;
    // Changes deeper in the stack affect neither the title nor the back button, so they only
    // update items_.
    if (content_ && content_->item() == topItem() && content_->below() == below)
        return;
    const auto old = std::exchange(content_, nullptr);
    const bool isOther = old && !items.empty() && old->item() != topItem();
    // The old top item is still present after a push, but not after a pop. From [A, B] to [A, B,
    // C], B is found; from [A, B, C] to [A], C isn't.
    const bool isPush = isOther && std::ranges::find(items, old->item()) != items.end();
    if (old)
        leaving_.push_back(old);
    // The new content takes its size and start position without animation, so that only the move
    // to Shown is animated.
    UIView::performWithoutAnimation([&] {
        if (items.empty())
            return;
        content_ = std::make_shared<NavigationBarContent>(topItem(), below, [this] {
            if (goBack_)
                goBack_();
        });
        content_->setFrame(bounds());
        content_->setTitleAttributes(shownTitleAttributes());
        addSubview(content_);
        content_->layoutIfNeeded();
        if (isOther)
            content_->moveTo(isPush ? Above : Below, old->hasArrow());
    });
    const CATransaction *movement = CATransaction::current();
    if (isOther) {
        const bool keepsArrow = old->hasArrow() && content_->hasArrow();
        content_->moveTo(Shown, keepsArrow);
        old->leaveArrowTo(*content_);
        old->setUserInteractionEnabled(false);
        old->moveTo(isPush ? Below : Above, keepsArrow);
    }
    // Without a running movement the old content can go at once. Otherwise it must stay visible
    // until the caller ends the animation with settle.
    if (!isOther || !movement || !movement->movement)
        settle();
}

void UINavigationBar::settle()
{
    for (const auto &content : std::exchange(leaving_, {})) {
        content->moveTo(NavigationBarContent::Place::Shown); // restores custom views to their original state
        content->removeFromSuperview();
    }
}

void UINavigationBar::setBarStyle(UIBarStyle style)
{
    barStyle_ = style;
    if (content_)
        content_->setTitleAttributes(shownTitleAttributes());
    // UINavigationController derives its status bar style from the bar style.
    if (window())
        UIApplication::shared().updateStatusBar();
}

void UINavigationBar::setTranslucent(bool translucent)
{
    background_->setTranslucent(translucent);
    if (superview())
        superview()->setNeedsLayout(); // screens extend under translucent bars
}

void UINavigationBar::setTitleTextAttributes(const TextAttributes &attributes)
{
    titleAttributes_ = attributes;
    if (content_)
        content_->setTitleAttributes(shownTitleAttributes());
}

TextAttributes UINavigationBar::shownTitleAttributes() const
{
    TextAttributes attributes{.color = barStyle_ == UIBarStyle::Black ? Qt::white : Qt::black};
    attributes.merge(titleAttributes_);
    return attributes;
}

void UINavigationBar::setHeightAbove(double height)
{
    if (std::exchange(heightAbove_, height) != height)
        setNeedsLayout();
}

QSizeF UINavigationBar::sizeThatFits(const QSizeF &size) const
{
    const QSizeF screen = UIScreen::main().bounds().size();
    const bool isLow = UITraitCollection::of(screen).verticalSizeClass == UIUserInterfaceSizeClass::Compact;
    return {size.width(), isLow ? 32.0 : 44.0};
}

void UINavigationBar::layoutSubviews()
{
    // In a bar 320 wide and 44 high with 20 above it, the background runs from y = -20 to y = 44.
    background_->setFrame(bounds().adjusted(0, -heightAbove_, 0, 0));
}
