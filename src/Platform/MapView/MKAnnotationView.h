#pragma once

#include "Platform/Controls/UIControl.h"
#include "Platform/Controls/UIImage.h"
#include "Platform/MapView/MKAnnotation.h"

class UIImageView;

// Stands for an annotation on the map. Without a picture it shows what is put into it.
class MKAnnotationView : public UIView
{
public:
    MKAnnotationView(const std::shared_ptr<MKAnnotation> &annotation, const QString &reuseIdentifier);

    const QString &reuseIdentifier() const { return reuseIdentifier_; }
    virtual void prepareForReuse() {}

    const std::shared_ptr<MKAnnotation> &annotation() const { return annotation_; }
    virtual void setAnnotation(const std::shared_ptr<MKAnnotation> &annotation);

    // The view takes over its size.
    void setImage(const UIImage &image);
    UIImage image() const;
    // From the place on the map to the middle of the view.
    const QPointF &centerOffset() const { return centerOffset_; }
    void setCenterOffset(const QPointF &offset);

    bool isEnabled() const { return enabled_; }
    void setEnabled(bool enabled) { enabled_ = enabled; }
    bool isSelected() const { return selected_; }
    virtual void setSelected(bool selected, bool /*animated*/) { selected_ = selected; }

    // The bubble with the annotation's title, its subtitle and something at each end. The map's delegate hears when a
    // control there is tapped.
    bool canShowCallout() const { return canShowCallout_; }
    void setCanShowCallout(bool can) { canShowCallout_ = can; }
    const std::shared_ptr<UIView> &leftCalloutAccessoryView() const { return leftAccessory_; }
    void setLeftCalloutAccessoryView(const std::shared_ptr<UIView> &view) { setAccessory(leftAccessory_, view); }
    const std::shared_ptr<UIView> &rightCalloutAccessoryView() const { return rightAccessory_; }
    void setRightCalloutAccessoryView(const std::shared_ptr<UIView> &view) { setAccessory(rightAccessory_, view); }

    bool pointInside(const QPointF &point, const UIEvent *event = nullptr) const override;
    bool accessibilityActivate() override;

protected:
    bool isElementByDefault() const override { return true; }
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
    bool enabled_ = true;
    bool selected_ = false;
    bool canShowCallout_ = false;
};
