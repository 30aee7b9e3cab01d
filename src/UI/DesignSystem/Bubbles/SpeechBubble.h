#pragma once

#include "Platform/Foundation/Weak.h"
#include "UI/DesignSystem/ResvanaColors.h"

#include <QPointF>
#include <QSizeF>

class GraphicBubble;
class SpeechBubble;
class UIView;

class SpeechBubbleDelegate
{
public:
    virtual ~SpeechBubbleDelegate() = default;
    // Only called when the bubble was shown with an animation.
    virtual void speechBubbleDidAppear(SpeechBubble &) {}
    virtual void speechBubbleWillDisappear(SpeechBubble &) {}
    virtual void speechBubbleDidDisappear(SpeechBubble &) {}
};

struct SpeechBubbleStyle
{
    QColor backgroundColor = resvanaBrightBlueColor01();
    double cornerRadius = 0;
    double horizontalPadding = 10, verticalPadding = 10;
    double pointLocation = 90; // see GraphicBubble
    QSizeF pointSize = {20, 10};
    double initialAlpha = 0, bubbleAlpha = 1;
    double showAnimationTime = 0.7, hideAnimationTime = 0.7;
    double delay = 3; // seconds until it hides automatically
};

// A hint beside a control. It rises, fades out after a delay or on a tap, and is removed when this object is destroyed.
class SpeechBubble : public Object
{
public:
    SpeechBubble(double width, const QString &message, bool multiLine, const SpeechBubbleStyle &look = {});
    // `width` is the content width; the height comes from the content view.
    SpeechBubble(double width, const std::shared_ptr<UIView> &contentView, const SpeechBubbleStyle &look = {});
    ~SpeechBubble() override;

    void setDelegate(Weak<SpeechBubbleDelegate> delegate) { delegate_ = std::move(delegate); }
    QString message() const;
    bool isVisible() const { return bool(shown_); }

    // The pointer animates between the two points. If `belowView` is null, the bubble is added on top.
    void showInView(UIView &view, const UIView *belowView, const QPointF &fromPoint, const QPointF &toPoint,
                    bool animated = true);
    // Rises by its own height.
    void showInView(UIView &view, const UIView *belowView, const QPointF &position, bool animated = true);
    void hide(bool animated = true);

private:
    QSizeF bubbleSize() const;
    void finishHiding();

    const SpeechBubbleStyle look_;
    const std::shared_ptr<GraphicBubble> shape_;
    std::shared_ptr<UIView> contentView_;
    QSizeF contentSize_;
    Weak<SpeechBubbleDelegate> delegate_;
    std::shared_ptr<UIView> shown_, leaving_;
    Subscription leaves_;
};
