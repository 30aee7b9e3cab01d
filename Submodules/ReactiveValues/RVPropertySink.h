/*
 * Calls a member function with values from an expression, taking the target class and value type
 * from the setter's own type. The sink is kept in the target's attached data, so a later binding
 * of the same setter finds the same sink.
 */
#pragma once

#include "Platform/Foundation/Weak.h"
#include "ReactiveValues/RVEagerSink.h"

template <class Setter>
struct RVSetter;
// For example, void (View::*)(const QString &) gives View and QString.
template <class Class, class Argument, class Result>
struct RVSetter<Result (Class::*)(Argument)>
{
    using Target = Class;
    using Value = std::remove_cvref_t<Argument>;
};

// Binds a property to an expression. One per object and setter; owned by the object, which it references weakly.
template <auto setter>
class RVPropertySink final : public RVEagerSink<typename RVSetter<decltype(setter)>::Value>
{
public:
    using Target = typename RVSetter<decltype(setter)>::Target;
    using Value = typename RVSetter<decltype(setter)>::Value;

    explicit RVPropertySink(Target &target) : target_(&target) {}

    static RVPropertySink &of(Target &target)
    {
        auto &sink = target.template attached<std::shared_ptr<RVPropertySink>>();
        // Created as a shared_ptr because RVNode notifies only observers it can lock.
        if (!sink)
            sink = std::make_shared<RVPropertySink>(target);
        return *sink;
    }

private:
    void handleValue(const Value &value) override
    {
        if (Target *target = target_.get())
            (target->*setter)(value);
    }

    const Weak<Target> target_;
};
