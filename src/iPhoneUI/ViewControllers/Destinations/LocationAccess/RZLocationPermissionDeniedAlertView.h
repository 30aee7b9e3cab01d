/*
 * Declares the card shown when location access is denied, and the delegate that answers its two
 * buttons. The owner passes itself as a weak delegate, then sets how far below the top of the view
 * the card begins.
 */
#pragma once

#include "ServerDrivenViews/Layouts/SSVShippedLayout.h"
#include "ServerDrivenViews/Views/SSVContainerView.h"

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
class RZLocationPermissionDeniedAlertView : public SSVContainerView
{
public:
    explicit RZLocationPermissionDeniedAlertView(Weak<RZLocationPermissionDeniedAlertViewDelegate> delegate);
    const Fields &fields() const override;

    void setModalPositionY(double y);

private:
    static const SSVShippedLayout shippedLayout;
    std::shared_ptr<UIView> makeLayout();
    std::shared_ptr<UIView> arrange();

    std::shared_ptr<UILabel> faceLabel_, descriptionLabel_;
    // The later button may be null even after loading, since fields() doesn't require it.
    std::shared_ptr<UIButton> openSettingsButton_, laterButton_;
    std::shared_ptr<NSLayoutConstraint> modalVerticalPositionConstraint_;
};
