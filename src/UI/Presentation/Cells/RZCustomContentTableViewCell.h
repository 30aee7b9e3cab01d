/*
 * Builds a table cell around one view of the given type, which fills the content view. Callers
 * reach it with its own type, so they need no cast.
 */
#pragma once

#include "Platform/Scrolling/Tables/UITableViewCell.h"
#include "Platform/Views/Arrangement.h"

// A cell filled by a single view.
template <std::derived_from<UIView> Content>
class RZCustomContentTableViewCell : public UITableViewCell
{
public:
    // The view is created once, with the cell, so a reused cell still shows its previous content
    // until the caller replaces it.
    explicit RZCustomContentTableViewCell(UITableViewCellStyle style = UITableViewCellStyle::Default,
                                          const QString &reuseIdentifier = {})
        : UITableViewCell(style, reuseIdentifier), customContentView_(std::make_shared<Content>())
    {
        addFillingSubview(*contentView(), customContentView_);
    }

    const std::shared_ptr<Content> &customContentView() const { return customContentView_; }

private:
    std::shared_ptr<Content> customContentView_;
};
