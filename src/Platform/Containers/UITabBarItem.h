#pragma once

#include "Platform/Controls/UIImage.h"
#include "Platform/Foundation/Object.h"

class UIViewController;

// How a tab is shown in the bar.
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
    // In a red dot at the corner of the image; none when empty.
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

// Each controller has one, titled as the controller is.
UITabBarItem &tabBarItem(const UIViewController &controller);
void setTabBarItem(const UIViewController &controller, const std::shared_ptr<UITabBarItem> &item);
