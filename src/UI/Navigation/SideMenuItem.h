#pragma once

#include "Platform/Controls/UIImage.h"
#include "Platform/Foundation/Object.h"

class UIViewController;

// How a screen is listed among those that the traveller can always go to.
class SideMenuItem : public Object
{
public:
    explicit SideMenuItem(const QString &title = {}, const UIImage &image = {}) : title_(title), image_(image) {}

    const QString &title() const { return title_; }
    void setTitle(const QString &title) { change("title", title_, title); }
    const UIImage &image() const { return image_; }
    void setImage(const UIImage &image) { change("image", image_, image); }
    // What waits there to be seen; none when 0.
    int badgeValue() const { return badgeValue_; }
    void setBadgeValue(int value) { change("badgeValue", badgeValue_, value); }

private:
    QString title_;
    UIImage image_;
    int badgeValue_ = 0;
};

// Titled as the controller is, unless it has been given another one. A navigation controller without its own has that
// of its first screen.
SideMenuItem &sideMenuItem(const UIViewController &controller);
void setSideMenuItem(const UIViewController &controller, const std::shared_ptr<SideMenuItem> &item);
