#pragma once

#include "Platform/Views/UIView.h"

class UILabel;

// A section header with a title and an optional line under it.
class RZRoomSectionCell : public UIView
{
public:
    explicit RZRoomSectionCell(const QString &title, const QString &subTitle = {});

    UILabel &titleLabel() const { return *titleLabel_; }
    UILabel &subTitleLabel() const { return *subTitleLabel_; }

private:
    const std::shared_ptr<UILabel> titleLabel_, subTitleLabel_;
};
