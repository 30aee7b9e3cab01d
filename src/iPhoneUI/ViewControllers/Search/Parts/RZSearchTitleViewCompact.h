#pragma once

#include "UI/DesignSystem/ResvanaFonts.h"
#include "iPhoneUI/ViewControllers/Search/Parts/RZSearchTitleView.h"

// For forms that leave room for what stands below them.
class RZSearchTitleViewCompact : public RZSearchTitleView
{
public:
    RZSearchTitleViewCompact() : RZSearchTitleView(resvanaTitleMedium(), resvanaBody()) {}
};
