/*
 * Pairs the summary view with the delegate that hears its taps. The view keeps its own copy of the
 * guests, so a caller who changes them must pass them in again.
 */
#pragma once

#include "Core/DataModel/Search/RZGuestInfo.h"
#include "Platform/Layout/NSLayoutConstraint.h"
#include "Platform/Views/UIView.h"

#include <array>

class RZGroupSearchDetailsView;
class UILabel;

class RZGroupSearchDetailsViewDelegate
{
public:
    virtual ~RZGroupSearchDetailsViewDelegate() = default;
    // Called on a tap. The view does not edit anything itself; new guests come back through
    // setGroupSearchOptions.
    virtual void groupSearchDetailsViewEdit(RZGroupSearchDetailsView &view) = 0;
};

// A tappable summary of a search's guests in three columns: rooms, adults, children.
class RZGroupSearchDetailsView : public UIView
{
public:
    RZGroupSearchDetailsView();

    void setDelegate(Weak<RZGroupSearchDetailsViewDelegate> delegate) { delegate_ = std::move(delegate); }
    const RZGuestInfo &groupSearchOptions() const { return groupSearchOptions_; }
    void setGroupSearchOptions(const RZGuestInfo &options);

    // Small, with the titles above the numbers.
    bool isCompactMode() const { return compactMode_; }
    void setCompactMode(bool compact);

protected:
    bool isElementByDefault() const override { return true; }
    QString defaultAccessibilityLabel() const override;
    unsigned defaultAccessibilityTraits() const override { return TraitButton; }

private:
    struct Column
    {
        std::shared_ptr<UILabel> count, title;
    };

    std::shared_ptr<UILabel> addLabel();
    std::shared_ptr<UIView> addSeparator();
    // The counts are bare numbers, so only the titles need new text.
    void languageDidChange() override { updateTitles(); }
    void updateTitles();
    void updateVisualStyle();
    void arrange();

    Weak<RZGroupSearchDetailsViewDelegate> delegate_;
    RZGuestInfo groupSearchOptions_;
    bool compactMode_ = false;
    // Rooms, adults, children. Declared before separators_, so the labels are created and added
    // first.
    const std::array<Column, 3> columns_;
    const std::array<std::shared_ptr<UIView>, 2> separators_;
    // The active constraints of the current mode, kept so that arrange can remove them before it
    // adds the next set.
    LayoutConstraints subviewsConstraints_;
};
