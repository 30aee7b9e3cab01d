/*
 * Lays out a search field, a cancel button and a row of scopes over a bar background, and passes
 * what happens in them to a weakly held delegate. The bar is the delegate of its own text field:
 * the field's questions and events arrive in the textField methods and go on as search bar calls,
 * with permission granted when no delegate is set. Visibility of the cancel button and scopes is
 * kept only in their hidden flags, which the size and layout code reads back. The nested field
 * moves its icon depending on focus and text, and its text area follows the icon.
 */
#include "Platform/TextInput/UISearchBar.h"

#include "Platform/Controls/UIBarBackground.h"
#include "Platform/Controls/UIButton.h"
#include "Platform/Controls/UIImageView.h"
#include "Platform/Controls/UILabel.h"
#include "Platform/Controls/UISegmentedControl.h"
#include "Platform/Views/UIApplication.h"
#include "Platform/Views/UIScreen.h"

#include <QKeyEvent>

static constexpr double rowHeight = 44;
static constexpr double searchBarMargin = 8;
static constexpr double searchFieldHeight = 28;
static const QColor searchBarColor(201, 201, 206);
static const QColor searchIconColor(142, 142, 147);

// The icon and placeholder are centred while the field is idle and empty.
class UISearchBar::Field : public UITextField
{
public:
    Field()
    {
        setBackgroundColor(Qt::white);
        layer()->setCornerRadius(5);
        setFont(UIFont::systemFont(14));
        setClearButtonMode(UITextFieldViewMode::Always);
        setReturnKeyType(UIReturnKeyType::Search);
        setEnablesReturnKeyAutomatically(true);
        setLeftViewMode(UITextFieldViewMode::Always);
        const UIImage icon = UIImage::named("UIBarButtonItemSearch", {14, 14});
        setIcon(icon.withRenderingMode(UIImageRenderingMode::AlwaysTemplate));
    }

    void setIcon(const UIImage &image)
    {
        // The extra width leaves a gap of 7 on both sides of the centred image, so a 14 wide icon
        // takes 28.
        constexpr double besideIcon = 14;
        const auto icon = std::make_shared<UIImageView>(image);
        icon->setContentMode(UIViewContentMode::Center);
        icon->setTintColor(searchIconColor);
        icon->setFrame({0, 0, image.size().width() + besideIcon, searchFieldHeight});
        setLeftView(icon);
    }

    QRectF leftViewRectForBounds(const QRectF &bounds) const override
    {
        const QRectF rect = UITextField::leftViewRectForBounds(bounds);
        // Centres icon and placeholder as one group. With bounds 300 wide, an icon of 28 and a
        // placeholder of 58, 214 is spare and the icon starts at 107; right to left it is moved by
        // 300 - 28 - 107 = 165 instead. A placeholder too wide to leave any spare room keeps the
        // icon at the edge.
        const double spare = bounds.width() - rect.width() - placeholderWidth();
        const bool isInMiddle = !isFirstResponder() && !hasText() && spare > 0;
        const double start = isInMiddle ? spare / 2 : 0;
        return rect.translated(isRightToLeft() ? bounds.width() - rect.width() - start : start, 0);
    }
    QRectF textRectForBounds(const QRectF &bounds) const override
    {
        // Starting from the icon's current place makes the text area move along with it. Room for
        // the clear button is taken at the far end, and only once there is text.
        const QRectF icon = leftViewRectForBounds(bounds);
        const double button = hasText() ? clearButtonRectForBounds(bounds).width() : 0;
        QRectF rect = bounds;
        isRightToLeft() ? rect.setRight(icon.left()) : rect.setLeft(icon.right());
        return inset(rect, {.left = isRightToLeft() ? button : 0, .right = isRightToLeft() ? 0 : button});
    }

    // Down leads to the results below the field.
    bool keyPressed(const QKeyEvent &event) override
    {
        // The key is turned down before UITextField sees it, so the field can't use it up.
        return !event.matches(QKeySequence::MoveToNextLine) && UITextField::keyPressed(event);
    }

protected:
    unsigned defaultAccessibilityTraits() const override
    {
        // Swaps one trait bit for the other and keeps the rest, such as the one for secure entry.
        return (UITextField::defaultAccessibilityTraits() & ~unsigned(TraitTextField)) | TraitSearchField;
    }

private:
    double placeholderWidth() const
    {
        // The margin counts as part of the placeholder, so spare room runs out slightly before the
        // text itself would touch the edge.
        return TextLayout(attributedPlaceholder(), font()).size().width() + searchBarMargin;
    }
};

UISearchBar::UISearchBar(const QRectF &frame)
    : UIView(frame), background_(std::make_shared<UIBarBackground>(UIBarBackground::Hairline::BelowBar)),
      field_(std::make_shared<Field>()), cancelButton_(std::make_shared<UIButton>(UIButtonType::System)),
      scopes_(std::make_shared<UISegmentedControl>())
{
    background_->setBarTintColor(searchBarColor);
    field_->setDelegate(this);
    field_->on(EditingChanged, [this] {
        if (delegate_)
            delegate_->searchBarTextDidChange(*this, text());
    });
    cancelButton_->setTitle(UIApplication::shared().systemText("Cancel"));
    cancelButton_->titleLabel()->setFont(UIFont::systemFont(17));
    cancelButton_->setHidden(true);
    cancelButton_->onTap([this] {
        if (delegate_)
            delegate_->searchBarCancelButtonClicked(*this);
    });
    scopes_->setHidden(true);
    scopes_->on(ValueChanged, [this] {
        if (delegate_)
            delegate_->searchBarSelectedScopeButtonIndexDidChange(*this, selectedScopeButtonIndex());
    });
    // The background goes in first so that it lies behind the other views.
    addSubview(background_);
    addSubview(field_);
    addSubview(cancelButton_);
    addSubview(scopes_);
}

bool UISearchBar::showsCancelButton() const
{
    return !cancelButton_->isHidden();
}

void UISearchBar::setShowsCancelButton(bool shows, bool animated)
{
    if (shows == showsCancelButton())
        return;
    // Settles any pending layout first, so that the animation covers only the change made by the
    // button.
    layoutIfNeeded();
    UIView::animate(animated ? 0.25 : 0, [&] {
        cancelButton_->setHidden(!shows);
        setNeedsLayout();
        layoutIfNeeded();
    });
}

// Text and scopes

bool UISearchBar::showsScopeBar() const
{
    return !scopes_->isHidden();
}

void UISearchBar::setShowsScopeBar(bool shows)
{
    scopes_->setHidden(!shows);
    invalidateIntrinsicContentSize();
    setNeedsLayout();
}

void UISearchBar::setScopeButtonTitles(const QStringList &titles)
{
    // Keep the segments if only their titles change, so that a tap in progress isn't lost.
    if (scopes_->numberOfSegments() == titles.size()) {
        for (int i = 0; i < scopes_->numberOfSegments(); ++i)
            scopes_->setTitle(titles[i], i);
        return;
    }
    // Read before the segments go, then fitted to the new count: index 3 with two titles becomes
    // 1. A negative index becomes 0, and so does any index when the list is empty.
    const int selected = selectedScopeButtonIndex();
    scopes_->removeAllSegments();
    for (const QString &title : titles)
        scopes_->insertSegment(title, scopes_->numberOfSegments());
    setSelectedScopeButtonIndex(std::clamp<int>(selected, 0, std::max<int>(0, int(titles.size()) - 1)));
}

int UISearchBar::selectedScopeButtonIndex() const
{
    return scopes_->selectedSegmentIndex();
}

void UISearchBar::setSelectedScopeButtonIndex(int index)
{
    scopes_->setSelectedSegmentIndex(index);
}

// Appearance

void UISearchBar::setSearchBarStyle(UISearchBarStyle style)
{
    background_->setHidden(style == UISearchBarStyle::Minimal);
}

void UISearchBar::setBarTintColor(const QColor &color)
{
    background_->setBarTintColor(color);
}

void UISearchBar::setTranslucent(bool translucent)
{
    background_->setTranslucent(translucent);
}

void UISearchBar::setSearchIcon(const UIImage &image)
{
    // The cast holds because the constructor makes field_ a Field and nothing here replaces it.
    static_cast<Field &>(*field_).setIcon(image);
}

QSizeF UISearchBar::intrinsicContentSize() const
{
    return {noIntrinsicMetric, showsScopeBar() ? 2 * rowHeight : rowHeight};
}

QSizeF UISearchBar::sizeThatFits(const QSizeF &size) const
{
    // Without a usable width the bar takes that of the screen.
    return {size.width() > 0 ? size.width() : UIScreen::main().bounds().width(), intrinsicContentSize().height()};
}

void UISearchBar::layoutSubviews()
{
    const double width = bounds().width();
    const QSizeF cancel = cancelButton_->intrinsicContentSize();
    // For a width of 320 and a cancel button of 50, beside is 58 and the field 246 wide, from 8 to
    // 254; the button starts at 262, which leaves a gap of 8. With the button hidden the field
    // gets the full 304.
    const double beside = showsCancelButton() ? cancel.width() + searchBarMargin : 0;
    const QSizeF field(width - 2 * searchBarMargin - beside, searchFieldHeight);
    // Takes a start measured along the reading direction and centres the item in a 44 high row, so
    // the 28 high field sits 8 below the row's top.
    const auto placed = [&](double start, const QSizeF &size, double row) {
        return inReadingDirection({{start, row + (rowHeight - size.height()) / 2}, size});
    };
    background_->setFrame(bounds());
    field_->setFrame(placed(searchBarMargin, field, 0));
    cancelButton_->setFrame(placed(width - searchBarMargin - cancel.width(), cancel, 0));
    // The second row is raised by 3, bringing the scopes a little closer to the field.
    scopes_->setFrame(placed(searchBarMargin, {width - 2 * searchBarMargin, scopes_->intrinsicContentSize().height()},
                             rowHeight - 3));
}

// The field

bool UISearchBar::textFieldShouldBeginEditing(UITextField &)
{
    return !delegate_ || delegate_->searchBarShouldBeginEditing(*this);
}

void UISearchBar::textFieldDidBeginEditing(UITextField &)
{
    // Focus changes where the icon belongs, so laying out inside the animation lets icon and text
    // slide there instead of jumping.
    UIView::animate(0.25, [this] { field_->layoutIfNeeded(); });
    if (delegate_)
        delegate_->searchBarTextDidBeginEditing(*this);
}

bool UISearchBar::textFieldShouldEndEditing(UITextField &)
{
    return !delegate_ || delegate_->searchBarShouldEndEditing(*this);
}

void UISearchBar::textFieldDidEndEditing(UITextField &)
{
    UIView::animate(0.25, [this] { field_->layoutIfNeeded(); });
    if (delegate_)
        delegate_->searchBarTextDidEndEditing(*this);
}

bool UISearchBar::textFieldShouldChangeCharactersInRange(UITextField &, const TextRange &range, const QString &text)
{
    return !delegate_ || delegate_->searchBarShouldChangeTextInRange(*this, range, text);
}

bool UISearchBar::textFieldShouldReturn(UITextField &)
{
    if (delegate_)
        delegate_->searchBarSearchButtonClicked(*this);
    // Refusing keeps the field from sending EditingDidEndOnExit; what a search does to the focus
    // is left to the delegate.
    return false;
}
