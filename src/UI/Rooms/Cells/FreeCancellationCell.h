#pragma once

#include "Platform/Scrolling/Tables/UITableViewCell.h"

class AttributedString;

// The free cancellation deadline on the room information screen. Self-sizing.
class FreeCancellationCell : public UITableViewCell
{
public:
    explicit FreeCancellationCell(UITableViewCellStyle style = UITableViewCellStyle::Default,
                                  const QString &reuseIdentifier = {});

    void setAttributedTitle(const AttributedString &title);

private:
    const std::shared_ptr<UILabel> titleLabel_;
};
