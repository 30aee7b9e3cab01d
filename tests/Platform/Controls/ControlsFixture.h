#pragma once

#include "Platform/Controls/UIControl.h"
#include "Platform/Foundation/Clock.h"
#include "Platform/Views/TouchDispatcher.h"
#include "Platform/Views/UIApplication.h"
#include "Platform/Views/UIWindow.h"

#include <gtest/gtest.h>

// A window to put controls in, a finger to touch them with, and time that stands still in between.
class ControlsFixture : public testing::Test
{
protected:
    ControlsFixture()
    {
        Clock::hold();
        window->makeKeyAndVisible();
    }
    ~ControlsFixture() override { Clock::resume(); }

    template <class T, class... Arguments>
    std::shared_ptr<T> add(const QRectF &frame, Arguments &&...arguments)
    {
        auto view = std::make_shared<T>(std::forward<Arguments>(arguments)...);
        view->setFrame(frame);
        window->addSubview(view);
        window->layoutIfNeeded();
        return view;
    }

    void drag(const std::vector<QPointF> &way)
    {
        finger(UITouchPhase::Began, way.front());
        for (const QPointF &point : way)
            finger(UITouchPhase::Moved, point);
        finger(UITouchPhase::Ended, way.back());
    }
    void tap(const QPointF &point)
    {
        finger(UITouchPhase::Began, point);
        finger(UITouchPhase::Ended, point);
        Clock::advance(1);
    }
    void finger(UITouchPhase phase, const QPointF &point) { TouchDispatcher::shared().touch(1, phase, point); }

    class Application : public UIApplication
    {
    public:
        bool isRightToLeft() const override { return readsRightToLeft; }
        QString language() const override { return spoken; }
        bool readsRightToLeft = false;
        QString spoken = "en";
    };
    Application application;
    std::shared_ptr<UIWindow> window = std::make_shared<UIWindow>();
};
