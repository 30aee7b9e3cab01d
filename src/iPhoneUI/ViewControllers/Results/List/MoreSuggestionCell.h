#pragma once

#include "Platform/Scrolling/UITableViewCell.h"

// A way to find more, set apart from the next one by a hairline.
class MoreSuggestionCell : public UITableViewCell
{
public:
    explicit MoreSuggestionCell(UITableViewCellStyle style = UITableViewCellStyle::Default,
                                const QString &reuseIdentifier = {});

    void setTitle(const QString &title);
};
