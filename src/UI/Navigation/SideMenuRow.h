/*
 * Holds a menu row's views together with the item they show and the subscriptions that report its
 * changes.
 */
#pragma once

#include "Platform/Controls/PressableControl.h"

class SideMenuItem;
class UIImageView;
class UILabel;

// One entry in the side menu.
class SideMenuRow : public PressableControl
{
public:
    explicit SideMenuRow(const std::shared_ptr<SideMenuItem> &item);

protected:
    void stateChanged() override;
    QString defaultAccessibilityLabel() const override;
    QString defaultAccessibilityValue() const override;

private:
    void arrange();
    void showItem();

    const std::shared_ptr<SideMenuItem> item_;
    std::shared_ptr<UIView> field_;
    std::shared_ptr<UIImageView> icon_;
    std::shared_ptr<UILabel> title_, badge_;
    // Null until arrange() has run; its constant then changes as the badge comes and goes.
    std::shared_ptr<NSLayoutConstraint> badgeGap_;
    Subscription titleChanges_, imageChanges_, badgeChanges_;
};
