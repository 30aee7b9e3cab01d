/*
 * Draws rows as if on a turning cylinder and reports the row that the user chooses. Drags, taps
 * and accessibility steps set isTurnedByUser_ and let the scroll offset move; a scroll callback or
 * settle() then reports the row and clears the flag, so that one turn isn't reported twice. Keys
 * and the mouse wheel select and report at once. While the wheel moves, selected_ is the row at
 * which it will stop, not the one at the centre. selectRow() alone sets no flag.
 */
#include "Platform/TextInput/Pickers/PickerWheel.h"

#include "Platform/Views/Gestures/UITapGestureRecognizer.h"
#include "Platform/Views/UIApplication.h"
#include "Platform/Views/UIViewController.h"
#include "Platform/Views/UIWindow.h"

#include <QKeyEvent>

#include <cmath>
#include <numbers>

PickerWheel::PickerWheel()
{
    constexpr double rate = 0.994; // more friction than a list
    setDecelerationRate(rate);
    setShowsVerticalScrollIndicator(false);
    setAlwaysBounceVertical(true);
    setScrollsToTop(false);
    setDelegate(this);
    const auto tap = std::make_shared<UITapGestureRecognizer>();
    tap->addAction([this, tap = tap.get()] {
        // Both points are in scrolled coordinates. With rows 32 high, a tap 50 below the centre
        // rounds 1.56 to two rows further.
        const double distance = tap->locationIn(this).y() - bounds().center().y();
        if (rows_.count > 0)
            pick(selected_ + int(std::round(distance / rows_.height)));
    });
    addGestureRecognizer(tap);
}

void PickerWheel::setRows(const Rows &rows)
{
    rows_ = rows;
    // Views on screen and spare ones were made by the former view function, so neither may be
    // reused for the new rows.
    for (const auto &[row, view] : std::exchange(seen_, {}))
        view->removeFromSuperview();
    spare_.clear();
    // Keeps the selection where possible: row 8 of ten becomes row 4 if five are left, and -1
    // becomes 0 once there are rows.
    selectRow(selected_, false);
    setNeedsLayout();
}

int PickerWheel::rowAt(double offset) const
{
    // The inset shifts the offsets: with a top inset of 92 and rows 32 high, offset -92 is row 0,
    // and offset 5 gives 97 / 32, rounded to row 3.
    const double row = rows_.height > 0 ? std::round((offset + contentInset().top) / rows_.height) : 0;
    return std::clamp(int(row), 0, std::max(0, rows_.count - 1));
}

void PickerWheel::selectRow(int row, bool animated)
{
    // Without rows the selection is -1, and the offset is still that of row 0.
    selected_ = rows_.count > 0 ? std::clamp(row, 0, rows_.count - 1) : -1;
    setContentOffset({0, offsetOf(std::max(selected_, 0))}, animated);
}

void PickerWheel::pick(int row)
{
    const int before = selected_;
    // Set before the scrolling starts, as scrollViewDidScroll() may report the row during it.
    isTurnedByUser_ = true;
    selectRow(row, true);
    // No movement to wait for: a tap on the selected row is reported here too.
    if (selected_ == before || !window())
        settle();
}

// The next key may already confirm the choice.
void PickerWheel::pickAtOnce(int row)
{
    // At the first row, the up key asks for row -1 and changes nothing.
    if (row < 0 || row >= rows_.count)
        return;
    selectRow(row, false);
    rows_.picked(row);
}

void PickerWheel::pickTypedRow()
{
    for (int row = 0; row < rows_.count; ++row) {
        if (typeAhead_.matches(rows_.name(row)))
            return pickAtOnce(row);
    }
}

bool PickerWheel::keyPressed(const QKeyEvent &event)
{
    // The picker's own keys come first. The function must be set, as calling an empty
    // std::function throws.
    if (rows_.takesKey(event))
        return true;
    if (event.key() == Qt::Key_Up || event.key() == Qt::Key_Down)
        pickAtOnce(selected_ + (event.key() == Qt::Key_Up ? -1 : 1));
    else if (typeAhead_.append(event))
        pickTypedRow();
    else
        return UIScrollView::keyPressed(event);
    return true;
}

bool PickerWheel::scrollBy(const QPointF &delta, bool animated)
{
    if (delta.y() == 0 || rows_.count == 0)
        return false;
    // A notch is one whole row. Trackpad distances add up instead: with rows 32 high, two steps of
    // 20 turn one row and leave 8 for the next step.
    scrolled_ = animated ? std::copysign(rows_.height, delta.y()) : scrolled_ + delta.y();
    const int rows = int(scrolled_ / rows_.height);
    scrolled_ -= rows * rows_.height;
    if (rows != 0)
        pickAtOnce(std::clamp(selected_ + rows, 0, rows_.count - 1));
    return true;
}

// Brings the wheel to rest exactly on a row and reports it if the user has turned it. It runs
// after each kind of movement has ended.
void PickerWheel::settle()
{
    if (rows_.count == 0)
        return;
    const int row = rowAt(contentOffset().y());
    if (row != selected_)
        isTurnedByUser_ = true; // a finger has stopped the wheel on its way
    // Exact comparison works because selectRow() sets the offset from the same formula.
    if (contentOffset().y() != offsetOf(row))
        return selectRow(row, true); // calls this function again
    selected_ = row;
    if (std::exchange(isTurnedByUser_, false))
        rows_.picked(row);
}

// Scrolling

// Reports the row before the wheel has stopped, as the picker may close earlier.
void PickerWheel::scrollViewDidScroll(UIScrollView &)
{
    // Clearing the flag here keeps settle() from reporting the same row again at the end.
    if (isTurningTo(selected_) && std::exchange(isTurnedByUser_, false))
        rows_.picked(selected_);
}

void PickerWheel::scrollViewWillEndDragging(UIScrollView &, const QPointF &, QPointF &target)
{
    if (rows_.count == 0)
        return;
    // While the wheel is still moving, the selected row is the one at which it will stop.
    selected_ = rowAt(target.y());
    // Moves the end of the glide onto a row: with an inset of 92 and rows 32 high, a target of 10
    // becomes 4, the offset of row 3.
    target.setY(offsetOf(selected_));
    isTurnedByUser_ = true;
}

void PickerWheel::scrollViewDidEndDragging(UIScrollView &, bool willDecelerate)
{
    // Without a glide, no end of deceleration will follow that could settle the wheel.
    if (!willDecelerate)
        settle();
}

// Appearance

void PickerWheel::layoutSubviews()
{
    const double half = bounds().height() / 2;
    // Lets the first and last rows reach the centre: a wheel 216 high with rows of 32 gets 108 -
    // 16 = 92 on both sides.
    const UIEdgeInsets insets{.top = half - rows_.height / 2, .bottom = half - rows_.height / 2};
    if (insets != contentInset() || contentSize().height() != rows_.count * rows_.height) {
        setContentInset(insets);
        setContentSize({bounds().width(), rows_.count * rows_.height});
        // The offset of a row depends on the inset, so the selected row is put back in the centre,
        // unless a finger or a glide is moving the wheel.
        if (!isDragging() && !isDecelerating())
            selectRow(selected_, false);
    }
    if (rows_.count == 0 || rows_.height <= 0)
        return;
    // Rows more than a quarter turn from the centre are on the hidden side of the cylinder.
    const double middle = bounds().center().y(), reach = half * std::numbers::pi / 2;
    // Picks the rows whose centres lie within reach. At a height of 216 with row 0 of 32 selected,
    // middle is 16 and reach about 170, which gives rows 0 to 5 if there are as many.
    const int first = std::max(0, int(std::ceil((middle - reach) / rows_.height - 0.5)));
    const int last = std::min(rows_.count - 1, int(std::floor((middle + reach) / rows_.height - 0.5)));
    for (auto seen = seen_.begin(); seen != seen_.end();) {
        if (seen->first >= first && seen->first <= last) {
            ++seen;
            continue;
        }
        seen->second->removeFromSuperview();
        spare_.push_back(seen->second);
        seen = seen_.erase(seen);
    }
    for (int row = first; row <= last; ++row) {
        auto &view = seen_[row];
        if (!view) {
            const auto reused = spare_.empty() ? nullptr : spare_.back();
            if (reused)
                spare_.pop_back();
            // A view that has left the visible part is offered for reuse; null asks for a new one.
            view = rows_.view(row, reused);
            // Touches are meant for the wheel, and accessibility reads the wheel as one adjustable
            // element.
            view->setUserInteractionEnabled(false);
            view->setAccessibilityElementsHidden(true);
            addSubview(view);
        }
        placeRow(*view, (row + 0.5) * rows_.height - middle);
    }
}

void PickerWheel::placeRow(UIView &view, double distance)
{
    // The distance along the content becomes an arc on the cylinder: with a radius of 108, a row
    // 32 away stands about 31.5 from the centre and is squeezed to 96 % of its height.
    const double radius = bounds().height() / 2, angle = distance / radius;
    const double width = bounds().width();
    view.setTransform({});
    view.setBounds({0, 0, width, rows_.height});
    view.setCenter({width / 2, bounds().center().y() + radius * std::sin(angle)});
    // The lower bound keeps the scale above zero, so the transform can be inverted even at the
    // edge.
    view.setTransform(QTransform::fromScale(0.9 + 0.1 * std::cos(angle), std::max(0.01, std::cos(angle))));
    // 1 in the centre and 0 from one row's height away, so two neighbours fade into each other
    // while the wheel turns.
    const double chosen = std::clamp(1 - std::abs(distance) / rows_.height, 0.0, 1.0);
    view.setAlpha(chosen + (1 - chosen) * 0.5 * std::cos(angle));
}

std::shared_ptr<UIView> PickerWheel::viewForRow(int row) const
{
    const auto found = seen_.find(row);
    return found == seen_.end() ? nullptr : found->second;
}

// A wheel belongs to a picker or screen with a name, or is the input view of a field.
QString PickerWheel::defaultAccessibilityLabel() const
{
    const auto nameOf = [](const UIResponder *responder) {
        const auto *view = dynamic_cast<const UIView *>(responder);
        const auto *controller = dynamic_cast<const UIViewController *>(responder);
        return view ? view->accessibilityLabel() : controller ? controller->title() : QString();
    };
    for (const UIResponder *around = nextResponder(); around; around = around->nextResponder()) {
        if (const QString name = nameOf(around); !name.isEmpty())
            return name;
    }
    const UIWindow *window = UIApplication::shared().keyWindow();
    const UIResponder *field = window ? window->firstResponder() : nullptr;
    // The wheel can't take its name from itself. A missing field gives an empty name, as both
    // casts of null are null.
    return field == this ? QString() : nameOf(field);
}
