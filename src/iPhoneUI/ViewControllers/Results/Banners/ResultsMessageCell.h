#pragma once

#include "Platform/Scrolling/Tables/UITableViewCell.h"

class UIButton;

// The empty or error state of the results: the reason and a suggested action.
class ResultsMessageCell : public UITableViewCell
{
public:
    explicit ResultsMessageCell(UITableViewCellStyle style = UITableViewCellStyle::Default,
                                const QString &reuseIdentifier = {});

    // The icon is an icon font glyph; if it is empty, the cell is more compact.
    void setMessage(const QString &icon, const QString &title, const QString &text);
    void setAction(const QString &title, std::function<void()> action);

private:
    const std::shared_ptr<UILabel> iconLabel_, titleLabel_, textLabel_;
    const std::shared_ptr<UIButton> button_;
    std::function<void()> action_;
};
