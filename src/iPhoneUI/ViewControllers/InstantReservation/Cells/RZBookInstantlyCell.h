#pragma once

#include "Platform/Controls/UILabel.h"
#include "Platform/Scrolling/Collections/UICollectionViewCell.h"

// A white row of the summary with a line along its top.
class RZBookInstantlyCell : public UICollectionViewCell
{
public:
    RZBookInstantlyCell();

    const std::shared_ptr<UIView> &separatorLine() const { return separatorLine_; }

protected:
    static constexpr double margin = 16;

private:
    const std::shared_ptr<UIView> separatorLine_ = std::make_shared<UIView>();
};
