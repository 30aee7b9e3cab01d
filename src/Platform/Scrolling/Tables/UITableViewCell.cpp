/*
 * Builds a table row around a content view and divides the row's width between that view, the
 * editing controls, the accessory and the section index. Setters mostly store state and request a
 * layout; layoutSubviews then takes space from both ends, gives the rest to the content view,
 * arranges the labels and image inside it and places the separators. Positions are worked out from
 * the leading edge and mirrored by inReadingDirection. Selection and highlighting share one look,
 * the alpha of the selected background. Taps on accessories and controls go to the table, found by
 * walking up the superviews.
 */
#include "Platform/Scrolling/Tables/UITableViewCell.h"

#include "Platform/Controls/UIButton.h"
#include "Platform/Controls/UIImageView.h"
#include "Platform/Controls/UILabel.h"
#include "Platform/Foundation/Fields.h"
#include "Platform/Foundation/SharedPointerTo.h"
#include "Platform/Scrolling/CellContents.h"
#include "Platform/Scrolling/Tables/TableCellIcon.h"
#include "Platform/Scrolling/Tables/TableReordering.h"
#include "Platform/Scrolling/Tables/UITableView.h"
#include "Platform/Views/UIApplication.h"
#include "Platform/Views/UIScreen.h"

static constexpr double margin = 15;
static constexpr double standardHeight = 44;
static constexpr double editingWidth = 38, reorderWidth = 42;
// Kept between the content and a standard accessory; a custom accessory view gets no such gap.
static constexpr double accessoryGap = 10;
static constexpr double smallGap = 6;
static constexpr double value2Width = 91; // the width of the title column
static const QColor selectedColor(217, 217, 217), secondaryColor(142, 142, 147);

// Tracks the touch immediately, before the table can scroll.
class UITableViewCell::ReorderControl : public UIControl
{
public:
    // The cell owns this control through reorderControl_, so a plain reference avoids an ownership
    // cycle.
    explicit ReorderControl(UITableViewCell &cell) : UIControl({0, 0, reorderWidth, standardHeight}), cell_(cell) {}

    bool gestureRecognizerShouldBegin(UIGestureRecognizer &) override { return false; }

protected:
    bool beginTracking(UITouch &touch) override
    {
        // The table is looked up once per drag, so follow and end reach the same table as begin
        // even if the cell changes its superview meanwhile. The weak pointer covers a table that
        // goes away during the drag.
        table_ = cell_.table();
        if (table_)
            table_->reordering().begin(sharedPointerTo(cell_), touch.locationIn(nullptr));
        // Outside a table there is nothing to reorder, so tracking is refused.
        return bool(table_);
    }
    bool continueTracking(UITouch &touch) override
    {
        if (table_)
            table_->reordering().follow(touch.locationIn(nullptr));
        return true;
    }
    void endTracking(UITouch *) override
    {
        if (table_)
            table_->reordering().end();
    }

private:
    UITableViewCell &cell_;
    Weak<UITableView> table_;
};

UITableViewCell::UITableViewCell(UITableViewCellStyle style, const QString &reuseIdentifier)
    : UIView({0, 0, 320, standardHeight}), style_(style), reuseIdentifier_(reuseIdentifier),
      contentView_(std::make_shared<UIView>(bounds()))
{
    // The content view must exist before setLayoutMargins runs, because the override passes the
    // margins on to it.
    setBackgroundColor(Qt::white);
    setClipsToBounds(false);
    addSubview(contentView_);
    setLayoutMargins({8, margin, 8, margin});
}

UITableViewCell::~UITableViewCell() = default;

// Adds the cell's state to the fields of UIView. The names must match the strings given to
// change() in the setters below.
const Fields &UITableViewCell::fields() const
{
    static const Fields table = UIView::fields().with({
        derived("selected", &UITableViewCell::isSelected),
        derived("highlighted", &UITableViewCell::isHighlighted),
        derived("editing", &UITableViewCell::isEditing),
    });
    return table;
}

// Resets state only, without animation and through the virtual setters, so overrides in subclasses
// run too. Texts, image and accessory stay as they were, and the data source has to set them again
// for the new row.
void UITableViewCell::prepareForReuse()
{
    setHighlighted(false);
    setSelected(false);
    setEditing(false);
}

// Subviews

const std::shared_ptr<UILabel> &UITableViewCell::textLabel()
{
    if (!textLabel_) {
        // In this style the text label is a small tinted caption, and the detail label carries the
        // value.
        const bool isName = style_ == UITableViewCellStyle::Value2;
        textLabel_ = std::make_shared<UILabel>();
        textLabel_->setFont(UIFont::systemFont(isName ? 12 : 17));
        if (isName)
            textLabel_->setTextColor(tintColor());
        contentView_->addSubview(textLabel_);
    }
    return textLabel_;
}

// Returns an empty pointer for the default style, so callers must check it.
const std::shared_ptr<UILabel> &UITableViewCell::detailTextLabel()
{
    if (!detailTextLabel_ && style_ != UITableViewCellStyle::Default) {
        detailTextLabel_ = std::make_shared<UILabel>();
        detailTextLabel_->setFont(UIFont::systemFont(style_ == UITableViewCellStyle::Value1 ? 17 : 12));
        if (style_ == UITableViewCellStyle::Value1)
            detailTextLabel_->setTextColor(secondaryColor);
        contentView_->addSubview(detailTextLabel_);
    }
    return detailTextLabel_;
}

const std::shared_ptr<UIImageView> &UITableViewCell::imageView()
{
    // Merely asking for the view creates it, which is why layout and measuring also check that it
    // has an image.
    if (!imageView_) {
        imageView_ = std::make_shared<UIImageView>();
        contentView_->addSubview(imageView_);
    }
    return imageView_;
}

void UITableViewCell::setBackgroundView(std::shared_ptr<UIView> view)
{
    replaceBackground(*this, backgroundView_, std::move(view));
}

void UITableViewCell::setSelectedBackgroundView(std::shared_ptr<UIView> view)
{
    replaceBackground(*this, selectedBackgroundView_, std::move(view), backgroundView_ != nullptr);
    // A view set while the cell is already marked must show at once: the bool becomes alpha 1 or
    // 0.
    if (selectedBackgroundView_)
        selectedBackgroundView_->setAlpha(isMarked());
}

void UITableViewCell::setAccessoryType(UITableViewCellAccessoryType type)
{
    using enum UITableViewCellAccessoryType;
    // Setting the same type again keeps the existing view and avoids a layout.
    if (std::exchange(accessoryType_, type) == type)
        return;
    if (standardAccessory_)
        standardAccessory_->removeFromSuperview();
    standardAccessory_.reset();
    if (type == DisclosureIndicator || type == Checkmark) {
        standardAccessory_ = std::make_shared<TableCellIcon>(type == Checkmark ? TableCellIcon::Kind::Checkmark
                                                                               : TableCellIcon::Kind::Disclosure);
    } else if (type == DetailButton || type == DetailDisclosureButton) {
        const auto button = std::make_shared<UIButton>(UIButtonType::DetailDisclosure);
        button->sizeToFit();
        // The table is looked up at the time of the tap, as the cell may not be in one when the
        // accessory is set.
        button->onTap([this] {
            if (UITableView *table = this->table())
                table->accessoryTapped(*this);
        });
        standardAccessory_ = button;
    }
    // The new view has no superview yet. layoutSubviews adds it, and only if shownAccessory picks
    // it.
    setNeedsLayout();
}

void UITableViewCell::setAccessoryView(std::shared_ptr<UIView> view)
{
    if (accessoryView_)
        accessoryView_->removeFromSuperview();
    accessoryView_ = std::move(view);
    setNeedsLayout();
}

// Editing hides both accessories; otherwise a custom view wins over the standard one. The standard
// one is kept, so it returns when the custom view is set to null.
std::shared_ptr<UIView> UITableViewCell::shownAccessory() const
{
    return editing_ ? nullptr : accessoryView_ ? accessoryView_ : standardAccessory_;
}

void UITableViewCell::setLayoutMargins(const UIEdgeInsets &margins)
{
    UIView::setLayoutMargins(margins);
    contentView_->setLayoutMargins(margins);
}

// State

void UITableViewCell::setSelected(bool selected, bool animated)
{
    if (change("selected", selected_, selected))
        showState(animated);
}

void UITableViewCell::setHighlighted(bool highlighted, bool animated)
{
    if (change("highlighted", highlighted_, highlighted))
        showState(animated);
}

// With selection style None the cell still records its state but looks unchanged.
bool UITableViewCell::isMarked() const
{
    return (selected_ || highlighted_) && selectionStyle_ != UITableViewCellSelectionStyle::None;
}

void UITableViewCell::showState(bool animated)
{
    highlightContents(*contentView_, isMarked());
    // The grey default is made when a cell is first marked, so cells that are never marked do
    // without the extra view.
    if (isMarked() && !selectedBackgroundView_) {
        const auto grey = std::make_shared<UIView>();
        grey->setBackgroundColor(selectedColor);
        setSelectedBackgroundView(grey);
    }
    if (selectedBackgroundView_)
        UIView::animate(animated ? 0.3 : 0, [this] { selectedBackgroundView_->setAlpha(isMarked()); });
}

void UITableViewCell::setEditing(bool editing, bool animated)
{
    if (!change("editing", editing_, editing))
        return;
    // The controls have to exist before the layout below, which slides them in from just outside
    // the edges. When editing ends they are kept, and layout moves them out again.
    if (editing)
        makeEditingControls();
    setNeedsLayout();
    // Forcing the layout inside the block is what animates the new frames; a later layout pass
    // would make them jump.
    if (animated)
        UIView::animate(0.3, [this] { layoutIfNeeded(); });
}

// Creates only the controls that are missing and allowed, so repeated calls are harmless. Each
// starts outside its edge: the editing control at -38, reaching to 0, and the reorder control at
// the cell's full width.
void UITableViewCell::makeEditingControls()
{
    const auto add = [this](const std::shared_ptr<UIControl> &control, TableCellIcon::Kind kind, const char *name,
                            double start) {
        const auto sign = std::make_shared<TableCellIcon>(kind);
        sign->setCenter(control->bounds().center());
        control->addSubview(sign);
        control->setFrame(inReadingDirection(control->bounds().translated(start, 0)));
        // The cell does not clip its subviews, so a control beyond the edge would be visible
        // without this.
        control->setAlpha(0);
        control->setAccessibilityLabel(UIApplication::shared().systemText(name));
        addSubview(control);
    };
    if (!editingControl_ && editingStyle_ != UITableViewCellEditingStyle::None) {
        editingControl_ = std::make_shared<UIControl>(QRectF(0, 0, editingWidth, standardHeight));
        editingControl_->onTap([this] {
            if (UITableView *table = this->table())
                table->editingControlTapped(*this);
        });
        const bool deletes = editingStyle_ == UITableViewCellEditingStyle::Delete;
        add(editingControl_, deletes ? TableCellIcon::Kind::Delete : TableCellIcon::Kind::Insert,
            deletes ? "Delete" : "Insert", -editingWidth);
    }
    if (!reorderControl_ && canMove_) {
        reorderControl_ = std::make_shared<ReorderControl>(*this);
        add(reorderControl_, TableCellIcon::Kind::Reorder, "Reorder", bounds().width());
    }
}

void UITableViewCell::setRoomAtEnd(double room)
{
    if (std::exchange(trailingInset_, room) != room)
        setNeedsLayout();
}

void UITableViewCell::setEditingControls(UITableViewCellEditingStyle style, bool canMove)
{
    canMove_ = canMove;
    // Icon, label and position are fixed when the control is made, so another style needs a new
    // control. The reorder control has one form and can stay; layout hides it when canMove_ is
    // false.
    if (std::exchange(editingStyle_, style) != style && editingControl_) {
        editingControl_->removeFromSuperview();
        editingControl_.reset();
    }
    if (editing_)
        makeEditingControls();
}

void UITableViewCell::setSeparators(const Separators &separators, const UIEdgeInsets &inset)
{
    // The table may pass the same values repeatedly; only a difference costs a layout.
    if (separators_ == separators && tableSeparatorInset_ == inset)
        return;
    separators_ = separators;
    tableSeparatorInset_ = inset;
    setNeedsLayout();
}

void UITableViewCell::setSeparatorInset(const UIEdgeInsets &inset)
{
    // From now on this inset takes precedence over the one from the table.
    separatorInset_ = inset;
    setNeedsLayout();
}

// Layout

void UITableViewCell::layoutSubviews()
{
    const QSizeF size = bounds().size();
    // A separator is one device pixel thick: at scale 2 it is 0.5, leaving 43.5 of a 44 point row
    // for the content. Without a valid colour nothing is reserved.
    const double line = separators_.color.isValid() ? 1 / UIScreen::main().scale() : 0;
    const double height = size.height() - line;
    double start = 0, end = size.width();
    // Keeps the view's own size and centres it vertically, so a 28 point button in 43.5 points
    // gets a top of 7.75.
    const auto show = [&](const std::shared_ptr<UIView> &view, double left) {
        const QSizeF own = view->bounds().size();
        if (view->superview() != this)
            addSubview(view);
        view->setFrame(inReadingDirection({{left, (height - own.height()) / 2}, own}));
    };

    const bool showsStyle = editing_ && editingStyle_ != UITableViewCellEditingStyle::None;
    const bool showsReorder = editing_ && canMove_;
    if (editingControl_) {
        show(editingControl_, showsStyle ? 0 : -editingWidth);
        editingControl_->setAlpha(showsStyle);
        start = showsStyle ? editingWidth : 0;
    }
    // Must come before the reorder control and accessory are placed, so that both stay clear of
    // the section index.
    end -= trailingInset_;
    if (reorderControl_) {
        show(reorderControl_, showsReorder ? end - reorderWidth : end);
        reorderControl_->setAlpha(showsReorder);
        end -= showsReorder ? reorderWidth : 0;
    }

    const auto accessory = shownAccessory();
    // Views that lost their place, through editing or a custom accessory, are taken out here
    // rather than in the setters.
    for (const auto &other : {accessoryView_, standardAccessory_}) {
        if (other && other != accessory)
            other->removeFromSuperview();
    }
    if (accessory) {
        // For a standard accessory 10 wide in a 320 wide cell, end goes from 320 to 295, where the
        // accessory starts, and then to 285, where the content stops.
        end -= margin + accessory->bounds().width();
        show(accessory, end);
        end -= accessory == accessoryView_ ? 0 : accessoryGap;
    }
    contentView_->setFrame(inReadingDirection({start, 0, std::max(0.0, end - start), height}));
    // With an accessory the content view already ends short of it, so the right margin is dropped.
    // Without one, texts in a 320 wide cell end at 305.
    if (textLabel_ || detailTextLabel_ || imageView_)
        arrangeTexts(contentView_->bounds().width() - (accessory ? 0 : layoutMargins().right));
    placeSeparators();
}

void UITableViewCell::arrangeTexts(double end)
{
    const QSizeF room = contentView_->bounds().size();
    const auto place = [&](UIView &view, double left, double top, double width, double height) {
        view.setFrame(contentView_->inReadingDirection({left, top, std::max(0.0, width), height}));
    };
    double start = layoutMargins().left;
    if (imageView_ && !imageView_->image().isNull()) {
        const QSizeF own = imageView_->image().size();
        // Images are only ever scaled down: 100 by 87 in a room 43.5 high becomes 50 by 43.5.
        const QSizeF fitting = own.height() > room.height() ? own.scaled(room, Qt::KeepAspectRatio) : own;
        place(*imageView_, start, (room.height() - fitting.height()) / 2, fitting.width(), fitting.height());
        start += fitting.width() + margin;
    }
    const bool hasDetail = detailTextLabel_ && !detailTextLabel_->text().isEmpty();
    if (!textLabel_ && !hasDetail)
        return;
    // Creates the title if only a detail text was set, so the branches below can use it unchecked.
    const auto &text = textLabel();
    if (style_ == UITableViewCellStyle::Value2) {
        // Aligns the title towards the detail text. With a start of 15 the title spans 15 to 106
        // and the detail begins at 112.
        text->setTextAlignment(isRightToLeft() ? TextAlignment::Left : TextAlignment::Right);
        place(*text, start, 0, value2Width, room.height());
        if (hasDetail)
            place(*detailTextLabel_, start + value2Width + smallGap, 0, end - start - value2Width - smallGap,
                  room.height());
    } else if (style_ == UITableViewCellStyle::Value1 && hasDetail) {
        const double width = end - start, natural = detailTextLabel_->intrinsicContentSize().width();
        const double textWidth = std::min(text->intrinsicContentSize().width(), width);
        // The title gets its natural width first and the detail shares what is left. From 15 to
        // 305 there are 290 points; a title of 100 leaves at most 184 for the detail. A title
        // filling the row makes this negative, which place turns into 0.
        const double detailWidth = std::min(natural, width - textWidth - smallGap);
        place(*text, start, 0, textWidth, room.height());
        place(*detailTextLabel_, end - detailWidth, 0, detailWidth, room.height());
    } else if (hasDetail) {
        const QSizeF within(end - start, 0);
        const double above = text->sizeThatFits(within).height(),
                     below = detailTextLabel_->sizeThatFits(within).height();
        // Both labels are centred as one block: heights of 20 and 15 in 43.5 put the title at 4.25
        // and the detail at 24.25.
        const double top = (room.height() - above - below) / 2;
        place(*text, start, top, end - start, above);
        place(*detailTextLabel_, start, top + above, end - start, below);
    } else {
        place(*text, start, 0, end - start, room.height());
    }
}

void UITableViewCell::placeSeparators()
{
    const double line = 1 / UIScreen::main().scale();
    const QSizeF size = bounds().size();
    // Layers are created when first needed and afterwards hidden rather than removed, so a reused
    // cell can show them again.
    const auto show = [&](std::shared_ptr<CALayer> &layer, bool isShown, double y, const UIEdgeInsets &inset) {
        if (!isShown) {
            if (layer)
                layer->setHidden(true);
            return;
        }
        if (!layer) {
            layer = std::make_shared<CALayer>();
            this->layer()->addSublayer(layer);
        }
        layer->setHidden(false);
        layer->setBackgroundColor(separators_.color);
        layer->setFrame(inReadingDirection({inset.left, y, size.width() - inset.left - inset.right, line}));
    };
    const bool isDrawn = separators_.color.isValid();
    show(topSeparator_, isDrawn && separators_.hasTop, 0, {});
    // The line starts where the content view ends, at 43.5 in a 44 point row at scale 2.
    show(bottomSeparator_, isDrawn, size.height() - line,
         separators_.isBottomWhole ? UIEdgeInsets() : separatorInset());
}

QSizeF UITableViewCell::sizeThatFits(const QSizeF &size) const
{
    const double padding = style_ == UITableViewCellStyle::Subtitle ? 4 : 11;
    const double icon = imageView_ && !imageView_->image().isNull() ? imageView_->image().size().width() + margin : 0;
    // The space beside the content is taken from the last layout, so the result depends on the
    // current accessory having been laid out. With bounds of 320, content of 285 and no image, a
    // request for 320 measures the texts at 255.
    const QSizeF within(size.width() - bounds().width() + contentView_->bounds().width() - 2 * margin - icon, 0);
    const double text = textLabel_ ? textLabel_->sizeThatFits(within).height() : 0;
    const double detail = detailTextLabel_ ? detailTextLabel_->sizeThatFits(within).height() : 0;
    // Subtitle stacks its labels, while the other styles put them side by side, where the taller
    // one decides.
    const double height = style_ == UITableViewCellStyle::Subtitle ? text + detail : std::max(text, detail);
    return {size.width(), std::max(standardHeight, std::ceil(height + 2 * padding))};
}

QSizeF UITableViewCell::systemLayoutSizeFitting(const QSizeF &target, float horizontalPriority, float verticalPriority)
{
    // Accessories and editing controls reduce the content's width.
    if (target.width() > 0)
        setFrame({frame().topLeft(), QSizeF(target.width(), bounds().height())});
    // Called directly so that the content width is up to date even if no layout was pending. The
    // cell keeps the frame set above.
    layoutSubviews();
    const double beside = bounds().width() - contentView_->bounds().width();
    const QSizeF content = contentView_->systemLayoutSizeFitting({target.width() - beside, target.height()},
                                                                 horizontalPriority, verticalPriority);
    // Content that yields no height of its own is measured by its labels instead.
    if (content.height() <= 0)
        return sizeThatFits(target);
    // Adds back what the cell keeps outside the content view, including the separator's height.
    return {content.width() + beside, content.height() + bounds().height() - contentView_->bounds().height()};
}

// Accessibility

QString UITableViewCell::defaultAccessibilityLabel() const
{
    return accessibilityTextOfContents(*contentView_);
}

unsigned UITableViewCell::defaultAccessibilityTraits() const
{
    // A checkmark is reported as selected too, since it marks a chosen row.
    return selected_ || accessoryType_ == UITableViewCellAccessoryType::Checkmark ? TraitSelected : TraitNone;
}

bool UITableViewCell::accessibilityActivate()
{
    UITableView *table = this->table();
    // The table is asked only if the base class did not handle the activation.
    return UIView::accessibilityActivate() || (table && table->activate(*this));
}

// Returns the nearest enclosing table, or null while the cell is outside one.
UITableView *UITableViewCell::table() const
{
    for (UIView *view = superview(); view; view = view->superview()) {
        if (auto *table = dynamic_cast<UITableView *>(view))
            return table;
    }
    return nullptr;
}
