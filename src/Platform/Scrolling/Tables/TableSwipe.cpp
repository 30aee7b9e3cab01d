/*
 * Slides a row aside, by a pan or by open(), to uncover its buttons. mayBegin() decides whether
 * the pan may start and, through makeButtons(), fills buttons_, width_ and cell_; followFinger()
 * then turns the pan into offsets for setSwipeOffset(). A non-null cell_ means that a row is open,
 * and close() clears it before telling the delegate.
 */
#include "Platform/Scrolling/Tables/TableSwipe.h"

#include "Platform/Controls/UIButton.h"
#include "Platform/Scrolling/Tables/UITableView.h"

static constexpr double smallestButton = 74, padding = 15;
static const QColor destructiveColor(255, 59, 48), normalColor(199, 199, 204);

TableSwipe::TableSwipe(UITableView &table)
    : table_(table), pan_(std::make_shared<UIPanGestureRecognizer>([this] { followFinger(); }))
{
    table.addGestureRecognizer(pan_);
}

bool TableSwipe::isButton(const UIView &view) const
{
    return buttons_ && view.isDescendantOf(buttons_.get());
}

// Positive in the direction that reveals the buttons.
double TableSwipe::panDistance() const
{
    return pan_->translationIn(&table_).x() * (table_.isRightToLeft() ? 1 : -1);
}

bool TableSwipe::mayBegin()
{
    const QPointF delta = pan_->translationIn(&table_);
    if (std::abs(delta.x()) <= std::abs(delta.y()))
        return false;
    const auto cell = table_.cellForRowAtIndexPath(table_.indexPathForRowAtPoint(pan_->locationIn(&table_)));
    // While a row is open, the pan can move just that row, in either direction.
    if (cell_)
        return cell == cell_;
    // makeButtons() comes last because it attaches the buttons and notifies the delegate, which
    // must not happen for a refused pan.
    return panDistance() > 0 && cell && !table_.isEditing() && makeButtons(cell);
}

bool TableSwipe::makeButtons(const std::shared_ptr<UITableViewCell> &cell)
{
    const IndexPath path = table_.indexPathForCell(*cell);
    if (!table_.canEdit(path))
        return false;
    UITableViewDelegate &delegate = table_.delegateOrDefault();
    buttons_ = std::make_shared<UIView>();
    buttons_->setClipsToBounds(true);
    width_ = 0;
    for (const UITableViewRowAction &action : delegate.tableViewEditActionsForRowAtIndexPath(table_, path)) {
        const QColor standard = action.style == UITableViewRowActionStyle::Normal ? normalColor : destructiveColor;
        addButton(action.title, action.backgroundColor.isValid() ? action.backgroundColor : standard, action.handler);
    }
    if (width_ == 0
        && delegate.tableViewEditingStyleForRowAtIndexPath(table_, path) == UITableViewCellEditingStyle::Delete) {
        addButton(delegate.tableViewTitleForDeleteConfirmationButtonForRowAtIndexPath(table_, path), destructiveColor,
                  [this](const IndexPath &row) { table_.commit(UITableViewCellEditingStyle::Delete, row); });
    }
    // Past this point width_ is positive, as setSwipeOffset() needs, since it divides by it.
    if (width_ == 0)
        return false;
    cell_ = cell;
    cell_->addSubview(buttons_);
    setSwipeOffset(0);
    delegate.tableViewWillBeginEditingRowAtIndexPath(table_, path);
    return true;
}

static double naturalWidth(const UIView &button)
{
    return std::max(smallestButton, button.sizeThatFits({}).width() + 2 * padding);
}

void TableSwipe::addButton(const QString &title, const QColor &color, std::function<void(const IndexPath &)> action)
{
    const auto button = std::make_shared<UIButton>();
    button->setTitle(title);
    button->setBackgroundColor(color);
    button->onTap([this, action = std::move(action)] {
        const auto keptAlive = table_.weak_from_this().lock(); // deleting the last row may destroy the table
        // The action may close this row or open another one. The comparison afterwards then leaves
        // the new state alone.
        const auto cell = cell_;
        if (cell && action)
            action(table_.indexPathForCell(*cell));
        if (cell == cell_)
            close(true);
    });
    width_ += naturalWidth(*button);
    // The first button is at the trailing edge. Each slides out from behind the next one.
    buttons_->insertSubview(button, 0);
}

void TableSwipe::setSwipeOffset(double delta)
{
    delta_ = delta;
    const QSizeF row = cell_->bounds().size();
    const bool isMirrored = table_.isRightToLeft();
    // Moving the origin of the bounds shifts the cell's content but not its frame. The buttons lie
    // just outside the row's edge and come into view with that shift.
    cell_->setBounds({{isMirrored ? -delta : delta, 0}, row});
    buttons_->setFrame({isMirrored ? -delta : row.width(), 0, delta, row.height()});
    double before = 0;
    for (const auto &button : buttons_->subviews()) {
        const double natural = naturalWidth(*button), left = delta * before / width_;
        const double width = std::max(natural, natural * delta / width_);
        // Buttons of 74 and 100 at an offset of 87, half of 174, start at 0 and 37 with their full
        // widths, so they overlap. At 348 they start at 0 and 148 and are stretched to 148 and
        // 200.
        button->setFrame({isMirrored ? delta - left - width : left, 0, width, row.height()});
        before += natural;
    }
}

void TableSwipe::followFinger()
{
    if (!cell_)
        return;
    switch (pan_->state()) {
    case UIGestureState::Began:
        // Drops the distance that it took to start the pan, so that the row doesn't jump.
        pan_->setTranslation({}, &table_);
        start_ = delta_;
        break;
    case UIGestureState::Changed: {
        constexpr double resistance = 3;
        const double delta = std::max(0.0, start_ + panDistance());
        // Past the buttons the row follows at a third of the speed: with 150 of buttons, a
        // distance of 210 gives 170.
        setSwipeOffset(delta <= width_ ? delta : width_ + (delta - width_) / resistance);
        break;
    }
    default: {
        constexpr double flick = 200;
        const double velocity = pan_->velocityIn(&table_).x() * (table_.isRightToLeft() ? 1 : -1);
        // A flick faster than 200 decides by its direction; otherwise the row opens if more than
        // half of the buttons' width shows. A cancelled pan closes it either way.
        const bool opens = std::abs(velocity) > flick ? velocity > 0 : delta_ > width_ / 2;
        if (opens && pan_->state() == UIGestureState::Ended)
            UIView::animate(UITableView::updateAnimationDuration, [this] { setSwipeOffset(width_); });
        else
            close(true);
        break;
    }
    }
}

void TableSwipe::open(const std::shared_ptr<UITableViewCell> &cell)
{
    close(true);
    if (makeButtons(cell))
        UIView::animate(UITableView::updateAnimationDuration, [this] { setSwipeOffset(width_); });
}

void TableSwipe::close(bool animated)
{
    if (!cell_)
        return;
    const IndexPath path = table_.indexPathForCell(*cell_);
    // The animation needs cell_ and buttons_, so they are reset after this call. The completion
    // holds its own reference to the buttons until they are removed.
    UIView::animate(
        animated ? UITableView::updateAnimationDuration : 0, [this] { setSwipeOffset(0); },
        [buttons = buttons_](bool) { buttons->removeFromSuperview(); });
    cell_.reset();
    buttons_.reset();
    table_.delegateOrDefault().tableViewDidEndEditingRowAtIndexPath(table_, path);
}
