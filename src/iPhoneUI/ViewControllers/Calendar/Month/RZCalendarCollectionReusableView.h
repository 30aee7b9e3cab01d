/*
 * A collection view header that owns one label. Callers set the month's name through titleLabel(),
 * and layoutSubviews places it.
 */
#pragma once

#include "Platform/Scrolling/Collections/UICollectionReusableView.h"

class UILabel;

// The name of a month above its days.
class RZCalendarCollectionReusableView : public UICollectionReusableView
{
public:
    RZCalendarCollectionReusableView();

    static constexpr double minimumHeight() { return 44; }
    const std::shared_ptr<UILabel> &titleLabel() const { return titleLabel_; }

    void layoutSubviews() override;

private:
    std::shared_ptr<UILabel> titleLabel_;
};
