#pragma once

#include "Platform/Controls/UIControl.h"

#include <set>

class UILabel;

// What is open in a confirmation: the numbers of rooms, from 1, and 0 for the policies. It outlives the views, which
// are made anew when the reservation changes.
using ExpandedParts = std::set<int>;

// Details that slide out from under a header when it is tapped.
class CollapsibleView : public UIView
{
public:
    // The header gets an arrow. `toggled` is called for each tap on it, not for what is open from the beginning.
    CollapsibleView(const std::shared_ptr<UIView> &header, const std::shared_ptr<UIView> &details,
                    const QString &accessibilityLabel, std::shared_ptr<ExpandedParts> expandedParts, int part,
                    std::function<void(bool isExpanded)> toggled);

    bool isExpanded() const { return expandedParts_->contains(part_); }

private:
    void toggle();
    void showState();

    const std::shared_ptr<UIControl> button_;
    const std::shared_ptr<UILabel> arrow_;
    const std::shared_ptr<UIView> details_;
    const std::shared_ptr<ExpandedParts> expandedParts_;
    const int part_;
    const std::function<void(bool isExpanded)> toggled_;
    LayoutConstraints collapsedHeight_, expandedHeight_;
};
