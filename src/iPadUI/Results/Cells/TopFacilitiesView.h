#pragma once

#include "Platform/Controls/UILabel.h"

class Hotel;

// A property's most popular facilities in one line. Hidden if there are none or it is sold out.
class TopFacilitiesView : public UILabel
{
public:
    TopFacilitiesView();

    void setHotel(const Hotel &hotel);
    void setInvertColors(bool inverts);
};
