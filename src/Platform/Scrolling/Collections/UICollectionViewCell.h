/*
 * Declares the recyclable cell for one item, which carries its content in a separate view and
 * tracks selection and highlighting. The collection view sets both states, and subclasses can
 * override the setters to change their look.
 */
#pragma once

#include "Platform/Scrolling/Collections/UICollectionReusableView.h"

class UICollectionViewCell : public UICollectionReusableView
{
public:
    explicit UICollectionViewCell(const QRectF &frame = {});
    const Fields &fields() const override;

    const std::shared_ptr<UIView> &contentView() const { return contentView_; }
    const std::shared_ptr<UIView> &backgroundView() const { return backgroundView_; }
    void setBackgroundView(std::shared_ptr<UIView> view);
    // Shown above the background while the cell is highlighted or selected.
    const std::shared_ptr<UIView> &selectedBackgroundView() const { return selectedBackgroundView_; }
    void setSelectedBackgroundView(std::shared_ptr<UIView> view);

    bool isSelected() const { return selected_; }
    // Overrides should call this version, which stores the flag and updates the look.
    virtual void setSelected(bool selected);
    bool isHighlighted() const { return highlighted_; }
    virtual void setHighlighted(bool highlighted);

    void prepareForReuse() override;
    // Measures only the content view, so backgrounds don't affect the size of the cell.
    QSizeF systemLayoutSizeFitting(const QSizeF &target, float horizontalPriority = UILayoutPriorityFittingSizeLevel,
                                   float verticalPriority = UILayoutPriorityFittingSizeLevel) override;
    bool accessibilityActivate() override;

protected:
    bool isElementByDefault() const override { return true; }
    QString defaultAccessibilityLabel() const override;
    unsigned defaultAccessibilityTraits() const override { return selected_ ? TraitSelected : TraitNone; }

private:
    // Must run after a change to either flag or to the selected background.
    void showState();

    // The content view is created in the constructor; the other two stay null until they are set.
    std::shared_ptr<UIView> contentView_, backgroundView_, selectedBackgroundView_;
    bool selected_ = false;
    bool highlighted_ = false;
};
