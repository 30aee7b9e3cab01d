#pragma once

#include "Platform/Scrolling/UITableViewCell.h"
#include "UI/Presentation/Arrangement/ConstraintLists.h"

// A row that one view fills.
template <std::derived_from<UIView> Content>
class RZCustomContentTableViewCell : public UITableViewCell
{
public:
    explicit RZCustomContentTableViewCell(UITableViewCellStyle style = UITableViewCellStyle::Default,
                                          const QString &reuseIdentifier = {})
        : UITableViewCell(style, reuseIdentifier), customContentView_(std::make_shared<Content>())
    {
        customContentView_->setTranslatesAutoresizingMaskIntoConstraints(false);
        contentView()->addSubview(customContentView_);
        activate(constraintsWithItemFillingItem(customContentView_, contentView()));
    }

    const std::shared_ptr<Content> &customContentView() const { return customContentView_; }

private:
    std::shared_ptr<Content> customContentView_;
};
