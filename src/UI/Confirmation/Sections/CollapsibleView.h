#pragma once

#include "Platform/Controls/UIControl.h"

class UILabel;

// Details that slide out from under a header. Starts collapsed.
class CollapsibleView : public UIView
{
public:
    // The header gets an arrow, and `tapped` is called for a tap on it.
    CollapsibleView(const std::shared_ptr<UIView> &header, const std::shared_ptr<UIView> &details,
                    const QString &accessibilityLabel, std::function<void()> tapped);

    bool isExpanded() const { return isExpanded_; }
    // The rest of the screen moves in the same animation.
    void setExpanded(bool isExpanded);

private:
    void showState();

    const std::shared_ptr<UIControl> button_;
    const std::shared_ptr<UILabel> arrow_;
    const std::shared_ptr<UIView> details_;
    LayoutConstraints collapsedHeight_, expandedHeight_;
    bool isExpanded_ = false;
};
