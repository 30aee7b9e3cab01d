#pragma once

#include "Platform/Views/Gestures/UIGestureRecognizer.h"

#include <deque>

// Recognises a drag.
class UIPanGestureRecognizer : public UIGestureRecognizer
{
public:
    using UIGestureRecognizer::UIGestureRecognizer;

    void setMaximumNumberOfTouches(size_t count) { most_ = count; }

    QPointF translationIn(const UIView *view) const;
    void setTranslation(const QPointF &translation, const UIView *view);
    // In points per second, from the most recent samples.
    QPointF velocityIn(const UIView *view) const;

protected:
    void touchesBegan(const UITouches &touches, const UIEvent &event) override;
    void touchesMoved(const UITouches &touches, const UIEvent &event) override;
    void touchesEnded(const UITouches &touches, const UIEvent &event) override;
    void reset() override;
    // Whether the translation so far should begin the gesture.
    virtual bool isBeginning(const QPointF &delta) const;

private:
    struct Sample
    {
        double time;
        QPointF point;
    };
    QPointF middle() const;
    void sample(double time);

    size_t most_ = SIZE_MAX;
    size_t down_ = 0;
    QPointF delta_, last_; // in window coordinates
    std::deque<Sample> samples_;
};

// A pan that starts at a screen edge, such as the back swipe.
class UIScreenEdgePanGestureRecognizer : public UIPanGestureRecognizer
{
public:
    using UIPanGestureRecognizer::UIPanGestureRecognizer;

    void setEdge(Qt::Edge edge) { edge_ = edge; }

protected:
    void touchesBegan(const UITouches &touches, const UIEvent &event) override;
    bool isBeginning(const QPointF &delta) const override;
    // Horizontal scroll views and rows that can be swiped wait for it.
    bool isAwaitedBy(const UIGestureRecognizer &other) const override;

private:
    Qt::Edge edge_ = Qt::LeftEdge;
};
