#pragma once

#include "Support/Wanted.h"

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
    Control find(const Wanted &wanted) const;
    std::vector<Control> findAll(const Wanted &wanted) const;
    bool sees(const Wanted &wanted) const { return !findAll(wanted).empty(); }

    // Scrolls the control into view first, and waits for resulting animations to finish.
    void tap() const;
    void type(const QString &text) const;
    // Performs one accessibility increment.
    void increase() const;
    void decrease() const;

    template <class T = UIView>
    T &view() const
    {
        return dynamic_cast<T &>(*view_);
    }

private:
    Driver *driver_;
    std::shared_ptr<UIView> view_;
};
