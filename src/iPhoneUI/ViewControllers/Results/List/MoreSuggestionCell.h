#pragma once

#include "Platform/Scrolling/Tables/UITableViewCell.h"

// A "find more" suggestion with a hairline separator.
class MoreSuggestionCell : public UITableViewCell
{
public:
    explicit MoreSuggestionCell(UITableViewCellStyle style = UITableViewCellStyle::Default,
                                const QString &reuseIdentifier = {});

    void setTitle(const QString &title);
};
