/*
 * Declares a bar that turns a list of items into buttons, marks one as selected and passes taps to
 * a single handler. Its appearance setters go straight to the background view.
 */
#pragma once

#include "Platform/Containers/Tabs/UITabBarItem.h"
#include "Platform/Controls/UIBarBackground.h"

class TabBarButton;

// A bar at the bottom of the screen with one button per tab.
class UITabBar : public UIView
{
public:
    using Items = std::vector<std::shared_ptr<UITabBarItem>>;

    UITabBar();
    ~UITabBar() override;

    void setItems(const Items &items);
    // An index past the last button deselects them all.
    void setSelectedIndex(size_t index);
    // Replaces the former handler. It is also called for a tap on the tab that is already
    // selected.
    void onTap(std::function<void(size_t index)> tapped) { tapped_ = std::move(tapped); }

    void setBarTintColor(const QColor &color) { background_->setBarTintColor(color); }
    bool isTranslucent() const { return background_->isTranslucent(); }
    void setTranslucent(bool translucent) { background_->setTranslucent(translucent); }
    void setBackgroundImage(const UIImage &image) { background_->setImage(image); }
    void setShadowImage(const UIImage &image) { background_->setShadowImage(image); }

    // The height is fixed at 49 whatever size is offered, so callers may pass an empty size to
    // learn it.
    QSizeF sizeThatFits(const QSizeF &size) const override { return {size.width(), 49}; }
    void layoutSubviews() override;

protected:
    unsigned defaultAccessibilityTraits() const override { return TraitTabBar; }

private:
    std::shared_ptr<UIBarBackground> background_;
    std::vector<std::shared_ptr<TabBarButton>> buttons_;
    std::function<void(size_t)> tapped_;
};
