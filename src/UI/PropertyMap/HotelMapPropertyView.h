#pragma once

#include "Platform/Views/UIView.h"

class Hotel;
class RZSearchOptions;

// The card below a property's map: photo, name, stars, score, and the price for the searched nights.
class HotelMapPropertyView : public UIView
{
public:
    static constexpr std::string_view experiment = "hp_map_property_card";

    HotelMapPropertyView(const Hotel &hotel, const RZSearchOptions &search);

    void touchesBegan(const UITouches &touches, const UIEvent &event) override;
};
