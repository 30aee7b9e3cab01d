#pragma once

#include "Platform/Controls/UIImage.h"

// The image of rows that add something to the profile.
UIImage plusIcon();
// A glyph of the icon font, in the colour of the company's rows.
UIImage companyIcon(const QString &glyph, double size);
