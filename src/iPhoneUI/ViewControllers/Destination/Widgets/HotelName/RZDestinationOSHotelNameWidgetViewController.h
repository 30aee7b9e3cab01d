#pragma once

#include "iPhoneUI/ViewControllers/Destination/Widgets/RZDestinationOSWidgetController.h"

class CopyLabel;
class UIButton;
class UIStackView;

// The property's name and address, also in its own language, and how far away the nearest station is.
class RZDestinationOSHotelNameWidgetViewController : public RZDestinationOSWidgetController
{
public:
    explicit RZDestinationOSHotelNameWidgetViewController(std::shared_ptr<RZCompletedResvana> resvana);

    void extrasDidLoad() override;
    void didSelectActionAtIndexPath(const IndexPath &path) override;

private:
    std::shared_ptr<UIButton> makeTaxiModeButton();
    std::shared_ptr<CopyLabel> makeLabel(const QString &text, const QString &entryPoint) const;
    void showAddressInLocalLanguage();
    void goToPropertyDetails();

    const int tapVariant_;
    const std::shared_ptr<UIStackView> locationRows_;
};
