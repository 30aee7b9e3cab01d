/*
 * Sizes a bubble to its texts, within the map that contains it, and places it so that the arrow's
 * tip meets a given offset from the coordinate. New texts, offsets, insets or a new superview all
 * lead to pinToMapViewSize, which sets the bounds and the center offset. Measuring and layout
 * share labelSizesIn, so the labels land in the space that was reserved for them.
 */
#include "UI/PropertyMap/LocationInfo/RZHotelInfoAnnotationView.h"

#include "Platform/MapView/MKMapView.h"
#include "UI/DesignSystem/Labels/LabelStyles.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"
#include "UI/Maps/Annotations/RZBasicHotelAnnotation.h"
#include "UI/PropertyMap/LocationInfo/RZLocationReassuranceScoreFormatter.h"
#include "UI/PropertyMap/LocationInfo/RZPopoverAnnotationBackgroundView.h"

static constexpr QSizeF infoArrowSize(20, 10);
static constexpr double infoSideMargin = 26, infoTopMargin = 8;
// What the bubble adds to its content.
static constexpr QSizeF infoPadding(2 * infoSideMargin, 2 * infoTopMargin + infoArrowSize.height());

RZHotelInfoAnnotationView::RZHotelInfoAnnotationView(const std::shared_ptr<MKAnnotation> &annotation,
                                                     const QString &reuseIdentifier)
    : MKAnnotationView(annotation, reuseIdentifier),
      backgroundView_(std::make_shared<RZPopoverAnnotationBackgroundView>(8, infoArrowSize)),
      hotelNameLabel_(styledLabel(resvanaBody(), resvanaGrayColor01(), 0)),
      locationReassuranceScoreLabel_(styledLabel(resvanaSubtitle(), resvanaNavyBlueColor(), 0))
{
    // A disabled annotation view cannot be selected, so the bubble does not take the selection
    // from the pin.
    setEnabled(false);
    backgroundView_->setBackgroundColor(colorWithHexColor(0xffffff, 0.97f));
    backgroundView_->setBorderColor(resvanaGrayColor03());
    addSubview(backgroundView_);
    for (const auto &label : {hotelNameLabel_, locationReassuranceScoreLabel_}) {
        label->setTextAlignment(TextAlignment::Center);
        addSubview(label);
    }
    // A call to setAnnotation from the base constructor would not reach the override below, so the
    // first texts are set here.
    showHotel();
}

void RZHotelInfoAnnotationView::setAnnotation(const std::shared_ptr<MKAnnotation> &annotation)
{
    // The base comes first, because showHotel reads the annotation back from it.
    MKAnnotationView::setAnnotation(annotation);
    showHotel();
}

void RZHotelInfoAnnotationView::showHotel()
{
    const auto property = std::dynamic_pointer_cast<RZBasicHotelAnnotation>(annotation());
    if (!property)
        return;
    hotelNameLabel_->setText(property->hotel()->name);
    // This text is empty for a lower score, and the bubble then shrinks to the name.
    locationReassuranceScoreLabel_->setText(
        RZLocationReassuranceScoreFormatter().stringForLocationScoreOfHotel(*property->hotel()));
    pinToMapViewSize();
}

QString RZHotelInfoAnnotationView::defaultAccessibilityLabel() const
{
    return hotelNameLabel_->text();
}

QString RZHotelInfoAnnotationView::defaultAccessibilityValue() const
{
    return locationReassuranceScoreLabel_->text();
}

void RZHotelInfoAnnotationView::setTipOffset(const QPointF &offset)
{
    tipOffset_ = offset;
    pinToMapViewSize();
}

void RZHotelInfoAnnotationView::setOuterInset(const QSizeF &inset)
{
    outerInset_ = inset;
    pinToMapViewSize();
}

QRectF RZHotelInfoAnnotationView::alignmentFrame() const
{
    // Negative insets enlarge the frame: an outer inset of 40 by 90 adds 20 on the left and right
    // and 45 above and below.
    return inset(frame(), -outerInset_.width() / 2, -outerInset_.height() / 2);
}

void RZHotelInfoAnnotationView::pinToMapViewSize()
{
    // Outside a map there is nothing to fit into, so the size waits until didMoveToSuperview calls
    // again.
    if (const MKMapView *map = enclosingMapView())
        setBounds({QPointF(), sizeThatFits(map->bounds().size() - outerInset_)});
    // The offset applies to the center, but the tip is at the bottom edge. With a height of 66 and
    // a tip offset of -40, the center goes to -73 and the bottom edge to -40.
    setCenterOffset(tipOffset_ - QPointF(0, bounds().height() / 2));
    setNeedsLayout();
}

RZHotelInfoAnnotationView::LabelSizes RZHotelInfoAnnotationView::labelSizesIn(const QSizeF &size) const
{
    const auto fit = [](const UILabel &label, const QSizeF &room) {
        // Empty text or used-up room gives a zero size, and a label that wants more than the room
        // is cut to it.
        return room.isEmpty() || label.text().isEmpty() ? QSizeF(0, 0) : label.sizeThatFits(room).boundedTo(room);
    };
    constexpr double gap = 4;
    const QSizeF room = size - infoPadding;
    const QSizeF name = fit(*hotelNameLabel_, room);
    // The name is served first, and the score gets the height that remains.
    const QSizeF score = fit(*locationReassuranceScoreLabel_, room - QSizeF(0, name.height() + gap));
    return {name, score, name.height() + (score.isEmpty() ? 0 : gap)};
}

QSizeF RZHotelInfoAnnotationView::sizeThatFits(const QSizeF &size) const
{
    // For a name of 120 by 20 and a score of 90 by 16, the score starts at 24 and the content is
    // 120 by 40. Padding of 52 by 26 makes 172 by 66. The arrow's width is the least content
    // width.
    const auto [name, score, scoreTop] = labelSizesIn(size);
    const QSizeF content(std::max({infoArrowSize.width(), name.width(), score.width()}), scoreTop + score.height());
    return (content + infoPadding).boundedTo(size);
}

void RZHotelInfoAnnotationView::layoutSubviews()
{
    const auto [name, score, scoreTop] = labelSizesIn(bounds().size());
    const auto centered = [this](const QSizeF &size, double top) {
        return QRectF(QPointF((bounds().width() - size.width()) / 2, infoTopMargin + top), size);
    };
    // The background covers the full bounds, since it draws the arrow in the bottom strip that the
    // labels leave free.
    backgroundView_->setFrame(bounds());
    hotelNameLabel_->setFrame(centered(name, 0));
    locationReassuranceScoreLabel_->setFrame(centered(score, scoreTop));
}
