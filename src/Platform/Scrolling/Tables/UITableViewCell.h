#pragma once

#include "Platform/Views/UIView.h"

class TableCellIcon;
class UIControl;
class UIImageView;
class UILabel;
class UITableView;

enum class UITableViewCellStyle { Default, Value1, Value2, Subtitle };
enum class UITableViewCellSelectionStyle { None, Blue, Gray, Default };
enum class UITableViewCellAccessoryType { None, DisclosureIndicator, DetailDisclosureButton, Checkmark, DetailButton };
enum class UITableViewCellEditingStyle { None, Delete, Insert };

// One table row: a content view with accessories and editing controls at the sides. Mirrored in right-to-left layouts.
class UITableViewCell : public UIView
{
public:
    explicit UITableViewCell(UITableViewCellStyle style = UITableViewCellStyle::Default,
                             const QString &reuseIdentifier = {});
    ~UITableViewCell() override;
    const Fields &fields() const override;

    const QString &reuseIdentifier() const { return reuseIdentifier_; }
    // Called before the cell is reused for another row.
    virtual void prepareForReuse();

    const std::shared_ptr<UIView> &contentView() const { return contentView_; }
    // These three are created lazily and laid out according to the style. The default style has no detail label.
    const std::shared_ptr<UILabel> &textLabel();
    const std::shared_ptr<UILabel> &detailTextLabel();
    const std::shared_ptr<UIImageView> &imageView();
    const std::shared_ptr<UIView> &backgroundView() const { return backgroundView_; }
    void setBackgroundView(std::shared_ptr<UIView> view);
    // Shown above the background while the cell is highlighted or selected.
    const std::shared_ptr<UIView> &selectedBackgroundView() const { return selectedBackgroundView_; }
    void setSelectedBackgroundView(std::shared_ptr<UIView> view);

    UITableViewCellAccessoryType accessoryType() const { return accessoryType_; }
    void setAccessoryType(UITableViewCellAccessoryType type);
    // Overrides the accessory type. The view keeps its size.
    const std::shared_ptr<UIView> &accessoryView() const { return accessoryView_; }
    void setAccessoryView(std::shared_ptr<UIView> view);

    // `left` is the leading edge. Defaults to the table's inset.
    UIEdgeInsets separatorInset() const { return separatorInset_.value_or(tableSeparatorInset_); }
    virtual void setSeparatorInset(const UIEdgeInsets &inset);
    // Also sets the content view's margins.
    void setLayoutMargins(const UIEdgeInsets &margins) override;

    UITableViewCellSelectionStyle selectionStyle() const { return selectionStyle_; }
    void setSelectionStyle(UITableViewCellSelectionStyle style) { selectionStyle_ = style; }
    bool isSelected() const { return selected_; }
    virtual void setSelected(bool selected, bool animated = false);
    bool isHighlighted() const { return highlighted_; }
    virtual void setHighlighted(bool highlighted, bool animated = false);
    bool isEditing() const { return editing_; }
    virtual void setEditing(bool editing, bool animated = false);

    void layoutSubviews() override;
    QSizeF sizeThatFits(const QSizeF &size) const override;
    // Measures the content view, for self-sizing rows.
    QSizeF systemLayoutSizeFitting(const QSizeF &target, float horizontalPriority = UILayoutPriorityFittingSizeLevel,
                                   float verticalPriority = UILayoutPriorityFittingSizeLevel) override;
    bool accessibilityActivate() override;

protected:
    bool isElementByDefault() const override { return true; }
    QString defaultAccessibilityLabel() const override;
    unsigned defaultAccessibilityTraits() const override;

private:
    friend class UITableView;
    class ReorderControl;

    // Set by the table.
    struct Separators
    {
        QColor color; // an invalid colour hides the separators
        bool hasTop = false;
        bool isBottomWhole = false;
        friend bool operator==(const Separators &, const Separators &) = default;
    };
    void setSeparators(const Separators &separators, const UIEdgeInsets &inset);
    void setRoomAtEnd(double room);
    void setEditingControls(UITableViewCellEditingStyle style, bool canMove);

    UITableView *table() const;
    bool isMarked() const;
    void showState(bool animated);
    void makeEditingControls();
    std::shared_ptr<UIView> shownAccessory() const;
    void arrangeTexts(double end);
    void placeSeparators();

    const UITableViewCellStyle style_;
    const QString reuseIdentifier_;
    std::shared_ptr<UIView> contentView_, backgroundView_, selectedBackgroundView_;
    std::shared_ptr<UILabel> textLabel_, detailTextLabel_;
    std::shared_ptr<UIImageView> imageView_;
    std::shared_ptr<UIView> accessoryView_, standardAccessory_;
    std::shared_ptr<UIControl> editingControl_, reorderControl_;
    std::shared_ptr<CALayer> topSeparator_, bottomSeparator_;
    Separators separators_;
    std::optional<UIEdgeInsets> separatorInset_;
    UIEdgeInsets tableSeparatorInset_;
    double trailingInset_ = 0; // space for the section index
    UITableViewCellAccessoryType accessoryType_ = UITableViewCellAccessoryType::None;
    UITableViewCellSelectionStyle selectionStyle_ = UITableViewCellSelectionStyle::Default;
    UITableViewCellEditingStyle editingStyle_ = UITableViewCellEditingStyle::None;
    bool canMove_ = false;
    bool selected_ = false;
    bool highlighted_ = false;
    bool editing_ = false;
};
