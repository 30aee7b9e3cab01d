#pragma once

#include "Platform/Foundation/Weak.h"

class UIViewController;

struct RZShareScreenshotViewOption
{
    using Callback = std::function<void()>;

    static RZShareScreenshotViewOption defaultOption(const QString &title, Callback callback)
    {
        return {title, std::move(callback), false};
    }
    static RZShareScreenshotViewOption dismissOption(const QString &title, Callback callback)
    {
        return {title, std::move(callback), true};
    }

    QString title;
    Callback callback; // runs after the offer has closed
    bool dismisses;
};

// Offers to share a screen when the user takes a screenshot of it.
class RZScreenshotSharingHelper : public Object
{
public:
    QString titleString;
    std::string experimentTagname; // its stage 1 is tracked with each offer
    std::vector<RZShareScreenshotViewOption> options;
    Weak<UIViewController> presentingViewController;

    void activateListener();
    void deactivateListener() { screenshots_ = {}; }
    void dismissIfVisible();

private:
    void showOffer();

    Weak<UIViewController> offer_;
    Subscription screenshots_;
};
