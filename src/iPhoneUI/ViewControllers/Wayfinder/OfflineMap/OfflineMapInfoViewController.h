#pragma once

#include "Platform/Maps/MapGeometry.h"
#include "Platform/Views/UIViewController.h"

class RZCompletedResvana;
class UILabel;

// The panel below the offline map: how far the property is, where it is, and a button to call it.
class OfflineMapInfoViewController : public UIViewController
{
public:
    explicit OfflineMapInfoViewController(std::shared_ptr<const RZCompletedResvana> resvana);

    void viewDidLoad() override;

    // A line such as the walking time. Empty for none.
    void setInfoText(const QString &text);
    void locationManagerDidUpdateToLocation(const CLLocationCoordinate2D &location);

private:
    std::shared_ptr<UIView> makeCallButton();
    void callProperty();
    void propertyCallConfirmed();

    const std::shared_ptr<const RZCompletedResvana> resvana_;
    const std::shared_ptr<UILabel> distanceLabel_, infoLabel_;
};
