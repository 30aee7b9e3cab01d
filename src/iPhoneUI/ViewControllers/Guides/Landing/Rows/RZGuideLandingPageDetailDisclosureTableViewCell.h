#pragma once

#include "Platform/Scrolling/Tables/UITableViewCell.h"

// A part of the guide that has a screen of its own.
class RZGuideLandingPageDetailDisclosureTableViewCell : public UITableViewCell
{
public:
    // The glyph is for cityGuideFontWithSize().
    RZGuideLandingPageDetailDisclosureTableViewCell(QChar glyph, const QString &title, const QString &subtitle);
};
