/*
 * Holds a tree of layers, finds out which pixels have changed and paints them. A change raises
 * revision_ on the layer and its ancestors and asks the root for a frame. takeChanges() then
 * collects the dirty areas and notes in painted_ what is shown, spreadChanges() widens them for
 * layers that show their backdrop, and paint() draws, skipping what lies outside. These steps put
 * a Presentation around their work, so that fields have their animated values for that time and
 * model values otherwise.
 */
#include "Platform/Layers/CALayer.h"

#include "Platform/Foundation/Fields.h"
#include "Platform/Layers/Animation/AnimationPace.h"
#include "Platform/Layers/Animation/CATransaction.h"
#include "Platform/Layers/Animation/LayerTimeline.h"
#include "Platform/Layers/Animation/LayerValues.h"
#include "Platform/Layers/Painting/BackgroundPainting.h"
#include "Platform/Layers/Painting/BorderPainting.h"
#include "Platform/Layers/Painting/DirtyRects.h"
#include "Platform/Layers/Painting/GroupPicture.h"
#include "Platform/Layers/Painting/LayerPainting.h"
#include "Platform/Layers/Painting/ShadowPainting.h"
#include "Platform/Layers/Painting/TurnedPicture.h"

#include <QPaintEngine>
#include <QPainter>

#include <cmath>

// Writes the animated values into the layer's fields and restores the model values when destroyed.
class CALayer::Presentation
{
public:
    explicit Presentation(CALayer &layer) : layer_(layer)
    {
        if (!layer.isAnimating())
            return;
        // The model values are all read before apply() overwrites the first one.
        for (const std::string &key : layer.animations_.keys()) {
            const Field *field = layer.fields().find(key);
            if (field && std::ranges::find(held_, field, &Held::field) == held_.end())
                held_.push_back({field, field->read(layer)});
        }
        // Uses the time of the timeline, which stands still during a Frame, so that finding
        // changes and painting see the same values.
        layer.animations_.apply(LayerTimeline::shared().now());
    }
    ~Presentation()
    {
        for (const Held &held : held_)
            held.field->write(layer_, held.value);
    }

private:
    struct Held
    {
        const Field *field;
        QVariant value;
    };
    CALayer &layer_;
    std::vector<Held> held_;
};

CALayer::CALayer() = default;

CALayer::~CALayer()
{
    // The timeline keeps a plain pointer to this layer.
    LayerTimeline::shared().remove(this);
    // Sublayers may have other owners and outlive this layer, so their plain pointer to it must
    // go.
    for (const auto &layer : sublayers_)
        layer->superlayer_ = nullptr;
    if (mask_)
        mask_->superlayer_ = nullptr;
}

const Fields &CALayer::fields() const
{
    static const Fields table = Object::fields().with({
        field("bounds", &CALayer::bounds_),
        field("position", &CALayer::position_),
        field("anchorPoint", &CALayer::anchorPoint_),
        field("transform", &CALayer::transform_),
        field("zPosition", &CALayer::zPosition_),
        field("hidden", &CALayer::hidden_),
        field("opacity", &CALayer::opacity_),
        field("backgroundColor", &CALayer::backgroundColor_),
        field("cornerRadius", &CALayer::cornerRadius_),
        field("borderWidth", &CALayer::borderWidth_),
        field("borderColor", &CALayer::borderColor_),
        field("masksToBounds", &CALayer::masksToBounds_),
        field("shadowColor", &CALayer::shadowColor_),
        field("shadowOpacity", &CALayer::shadowOpacity_),
        field("shadowOffset", &CALayer::shadowOffset_),
        field("shadowRadius", &CALayer::shadowRadius_),
        field("shadowPath", &CALayer::shadowPath_),
        field("contents", &CALayer::contents_),
        field("contentsGravity", &CALayer::contentsGravity_),
        field("shouldRasterize", &CALayer::shouldRasterize_),
    });
    return table;
}

// Geometry

QTransform CALayer::toSuperlayer() const
{
    // The anchor point is moved to the origin, transformed there, and moved to the position.
    // Bounds of 100 by 50 at 0, 0 with an anchor point of 0.5, 0.5 and a position of 200, 100 give
    // a translation by 150, 75.
    const QPointF anchor(bounds_.x() + anchorPoint_.x() * bounds_.width(),
                         bounds_.y() + anchorPoint_.y() * bounds_.height());
    if (transform_.isIdentity())
        return QTransform::fromTranslate(position_.x() - anchor.x(), position_.y() - anchor.y());
    return QTransform::fromTranslate(-anchor.x(), -anchor.y()) * transform_
        * QTransform::fromTranslate(position_.x(), position_.y());
}

QRectF CALayer::frame() const
{
    if (transform_.isIdentity()) {
        return {position_.x() - anchorPoint_.x() * bounds_.width(), position_.y() - anchorPoint_.y() * bounds_.height(),
                bounds_.width(), bounds_.height()};
    }
    // The smallest upright rectangle around the transformed bounds.
    return toSuperlayer().mapRect(bounds_);
}

void CALayer::setFrame(const QRectF &frame)
{
    QSizeF size = frame.size();
    if (!transform_.isIdentity()) {
        // Measures how large the transform makes a unit square: at a scale of 2, a frame 200 wide
        // needs bounds 100 wide. A transform that flattens the layer gives a size of 0 instead of
        // a division by zero.
        const QSizeF outer = transform_.mapRect(QRectF(QPointF(), QSizeF(1, 1))).size();
        size = {outer.width() > 0 ? size.width() / outer.width() : 0,
                outer.height() > 0 ? size.height() / outer.height() : 0};
    }
    // The origin of the bounds stays, since it isn't part of the frame.
    setBounds(QRectF(bounds_.topLeft(), size));
    setPosition({frame.x() + anchorPoint_.x() * frame.width(), frame.y() + anchorPoint_.y() * frame.height()});
}

// Hierarchy

void CALayer::insertSublayer(std::shared_ptr<CALayer> layer, size_t index)
{
    // Comes first, so for a layer that is already in this list the index counts without it.
    layer->removeFromSuperlayer();
    layer->superlayer_ = this;
    // The old area was in the coordinates of the previous superlayer.
    layer->painted_ = {};
    layer->looksDifferent_ = true;
    sublayers_.insert(sublayers_.begin() + ptrdiff_t(std::min(index, sublayers_.size())), std::move(layer));
    sublayersChanged();
}

void CALayer::addSublayer(std::shared_ptr<CALayer> layer)
{
    // An index beyond the end is brought back to the end after the layer has been removed from its
    // old place.
    insertSublayer(std::move(layer), sublayers_.size() + 1);
}

void CALayer::removeFromSuperlayer()
{
    if (!superlayer_)
        return;
    CALayer *from = std::exchange(superlayer_, nullptr);
    if (from->mask_.get() == this) {
        from->changed();
        // This may destroy the layer, so nothing of it may be used afterwards.
        from->mask_ = nullptr;
        return;
    }
    // The layer will no longer report its old place itself, so the superlayer remembers to repaint
    // it.
    from->vacated_ |= painted_.area;
    from->sublayersChanged();
    // From the end, so that removing all of them, the last one first, takes linear time.
    const auto self = std::ranges::find(std::views::reverse(from->sublayers_), this, &std::shared_ptr<CALayer>::get);
    // Moved out of the list so that erasing can't destroy this layer while its method is still
    // running.
    const auto keptAlive = std::move(*self);
    // base() of a reverse iterator points one past its element, so the next one's is the element
    // itself.
    from->sublayers_.erase(std::next(self).base());
}

void CALayer::setMask(std::shared_ptr<CALayer> mask)
{
    if (mask_)
        mask_->superlayer_ = nullptr;
    mask_ = std::move(mask);
    if (mask_) {
        mask_->removeFromSuperlayer();
        mask_->superlayer_ = this;
    }
    changed();
}

void CALayer::setContents(const QImage &image)
{
    contents_ = image;
    // What fitted_ keeps was made from the previous image.
    fitted_.forget();
    changed();
}

void CALayer::changed()
{
    // Marks the whole area for repainting, whereas sublayersChanged() alone leaves it to the
    // sublayers to report theirs.
    looksDifferent_ = true;
    sublayersChanged();
}

void CALayer::sublayersChanged()
{
    // Ancestors count along, so an unchanged revision means that nothing below has changed either.
    // takeChanges() and the cached areas and pictures depend on this.
    for (CALayer *layer = this; layer; layer = layer->superlayer_)
        ++layer->revision_;
    requestFrame();
}

const CALayer &CALayer::root() const
{
    const CALayer *layer = this;
    while (layer->superlayer_)
        layer = layer->superlayer_;
    return *layer;
}

void CALayer::requestFrame() const
{
    // Only the request of the root is used. A tree without one is not on screen, and nothing
    // happens.
    if (const auto &request = root().frameRequest_)
        request();
}

bool CALayer::isOnScreen() const
{
    return bool(root().frameRequest_);
}

// Animations

bool CALayer::isAnimatedByTransaction()
{
    // addMove() uses both without a test, so this has to be true before it is called.
    const CATransaction *transaction = CATransaction::current();
    return transaction && transaction->movement;
}

QVariant CALayer::startOfMove(std::string_view key)
{
    // Must run before the field is changed. The pace gets the model value, to put back on undo,
    // while the move starts from the presented value, so that one that interrupts another goes on
    // from what is visible.
    if (const auto &pace = AnimationPace::current())
        pace->remember(*this, key, shown(key));
    return presented(key);
}

void CALayer::putBack(const std::string &key, const QVariant &value)
{
    setValue(key, value);
    changed();
}

void CALayer::show(std::string_view keyPath, const QVariant &value)
{
    // "bounds.size.width" is split into the field "bounds" and the part "size.width". Only that
    // part is replaced, and an unknown field is ignored.
    const size_t dot = keyPath.find('.');
    const Field *field = fields().find(keyPath.substr(0, dot));
    if (field)
        field->write(*this,
                     dot == keyPath.npos ? value : valueWithPart(field->read(*this), keyPath.substr(dot + 1), value));
}

QVariant CALayer::shown(std::string_view keyPath) const
{
    const size_t dot = keyPath.find('.');
    const Field *field = fields().find(keyPath.substr(0, dot));
    if (!field)
        return {};
    const QVariant value = field->read(*this);
    return dot == keyPath.npos ? value : partOfValue(value, keyPath.substr(dot + 1));
}

QVariant CALayer::presented(std::string_view keyPath) const
{
    // The result is made before the Presentation is destroyed, so it has the animated value
    // although the layer goes back to its model values.
    const Presentation presentation(const_cast<CALayer &>(*this));
    return shown(keyPath);
}

// Changes

void CALayer::setBackdropReach(double distance)
{
    // Having a distance at all, even 0, marks the layer as one that shows its backdrop.
    backdropReach_ = distance;
    changed();
}

void CALayer::takeChanges(DirtyRects &dirty, const QTransform &toPixels)
{
    takeChanges(dirty, toPixels, dirty.image(), false);
}

// `isCovered` means that the changes include the whole superlayer.
void CALayer::takeChanges(DirtyRects &dirty, const QTransform &toPixels, const QRectF &clip, bool isCovered)
{
    if (painted_.revision == revision_)
        return;
    const Presentation presentation(*this);
    // The area starts out empty and stays so for a hidden layer, so that only its old place gets
    // repainted.
    const Painted before = std::exchange(painted_, {.revision = revision_, .area = {}});
    // A group is painted as one image, and its opacity applies to all sublayers together.
    const bool isWhole = std::exchange(looksDifferent_, false) || group_ || needsGroup();
    if (!hidden_ && opacity_ > 0) {
        const QTransform placed = toSuperlayer(), inside = placed * toPixels;
        const QRectF innerClip = masksToBounds_ ? clip & inside.mapRect(bounds_) : clip;
        // Places left by removed sublayers matter only if the layer isn't repainted as a whole
        // anyway.
        if (!isWhole && !isCovered)
            dirty.add(inside.mapRect(vacated_) & innerClip);
        vacated_ = {};
        painted_.showsBackdrop = backdropReach_.has_value();
        for (const auto &layer : sublayers_) {
            // Goes on even when the area is already covered, because sublayers must still update
            // painted_ and reset their flags; they just add no areas.
            layer->takeChanges(dirty, inside, innerClip, isCovered || isWhole);
            painted_.showsBackdrop |= layer->painted_.showsBackdrop;
        }
        // Has to follow the loop, as it builds on the areas that the sublayers have just noted.
        painted_.area = placed.mapRect(areaWithShadow());
    }
    if (isWhole && !isCovered) {
        // Both the old and the new place, since a layer that has moved uncovers what was beneath
        // it. These areas are in the superlayer's coordinates, hence toPixels and not `inside`.
        dirty.add(toPixels.mapRect(before.area) & clip);
        dirty.add(toPixels.mapRect(painted_.area) & clip);
    }
}

bool CALayer::spreadChanges(DirtyRects &dirty, const QTransform &toPixels)
{
    // Relies on takeChanges() having run before. The result tells whether the dirty area has
    // grown, which can bring it within reach of a backdrop layer that was visited earlier.
    if (!painted_.showsBackdrop)
        return false;
    const Presentation presentation(*this);
    const QTransform inside = toSuperlayer() * toPixels;
    bool hasSpread = false;
    if (backdropReach_) {
        const double reach = *backdropReach_;
        if (dirty.intersects(inside.mapRect(bounds_.adjusted(-reach, -reach, reach, reach))))
            hasSpread = dirty.add(inside.mapRect(ownArea()));
    }
    // With |= the call is made for each sublayer, even after one has already spread.
    for (const auto &layer : sublayers_)
        hasSpread |= layer->spreadChanges(dirty, inside);
    return hasSpread;
}

bool CALayer::drawsItself() const
{
    return hasOwnContents() || (delegate_ && delegate_->drawsInLayer());
}

// Where the layer paints its contents and drawing, which may be outside its bounds.
QRectF CALayer::ownArea() const
{
    // Clipping or a mask cuts off whatever lies outside. Otherwise contents may stick out
    // depending on their gravity, and custom drawing by the overhang.
    if (masksToBounds_ || mask_)
        return bounds_;
    const QRectF area = contents_.isNull() ? bounds_ : bounds_ | placeContents(contents_, bounds_, contentsGravity_);
    return drawsItself() ? area.adjusted(-overhang, -overhang, overhang, overhang) : area;
}

// The same with the sublayers.
QRectF CALayer::areaWithSublayers() const
{
    QRectF area = ownArea();
    if (!masksToBounds_ && !mask_) {
        for (const auto &layer : sublayers_)
            area |= layer->areaInSuperlayer();
    }
    return area;
}

QRectF CALayer::areaWithShadow() const
{
    QRectF area = areaWithSublayers();
    if (shadowOpacity_ > 0) {
        // A radius of 2.5 gives a margin of 8. The shadow counts even if the layer masks to its
        // bounds, because it is painted outside them.
        const double margin = std::ceil(3 * shadowRadius_);
        const QRectF shape = shadowPath_.isEmpty() ? bounds_ : shadowPath_.boundingRect();
        area |= shape.translated(shadowOffset_).adjusted(-margin, -margin, margin, margin);
    }
    return area;
}

// In the superlayer's coordinates.
QRectF CALayer::areaInSuperlayer() const
{
    // The noted area holds as long as nothing has changed since takeChanges(); after that it is
    // worked out again.
    if (painted_.revision == revision_)
        return painted_.area;
    return hidden_ ? QRectF() : toSuperlayer().mapRect(areaWithShadow());
}

// Painting

static bool isSeen(const QColor &color)
{
    return color.alpha() > 0;
}

bool CALayer::showsBackdrop() const
{
    if (painted_.revision == revision_)
        return painted_.showsBackdrop;
    return backdropReach_ || std::ranges::any_of(sublayers_, [](const auto &layer) { return layer->showsBackdrop(); });
}

bool CALayer::needsGroup() const
{
    if (mask_ || shouldRasterize_)
        return true;
    const bool drawsMore = !sublayers_.empty() || drawsItself();
    // Background and contents can round their own corners, but sublayers and custom drawing have
    // to be cut out of a picture.
    if (masksToBounds_ && cornerRadius_ > 0 && drawsMore)
        return true;
    // Where two parts overlap, painting each at half opacity would cover 75% and let the lower one
    // show through. A single plain sublayer on nothing has no such overlap and can do without a
    // picture.
    const bool isLayered = sublayers_.size() > 1
        || (!sublayers_.empty()
            && (isSeen(backgroundColor_) || !contents_.isNull() || !sublayers_.front()->sublayers_.empty()));
    return opacity_ < 1 && isLayered;
}

// Not a document, which keeps texts and shapes as such.
static bool paintsPixels(const QPainter &painter)
{
    return painter.paintEngine()->type() == QPaintEngine::Raster;
}

void CALayer::paint(QPainter &painter, const QRectF &visible)
{
    const Presentation presentation(*this);
    if (hidden_ || opacity_ <= 0)
        return;
    // painted_.area can be trusted for skipping only while the revisions match. Both rectangles
    // are in the superlayer's coordinates.
    if (painted_.revision == revision_ && !painted_.area.intersects(visible))
        return;
    const QTransform placed = toSuperlayer();
    QRectF inside;
    // A mere shift needs no matrix inversion.
    if (placed.type() <= QTransform::TxTranslate) {
        inside = visible.translated(-placed.dx(), -placed.dy());
    } else {
        bool isInvertible;
        inside = placed.inverted(&isInvertible).mapRect(visible);
        // The layer is squeezed to a line or a point, so there is nothing to see.
        if (!isInvertible)
            return;
    }
    if (masksToBounds_ && shadowOpacity_ <= 0 && !inside.intersects(bounds_))
        return;

    const QTransform outerTransform = painter.transform();
    const double outerOpacity = painter.opacity();
    painter.setTransform(placed * outerTransform);
    // Set for each layer, so that the result doesn't depend on which others were painted before.
    const bool isTransformed = painter.transform().type() > QTransform::TxTranslate;
    painter.setRenderHint(QPainter::Antialiasing, isTransformed);
    painter.setRenderHint(QPainter::SmoothPixmapTransform, isTransformed);
    if (opacity_ < 1)
        painter.setOpacity(outerOpacity * opacity_);
    // Outside the group, whose rounded corners or mask would cut the shadow away.
    if (shadowOpacity_ > 0)
        paintShadow(painter);
    if (needsGroup()) {
        paintGroup(painter, inside);
    } else if (placed.type() > QTransform::TxScale && !isAnimating() && paintsPixels(painter) && !showsBackdrop()) {
        // A turned layer at rest is painted upright into a picture that goes with its revision.
        // Layers that show their backdrop are left out, as they read the canvas they are painted
        // on and would find the picture instead.
        const QRectF area = areaWithSublayers();
        attached<TurnedPicture>().paint(painter, area, revision_,
                                        [&](QPainter &picture) { paintInside(picture, area); });
    } else {
        // Frees the picture of a layer that no longer needs one. Until then takeChanges() still
        // treats the layer as a whole.
        group_.reset();
        paintInside(painter, inside);
    }
    painter.setTransform(outerTransform);
    if (opacity_ < 1)
        painter.setOpacity(outerOpacity);
}

void CALayer::paintInside(QPainter &painter, const QRectF &visible)
{
    const bool drawsItself = this->drawsItself();
    // Asked separately from the sublayers, which may be visible even where the layer itself isn't.
    const bool isSeenItself = !bounds_.isEmpty() && visible.intersects(ownArea());
    // Rounded corners are cut out of the offscreen group image.
    const bool clips = masksToBounds_ && (drawsItself || !sublayers_.empty());
    if (isSeenItself && isSeen(backgroundColor_))
        paintBackground(*this, painter, visible);
    if (clips) {
        painter.save();
        painter.setClipRect(wholePixels(bounds_, painter), Qt::IntersectClip);
    }
    if (isSeenItself && !contents_.isNull())
        paintContents(painter);
    if (isSeenItself && drawsItself) {
        // Keeps whatever the drawing code does to the painter away from the sublayers.
        painter.save();
        painter.setRenderHints(QPainter::Antialiasing | QPainter::TextAntialiasing | QPainter::SmoothPixmapTransform);
        drawContents(painter);
        if (delegate_)
            delegate_->drawInLayer(painter);
        painter.restore();
    }
    if (!sublayers_.empty())
        paintSublayers(painter, clips ? visible & bounds_ : visible);
    if (clips)
        painter.restore();
    // Comes last and after the clip has ended, so that the border lies on top of the sublayers.
    if (isSeenItself && borderWidth_ > 0 && isSeen(borderColor_))
        paintBorder(painter, bounds_, borderWidth_, borderColor_, cornerRadius_);
}

void CALayer::paintSublayers(QPainter &painter, const QRectF &visible)
{
    const auto isLifted = [](const auto &layer) { return layer->zPosition_ != 0; };
    if (std::ranges::any_of(sublayers_, isLifted)) {
        // Sorts a copy, as the order of sublayers_ itself must stay. The sort is stable, so layers
        // of equal zPosition_ keep that order.
        auto layers = sublayers_;
        std::ranges::stable_sort(layers, {}, [](const auto &layer) { return layer->zPosition_; });
        for (const auto &layer : layers)
            layer->paint(painter, visible);
    } else {
        for (const auto &layer : sublayers_)
            layer->paint(painter, visible);
    }
}

void CALayer::paintContents(QPainter &painter)
{
    const QRectF target = placeContents(contents_, bounds_, contentsGravity_);
    const bool isRound = masksToBounds_ && cornerRadius_ > 0;
    // A round picture would shine through at the border's soft edge.
    const double margin = isRound && borderColor_.alpha() == 255 ? std::min(borderWidth_, cornerRadius_) / 2 : 0;
    // With an opaque border of 2 and a corner radius of 10 the picture is inset by 1 and gets a
    // radius of 9, so its edge lies under the middle of the border.
    const QRectF window = bounds_.adjusted(margin, margin, -margin, -margin);
    const double corner = isRound ? cornerRadius_ - margin : 0;
    // toSize() rounds, so a picture less than half a pixel wide or high is skipped.
    if ((target.size() * painter.device()->devicePixelRatioF()).toSize().isEmpty())
        return;
    // fitted_ is used for layers at rest that are only shifted. During an animation or under
    // another transform the image is drawn directly.
    if (!isAnimating() && painter.transform().type() <= QTransform::TxTranslate) {
        fitted_.paint(painter, contents_, target, masksToBounds_ ? window : bounds_ | target, corner);
        return;
    }
    painter.setRenderHint(QPainter::SmoothPixmapTransform);
    if (corner <= 0) {
        painter.drawImage(target, contents_);
        return;
    }
    QBrush picture(contents_);
    // Maps image pixels to the target: an image 200 wide shown at 100 is scaled by 0.5 and then
    // moved to the target's corner.
    picture.setTransform(QTransform::fromScale(target.width() / contents_.width(), target.height() / contents_.height())
                         * QTransform::fromTranslate(target.x(), target.y()));
    fillRounded(painter, target & window, corner, picture);
}

void CALayer::paintGroup(QPainter &painter, const QRectF &visible)
{
    // A picture of a whole message of a million lines would take gigabytes.
    constexpr double longestPicture = 10'000;
    const QRectF whole = areaWithSublayers();
    // Up to that height the picture covers the whole layer, whatever part is visible; beyond it,
    // just the visible part.
    const QRectF area = whole.height() > longestPicture ? whole & visible : whole;
    if (!group_)
        group_ = std::make_unique<GroupPicture>();
    group_->paint(painter, area, revision_, [&](QPainter &inside) {
        paintInside(inside, area);
        if (masksToBounds_ && cornerRadius_ > 0)
            GroupPicture::keepOnly(inside, area,
                                   [this](QPainter &shape) { fillRounded(shape, bounds_, cornerRadius_, Qt::black); });
        // The mask is painted like a sublayer, so its position is in this layer's coordinates.
        if (mask_)
            GroupPicture::keepOnly(inside, area, [&](QPainter &shape) { mask_->paint(shape, area); });
    });
}

void CALayer::paintShadow(QPainter &painter) const
{
    QColor color = shadowColor_;
    // The opacity is multiplied with the colour's own alpha; values above 1 count as 1.
    color.setAlphaF(float(color.alphaF() * std::min(1.0, shadowOpacity_)));
    if (!shadowPath_.isEmpty())
        paintPathShadow(painter, shadowPath_.translated(shadowOffset_), shadowRadius_, color);
    else
        paintRoundedShadow(painter, bounds_.translated(shadowOffset_), cornerRadius_, shadowRadius_, color);
}
