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

// Explains that location access is denied and links to the settings. The area above the card stays visible.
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
