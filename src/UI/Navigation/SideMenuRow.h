#pragma once

#include "Platform/Controls/UIControl.h"

class SideMenuItem;
class UIImageView;
class UILabel;

// One screen of the side menu.
class SideMenuRow : public UIControl
{
public:
    explicit SideMenuRow(const std::shared_ptr<SideMenuItem> &item);

protected:
    void stateChanged() override;
    QString defaultAccessibilityLabel() const override;
    QString defaultAccessibilityValue() const override;
    unsigned defaultAccessibilityTraits() const override
    {
        return UIControl::defaultAccessibilityTraits() | TraitButton;
    }

private:
    void arrange();
    void showItem();

    const std::shared_ptr<SideMenuItem> item_;
    std::shared_ptr<UIView> field_;
    std::shared_ptr<UIImageView> icon_;
    std::shared_ptr<UILabel> title_, badge_;
    Subscription titleChanges_, imageChanges_, badgeChanges_;
};
