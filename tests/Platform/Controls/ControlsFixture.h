/*
 * Puts single controls into a window and touches them, with a language and a reading direction
 * that a test can change at any time. Added views are laid out at once, ready to be touched.
 */
#pragma once

#include "Platform/Controls/UIControl.h"
#include "Platform/Foundation/Clock.h"
#include "Platform/Views/Gestures/TouchDispatcher.h"
#include "Support/Driver.h"
#include "Support/ReadingApplication.h"

#include <gtest/gtest.h>

// A window for controls, simulated touches and a paused clock.
class ControlsFixture : public testing::Test
{
protected:
    template <class T, class... Arguments>
    std::shared_ptr<T> add(const QRectF &frame, Arguments &&...arguments)
    {
        auto view = std::make_shared<T>(std::forward<Arguments>(arguments)...);
        view->setFrame(frame);
        window->addSubview(view);
        window->layoutIfNeeded();
        return view;
    }

    // Needs at least one point: the first is where the finger goes down, the last where it lifts.
    void drag(const std::vector<QPointF> &way)
    {
        driver.touch(way.front());
        for (const QPointF &point : way)
            driver.moveTo(point, 0);
        driver.lift();
    }
    void tap(const QPointF &point)
    {
        driver.tap(point);
        driver.wait(1);
    }
    // Sends one phase alone, for touches that are cancelled.
    void finger(UITouchPhase phase, const QPointF &point) { TouchDispatcher::shared().touch(1, phase, point); }

    class Application : public ReadingApplication
    {
    public:
        QString language() const override { return spoken; }
        QString spoken = "en";
    };
    Application application;
    Driver driver;
    // Bound to the driver, so it must stay declared after it.
    const std::shared_ptr<UIWindow> &window = driver.window();
};
