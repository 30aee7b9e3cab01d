#pragma once

#include "Platform/Views/UIViewController.h"
#include "UI/Navigation/StayScreen.h"

class RZPRSummaryThumbnailsContainerView;
class UIButton;

// Sums up the photos of a stay: a title, a text, the photos, and a button.
class RZPRSummaryViewController : public UIViewController, public StayScreen
{
public:
    void loadView() override;
    unsigned supportedInterfaceOrientations() const override { return UIInterfaceOrientationMaskPortrait; }

protected:
    struct Texts
    {
        QString title, description, doneButton;
    };
    RZPRSummaryViewController(const QString &resvanaId, const Texts &texts);

    virtual void done() = 0;
    // Null if the photos can't be tapped.
    virtual std::function<void(size_t photoType)> photoTapped() { return {}; }
    virtual bool showsMissingPhotos() const = 0;

private:
    std::shared_ptr<UIView> makeThumbnails();
    std::shared_ptr<UIView> makeDoneButton();

    const Texts texts_;
};
