#pragma once

#include "Core/Localization/TranslationTag.h"
#include "Platform/Controls/UIImage.h"
#include "Platform/Foundation/Object.h"

class UIViewController;

// A top-level screen's entry in the side menu.
class SideMenuItem : public Object
{
public:
    explicit SideMenuItem(const QString &title = {}, const UIImage &image = {}) : title_(title), image_(image) {}

    const QString &title() const { return title_; }
    void setTitle(const QString &title);
    // The title follows the language, which may need another tag.
    void setTitle(std::function<TranslationTag()> title);
    const UIImage &image() const { return image_; }
    void setImage(const UIImage &image) { change("image", image_, image); }
    // The badge count; 0 hides the badge.
    int badgeValue() const { return badgeValue_; }
    void setBadgeValue(int value) { change("badgeValue", badgeValue_, value); }

    const Fields &fields() const override;

private:
    QString title_;
    UIImage image_;
    int badgeValue_ = 0;
    Subscription languageChanges_;
};

// Defaults to an item with the controller's title. A navigation controller without an item uses its root screen's.
SideMenuItem &sideMenuItem(const UIViewController &controller);
void setSideMenuItem(const UIViewController &controller, const std::shared_ptr<SideMenuItem> &item);
