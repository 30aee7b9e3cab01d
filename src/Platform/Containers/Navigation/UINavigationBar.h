#pragma once

#include "Platform/Containers/Navigation/UINavigationItem.h"
#include "Platform/Controls/UIBarBackground.h"

class NavigationBarContent;

enum class UIBarStyle { Default, Black };

// Shows the current screen's title, the back button and bar button items.
class UINavigationBar : public UIView
{
public:
    using Items = std::vector<std::shared_ptr<UINavigationItem>>;

    explicit UINavigationBar(const QRectF &frame = {});
    ~UINavigationBar() override;

    const Items &items() const { return items_; }
    // Inside an animation block, animates a push or a pop, depending on how the items differ.
    void setItems(const Items &items);
    // Call when that animation has ended.
    void settle();
    std::shared_ptr<UINavigationItem> topItem() const { return items_.empty() ? nullptr : items_.back(); }
    void onBack(std::function<void()> goBack) { goBack_ = std::move(goBack); }

    // Appearance. The tint colour applies to the buttons.
    UIBarStyle barStyle() const { return barStyle_; }
    void setBarStyle(UIBarStyle style);
    const QColor &barTintColor() const { return background_->barTintColor(); }
    void setBarTintColor(const QColor &color) { background_->setBarTintColor(color); }
    bool isTranslucent() const { return background_->isTranslucent(); }
    void setTranslucent(bool translucent);
    void setBackgroundImage(const UIImage &image) { background_->setImage(image); }
    void setShadowImage(const UIImage &image) { background_->setShadowImage(image); }
    const TextAttributes &titleTextAttributes() const { return titleAttributes_; }
    void setTitleTextAttributes(const TextAttributes &attributes);

    // How far the background extends upwards, behind the status bar.
    void setHeightAbove(double height);

    QSizeF sizeThatFits(const QSizeF &size) const override;
    void layoutSubviews() override;

protected:
    unsigned defaultAccessibilityTraits() const override { return TraitToolbar; }

private:
    TextAttributes shownTitleAttributes() const;

    Items items_;
    std::function<void()> goBack_;
    std::shared_ptr<UIBarBackground> background_;
    std::shared_ptr<NavigationBarContent> content_;
    std::vector<std::shared_ptr<NavigationBarContent>> leaving_;
    TextAttributes titleAttributes_;
    UIBarStyle barStyle_ = UIBarStyle::Default;
    double heightAbove_ = 0;
};
