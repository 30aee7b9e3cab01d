#pragma once

#include "Platform/Layers/CALayer.h"
#include "Platform/Layout/LayoutContainer.h"
#include "Platform/Layout/UIGeometry.h"
#include "Platform/Text/UIContentSizeCategory.h"
#include "Platform/Views/UIResponder.h"
#include "Platform/Views/UIViewAnimation.h"
#include "Platform/Views/UIViewAutoresizing.h"

class UIGestureRecognizer;
class UIViewController;

enum class UIViewContentMode {
    ScaleToFill,
    ScaleAspectFit,
    ScaleAspectFill,
    Redraw,
    Center,
    Top,
    Bottom,
    Left,
    Right,
    TopLeft,
    TopRight,
    BottomLeft,
    BottomRight
};

enum class UIViewTintAdjustmentMode { Automatic, Normal, Dimmed };

enum class UISemanticContentAttribute { Unspecified, Playback, Spatial, ForceLeftToRight, ForceRightToLeft };

enum UIAccessibilityTraits : unsigned {
    TraitNone = 0,
    TraitButton = 1 << 0,
    TraitLink = 1 << 1,
    TraitHeader = 1 << 2,
    TraitSearchField = 1 << 3,
    TraitImage = 1 << 4,
    TraitSelected = 1 << 5,
    TraitStaticText = 1 << 6,
    TraitAdjustable = 1 << 7,
    TraitNotEnabled = 1 << 8,
    TraitUpdatesFrequently = 1 << 9,
    TraitTextField = 1 << 10,
    TraitSwitch = 1 << 11,
    TraitSecure = 1 << 12,
    // Containers: their children are separate accessibility elements.
    TraitList = 1 << 13,
    TraitTabBar = 1 << 14,
    TraitToolbar = 1 << 15,
};

// A rectangle on screen that lays out subviews, draws, and handles touches. Frames are in points and may be fractional.
// Main thread only.
class UIView : public UIResponder, public LayoutContainer, private CALayerDelegate
{
public:
    explicit UIView(const QRectF &frame = {}, std::shared_ptr<CALayer> layer = std::make_shared<CALayer>());
    ~UIView() override;
    const Fields &fields() const override;

    const std::shared_ptr<CALayer> &layer() const { return layer_; }

    // Geometry
    QRectF frame() const { return layer_->frame(); }
    virtual void setFrame(const QRectF &frame);
    const QRectF &bounds() const { return layer_->bounds(); }
    virtual void setBounds(const QRectF &bounds);
    const QPointF &center() const { return layer_->position(); }
    void setCenter(const QPointF &center);
    const QTransform &transform() const { return layer_->transform(); }
    void setTransform(const QTransform &transform) { layer_->setTransform(transform); }

    // Appearance
    bool isHidden() const { return layer_->isHidden(); }
    virtual void setHidden(bool hidden);
    double alpha() const { return layer_->opacity(); }
    void setAlpha(double alpha) { layer_->setOpacity(alpha); }
    const QColor &backgroundColor() const { return layer_->backgroundColor(); }
    virtual void setBackgroundColor(const QColor &color) { layer_->setBackgroundColor(color); }
    bool clipsToBounds() const { return layer_->masksToBounds(); }
    void setClipsToBounds(bool clips) { layer_->setMasksToBounds(clips); }
    // The colour of interactive elements. Inherited from the superview if unset.
    QColor tintColor() const;
    void setTintColor(const QColor &color);
    // Dimmed turns tint colours grey, for views behind a modal.
    void setTintAdjustmentMode(UIViewTintAdjustmentMode mode);
    virtual void tintColorDidChange() {}
    UIViewContentMode contentMode() const { return contentMode_; }
    virtual void setContentMode(UIViewContentMode mode);
    void setNeedsDisplay() { layer_->setNeedsDisplay(); }
    // Custom drawing. Called on every repaint, so keep it cheap.
    virtual void drawRect(QPainter &painter, const QRectF &rect);

    // Hierarchy
    UIView *superview() const { return superview_; }
    const std::vector<std::shared_ptr<UIView>> &subviews() const { return subviews_; }
    virtual UIWindow *window() const { return superview_ ? superview_->window() : nullptr; }
    void addSubview(const std::shared_ptr<UIView> &view);
    void insertSubview(std::shared_ptr<UIView> view, size_t index);
    void insertSubviewAbove(const std::shared_ptr<UIView> &view, const UIView *sibling);
    void insertSubviewBelow(const std::shared_ptr<UIView> &view, const UIView *sibling);
    void bringSubviewToFront(UIView *view);
    void sendSubviewToBack(UIView *view);
    void removeFromSuperview();
    bool isDescendantOf(const UIView *view) const;
    UIView *viewWithTag(int tag);
    int tag() const { return tag_; }
    void setTag(int tag) { tag_ = tag; }

    // Layout; see LayoutContainer for constraints
    void setNeedsLayout() override;
    void layoutIfNeeded();
    virtual void layoutSubviews() {}
    virtual QSizeF sizeThatFits(const QSizeF &size) const;
    void sizeToFit();
    void setAutoresizingMask(unsigned mask) { autoresizingMask_ = mask; }
    void setSemanticContentAttribute(UISemanticContentAttribute attribute);
    bool isRightToLeft() const override;
    // A subview's frame, given as in a left-to-right layout. Mirrored within this view's width in right-to-left
    // layouts.
    QRectF inReadingDirection(const QRectF &frame) const;

    // Touches
    bool isUserInteractionEnabled() const { return userInteractionEnabled_; }
    virtual void setUserInteractionEnabled(bool enabled) { userInteractionEnabled_ = enabled; }
    bool isMultipleTouchEnabled() const { return multipleTouchEnabled_; }
    void setMultipleTouchEnabled(bool enabled) { multipleTouchEnabled_ = enabled; }
    // The deepest view that accepts a touch at the point, which is in this view's coordinates.
    virtual UIView *hitTest(const QPointF &point, const UIEvent *event = nullptr);
    virtual bool pointInside(const QPointF &point, const UIEvent *event = nullptr) const;
    void addGestureRecognizer(const std::shared_ptr<UIGestureRecognizer> &recognizer);
    void removeGestureRecognizer(const UIGestureRecognizer *recognizer);
    const std::vector<std::shared_ptr<UIGestureRecognizer>> &gestureRecognizers() const { return recognizers_; }
    virtual bool gestureRecognizerShouldBegin(UIGestureRecognizer &) { return true; }
    // Handles a mouse wheel or trackpad scroll. Returning false passes it to the superview.
    virtual bool scrollBy(const QPointF & /*delta*/, bool /*animated*/) { return false; }
    // Zooms around a point of this view, for a mouse or a trackpad. Returning false passes it to the superview.
    virtual bool zoomBy(double /*factor*/, const QPointF & /*point*/) { return false; }
    // Scrolls the enclosing scroll views until the rectangle is visible.
    virtual void scrollIntoView(const QRectF &rect);

    // Coordinate conversion. A null view means the window.
    QPointF convertPointTo(const QPointF &point, const UIView *view) const;
    QPointF convertPointFrom(const QPointF &point, const UIView *view) const;
    QRectF convertRectTo(const QRectF &rect, const UIView *view) const;
    QRectF convertRectFrom(const QRectF &rect, const UIView *view) const;

    // Animation: properties changed in the block animate from their on-screen values to the new ones.
    static void animate(const UIViewAnimation &how, const std::function<void()> &changes,
                        std::function<void(bool finished)> completion = {});
    static void animate(double duration, const std::function<void()> &changes,
                        std::function<void(bool finished)> completion = {});
    static void performWithoutAnimation(const std::function<void()> &changes);
    // Animates between the view's appearance before and after the block.
    static void transition(const std::shared_ptr<UIView> &view, double duration, UIViewTransition transition,
                           const std::function<void()> &changes, std::function<void(bool finished)> completion = {});
    static bool areAnimationsEnabled();
    static void setAnimationsEnabled(bool enabled);

    // Renders the view and its subviews to an image.
    QImage picture(double scale) const;
    std::shared_ptr<UIView> snapshotView() const;

    // Accessibility. Unset properties use the defaults below, which subclasses override.
    bool isAccessibilityElement() const;
    void setIsAccessibilityElement(bool isElement);
    QString accessibilityLabel() const;
    void setAccessibilityLabel(const QString &label);
    QString accessibilityValue() const;
    void setAccessibilityValue(const QString &value);
    QString accessibilityHint() const;
    void setAccessibilityHint(const QString &hint);
    unsigned accessibilityTraits() const;
    void setAccessibilityTraits(unsigned traits);
    QString accessibilityIdentifier() const;
    void setAccessibilityIdentifier(const QString &identifier);
    bool accessibilityElementsHidden() const;
    void setAccessibilityElementsHidden(bool hidden);
    bool accessibilityViewIsModal() const;
    void setAccessibilityViewIsModal(bool isModal);
    // Actions from assistive technology. They return false if the view doesn't handle them.
    virtual bool accessibilityActivate();
    virtual void accessibilityIncrement() {}
    virtual void accessibilityDecrement() {}

    // Resigns the first responder if it is this view or a descendant. Returns false if it refuses; `force` skips that
    // check.
    bool endEditing(bool force = false);

    UIResponder *nextResponder() const override;
    UIViewController *viewController() const { return viewController_; }

protected:
    virtual bool isElementByDefault() const { return false; }
    virtual QString defaultAccessibilityLabel() const { return {}; }
    virtual QString defaultAccessibilityValue() const { return {}; }
    virtual unsigned defaultAccessibilityTraits() const { return TraitNone; }

    virtual void willMoveToSuperview(UIView *) {}
    virtual void didMoveToSuperview() {}
    virtual void willMoveToWindow(UIWindow *) {}
    virtual void didMoveToWindow() {}
    // The preferred text size has changed, and with it fonts and intrinsic sizes. Override to discard what was measured
    // with the old ones; a layout pass follows.
    virtual void textSizeDidChange() {}
    // Override to make again what was made from texts in the former language. In both cases a view is called before its
    // subviews, and a controller after them. One that isn't on a screen then is called when it enters one.
    virtual void languageDidChange() {}
    virtual void didAddSubview(UIView &) {}
    virtual void willRemoveSubview(UIView &) {}
    UIWindow *responderWindow() const override;

private:
    friend class UIViewController;
    friend class UIWindow;
    struct Accessibility;

    const Accessibility &ownAccessibility() const;
    bool drawsInLayer() const override { return draws_; }
    void drawInLayer(QPainter &painter) override;
    LayoutContainer *layoutParent() const override { return superview_; }
    std::vector<LayoutContainer *> layoutChildren() const override;
    QRectF layoutBounds() const override { return bounds(); }
    QRectF placement() const override;
    void setPlacement(const QRectF &frame) override;
    QRectF placementIn(const QSizeF &superviewSize) const override;
    void layoutTree();
    void resizeSubviews(const QSizeF &before);
    void treeWillMoveToWindow(UIWindow *window);
    void treeDidMoveToWindow();
    void followTextSettings();
    void textSettingsMayHaveChanged();
    void tintChanged();
    QTransform toWindow() const;

    std::shared_ptr<CALayer> layer_;
    UIView *superview_ = nullptr;
    std::vector<std::shared_ptr<UIView>> subviews_;
    std::vector<std::shared_ptr<UIGestureRecognizer>> recognizers_;
    UIViewController *viewController_ = nullptr;
    QColor tintColor_;
    int tag_ = 0;
    UIContentSizeCategory textSize_ = preferredContentSizeCategory(); // as of the last layout
    int languageChanges_; // of the application, when this view was made or notified
    double screenScale_;  // as of the last layout
    unsigned autoresizingMask_ = FlexibleNone;
    UIViewContentMode contentMode_ = UIViewContentMode::ScaleToFill;
    UIViewTintAdjustmentMode tintAdjustmentMode_ = UIViewTintAdjustmentMode::Automatic;
    UISemanticContentAttribute semanticContentAttribute_ = UISemanticContentAttribute::Unspecified;
    bool userInteractionEnabled_ = true;
    bool multipleTouchEnabled_ = false;
    bool needsLayout_ = true;
    bool subtreeNeedsLayout_ = true;
    bool draws_ = true; // cleared if drawRect turns out not to be overridden
};
