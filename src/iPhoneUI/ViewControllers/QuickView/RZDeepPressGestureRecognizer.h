#pragma once

#include "Platform/Views/Gestures/UIGestureRecognizer.h"

// A press that gets deeper, measured by its force or by the growth of its contact area. It never gets shallower again.
class RZDeepPressGestureRecognizer : public UIGestureRecognizer
{
public:
    RZDeepPressGestureRecognizer(std::function<void()> action, bool threeDTouchAvailable);

    bool deepTouch() const { return depth_ >= Depth::Deep; }
    // Force alone never gets this deep.
    bool reallyDeepTouch() const { return depth_ == Depth::ReallyDeep; }
    // From 0 to about 1.
    double touchLevel() const { return touchLevel_; }

protected:
    void touchesBegan(const UITouches &touches, const UIEvent &) override;
    void touchesMoved(const UITouches &touches, const UIEvent &) override { handleTouch(*touches.front()); }
    void touchesEnded(const UITouches &, const UIEvent &) override { finish(); }
    void touchesCancelled(const UITouches &, const UIEvent &) override { finish(); }
    void reset() override { depth_ = Depth::None; }

private:
    enum class Depth { None, Started, Deep, ReallyDeep };

    void handleTouch(const UITouch &touch);
    void finish();

    const bool touchApi_;
    Depth depth_ = Depth::None;
    double initialMajorRadius_ = 0;
    double touchLevel_ = 0;
};

// A deep press where the screen measures force, and otherwise a long press.
std::shared_ptr<UIGestureRecognizer> makeDeepOrLongPress(std::function<void()> action);
