#pragma once

#include "Platform/Foundation/Weak.h"
#include "Platform/Layers/Animation/LayerAnimations.h"
#include "Platform/Layers/ContentsGravity.h"
#include "Platform/Layers/Painting/ScaledImageCache.h"

#include <QColor>
#include <QImage>
#include <QPainterPath>
#include <QTransform>

#include <optional>
#include <vector>

class DirtyRects;
class GroupPicture;
class QPainter;

// Draws above a layer's background and contents. A view is the delegate of its layer.
class CALayerDelegate
{
public:
    virtual ~CALayerDelegate() = default;
    virtual bool drawsInLayer() const { return false; }
    virtual void drawInLayer(QPainter &) {}
};

// A visible rectangle with geometry, appearance, contents, sublayers and animations. Main thread only.
class CALayer : public Object
{
public:
    CALayer();
    ~CALayer() override;
    const Fields &fields() const override;

    const QRectF &bounds() const { return bounds_; }
    void setBounds(const QRectF &bounds) { set("bounds", bounds_, bounds); }
    const QPointF &position() const { return position_; }
    void setPosition(const QPointF &position) { set("position", position_, position); }
    const QPointF &anchorPoint() const { return anchorPoint_; }
    void setAnchorPoint(const QPointF &point) { set("anchorPoint", anchorPoint_, point); }
    const QTransform &transform() const { return transform_; }
    void setTransform(const QTransform &transform) { set("transform", transform_, transform); }
    double zPosition() const { return zPosition_; }
    void setZPosition(double z) { set("zPosition", zPosition_, z); }
    QRectF frame() const;
    void setFrame(const QRectF &frame);

    bool isHidden() const { return hidden_; }
    void setHidden(bool hidden) { set("hidden", hidden_, hidden); }
    double opacity() const { return opacity_; }
    void setOpacity(double opacity) { set("opacity", opacity_, opacity); }
    const QColor &backgroundColor() const { return backgroundColor_; }
    void setBackgroundColor(const QColor &color) { set("backgroundColor", backgroundColor_, color); }
    double cornerRadius() const { return cornerRadius_; }
    void setCornerRadius(double radius) { set("cornerRadius", cornerRadius_, radius); }
    double borderWidth() const { return borderWidth_; }
    void setBorderWidth(double width) { set("borderWidth", borderWidth_, width); }
    const QColor &borderColor() const { return borderColor_; }
    void setBorderColor(const QColor &color) { set("borderColor", borderColor_, color); }
    bool masksToBounds() const { return masksToBounds_; }
    void setMasksToBounds(bool masks) { set("masksToBounds", masksToBounds_, masks); }
    // The layer is visible only where the mask is opaque.
    const std::shared_ptr<CALayer> &mask() const { return mask_; }
    void setMask(std::shared_ptr<CALayer> mask);

    const QColor &shadowColor() const { return shadowColor_; }
    void setShadowColor(const QColor &color) { set("shadowColor", shadowColor_, color); }
    double shadowOpacity() const { return shadowOpacity_; }
    void setShadowOpacity(double opacity) { set("shadowOpacity", shadowOpacity_, opacity); }
    const QPointF &shadowOffset() const { return shadowOffset_; }
    void setShadowOffset(const QPointF &offset) { set("shadowOffset", shadowOffset_, offset); }
    double shadowRadius() const { return shadowRadius_; }
    void setShadowRadius(double radius) { set("shadowRadius", shadowRadius_, radius); }
    const QPainterPath &shadowPath() const { return shadowPath_; }
    void setShadowPath(const QPainterPath &path) { set("shadowPath", shadowPath_, path); }

    const QImage &contents() const { return contents_; }
    void setContents(const QImage &image);
    ContentsGravity contentsGravity() const { return contentsGravity_; }
    void setContentsGravity(ContentsGravity gravity) { set("contentsGravity", contentsGravity_, gravity); }

    // Caches the layer and its sublayers as one image until one of them changes.
    bool shouldRasterize() const { return shouldRasterize_; }
    void setShouldRasterize(bool rasterize) { set("shouldRasterize", shouldRasterize_, rasterize); }

    const std::vector<std::shared_ptr<CALayer>> &sublayers() const { return sublayers_; }
    CALayer *superlayer() const { return superlayer_; }
    void addSublayer(std::shared_ptr<CALayer> layer);
    void insertSublayer(std::shared_ptr<CALayer> layer, size_t index);
    void removeFromSuperlayer();

    void addAnimation(const CAAnimation &animation, const std::string &key) { animations_.add(animation, key); }
    void removeAnimation(const std::string &key) { animations_.remove(key); }
    void removeAllAnimations() { animations_.removeAll(); }
    const CAAnimation *animation(const std::string &key) const { return animations_.find(key); }
    bool isAnimating() const { return !animations_.isEmpty(); }
    // The value currently on screen, including animations.
    QVariant presented(std::string_view keyPath) const;

    // Schedules a redraw by the delegate.
    void setNeedsDisplay() { changed(); }
    // Schedules a frame without redrawing the layer.
    void requestFrame() const;
    bool isOnScreen() const;
    // For a layer whose drawing shows what lies behind it, up to this distance from its bounds. It's redrawn with that.
    void setBackdropReach(double distance);
    const std::optional<double> &backdropReach() const { return backdropReach_; }
    // Whether this layer or one inside it has a backdrop.
    bool showsBackdrop() const;
    void setDelegate(CALayerDelegate *delegate) { delegate_ = delegate; }
    // For the root layer: the callback runs when the tree needs repainting.
    void setFrameRequest(std::function<void()> request) { frameRequest_ = std::move(request); }

    // Paints in the superlayer's coordinates. Content outside `visible` may be skipped.
    void paint(QPainter &painter, const QRectF &visible);
    // From this layer's coordinates to the superlayer's.
    QTransform toSuperlayer() const;

    // For the root layer: adds what has changed on screen since the last call.
    void takeChanges(DirtyRects &dirty, const QTransform &toPixels);
    // Extends the changes to whole layers that show what has changed. Returns false if that adds nothing.
    bool spreadChanges(DirtyRects &dirty, const QTransform &toPixels);

    // For animations: temporarily overrides a value during painting, and reads the current value.
    void show(std::string_view keyPath, const QVariant &value);
    QVariant shown(std::string_view keyPath) const;

protected:
    // How far a layer may draw outside its bounds.
    static constexpr double overhang = 16;
    // Subclasses draw here, above the background and below the sublayers.
    virtual void drawContents(QPainter &) {}
    virtual bool hasOwnContents() const { return false; }

    template <class T, class U>
    void set(std::string_view key, T &member, U &&value)
    {
        if (member == value)
            return;
        const QVariant before = isAnimatedByTransaction() ? startOfMove(key) : QVariant();
        willChange(key);
        member = std::forward<U>(value);
        didChange(key);
        changed();
        if (before.isValid())
            animations_.addMove(key, before);
    }

private:
    class Presentation;
    friend class LayerTimeline;
    friend class AnimationPace;

    const CALayer &root() const;
    void changed();
    void sublayersChanged();
    static bool isAnimatedByTransaction();
    QVariant startOfMove(std::string_view key);
    void putBack(const std::string &key, const QVariant &value);

    void takeChanges(DirtyRects &dirty, const QTransform &toPixels, const QRectF &clip, bool isCovered);
    bool drawsItself() const;
    QRectF ownArea() const;
    QRectF areaWithSublayers() const;
    QRectF areaWithShadow() const;
    QRectF areaInSuperlayer() const;

    bool needsGroup() const;
    void paintShadow(QPainter &painter) const;
    void paintInside(QPainter &painter, const QRectF &visible);
    void paintContents(QPainter &painter);
    void paintSublayers(QPainter &painter, const QRectF &visible);
    void paintGroup(QPainter &painter, const QRectF &visible);

    QRectF bounds_;
    QPointF position_;
    QPointF anchorPoint_{0.5, 0.5};
    QTransform transform_;
    double zPosition_ = 0;
    double opacity_ = 1;
    double cornerRadius_ = 0;
    double borderWidth_ = 0;
    double shadowOpacity_ = 0;
    double shadowRadius_ = 3;
    QPointF shadowOffset_{0, -3};
    QColor backgroundColor_{0, 0, 0, 0};
    QColor borderColor_{Qt::black};
    QColor shadowColor_{Qt::black};
    QPainterPath shadowPath_;
    QImage contents_;
    ContentsGravity contentsGravity_ = ContentsGravity::Resize;
    bool hidden_ = false;
    bool masksToBounds_ = false;
    bool shouldRasterize_ = false;

    std::shared_ptr<CALayer> mask_;
    std::vector<std::shared_ptr<CALayer>> sublayers_;
    CALayer *superlayer_ = nullptr;
    CALayerDelegate *delegate_ = nullptr;
    std::function<void()> frameRequest_;
    LayerAnimations animations_{*this};

    std::unique_ptr<GroupPicture> group_;
    quint64 revision_ = 1; // of the layer and its sublayers

    // The state at the last takeChanges().
    struct Painted
    {
        quint64 revision = 0;
        QRectF area; // areaInSuperlayer()
        bool showsBackdrop = false;
    };
    Painted painted_;
    QRectF vacated_; // the area of sublayers removed since
    bool looksDifferent_ = true;
    std::optional<double> backdropReach_;
    ScaledImageCache fitted_;
};
