#pragma once

#include "Platform/Containers/UINavigationItem.h"

class BackButton;
class UILabel;

// What stands on a navigation bar for one item, and how it moves when another one takes its place.
class NavigationBarContent : public UIView
{
public:
    // Below: its title has become the name of the way back. Above: it is still to come.
    enum class Place { Below, Shown, Above };

    // Without an item below there is no way back.
    NavigationBarContent(std::shared_ptr<UINavigationItem> item, std::shared_ptr<UINavigationItem> below,
                         std::function<void()> goBack);

    const std::shared_ptr<UINavigationItem> &item() const { return item_; }
    const std::shared_ptr<UINavigationItem> &below() const { return below_; }
    void setTitleAttributes(const TextAttributes &attributes);
    // The arrow back stays where it is when the next content has one too.
    void moveTo(Place place, bool keepsArrow = false);
    bool hasArrow() const;
    void leaveArrowTo(const NavigationBarContent &other);
    // Takes back the item's views, which another bar may have shown since.
    void build();

    void layoutSubviews() override;

private:
    using Views = std::vector<std::shared_ptr<UIView>>;

    QString backButtonTitle() const;
    double placeItems(bool isLeading);
    QRectF mirrored(const QRectF &frame) const;

    std::shared_ptr<UINavigationItem> item_, below_;
    std::shared_ptr<UILabel> titleLabel_, promptLabel_;
    std::shared_ptr<BackButton> backButton_;
    std::shared_ptr<UIView> title_;
    Views leading_, trailing_;
    Subscription appearanceChanged_, nameChanged_;
};
