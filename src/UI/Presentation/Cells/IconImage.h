#pragma once

#include "Platform/Scrolling/UITableViewCell.h"

// Puts a glyph of the brand's icon font before the row's text, in white on a small dark tile.
void setIconType(UITableViewCell &cell, const QString &glyph);
