/*
 * Lays out an alert's texts, fields and buttons in two scroll views, one above the other.
 * Measuring and layout share placeHeader() and heightOfButtons(), so the height that
 * sizeThatFits() asks for is the one that layoutSubviews() fills. If the box gets less than that,
 * the parts share the height and scroll. Separators are not views but gaps of one device pixel,
 * through which the background shows. The setters just request a new layout.
 */
#include "Platform/Containers/Alerts/AlertBox.h"

#include "Platform/Controls/UILabel.h"
#include "Platform/Scrolling/UIScrollView.h"
#include "Platform/Views/UIScreen.h"

static constexpr double textMargin = 16;
static constexpr double textGap = 4;

AlertBox::AlertBox(Look look)
    : look_(look), header_(std::make_shared<UIScrollView>()), buttonList_(std::make_shared<UIScrollView>()),
      titleLabel_(std::make_shared<UILabel>()), messageLabel_(std::make_shared<UILabel>())
{
    const bool isAlert = look == Look::Alert;
    layer()->setCornerRadius(13);
    setClipsToBounds(true);
    setBackgroundColor(QColor(205, 205, 210)); // shows through as the separator lines
    header_->setBackgroundColor(QColor(249, 249, 249));
    const UIFont small = UIFont::preferredFont(UIFontTextStyle::Footnote);
    titleLabel_->setFont(isAlert ? UIFont::preferredFont(UIFontTextStyle::Headline)
                                 : small.withFace(UIFont::systemFont(0, UIFontWeight::Semibold).fontDescriptor()));
    messageLabel_->setFont(small);
    titleLabel_->setAccessibilityTraits(TraitHeader);
    for (const auto &label : {titleLabel_, messageLabel_}) {
        label->setNumberOfLines(0);
        label->setTextAlignment(TextAlignment::Center);
        label->setTextColor(isAlert ? QColor(Qt::black) : QColor(143, 143, 143));
        header_->addSubview(label);
    }
    addSubview(header_);
    addSubview(buttonList_);
}

void AlertBox::setTexts(const QString &title, const QString &message)
{
    titleLabel_->setText(title);
    messageLabel_->setText(message);
    setNeedsLayout();
}

void AlertBox::addField(const std::shared_ptr<UIView> &field)
{
    fields_.push_back(field);
    header_->addSubview(field);
    setNeedsLayout();
}

void AlertBox::setButtons(const Buttons &buttons)
{
    // Old buttons leave before the new ones are added, so a button that is in both lists stays in
    // the box.
    for (const auto &button : std::exchange(buttons_, buttons))
        button->removeFromSuperview();
    for (const auto &button : buttons)
        buttonList_->addSubview(button);
    setNeedsLayout();
}

double AlertBox::buttonHeight() const
{
    // The first button stands for all, so the rows are equally high. In an alert, a text height of
    // 20 gives 36 and so the minimum of 44; a text height of 34 gives 50.
    const double text = buttons_.empty() ? 0 : buttons_.front()->sizeThatFits({}).height();
    return std::max(look_ == Look::Alert ? 44.0 : 57.0, text + 16);
}

bool AlertBox::areButtonsSideBySide(double width) const
{
    // In a box 270 wide, both buttons must fit in 135, margins included. If one is wider, they are
    // stacked.
    return look_ == Look::Alert && buttons_.size() == 2 && std::ranges::all_of(buttons_, [&](const auto &button) {
               return button->sizeThatFits({}).width() <= width / 2;
           });
}

// Stacks the labels and text fields vertically and returns their total height.
double AlertBox::placeHeader(double width, bool isMeasuring) const
{
    std::vector<UIView *> parts;
    for (const auto &label : {titleLabel_, messageLabel_}) {
        if (!label->text().isEmpty())
            parts.push_back(label.get());
    }
    for (const auto &field : fields_)
        parts.push_back(field.get());
    if (parts.empty())
        return 0;
    // With a width of 270 the parts are 238 wide. A title of 20 and a message of 30 in an alert
    // make 20 + 20 + 4 + 30 + 20 = 94.
    const double outside = look_ == Look::Alert ? 20 : 14, inner = width - 2 * textMargin;
    double y = outside;
    for (UIView *part : parts) {
        // The first field stands further off, by 12 instead of 4, unless nothing is above it.
        const bool isFirstField = !fields_.empty() && part == fields_.front().get();
        if (part != parts.front())
            y += isFirstField ? 3 * textGap : textGap;
        const double height = part->sizeThatFits({inner, TextBox::unlimited}).height();
        // Measuring must not move the views, since it can happen at a width that the box never
        // gets.
        if (!isMeasuring)
            part->setFrame({textMargin, y, inner, height});
        y += height;
    }
    return y + outside;
}

double AlertBox::heightOfButtons(double width) const
{
    const double line = 1 / UIScreen::main().scale();
    const double rows = areButtonsSideBySide(width) ? 1 : double(buttons_.size());
    // There is one line fewer than rows. At scale 2, three rows of 44 make 3 * 44.5 - 0.5 = 133.
    // Without buttons the result would be negative, hence the 0.
    return std::max(0.0, rows * (buttonHeight() + line) - line);
}

QSizeF AlertBox::sizeThatFits(const QSizeF &size) const
{
    const double header = placeHeader(size.width(), true), buttons = heightOfButtons(size.width());
    const double line = header > 0 && buttons > 0 ? 1 / UIScreen::main().scale() : 0;
    return {size.width(), header + line + buttons};
}

void AlertBox::layoutSubviews()
{
    const double width = bounds().width(), height = bounds().height(), line = 1 / UIScreen::main().scale();
    const double wholeHeader = placeHeader(width, false), wholeButtons = heightOfButtons(width);
    const double gapAbove = wholeHeader > 0 && wholeButtons > 0 ? line : 0;
    // However long the text is, the buttons get up to half of the box.
    const double forHeader = std::min(wholeHeader, height - gapAbove - std::min(wholeButtons, height / 2));
    // With a height of 300, a header of 400 and buttons of 200 at scale 2, the header gets 149.5
    // and the buttons 150. Buttons of 44 would leave it 255.5.
    header_->setFrame({0, 0, width, std::max(0.0, forHeader)});
    header_->setContentSize({width, wholeHeader});
    // A focused field may have scrolled the header before the box had its final height.
    header_->setContentOffset(header_->clamped(header_->contentOffset()));
    const double top = header_->frame().bottom() + gapAbove;
    buttonList_->setFrame({0, top, width, height - top});
    buttonList_->setContentSize({width, wholeButtons});
    if (areButtonsSideBySide(width)) {
        // Rounding keeps the edge on a whole point, and the right button takes the rest: at width
        // 270 and scale 2, 135, a gap of 0.5, and 134.5.
        const double half = std::round((width - line) / 2);
        // In a right-to-left layout the first button is on the right.
        const size_t left = isRightToLeft() ? 1 : 0;
        buttons_[left]->setFrame({0, 0, half, buttonHeight()});
        buttons_[1 - left]->setFrame({half + line, 0, width - half - line, buttonHeight()});
        return;
    }
    // Sorts a copy, so that buttons_ keeps the order it was given. Cancel moves to the bottom, and
    // the others keep their order.
    Buttons below = buttons_;
    std::ranges::stable_partition(
        below, [](const auto &button) { return button->action()->style() != UIAlertActionStyle::Cancel; });
    for (size_t i = 0; i < below.size(); ++i)
        below[i]->setFrame({0, double(i) * (buttonHeight() + line), width, buttonHeight()});
}
