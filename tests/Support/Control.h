#pragma once

#include "Support/ViewQuery.h"

#include <QRectF>

class Driver;

// A view found on the screen by a test.
class Control
{
public:
    Control(Driver &driver, std::shared_ptr<UIView> view) : driver_(&driver), view_(std::move(view)) {}

    QString name() const;
    QString value() const;
    bool isEnabled() const;
    bool isSelected() const; // or switched on
    QRectF frame() const;    // in screen coordinates

    // Searches only this control's descendants.
    Control find(const ViewQuery &query) const;
    std::vector<Control> findAll(const ViewQuery &query) const;
    bool sees(const ViewQuery &query) const { return !findAll(query).empty(); }

    // Scrolls the control into view first, and waits for resulting animations to finish.
    void tap() const;
    void type(const QString &text) const;
    // One step of a slider, a wheel or a counter.
    void increase() const { step(true); }
    void decrease() const { step(false); }

    template <class T = UIView>
    T &view() const
    {
        return dynamic_cast<T &>(*view_);
    }

private:
    void step(bool up) const;
    void reachWithTab() const;
    void pressWithScreenReader() const;

    Driver *driver_;
    std::shared_ptr<UIView> view_;
};
