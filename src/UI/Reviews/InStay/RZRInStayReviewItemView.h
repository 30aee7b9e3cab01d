#pragma once

#include "Platform/Views/UIView.h"

class UILabel;

// A page of the review that guests give during their stay. Its title has equal space above and below; subclasses put
// their content below that.
class RZRInStayReviewItemView : public UIView
{
public:
    RZRInStayReviewItemView();

    const std::shared_ptr<UILabel> &titleLabel() const { return titleLabel_; }
    virtual void setSpacerHeight(double height);

protected:
    static constexpr double contentInset = 16; // at the sides

    // The space below the title.
    const std::shared_ptr<UIView> &topLayoutGuideView() const { return topLayoutGuideView_; }

private:
    const std::shared_ptr<UILabel> titleLabel_;
    const std::shared_ptr<UIView> topLayoutGuideView_;
    const std::shared_ptr<NSLayoutConstraint> spacerHeight_;
};
