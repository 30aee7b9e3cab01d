#pragma once

#include "Core/DataModel/Locations/Location.h"
#include "Platform/Views/UIView.h"

class AvailabilityGauge;
class RZOrangeCloseButton;
class UILabel;
class YellowLowAvailabilityView;

class YellowLowAvailabilityViewDelegate
{
public:
    virtual ~YellowLowAvailabilityViewDelegate() = default;
    virtual void dismissedYellowLowAvailabilityView(YellowLowAvailabilityView &view) = 0;
};

// A dismissible banner that shows how much of the destination is reserved when availability is low. Its width comes
// from constraints; its height is zero when there is no message.
class YellowLowAvailabilityView : public UIView
{
public:
    YellowLowAvailabilityView();

    void setDelegate(Weak<YellowLowAvailabilityViewDelegate> delegate) { delegate_ = std::move(delegate); }

    // Another place brings back a dismissed banner.
    void setDestination(const std::shared_ptr<const Location> &place);
    // The percentage of the destination's properties that are still available.
    double availabilityPercentage() const { return availabilityPercentage_; }
    void setAvailabilityPercentage(double share);
    bool hasLowAvailability() const { return hasLowAvailability_; }
    void setHasLowAvailability(bool isLow);
    // The banner stays hidden while this is set.
    bool isDismissed() const { return dismissed_; }
    void setDismissed(bool dismissed);
    // The company that the user can reserve for. If set, the view may show who the stay is for.
    void setCompanyName(const QString &name);

    // Call after a language change.
    void showTexts();

private:
    void arrange();
    void updateHeight();
    QString travelPurposeDisclaimerTitle() const;
    QString message(int reserved) const;

    const std::shared_ptr<UIView> panel_;
    const std::shared_ptr<UILabel> mainLabel_, subLabel_;
    const std::shared_ptr<AvailabilityGauge> gauge_; // tablets only
    const std::shared_ptr<RZOrangeCloseButton> closeButton_;
    std::shared_ptr<NSLayoutConstraint> fullHeight_, noHeight_;
    Weak<YellowLowAvailabilityViewDelegate> delegate_;

    std::shared_ptr<const Location> destination_;
    QString companyName_;
    double availabilityPercentage_ = 100;
    bool hasLowAvailability_ = false;
    bool dismissed_ = false;
};
