#pragma once

#include "Platform/Foundation/Weak.h"
#include "Platform/Views/UIView.h"

class CAShapeLayer;
class UILabel;

// The value above the thumb of a slider while a finger moves it. It grows out of the thumb, follows it, keeps to the
// screen with its box and to the thumb with its pointer, and shrinks back.
class RZTooltipView : public UIView
{
public:
    // Follows the text size.
    static double preferredHeight();
    // The frame is that of the text; the box around it is larger.
    explicit RZTooltipView(const QRectF &frame);

    void setCenterView(Weak<UIView> thumb) { centerView_ = std::move(thumb); }
    // What comes before a line break is smaller than the rest.
    void setTextValue(const QString &text);
    // Runs when the tooltip has shrunk; its owner then takes it away.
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
    // 1 for the whole tooltip. What it stands in may be mirrored, and its text must not be.
    QTransform scaled(double scale) const;

    const double originalWidth_;
    std::shared_ptr<CAShapeLayer> box_;
    std::shared_ptr<UILabel> textLabel_;
    Weak<UIView> centerView_;
    std::function<void()> removalCompletion_;
    double shift_ = 0; // of the box, away from the thumb
    bool isInMirror_ = false;
    Phase phase_ = Phase::Hidden;
};
