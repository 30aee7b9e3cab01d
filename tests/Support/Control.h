#pragma once

#include "Support/Wanted.h"

#include <QRectF>

class Driver;

// Something that a test has found on the screen.
class Control
{
public:
    Control(Driver &driver, std::shared_ptr<UIView> view) : driver_(&driver), view_(std::move(view)) {}

    QString name() const;
    QString value() const;
    bool isEnabled() const;
    bool isSelected() const; // or switched on
    QRectF frame() const;    // on the screen

    // Only in what stands inside this one.
    Control find(const Wanted &wanted) const;
    std::vector<Control> findAll(const Wanted &wanted) const;
    bool sees(const Wanted &wanted) const { return !findAll(wanted).empty(); }

    // Scrolled into sight first; what it sets in motion comes to rest before the call returns.
    void tap() const;
    void type(const QString &text) const;
    // One step, as assistive technology asks for it.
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
