#pragma once

#include "Platform/Views/UIView.h"

class UILabel;

// A title and a text, which shows four lines until the reader wants more. The owner decides that, and makes the room.
class RZExpandingTextWithTitleView : public UIView
{
public:
    explicit RZExpandingTextWithTitleView(const QRectF &frame = {});

    const std::shared_ptr<UILabel> &titleLabel() const { return titleLabel_; }
    const std::shared_ptr<UILabel> &infoLabel() const { return infoLabel_; }
    // Offers to read more, or less.
    const std::shared_ptr<UILabel> &showMore() const { return showMore_; }

    bool expanded() const { return expanded_; }
    void setExpanded(bool expanded);
    void setHideTitle(bool hide);
    void setXMargins(double margins);
    void setYMargins(double margins);
    // In the present width.
    double wantedHeight();

    void updateConstraints() override;

private:
    void update();

    std::shared_ptr<UILabel> titleLabel_, infoLabel_, showMore_;
    LayoutConstraints arrangement_;
    double xMargins_ = 10;
    double yMargins_ = 7;
    bool expanded_ = false;
};
