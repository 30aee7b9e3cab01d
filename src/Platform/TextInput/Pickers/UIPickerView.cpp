/*
 * Turns the answers of a data source and a delegate into PickerWheel subviews standing side by
 * side. A change of either object, or a full reload, only marks the wheels as outdated; the next
 * layout or the next query by component brings them up to date, provided both objects are there.
 * Each wheel gets callbacks into the picker for its row views, names, keys and finished
 * selections, and the picker passes these on to the delegate. Layout centres the wheels as a
 * group, and the arrow keys move between neighbours.
 */
#include "Platform/TextInput/Pickers/UIPickerView.h"

#include "Platform/Controls/UILabel.h"
#include "Platform/Foundation/PluggedIn.h"
#include "Platform/TextInput/Pickers/PickerWheel.h"
#include "Platform/Views/FocusNavigation.h"

#include <QKeyEvent>

static constexpr double defaultRowHeight = 32;
static constexpr double spaceBetweenWheels = 5;
static const QColor selectionLineColor(0, 0, 0, 50);

// A frame with no width or no height loses both: 300 x 0 becomes 320 x 216 at the same origin.
UIPickerView::UIPickerView(const QRectF &frame)
    : UIView(QRectF(frame.topLeft(), frame.isEmpty() ? defaultSize : frame.size())),
      upperLine_(std::make_shared<UIView>()), lowerLine_(std::make_shared<UIView>())
{
    setClipsToBounds(true);
    for (const auto &line : {upperLine_, lowerLine_}) {
        line->setBackgroundColor(selectionLineColor);
        // The lines lie above the wheels, so they must let touches through to them.
        line->setUserInteractionEnabled(false);
        addSubview(line);
    }
}

void UIPickerView::setDataSource(Weak<UIPickerViewDataSource> source)
{
    dataSource_ = std::move(source);
    reloadAllComponents();
}

void UIPickerView::setDelegate(Weak<UIPickerViewDelegate> delegate)
{
    delegate_ = std::move(delegate);
    reloadAllComponents();
}

// Data

void UIPickerView::reloadAllComponents()
{
    // Several reloads before the next layout or query cost a single load.
    isLoaded_ = false;
    setNeedsLayout();
}

void UIPickerView::loadIfNeeded()
{
    // While one of the two is absent the flag stays false, so a later call tries again.
    if (isLoaded_ || !dataSource_ || !delegate_)
        return;
    // Set before the first callback, so that a data source or delegate querying the picker from
    // there doesn't start the loading again.
    isLoaded_ = true;
    // A negative count must become 0 before the cast, which would turn it into a huge number.
    const auto count = size_t(std::max(0, dataSource_->numberOfComponentsInPickerView(*this)));
    // Wheels are reused by position. Going from three components to two drops the last wheel and
    // gives the first two new rows.
    while (wheels_.size() > count) {
        wheels_.back()->removeFromSuperview();
        wheels_.pop_back();
    }
    while (wheels_.size() < count) {
        wheels_.push_back(std::make_shared<PickerWheel>());
        // Index 0 puts the wheel beneath the selection lines added by the constructor.
        insertSubview(wheels_.back(), 0);
    }
    for (size_t component = 0; component < count; ++component)
        load(int(component));
}

// Both the data source and the delegate must exist; the callers check that.
void UIPickerView::load(int component)
{
    const double height = delegate_->pickerViewRowHeightForComponent(*this, component);
    wheels_[size_t(component)]->setRows({
        .count = std::max(0, dataSource_->pickerViewNumberOfRowsInComponent(*this, component)),
        .height = height > 0 ? height : defaultRowHeight,
        .view = [this, component](int row,
                                  const std::shared_ptr<UIView> &reusing) { return makeRow(row, component, reusing); },
        .name =
            [this, component](int row) {
                const QString title = delegate_ ? delegate_->pickerViewTitleForRow(*this, row, component) : QString();
                // A delegate that supplies views or attributed titles may have no plain title. The
                // row is then built just for its label, with nothing to reuse, so no visible row
                // is altered.
                return title.isEmpty() ? makeRow(row, component, nullptr)->accessibilityLabel() : title;
            },
        // A touch can keep the wheel longer than the picker.
        .picked = guarded(this,
                          [this, component](int row) {
                              if (delegate_)
                                  delegate_->pickerViewDidSelectRow(*this, row, component);
                          }),
        .takesKey =
            [this](const QKeyEvent &event) { return delegate_ && delegate_->pickerViewKeyPressed(*this, event); },
    });
}

void UIPickerView::reloadComponent(int component)
{
    // Wheels stay when the weakly held objects are gone, so finding a wheel isn't enough to load
    // it.
    if (PickerWheel *const wheel = this->wheel(component); wheel && dataSource_ && delegate_)
        load(component);
}

std::shared_ptr<UIView> UIPickerView::makeRow(int row, int component, const std::shared_ptr<UIView> &reusing)
{
    if (!delegate_)
        return std::make_shared<UIView>();
    if (const auto view = delegate_->pickerViewViewForRow(*this, row, component, reusing))
        return view;
    // The view to reuse may be null or one of the delegate's own; in both cases the cast gives
    // null and a new label is made.
    auto label = std::dynamic_pointer_cast<UILabel>(reusing);
    if (!label) {
        label = std::make_shared<UILabel>();
        label->setFont(UIFont::systemFont(22));
        label->setTextAlignment(TextAlignment::Center);
        label->setMinimumScaleFactor(0.6);
    }
    label->setAttributedText(delegate_->pickerViewAttributedTitleForRow(*this, row, component));
    return label;
}

// Null for an index outside the wheels, negative ones included, which the arrow keys rely on at
// both ends. The wheel still belongs to wheels_.
PickerWheel *UIPickerView::wheel(int component)
{
    loadIfNeeded();
    return component >= 0 && component < int(wheels_.size()) ? wheels_[size_t(component)].get() : nullptr;
}

int UIPickerView::numberOfComponents()
{
    loadIfNeeded();
    return int(wheels_.size());
}

int UIPickerView::numberOfRowsInComponent(int component)
{
    const PickerWheel *const wheel = this->wheel(component);
    return wheel ? wheel->numberOfRows() : 0;
}

int UIPickerView::selectedRowInComponent(int component)
{
    const PickerWheel *const wheel = this->wheel(component);
    return wheel ? wheel->selectedRow() : -1;
}

void UIPickerView::selectRow(int row, int component, bool animated)
{
    // Many delegates select the reported row again, which would stop the wheel at once.
    if (PickerWheel *const wheel = this->wheel(component); wheel && !wheel->isTurningTo(row))
        wheel->selectRow(row, animated);
}

std::shared_ptr<UIView> UIPickerView::viewForRow(int row, int component)
{
    const PickerWheel *const wheel = this->wheel(component);
    return wheel ? wheel->viewForRow(row) : nullptr;
}

// Keyboard

bool UIPickerView::becomeFirstResponder()
{
    PickerWheel *const first = wheel(0);
    return first && first->becomeFirstResponder();
}

bool UIPickerView::keyPressed(const QKeyEvent &event)
{
    if (event.key() != Qt::Key_Left && event.key() != Qt::Key_Right)
        return UIView::keyPressed(event);
    FocusNavigation &focus = PluggedIn<FocusNavigation>::get();
    // Without a focused control, the first responder receives the keys.
    const UIView *const chosen = focus.focusedView();
    const auto isFocused = [&](const auto &wheel) {
        return chosen ? wheel.get() == chosen : wheel->isFirstResponder();
    };
    // Equals the number of wheels if none is focused.
    const auto focused = int(std::ranges::find_if(wheels_, isFocused) - wheels_.begin());
    // In a right-to-left layout the right key gives true != true, so it goes to the lower index.
    const bool goesOn = (event.key() == Qt::Key_Right) != isRightToLeft();
    PickerWheel *const neighbour = wheel(goesOn ? focused + 1 : focused - 1);
    if (neighbour && !focus.chooseWheel(*neighbour))
        neighbour->becomeFirstResponder();
    // The key counts as handled even at the outermost wheel, where nothing moves.
    return true;
}

// Layout

QSizeF UIPickerView::intrinsicContentSize() const
{
    return defaultSize;
}

QSizeF UIPickerView::sizeThatFits(const QSizeF &) const
{
    return defaultSize;
}

double UIPickerView::widthOf(int component)
{
    const double width = delegate_ ? delegate_->pickerViewWidthForComponent(*this, component) : 0;
    // For three wheels in a width of 320 this is 320 / 3 - 10, about 96.7. With two gaps between
    // them they take 300, leaving 10 at each side.
    const double share = bounds().width() / double(wheels_.size()) - 2 * spaceBetweenWheels;
    return width > 0 ? width : share;
}

void UIPickerView::layoutSubviews()
{
    loadIfNeeded();
    // Starts one gap below zero because the loop adds a gap for every wheel, though there is one
    // fewer. Two wheels of 100 give 205.
    double total = -spaceBetweenWheels;
    for (size_t i = 0; i < wheels_.size(); ++i)
        total += widthOf(int(i)) + spaceBetweenWheels;
    const double height = bounds().height();
    // Negative if the wheels are wider than the picker; both sides are then clipped equally.
    double x = (bounds().width() - total) / 2;
    for (size_t i = 0; i < wheels_.size(); ++i) {
        const double width = widthOf(int(i));
        wheels_[i]->setFrame(inReadingDirection({x, 0, width, height}));
        x += width + spaceBetweenWheels;
    }
    // The lines frame a centred row of the default height, whatever height the delegate chose. In
    // a height of 216 that row spans 92 to 124, and the lines start at 91 and 124.5, each half a
    // point clear of it.
    upperLine_->setFrame({0, height / 2 - defaultRowHeight / 2 - 1, bounds().width(), 0.5});
    lowerLine_->setFrame({0, height / 2 + defaultRowHeight / 2 + 0.5, bounds().width(), 0.5});
}
