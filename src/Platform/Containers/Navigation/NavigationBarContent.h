#pragma once

#include "Platform/Containers/Navigation/UINavigationItem.h"

class BackButton;
class UILabel;

// The views of one navigation item in a navigation bar, and their push and pop animation.
class NavigationBarContent : public UIView
{
public:
    // Below: its title has become the back button title. Above: not pushed yet, or popped.
    enum class Place { Below, Shown, Above };

    // There is no back button if the item below is null.
    NavigationBarContent(std::shared_ptr<UINavigationItem> item, std::shared_ptr<UINavigationItem> below,
                         std::function<void()> goBack);

    const std::shared_ptr<UINavigationItem> &item() const { return item_; }
    const std::shared_ptr<UINavigationItem> &below() const { return below_; }
    void setTitleAttributes(const TextAttributes &attributes);
    // The back arrow doesn't move if the next content has one too.
    void moveTo(Place place, bool keepsArrow = false);
    bool hasArrow() const;
    void leaveArrowTo(const NavigationBarContent &other);
    // Re-adds the item's views, which another bar may have taken in the meantime.
    void build();

    void layoutSubviews() override;

private:
    using Views = std::vector<std::shared_ptr<UIView>>;

    QString backButtonTitle() const;
    double placeItems(bool isLeading);

    std::shared_ptr<UINavigationItem> item_, below_;
    std::shared_ptr<UILabel> titleLabel_;
    std::shared_ptr<BackButton> backButton_;
    std::shared_ptr<UIView> title_;
    Views leading_, trailing_;
    Subscription appearanceChanged_, nameChanged_;
};
