/*
 * Shows a title, an image and a background picked by the control's state. Setters store values per
 * state and call show, which copies those for the current state into the three subviews; state and
 * tint changes lead there too. Layout then places the title and image side by side as one group,
 * and the size methods measure the same parts. The subviews hold only the current look, so
 * whatever is set on them directly may be overwritten by the next show.
 */
#include "Platform/Controls/UIButton.h"

#include "Platform/Controls/UIImageView.h"
#include "Platform/Controls/UILabel.h"
#include "Platform/Views/UIApplication.h"
#include "Platform/Views/UIScreen.h"

static const QColor disabledButtonColor(140, 140, 145, 150);
static const QColor pressedButtonShade(0, 0, 0, 90);
static constexpr double pressedButtonAlpha = 0.2;

// Default padding above and below the title.
static constexpr double titlePadding = 6;
static constexpr double smallestTitledWidth = 30;

UIButton::UIButton(UIButtonType type)
    : type_(type), backgroundView_(std::make_shared<UIImageView>()), imageView_(std::make_shared<UIImageView>()),
      titleLabel_(std::make_shared<UILabel>())
{
    titleLabel_->setFont(UIFont::systemFont(type == UIButtonType::Custom ? 18 : 15));
    titleLabel_->setLineBreakMode(LineBreakMode::TruncatingMiddle);
    addSubview(backgroundView_);
    addSubview(imageView_);
    addSubview(titleLabel_);
    if (type == UIButtonType::DetailDisclosure) {
        setImage(UIImage::named("UIButtonDetailDisclosure"));
        setAccessibilityLabel(UIApplication::shared().systemText("More Info"));
    }
    show();
}

UIButton::UIButton(const QRectF &frame) : UIButton()
{
    setFrame(frame);
}

// Per-state content

QColor UIButton::titleColor(unsigned state) const
{
    // The lookup already falls back to the normal state, so a colour set for normal also wins over
    // the grey of a disabled system button.
    if (const QColor color = titleColors_[state]; color.isValid())
        return color;
    if (type_ == UIButtonType::Custom)
        return Qt::white;
    return state & StateDisabled ? disabledButtonColor : tintColor();
}

QString UIButton::currentTitle() const
{
    // Because of the fallback, an attributed title for the normal state also beats a plain title
    // set for the highlighted one.
    const AttributedString attributed = attributedTitles_[state()];
    return attributed.isEmpty() ? titles_[state()] : attributed.string();
}

UIImage UIButton::inState(const StateValues<UIImage> &images) const
{
    const UIImage image = images[state()];
    // Only a custom button darkens its image, and only if none was set for this exact state.
    // Highlighted and selected together are a state of their own, so an image for highlighted
    // alone doesn't count.
    const bool needsShade = type_ == UIButtonType::Custom && isHighlighted() && !images.has(state()) && !image.isNull();
    return needsShade ? image.shaded(pressedButtonShade) : image;
}

void UIButton::show()
{
    const UIImage image = inState(images_);
    // An image that asks for a particular rendering mode keeps it; only automatic ones take the
    // tint.
    const bool isTemplate = type_ != UIButtonType::Custom && image.renderingMode() == UIImageRenderingMode::Automatic;
    imageView_->setImage(isTemplate ? image.withRenderingMode(UIImageRenderingMode::AlwaysTemplate) : image);
    if (type_ != UIButtonType::Custom)
        imageView_->setTintColor(isEnabled() ? QColor() : disabledButtonColor);
    backgroundView_->setImage(inState(backgroundImages_));

    const AttributedString title = attributedTitles_[state()];
    if (const QColor color = titleColor(state()); color != titleLabel_->textColor())
        titleLabel_->setTextColor(color);
    titleLabel_->setAttributedText(title.isEmpty() ? AttributedString(titles_[state()]) : title);
    setNeedsLayout();
}

void UIButton::stateChanged()
{
    show();
    if (type_ == UIButtonType::Custom) {
        // An image set for this exact state is taken to look disabled already and isn't faded.
        const bool looksDisabled = !isEnabled() && !images_.has(state());
        imageView_->setAlpha(looksDisabled ? 0.5 : 1);
        return;
    }
    // Enabling and selecting lead here too. Comparing with the previous highlight keeps them from
    // starting the fade again.
    if (std::exchange(wasHighlighted_, isHighlighted()) == isHighlighted())
        return;
    // Highlight immediately, fade back slowly.
    UIView::animate(isHighlighted() ? 0 : 0.25, [this] {
        titleLabel_->setAlpha(isHighlighted() ? pressedButtonAlpha : 1);
        imageView_->setAlpha(isHighlighted() ? pressedButtonAlpha : 1);
    });
}

// Layout

void UIButton::setContentEdgeInsets(const UIEdgeInsets &insets)
{
    contentEdgeInsets_ = insets;
    invalidateIntrinsicContentSize();
    setNeedsLayout();
}

void UIButton::setTitleEdgeInsets(const UIEdgeInsets &insets)
{
    // The intrinsic size stays valid, since sizeThatFits doesn't count these insets.
    titleEdgeInsets_ = insets;
    setNeedsLayout();
}

void UIButton::setImageEdgeInsets(const UIEdgeInsets &insets)
{
    imageEdgeInsets_ = insets;
    setNeedsLayout();
}

void UIButton::setContentHorizontalAlignment(UIControlContentHorizontalAlignment alignment)
{
    alignment_ = alignment;
    setNeedsLayout();
}

QSizeF UIButton::titleSize(double room) const
{
    // Rounding the button's frame to whole pixels may have taken part of one from the title.
    const double pixel = 1 / UIScreen::main().scale();
    // At scale 2, a title 60.3 wide in a room of 60 is measured with 60.5 and so isn't cut short;
    // the result is still limited to 60. The lower bound of 1 keeps zero and negative widths from
    // the label, as the room may be negative beside a wide image.
    const QSizeF size = titleLabel_->sizeThatFits({std::max(room + pixel, 1.0), 0});
    return {std::clamp(room, 0.0, size.width()), size.height()};
}

QRectF UIButton::place(const QSizeF &part, double otherWidth, bool comesFirst, const QRectF &area) const
{
    using enum UIControlContentHorizontalAlignment;
    // Both parts compute the same spare width, so they end up next to each other. In an area 100
    // wide, an image of 20 and a title of 50 leave 30: centred, the image starts at 15 and the
    // title at 15 + 20 = 35.
    const double spare = area.width() - part.width() - otherWidth;
    const double share = alignment_ == Left ? 0 : alignment_ == Right ? 1 : 0.5;
    const double x = area.x() + spare * share + (comesFirst ? 0 : otherWidth);
    return {UIScreen::main().aligned({x, area.center().y() - part.height() / 2}), part};
}

QRectF UIButton::titleRectForContentRect(const QRectF &contentRect) const
{
    const QRectF area = inset(contentRect, titleEdgeInsets_);
    // The image keeps its width first and the title gets what remains. When reading from right to
    // left the title comes first.
    const double imageWidth = std::min(imageView_->image().size().width(), contentRect.width());
    return place(titleSize(area.width() - imageWidth), imageWidth, isRightToLeft(), area);
}

QRectF UIButton::imageRectForContentRect(const QRectF &contentRect) const
{
    const QRectF area = inset(contentRect, imageEdgeInsets_);
    // Width and height are limited separately, so a large image may get a frame of other
    // proportions.
    const QSizeF size = imageView_->image().size().boundedTo(area.size());
    return place(size, titleSize(area.width() - size.width()).width(), !isRightToLeft(), area);
}

void UIButton::layoutSubviews()
{
    const QRectF content = contentRectForBounds(bounds());
    backgroundView_->setFrame(bounds());
    // Both frames come from virtual methods, which lets a subclass move either part without
    // replacing the layout.
    imageView_->setFrame(imageRectForContentRect(content));
    titleLabel_->setFrame(titleRectForContentRect(content));
}

bool UIButton::pointInside(const QPointF &point, const UIEvent *event) const
{
    return type_ == UIButtonType::DetailDisclosure ? touchArea(bounds()).contains(point)
                                                   : PressableControl::pointInside(point, event);
}

QSizeF UIButton::sizeThatFits(const QSizeF &size) const
{
    const QSizeF image = imageView_->image().size();
    const UIEdgeInsets &insets = contentEdgeInsets_;
    const double besideTitle = insets.left + image.width() + insets.right;
    // A width of zero means no limit. With 100 offered, insets of 10 on both sides and an image of
    // 20, the title gets 60.
    const QSizeF title = titleSize((size.width() > 0 ? size.width() : TextBox::unlimited) - besideTitle);
    QSizeF all(besideTitle + title.width(), insets.top + std::max(image.height(), title.height()) + insets.bottom);
    // The default padding applies only to a titled button without content insets: a title 18 high
    // makes the button at least 30 high. Any inset switches it off, the smallest width included.
    if (!title.isEmpty() && insets == UIEdgeInsets())
        all = all.expandedTo({smallestTitledWidth, title.height() + 2 * titlePadding});
    return all.expandedTo(backgroundView_->image().size());
}

QSizeF UIButton::intrinsicContentSize() const
{
    return sizeThatFits({});
}

std::optional<double> UIButton::intrinsicHeightForWidth(double width) const
{
    // One line is equally high at any width, so only a wrapping title needs an answer.
    if (titleLabel_->numberOfLines() == 1)
        return {};
    return sizeThatFits({width, 0}).height();
}

double UIButton::spaceAboveTitle() const
{
    // Half of what the button's height leaves beside the title's: 30 and 18 give 6. Both baselines
    // are measured from it.
    return (intrinsicContentSize().height() - titleLabel_->intrinsicContentSize().height()) / 2;
}

std::optional<double> UIButton::firstBaselineFromTop() const
{
    const auto inTitle = titleLabel_->firstBaselineFromTop();
    return inTitle ? std::optional(spaceAboveTitle() + *inTitle) : std::nullopt;
}

double UIButton::lastBaselineFromBottom() const
{
    return titleLabel_->text().isEmpty() ? 0 : spaceAboveTitle() + titleLabel_->lastBaselineFromBottom();
}
