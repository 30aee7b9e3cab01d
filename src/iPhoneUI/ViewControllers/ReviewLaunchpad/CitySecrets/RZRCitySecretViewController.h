#pragma once

#include "Core/Reviews/OnTheGo/RZRCitySecret.h"
#include "Platform/Views/UIViewController.h"
#include "UI/Presentation/Popups/RZPopupContent.h"

// The content of the popup or card that shows a local's tip.
class RZRCitySecretViewController : public UIViewController, public RZPopupContent
{
public:
    RZRCitySecretViewController(RZRCitySecret secret, bool isInPopup);

    std::function<void(bool openGuides)> didFinish;

    void loadView() override;

private:
    const RZRCitySecret citySecret_;
    const bool isInPopup_;
};
