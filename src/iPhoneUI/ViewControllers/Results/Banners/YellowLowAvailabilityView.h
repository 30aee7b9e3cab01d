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

// Tells how much of the destination is reserved already when little is left, until the user closes it. Constraints give
// it its width; without anything to tell it has no height.
class YellowLowAvailabilityView : public UIView
{
public:
    YellowLowAvailabilityView();

    void setDelegate(Weak<YellowLowAvailabilityViewDelegate> delegate) { delegate_ = std::move(delegate); }

    void setDestination(const std::shared_ptr<const Location> &place);
    // The share of the destination's properties that can still be reserved, in per cent.
    double availabilityPercentage() const { return availabilityPercentage_; }
    void setAvailabilityPercentage(double share);
    bool hasLowAvailability() const { return hasLowAvailability_; }
    void setHasLowAvailability(bool isLow);
    // Stays closed for as long as this is set.
    bool isDismissed() const { return dismissed_; }
    void setDismissed(bool dismissed);
    // For which the user can reserve. The view may then tell for whom this stay is.
    void setCompanyName(const QString &name);

    // After another language.
    void showTexts();

private:
    void arrange();
    void updateHeight();
    QString travelPurposeDisclaimerTitle() const;
    QString message(int reserved) const;

    const std::shared_ptr<UIView> panel_;
    const std::shared_ptr<UILabel> mainLabel_, subLabel_;
    const std::shared_ptr<AvailabilityGauge> gauge_; // on tablets, where there is room for it
    const std::shared_ptr<RZOrangeCloseButton> closeButton_;
    std::shared_ptr<NSLayoutConstraint> fullHeight_, noHeight_;
    Weak<YellowLowAvailabilityViewDelegate> delegate_;

    std::shared_ptr<const Location> destination_;
    QString companyName_;
    double availabilityPercentage_ = 100;
    bool hasLowAvailability_ = false;
    bool dismissed_ = false;
};
