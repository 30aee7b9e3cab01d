#pragma once

#include "Platform/Controls/UIControl.h"
#include "Platform/Controls/UIImage.h"
#include "Platform/MapView/MKAnnotation.h"

class MKMapView;
class UIImageView;

// The view for an annotation. Shows an image, or custom subviews.
class MKAnnotationView : public UIView
{
public:
    MKAnnotationView(const std::shared_ptr<MKAnnotation> &annotation, const QString &reuseIdentifier);

    const QString &reuseIdentifier() const { return reuseIdentifier_; }
    virtual void prepareForReuse() {}

    const std::shared_ptr<MKAnnotation> &annotation() const { return annotation_; }
    virtual void setAnnotation(const std::shared_ptr<MKAnnotation> &annotation);

    // Resizes the view to the image.
    void setImage(const UIImage &image);
    UIImage image() const;
    // The offset from the annotation's coordinate to the view's centre.
    const QPointF &centerOffset() const { return centerOffset_; }
    void setCenterOffset(const QPointF &offset);
    // Views with a higher priority are in front. Set it before the view is on the map.
    double zPriority() const { return zPriority_; }
    void setZPriority(double priority) { zPriority_ = priority; }

    // A disabled view can't be selected, and screen readers skip it.
    bool isEnabled() const { return enabled_; }
    void setEnabled(bool enabled) { enabled_ = enabled; }
    bool isSelected() const { return selected_; }
    virtual void setSelected(bool selected, bool /*animated*/) { selected_ = selected; }

    // The callout shows the title, the subtitle and an accessory view on each side. Taps on accessory controls go to
    // the map's delegate.
    bool canShowCallout() const { return canShowCallout_; }
    void setCanShowCallout(bool can) { canShowCallout_ = can; }
    const std::shared_ptr<UIView> &leftCalloutAccessoryView() const { return leftAccessory_; }
    void setLeftCalloutAccessoryView(const std::shared_ptr<UIView> &view) { setAccessory(leftAccessory_, view); }
    const std::shared_ptr<UIView> &rightCalloutAccessoryView() const { return rightAccessory_; }
    void setRightCalloutAccessoryView(const std::shared_ptr<UIView> &view) { setAccessory(rightAccessory_, view); }

    bool pointInside(const QPointF &point, const UIEvent *event = nullptr) const override;
    bool accessibilityActivate() override;

protected:
    // Null while the view isn't on a map.
    MKMapView *enclosingMapView() const;

    bool isElementByDefault() const override { return enabled_; }
    QString defaultAccessibilityLabel() const override { return annotation_ ? annotation_->title() : QString(); }
    QString defaultAccessibilityValue() const override { return annotation_ ? annotation_->subtitle() : QString(); }
    unsigned defaultAccessibilityTraits() const override;

private:
    void setAccessory(std::shared_ptr<UIView> &place, const std::shared_ptr<UIView> &view);

    std::shared_ptr<MKAnnotation> annotation_;
    const QString reuseIdentifier_;
    std::shared_ptr<UIImageView> imageView_;
    std::shared_ptr<UIView> leftAccessory_, rightAccessory_;
    QPointF centerOffset_;
    double zPriority_ = 0;
    bool enabled_ = true;
    bool selected_ = false;
    bool canShowCallout_ = false;
};
