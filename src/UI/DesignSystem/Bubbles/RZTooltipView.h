#pragma once

#include "Platform/Foundation/Weak.h"
#include "Platform/Views/UIView.h"

class CAShapeLayer;
class UILabel;

// Shows a slider's value above the thumb during a drag. The box stays on screen while the pointer tracks the thumb.
class RZTooltipView : public UIView
{
public:
    // Follows the text size.
    static double preferredHeight();
    // The frame is the text's; the surrounding box is larger.
    explicit RZTooltipView(const QRectF &frame);

    void setCenterView(Weak<UIView> thumb) { centerView_ = std::move(thumb); }
    // Text before a line break uses a smaller font.
    void setTextValue(const QString &text);
    // Called after the shrink animation; the owner then removes the view.
    void setRemovalCompletion(std::function<void()> completion) { removalCompletion_ = std::move(completion); }

    void showTooltipInView(UIView &view);
    void repositionTooltipAnimated(bool animated);
    void removeTooltip();

    void layoutSubviews() override { repositionTooltipAnimated(false); }

private:
    enum class Phase { Hidden, Growing, RemovedWhileGrowing, Shown };

    void place();
    QPainterPath outline() const;
    void resizeToText();
    // 1 is full size. Undoes a mirrored superview so that the text stays readable.
    QTransform scaled(double scale) const;

    const double originalWidth_;
    std::shared_ptr<CAShapeLayer> box_;
    std::shared_ptr<UILabel> textLabel_;
    Weak<UIView> centerView_;
    std::function<void()> removalCompletion_;
    double shift_ = 0; // offset of the box from the thumb
    bool isMirrored_ = false;
    Phase phase_ = Phase::Hidden;
};
