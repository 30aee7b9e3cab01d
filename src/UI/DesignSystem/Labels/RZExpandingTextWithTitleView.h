#pragma once

#include "Platform/Views/UIView.h"

class UILabel;

// A title and a text that is collapsed to four lines. The owner expands it and updates the layout.
class RZExpandingTextWithTitleView : public UIView
{
public:
    explicit RZExpandingTextWithTitleView(const QRectF &frame = {});

    const std::shared_ptr<UILabel> &titleLabel() const { return titleLabel_; }
    const std::shared_ptr<UILabel> &infoLabel() const { return infoLabel_; }
    // The "learn more" or "read less" label.
    const std::shared_ptr<UILabel> &showMore() const { return showMore_; }

    bool expanded() const { return expanded_; }
    void setExpanded(bool expanded);
    void setHideTitle(bool hide);
    void setXMargins(double margins);
    void setYMargins(double margins);
    // At the current width.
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
