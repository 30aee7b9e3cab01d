#pragma once

#include "Core/Guides/Content/CityGuide.h"
#include "Core/Guides/Transport/RZTransportStation.h"
#include "Platform/Views/UIViewController.h"

class UIStackView;

// The reservation behind a guide: the property, the dates, a button that calls it and the nearest station. Works
// offline. The guide must have a stay.
class GuideResvanaViewController : public UIViewController
{
public:
    explicit GuideResvanaViewController(const CityGuide &guide);

    void viewDidLoad() override;
    void viewWillAppear(bool animated) override;

private:
    std::shared_ptr<UIView> makeCallButton();
    void callPressed() const;
    void findNearestStation();
    void nearestStationDidChange(const RZTransportStation &station);

    const GuideStay stay_;
    const QUrl photoURL_;
    std::shared_ptr<UIStackView> column_;
    bool showsStation_ = false;
};
