/*
 * Shows an annotation's texts and accessories in a bubble that points down at its view. follow()
 * does the layout: it has arrange() measure and position the content, then hands the size, an
 * anchor and the allowed room to place(). showTexts() only replaces the texts, so follow() must
 * run afterwards to fit the bubble to them. The annotation view is held by reference and must
 * outlive the callout.
 */
#include "Platform/MapView/MapCallout.h"

#include "Platform/Controls/UILabel.h"
#include "Platform/MapView/MKAnnotationView.h"
#include "Platform/Views/FocusNavigation.h"

static constexpr double margin = 12, widest = 280;

MapCallout::MapCallout(MKAnnotationView &view)
    : annotationView_(view), content_(std::make_shared<UIView>()), title_(std::make_shared<UILabel>()),
      subtitle_(std::make_shared<UILabel>())
{
    title_->setFont(UIFont::preferredFont(UIFontTextStyle::Headline));
    subtitle_->setFont(UIFont::preferredFont(UIFontTextStyle::Footnote));
    subtitle_->setTextColor(QColor(0x3e, 0x48, 0x53));
    for (const auto &label : {title_, subtitle_}) {
        label->setNumberOfLines(2);
        content_->addSubview(label);
    }
    for (const auto &accessory : {view.leftCalloutAccessoryView(), view.rightCalloutAccessoryView()}) {
        if (accessory)
            content_->addSubview(accessory);
    }
    setContentView(content_);
    setAccessibilityTraits(TraitReadLast);
    showTexts();
}

void MapCallout::showTexts()
{
    title_->setText(annotationView_.annotation()->title());
    subtitle_->setText(annotationView_.annotation()->subtitle());
}

void MapCallout::follow(const QRectF &bounds)
{
    const QRectF view = annotationView_.frame();
    const QRectF anchor(view.center().x(), view.top(), 0, view.height());
    // The callout follows its annotation off screen, but horizontally it first shifts as far as its arrow allows.
    constexpr double edge = 8, arrow = 32;
    // For bounds from 0 to 400 the room is 8 to 392, and an annotation at x = 10 extends it on the
    // left to 10 - 32 = -22. The large negative inset leaves the height practically unlimited.
    QRectF room = inset(bounds, edge, -10000);
    room.setLeft(std::min(room.left(), anchor.x() - arrow));
    room.setRight(std::max(room.right(), anchor.x() + arrow));
    place(anchor, arrange(std::min(widest, bounds.width() - 2 * edge)), UIPopoverArrowDirectionDown, room);
}

// The map moves as it does for its annotations.
void MapCallout::scrollIntoView(const QRectF &rect)
{
    if (UIView *const annotations = annotationView_.superview())
        annotations->scrollIntoView(convertRectTo(rect, annotations));
}

QSizeF MapCallout::arrange(double maxWidth)
{
    std::shared_ptr<UIView> first = annotationView_.leftCalloutAccessoryView(),
                            last = annotationView_.rightCalloutAccessoryView();
    // From here on `first` is the one on the left, whatever the direction of writing.
    if (isRightToLeft())
        std::swap(first, last);
    // An accessory touches the bubble's edge and is kept 6 points from the text; without one, the
    // text stays 12 points from the edge.
    const auto spaceOf = [](const std::shared_ptr<UIView> &accessory) {
        return accessory ? accessory->bounds().width() + margin / 2 : margin;
    };
    // With a maximum of 280 and only a last accessory, 44 wide, the texts get 280 - 12 - 50 = 218.
    const QSizeF room(maxWidth - spaceOf(first) - spaceOf(last), 1000);
    const QSizeF title = title_->sizeThatFits(room), subtitle = subtitle_->sizeThatFits(room);
    const double textWidth = std::min(room.width(), std::max(title.width(), subtitle.width()));
    const double textHeight = title.height() + subtitle.height();
    // Texts 20 high in total get the minimum of 44 and start at 12; texts 36 high get 48 and start
    // at 6.
    const double height = std::max(textHeight + margin, 44.0);
    const QSizeF size(spaceOf(first) + textWidth + spaceOf(last), height);

    const double top = (height - textHeight) / 2;
    title_->setFrame({spaceOf(first), top, textWidth, title.height()});
    subtitle_->setFrame({spaceOf(first), top + title.height(), textWidth, subtitle.height()});
    if (first)
        first->setCenter({first->bounds().width() / 2, height / 2});
    if (last)
        last->setCenter({size.width() - last->bounds().width() / 2, height / 2});
    return size;
}
