#pragma once

#include "Platform/Views/UIViewController.h"

// A black screen with a button at each end of its bottom bar, for the camera and the crop step.
class PictureScreen : public UIViewController
{
public:
    using Action = std::function<void()>;

    PictureScreen(std::shared_ptr<UIView> content, const QString &title, const QString &confirmTitle, Action confirm,
                  Action cancel);

    void viewDidLoad() override;
    void viewWillAppear(bool animated) override;
    bool prefersStatusBarHidden() const override { return true; }

protected:
    const std::shared_ptr<UIView> &content() const { return content_; }

private:
    const std::shared_ptr<UIView> content_;
    const QString confirmTitle_;
    const Action confirm_, cancel_;
};
