#pragma once

#include "Core/DataModel/Loyalty/RZLumaroFreebieTypes.h"
#include "Platform/Views/UIView.h"

// One line of a member's benefits: a tick and the name, optionally below a hairline.
class RZBenefitItemView : public UIView
{
public:
    RZBenefitItemView(LumaroBenefit benefit, bool hasTopSeparator);

    static QString titleFor(LumaroBenefit benefit);
};
