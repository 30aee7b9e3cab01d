#pragma once

#include "Platform/Views/UIViewController.h"

class RZPRSummaryThumbnailsContainerView;
class UIButton;

// Sums up the photos of a stay: a title, a text, the photos, and a button.
class RZPRSummaryViewController : public UIViewController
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

    const QString &resvanaID() const { return resvanaID_; }
    virtual void done() = 0;
    // Null if the photos can't be tapped.
    virtual std::function<void(size_t photoType)> photoTapped() { return {}; }
    virtual bool showsMissingPhotos() const = 0;

private:
    std::shared_ptr<UIView> makeThumbnails();
    std::shared_ptr<UIView> makeDoneButton();

    const QString resvanaID_;
    const Texts texts_;
};
