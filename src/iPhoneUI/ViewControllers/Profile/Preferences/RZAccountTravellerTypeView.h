#pragma once

#include "ServerDrivenViews/Layouts/SSVShippedLayout.h"
#include "ServerDrivenViews/Views/SSVContainerView.h"

// Asks why the user travels. The answer isn't stored. Shown only in the catalogue.
class RZAccountTravellerTypeView : public SSVContainerView
{
public:
    enum class TravellerType { None, Business, Leisure };

    RZAccountTravellerTypeView();

    TravellerType travellerType() const { return travellerType_; }
    // Takes the choice back if it is the present one.
    void toggle(TravellerType type);

private:
    static const SSVShippedLayout shippedLayout;

    std::shared_ptr<UIView> makeLayout();
    void showType();
    void languageDidChange() override { showType(); }

    TravellerType travellerType_ = TravellerType::None;
};
