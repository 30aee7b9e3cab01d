#pragma once

#include "Platform/Scrolling/Tables/UITableViewCell.h"

class UIFont;

// Rows of the destination screen, whose contents all start at the same margin.

// Can't be selected visibly.
std::shared_ptr<UITableViewCell> makeWidgetRow(const std::shared_ptr<UIView> &content,
                                               const UIEdgeInsets &margins = {16, 20, 16, 20});
// A small grey heading of a widget.
std::shared_ptr<UITableViewCell> makeHeadingRow(const QString &text);
// A blue text that leads to another screen.
std::shared_ptr<UITableViewCell> makeLinkRow(const QString &text);
