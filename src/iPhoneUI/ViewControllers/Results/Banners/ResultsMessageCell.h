#pragma once

#include "Platform/Scrolling/UITableViewCell.h"

class UIButton;

// Stands where the results would, when there are none: says why, and offers what helps.
class ResultsMessageCell : public UITableViewCell
{
public:
    explicit ResultsMessageCell(UITableViewCellStyle style = UITableViewCellStyle::Default,
                                const QString &reuseIdentifier = {});

    // The icon is a glyph of the icon font; without one the texts take less room.
    void setMessage(const QString &icon, const QString &title, const QString &text);
    void setAction(const QString &title, std::function<void()> action);

private:
    const std::shared_ptr<UILabel> iconLabel_, titleLabel_, textLabel_;
    const std::shared_ptr<UIButton> button_;
    std::function<void()> action_;
};
