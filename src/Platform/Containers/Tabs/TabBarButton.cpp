/*
 * Shows one tab's image, title and badge, and keeps them in step with its item. Changes to the
 * item, the control's state or the tint colour all lead to show(), which rewrites every subview
 * from the current values and requests a layout. layoutSubviews() then places them from the image
 * and badge sizes, so it relies on show() having set the contents.
 */
#include "Platform/Containers/Tabs/TabBarButton.h"

#include "Platform/Controls/UIImageView.h"
#include "Platform/Controls/UILabel.h"

static constexpr double badgeHeight = 18;

TabBarButton::TabBarButton(std::shared_ptr<UITabBarItem> item)
    : item_(std::move(item)), imageView_(std::make_shared<UIImageView>()), titleLabel_(std::make_shared<UILabel>()),
      badge_(std::make_shared<UILabel>())
{
    titleLabel_->setFont(UIFont::systemFont(10));
    titleLabel_->setTextAlignment(TextAlignment::Center);
    badge_->setFont(UIFont::systemFont(13));
    badge_->setTextAlignment(TextAlignment::Center);
    badge_->setTextColor(Qt::white);
    badge_->setBackgroundColor(QColor(255, 59, 48));
    badge_->layer()->setCornerRadius(badgeHeight / 2);
    imageView_->setUserInteractionEnabled(false);
    // The button itself reports the title and badge value to accessibility, so its parts stay out
    // of it and aren't read twice.
    for (const auto &view : std::vector<std::shared_ptr<UIView>>{imageView_, titleLabel_, badge_}) {
        view->setIsAccessibilityElement(false);
        addSubview(view);
    }
    for (const char *key : {"title", "image", "selectedImage", "badgeValue", "enabled"})
        changes_ += item_->observe(key, [this] { show(); });
    show();
}

void TabBarButton::show()
{
    const QColor color = isSelected() ? tintColor() : QColor(146, 146, 146);
    const UIImage &image = isSelected() ? item_->selectedImage() : item_->image();
    // An image that leaves the choice open is drawn as a template, so that it takes the tint
    // colour set below. An explicit rendering mode is respected.
    imageView_->setImage(image.renderingMode() == UIImageRenderingMode::Automatic
                             ? image.withRenderingMode(UIImageRenderingMode::AlwaysTemplate)
                             : image);
    imageView_->setTintColor(color);
    titleLabel_->setText(item_->title());
    titleLabel_->setTextColor(color);
    badge_->setText(item_->badgeValue());
    badge_->setHidden(item_->badgeValue().isEmpty());
    setUserInteractionEnabled(item_->isEnabled());
    setAlpha(item_->isEnabled() ? 1 : 0.4);
    setNeedsLayout();
}

void TabBarButton::layoutSubviews()
{
    const double width = bounds().width(), height = bounds().height();
    const QSizeF image = imageView_->image().size(), badge = badge_->sizeThatFits({});
    // Centres the image in the space above the title: in a height of 49, an image 30 high starts
    // at 4.
    imageView_->setFrame({std::round((width - image.width()) / 2), std::round((height - 13 - image.height()) / 2 + 1),
                          image.width(), image.height()});
    titleLabel_->setFrame({0, height - 14, width, 12});
    // Short text gets a circle, as text 7 wide would need 17 and is raised to 18. Text 20 wide
    // gets a pill of 30.
    const double badgeWidth = std::max(badgeHeight, badge.width() + 10);
    // The badge begins 6 past the centre, or ends 6 before it in a right-to-left layout.
    const double x = isRightToLeft() ? width / 2 - 6 - badgeWidth : width / 2 + 6;
    badge_->setFrame({std::round(x), 2, badgeWidth, badgeHeight});
}
