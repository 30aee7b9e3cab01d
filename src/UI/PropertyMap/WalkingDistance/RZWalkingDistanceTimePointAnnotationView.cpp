/*
 * Fills the capsule from its annotation, then sizes it to its contents within the map's size.
 * Construction and a change of annotation both go through showTimePoint, and joining a superview
 * repeats only the sizing. Layout then places the icon and the text side by side.
 */
#include "UI/PropertyMap/WalkingDistance/RZWalkingDistanceTimePointAnnotationView.h"

#include "Platform/MapView/MKMapView.h"
#include "UI/DesignSystem/Labels/LabelStyles.h"
#include "UI/DesignSystem/ResvanaFonts.h"
#include "UI/Presentation/Arrangement/FrameLayoutView.h"
#include "UI/PropertyMap/WalkingDistance/RZWalkingDistanceTimePointAnnotation.h"

static constexpr double capsulePadding = 8, capsuleGap = 4;

RZWalkingDistanceTimePointAnnotationView::RZWalkingDistanceTimePointAnnotationView(
    const std::shared_ptr<MKAnnotation> &annotation, const QString &reuseIdentifier)
    : MKAnnotationView(annotation, reuseIdentifier), iconLabel_(styledLabel(resvanaFontWithSize(11), Qt::white)),
      textLabel_(styledLabel(resvanaBodySmall(), Qt::white))
{
    setClipsToBounds(true);
    // A disabled annotation view can't be selected on the map.
    setEnabled(false);
    iconLabel_->setText("ricon-walking");
    addSubview(iconLabel_);
    addSubview(textLabel_);
    // The base constructor can't reach this class's setAnnotation, so the first annotation is
    // shown here.
    showTimePoint();
}

void RZWalkingDistanceTimePointAnnotationView::setAnnotation(const std::shared_ptr<MKAnnotation> &annotation)
{
    // The base must store the annotation first, because showTimePoint reads it back.
    MKAnnotationView::setAnnotation(annotation);
    showTimePoint();
}

void RZWalkingDistanceTimePointAnnotationView::showTimePoint()
{
    const auto label = std::dynamic_pointer_cast<RZWalkingDistanceTimePointAnnotation>(annotation());
    // An annotation of another kind leaves the earlier colour and text in place.
    if (!label)
        return;
    setBackgroundColor(label->timePoint().color);
    textLabel_->setText(label->timePoint().title);
    pinToMapViewSize();
}

void RZWalkingDistanceTimePointAnnotationView::pinToMapViewSize()
{
    // Before the view is on a map there is no size to fit into. didMoveToSuperview tries again.
    if (const MKMapView *map = enclosingMapView())
        setBounds({QPointF(), sizeThatFits(map->bounds().size())});
    setNeedsLayout();
}

QSizeF RZWalkingDistanceTimePointAnnotationView::sizeThatFits(const QSizeF &size) const
{
    const QSizeF icon = FrameLayout::fittingSize(*iconLabel_), text = FrameLayout::fittingSize(*textLabel_);
    const double width = icon.width() + capsuleGap + text.width() + 2 * capsulePadding;
    // An icon 12 wide and a text 40 wide give 12 + 4 + 40 + 16 = 72. The height is at least 18,
    // unless the map itself is smaller.
    return QSizeF(width, std::max({icon.height() + 8, text.height() + 8, 18.0})).boundedTo(size);
}

void RZWalkingDistanceTimePointAnnotationView::layoutSubviews()
{
    const double middle = bounds().height() / 2;
    // Half the height as the radius makes the ends round.
    layer()->setCornerRadius(middle);
    const FrameLayout layout(*this, bounds().width(), FrameLayout::Purpose::Place);
    const QRectF icon = layout.placeCentered(*iconLabel_, capsulePadding, middle);
    layout.placeCentered(*textLabel_, icon.right() + capsuleGap, middle);
}
