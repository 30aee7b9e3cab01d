#pragma once

#include "Platform/Views/UIView.h"

class UIButton;
class UILabel;

class RZLocationPermissionDeniedAlertViewDelegate
{
public:
    virtual ~RZLocationPermissionDeniedAlertViewDelegate() = default;
    virtual void didTapOnLater() = 0;
    virtual void didTapOnOpenSettings() = 0;
};

// Explains why the application can't say what is near, and leads to where that can be changed. What lies above the card
// can still be seen.
class RZLocationPermissionDeniedAlertView : public UIView
{
public:
    explicit RZLocationPermissionDeniedAlertView(Weak<RZLocationPermissionDeniedAlertViewDelegate> delegate);

    void setModalPositionY(double y);

private:
    void arrange();

    const std::shared_ptr<UIView> card_;
    const std::shared_ptr<UILabel> faceLabel_, descriptionLabel_;
    const std::shared_ptr<UIButton> openSettingsButton_, laterButton_;
    std::shared_ptr<NSLayoutConstraint> modalVerticalPositionConstraint_;
};
