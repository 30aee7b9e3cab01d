/*
 * Declares the button for one tab, which redraws from its item whenever the item, its own state or
 * the tint changes.
 */
#pragma once

#include "Platform/Containers/Tabs/UITabBarItem.h"
#include "Platform/Controls/PressableControl.h"
#include "Platform/Foundation/Subscriptions.h"

class UIImageView;
class UILabel;

class TabBarButton : public PressableControl
{
public:
    explicit TabBarButton(std::shared_ptr<UITabBarItem> item);

    void layoutSubviews() override;
    void tintColorDidChange() override { show(); }

protected:
    void stateChanged() override { show(); }
    QString defaultAccessibilityLabel() const override { return item_->title(); }
    QString defaultAccessibilityValue() const override { return item_->badgeValue(); }

private:
    void show();

    std::shared_ptr<UITabBarItem> item_;
    std::shared_ptr<UIImageView> imageView_;
    std::shared_ptr<UILabel> titleLabel_, badge_;
    /* Observers of the item, whose callbacks capture this. They last as long as the button, since
       the item is never exchanged. */
    Subscriptions changes_;
};
