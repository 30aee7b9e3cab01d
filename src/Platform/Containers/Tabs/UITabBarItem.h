#pragma once

#include "Platform/Controls/UIImage.h"
#include "Platform/Foundation/Object.h"

class UIViewController;

// The title, image and badge of a tab.
class UITabBarItem : public Object
{
public:
    explicit UITabBarItem(const QString &title = {}, const UIImage &image = {}, const UIImage &selectedImage = {})
        : title_(title), image_(image), selectedImage_(selectedImage)
    {
    }

    const QString &title() const { return title_; }
    void setTitle(const QString &title) { change("title", title_, title); }
    const UIImage &image() const { return image_; }
    void setImage(const UIImage &image) { change("image", image_, image); }
    const UIImage &selectedImage() const { return selectedImage_.isNull() ? image_ : selectedImage_; }
    void setSelectedImage(const UIImage &image) { change("selectedImage", selectedImage_, image); }
    // Shown in a red badge at the image's corner. Empty hides the badge.
    const QString &badgeValue() const { return badgeValue_; }
    void setBadgeValue(const QString &value) { change("badgeValue", badgeValue_, value); }
    bool isEnabled() const { return enabled_; }
    void setEnabled(bool enabled) { change("enabled", enabled_, enabled); }

    const Fields &fields() const override;

private:
    QString title_, badgeValue_;
    UIImage image_, selectedImage_;
    bool enabled_ = true;
};

// The controller's item. Its title follows the controller's.
UITabBarItem &tabBarItem(const UIViewController &controller);
void setTabBarItem(const UIViewController &controller, const std::shared_ptr<UITabBarItem> &item);
