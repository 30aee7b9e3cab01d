#pragma once

#include "UI/DesignSystem/ResvanaFonts.h"
#include "iPhoneUI/ViewControllers/Search/Parts/RZSearchTitleView.h"

// A smaller variant for compact forms.
class RZSearchTitleViewCompact : public RZSearchTitleView
{
public:
    RZSearchTitleViewCompact() : RZSearchTitleView(resvanaTitleMedium(), resvanaBody()) {}
};
