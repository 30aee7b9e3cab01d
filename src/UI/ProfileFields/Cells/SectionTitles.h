#pragma once

#include "UI/ProfileFields/Cells/RZUserProfilePalette.h"

class UIView;

// Show a table's section header or footer in the palette's colour, and a header also in its font.
void styleSectionHeader(UIView &header, const RZUserProfilePalette &palette);
void styleSectionFooter(UIView &footer, const RZUserProfilePalette &palette);
