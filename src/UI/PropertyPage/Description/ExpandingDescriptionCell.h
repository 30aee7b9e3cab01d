#pragma once

#include "Platform/Scrolling/Tables/UITableViewCell.h"

class RZExpandingTextWithTitleView;
class UIActivityIndicatorView;

// The first lines of a property's description, which a tap expands. Sizes itself.
class ExpandingDescriptionCell : public UITableViewCell
{
public:
    ExpandingDescriptionCell();

    const QString &hotelDescription() const { return description_; }
    void setHotelDescription(const QString &description);
    // The spinner replaces the text.
    void setWaiting(bool isWaiting);
    void toggleExpanded(UITableView &table);

private:
    void setExpanded(bool expanded);

    QString description_;
    const std::shared_ptr<RZExpandingTextWithTitleView> textView_;
    const std::shared_ptr<UIActivityIndicatorView> spinner_;
    std::shared_ptr<NSLayoutConstraint> waitingHeight_;
};
