/*
 * Builds a row of equally wide labels that act as buttons, with at most one selected. Touch
 * tracking records the segment under the finger in pressed_, and lifting the finger passes it to
 * choose(), which changes the selection and sends ValueChanged. Setting the index from code takes
 * the same path without that event. Appearance is derived in show() from the tint, the title
 * attributes, selected_ and pressed_, so code that changes one of these must end in a call to it.
 */
#include "Platform/Controls/UISegmentedControl.h"

#include "Platform/Controls/UILabel.h"
#include "Platform/Foundation/Fields.h"
#include "Platform/Views/Gestures/UITouch.h"

#include <QPainter>

static constexpr double segmentHeight = 29;
static constexpr double spaceBesideTitle = 11;
static constexpr double segmentBorder = 1;

// A label for one segment. It casts its superview to UISegmentedControl without a check, so it
// must not be placed in another kind of view.
class UISegmentedControl::Segment : public UILabel
{
public:
    explicit Segment(const QString &title)
    {
        setText(title);
        setTextAlignment(TextAlignment::Center);
    }

    void show(const QColor &tint, const TextAttributes &title, bool isSelected, bool isPressed)
    {
        isSelected_ = isSelected;
        // The selected segment's title is cut out, so that the background shows through.
        isTitleCutOut_ = isSelected && !title.color;
        // DestinationOut erases what is already painted. Rasterizing gives the segment a bitmap of
        // its own, so the title makes a hole in the segment's fill and not in what lies behind it.
        layer()->setShouldRasterize(isTitleCutOut_);
        layer()->setBorderWidth(segmentBorder);
        layer()->setBorderColor(tint);
        QColor background = tint;
        background.setAlphaF(isSelected ? 1 : isPressed ? 0.15f : 0);
        // Replaces the tint's own alpha: solid when selected, faint while pressed, otherwise
        // clear.
        setBackgroundColor(background);
        setFont(*title.font);
        setTextColor(title.color.value_or(tint));
    }

    void drawTextInRect(QPainter &painter, const QRectF &rect) override
    {
        if (isTitleCutOut_)
            painter.setCompositionMode(QPainter::CompositionMode_DestinationOut);
        UILabel::drawTextInRect(painter, inset(rect, segmentBorder, 0));
    }

    bool accessibilityActivate() override
    {
        auto *control = static_cast<UISegmentedControl *>(superview());
        if (!control->isEnabled())
            return false;
        // The index is looked up on each activation, because inserting other segments shifts it.
        control->choose(int(std::ranges::find(control->segments_, this, &std::shared_ptr<Segment>::get)
                            - control->segments_.begin()));
        return true;
    }

protected:
    unsigned defaultAccessibilityTraits() const override
    {
        const auto *control = static_cast<const UISegmentedControl *>(superview());
        // Multiplying by a bool gives either the flag or 0.
        return TraitButton | isSelected_ * TraitSelected | !control->isEnabled() * TraitNotEnabled;
    }

private:
    bool isTitleCutOut_ = false;
    bool isSelected_ = false;
};

UISegmentedControl::UISegmentedControl(const QStringList &titles)
{
    layer()->setCornerRadius(4);
    layer()->setBorderWidth(segmentBorder);
    layer()->setMasksToBounds(true);
    // Segment::show() dereferences the font, so the normal state needs one before the first
    // segment is inserted.
    attributes_.set({.font = UIFont::systemFont(13)}, StateNormal);
    for (const QString &title : titles)
        insertSegment(title, numberOfSegments());
    setFrame(QRectF(QPointF(), intrinsicContentSize()));
}

const Fields &UISegmentedControl::fields() const
{
    static const Fields table = UIControl::fields().with({
        property("selectedSegmentIndex", &UISegmentedControl::selectedSegmentIndex,
                 &UISegmentedControl::setSelectedSegmentIndex),
    });
    return table;
}

void UISegmentedControl::insertSegment(const QString &title, int index)
{
    const auto segment = std::make_shared<Segment>(title);
    index = std::clamp(index, 0, numberOfSegments());
    segments_.insert(segments_.begin() + index, segment);
    // The index among the subviews must match the one in segments_, so segments have to stay this
    // view's first subviews.
    insertSubview(segment, size_t(index)); // subviews are in reading order, for accessibility
    // Keeps the same segment selected: with 1 selected, inserting at 0 makes it 2. With no
    // selection, selected_ is -1 and this is never true. The segment is already in the vector, so
    // the raised index is in range.
    if (selected_ >= index)
        setSelectedSegmentIndex(selected_ + 1);
    // Needed even if the selection didn't move, as the new segment has no font or colours from the
    // control yet.
    show();
    invalidateIntrinsicContentSize();
}

void UISegmentedControl::removeAllSegments()
{
    for (const auto &segment : segments_)
        segment->removeFromSuperview();
    segments_.clear();
    setSelectedSegmentIndex(noSegment);
    invalidateIntrinsicContentSize();
}

QString UISegmentedControl::title(int index) const
{
    return index >= 0 && index < numberOfSegments() ? segments_[size_t(index)]->text() : QString();
}

void UISegmentedControl::setTitle(const QString &title, int index)
{
    if (index < 0 || index >= numberOfSegments())
        return;
    segments_[size_t(index)]->setText(title);
    invalidateIntrinsicContentSize();
}

void UISegmentedControl::setSelectedSegmentIndex(int index)
{
    // An index out of range clears the selection, for example 3 when there are three segments.
    if (change("selectedSegmentIndex", selected_, index >= 0 && index < numberOfSegments() ? index : noSegment))
        show();
}

void UISegmentedControl::setTitleTextAttributes(const TextAttributes &attributes, unsigned state)
{
    // Starts from what the state already has, so that the new attributes are merged in and don't
    // replace the whole set.
    TextAttributes all = attributes_.has(state) ? attributes_[state] : TextAttributes();
    all.merge(attributes);
    attributes_.set(all, state);
    show();
    invalidateIntrinsicContentSize();
}

void UISegmentedControl::setEnabled(bool enabled)
{
    UIControl::setEnabled(enabled);
    setAlpha(enabled ? 1 : 0.5);
}

void UISegmentedControl::show()
{
    layer()->setBorderColor(tintColor());
    for (int i = 0; i < numberOfSegments(); ++i) {
        TextAttributes title = attributes_[StateNormal];
        // The normal colour would be unreadable on a fill of the same tint. Without it the title
        // is cut out, unless the selected state's attributes supply a colour below.
        if (i == selected_)
            title.color.reset();
        if (i == selected_ && attributes_.has(StateSelected))
            title.merge(attributes_[StateSelected]);
        segments_[size_t(i)]->show(tintColor(), title, i == selected_, i == pressed_);
    }
}

// Layout

double UISegmentedControl::segmentWidth() const
{
    double widest = 0;
    for (const auto &segment : segments_)
        widest = std::max(widest, segment->intrinsicContentSize().width());
    // The widest title sets the width of all segments: if it is 40 wide, a segment takes 40 + 2 *
    // 11 = 62, and three of them ask for 186.
    return widest + 2 * spaceBesideTitle;
}

QSizeF UISegmentedControl::intrinsicContentSize() const
{
    return {segmentWidth() * numberOfSegments(), segmentHeight};
}

QSizeF UISegmentedControl::sizeThatFits(const QSizeF &) const
{
    return intrinsicContentSize();
}

void UISegmentedControl::layoutSubviews()
{
    // Adjacent borders overlap.
    const double width = (bounds().width() - segmentBorder) / std::max(1, numberOfSegments());
    for (int i = 0; i < numberOfSegments(); ++i) {
        const int place = isRightToLeft() ? numberOfSegments() - 1 - i : i;
        // Both edges are rounded from the same multiples of the width, so neighbours share exactly
        // one border without gaps. With bounds 101 wide and three segments, width is 33.3 and the
        // segments span 0 to 34, 33 to 68 and 67 to 101.
        const double left = std::round(width * place), right = std::round(width * (place + 1)) + segmentBorder;
        segments_[size_t(i)]->setFrame({left, 0, right - left, bounds().height()});
    }
}

// Touches

int UISegmentedControl::segmentAt(const QPointF &point) const
{
    for (int i = 0; i < numberOfSegments(); ++i) {
        // Neighbouring frames overlap by a border, so a point in both goes to the lower index.
        if (touchArea(segments_[size_t(i)]->frame()).contains(point))
            return i;
    }
    return noSegment;
}

bool UISegmentedControl::pointInside(const QPointF &point, const UIEvent *) const
{
    return touchArea(bounds()).contains(point);
}

bool UISegmentedControl::beginTracking(UITouch &touch)
{
    // Becomes noSegment when the finger is on none of the segments, so lifting it there selects
    // nothing.
    pressed_ = segmentAt(touch.locationIn(this));
    show();
    return true;
}

bool UISegmentedControl::continueTracking(UITouch &touch)
{
    // Looks up the segment again, so the highlight follows a finger that slides along the row.
    return beginTracking(touch);
}

void UISegmentedControl::endTracking(UITouch *touch)
{
    // Cleared before anything is redrawn, or the segment would still look pressed. A null touch
    // leaves the selection alone and just redraws.
    const int pressed = std::exchange(pressed_, noSegment);
    if (touch && pressed != noSegment)
        choose(pressed);
    else
        show();
}

void UISegmentedControl::choose(int index)
{
    // Choosing the selected segment again sends no event, but the pressed look still has to be
    // removed.
    if (index == selected_)
        return show();
    setSelectedSegmentIndex(index);
    sendActions(ValueChanged);
}
