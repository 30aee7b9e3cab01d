#pragma once

#include "Platform/Views/UIViewController.h"
#include "UI/Presentation/Popups/RZPopupContent.h"
#include "UI/PropertyMap/RZHotelLocationPopupDataSource.h"

class UILabel;

// The property's name and address in its own language, for example to show to a taxi driver.
class RZHotelAddressInLocalLanguagePopupViewController : public UIViewController, public RZPopupContent
{
public:
    explicit RZHotelAddressInLocalLanguagePopupViewController(const std::shared_ptr<RZCompletedResvana> &resvana);

    void viewDidLoad() override;
    void viewWillAppear(bool animated) override;

private:
    // Null if check-in isn't today, or it isn't known when it opens.
    std::shared_ptr<UILabel> makeCheckInLabel() const;

    const RZHotelLocationPopupDataSource dataSource_;
};
