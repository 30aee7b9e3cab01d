#pragma once

#include "Platform/Scrolling/Tables/UITableViewCell.h"

// Shows an icon font glyph before the cell's text, in white on a small dark tile. Used only in the catalogue.
void setIconType(UITableViewCell &cell, const QString &glyph);
