#pragma once

#include "Platform/Views/UIViewController.h"

class RZRCheckinRatingView;

// Rates the check-in during the stay. A stay that has been rated shows its rating, which can't be changed.
class RZRCheckinRatingViewController : public UIViewController
{
public:
    // `hotelHasVantro`: the property uses our partner application, so it can receive the rating.
    explicit RZRCheckinRatingViewController(const QString &resvanaID, bool hotelHasVantro = false);

    // True if the user gave a rating, false after the cancel button. The screen doesn't close itself.
    std::function<void(bool isComplete)> didComplete;

    void loadView() override;
    unsigned supportedInterfaceOrientations() const override { return UIInterfaceOrientationMaskPortrait; }

private:
    void submit();
    void complete(bool isComplete);

    const QString resvanaID_;
    const bool hotelHasVantro_;
    std::shared_ptr<RZRCheckinRatingView> checkinRatingView_;
};
